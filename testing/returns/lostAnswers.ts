import { Refusal } from "server/feature";
import type { Loss } from "server/localNetwork";
import type { TestGame } from "../play";
import { pointOn, sightOf } from "../wander/controls";
import { REFUSAL } from "../wander/mishaps";

interface LostAnswer {
  befall(game: TestGame): unknown;
  /** Milliseconds until the player taps again, while nobody knows yet what has happened. */
  wait: number;
}

/** What can become of the answer to a command that the server has carried out. */
export const losses: Record<string, LostAnswer> = {
  "came late": { befall: ({ device }) => device.network.holdAnswers(10_000), wait: 6000 },
  "was lost": { befall: (game) => loseFor(game, "answers", 16_000), wait: 6000 },
  "was cut off by a reset": { befall: (game) => loseFor(game, "resets", 1000), wait: 1500 },
};

function loseFor({ device: { network } }: TestGame, what: Loss, ms: number): void {
  network.lose(what);
  setTimeout(() => network.lose(null), ms);
}

/** By their keys. Those of one make, as the rows of a list, count once. */
export function buttonsOf(game: TestGame): string[] {
  const families = new Map<string, string>();
  for (const { kind, isExit, family, key } of sightOf(game).controls)
    if (kind !== "list" && kind !== "field" && !isExit && !families.has(family)) families.set(family, key);
  return [...families.values()];
}

/** A popup moves to another layer when a page opens above it. */
const withoutLayer = (key: string) => key.replace(/\w+Layer/, "");

/** Taps the button, if it is still there, and says yes to the question that it may ask. */
export async function press(game: TestGame, key: string): Promise<void> {
  const wanted = withoutLayer(key);
  const button = sightOf(game).controls.find((control) => withoutLayer(control.key) === wanted);
  const point = button && pointOn(game, button);
  if (!point) return;
  await game.tapAt(point);
  if (game.top === "Confirm") await game.tap("Confirm/confirm");
}

/** Tells by a request's name whether it takes, gives or changes something. */
export async function commandTest(): Promise<(name: string) => boolean> {
  const [{ commandsSent }, { onlyReads }] = await Promise.all([
    import("client/Scripts/Service/http"),
    import("client/Scripts/ZozAdaptor/ask"),
  ]);
  return (name) => (name.startsWith("/") ? commandsSent.has(name) : !onlyReads(name.replace(/Rsp$/, "Req")));
}

/** From now on the server refuses whatever would change something. Gives what it has refused. */
export async function refuseCommands({ faults }: TestGame): Promise<string[]> {
  const isCommand = await commandTest();
  const refused: string[] = [];
  const strike = faults.strike.bind(faults);
  faults.strike = async (name) => {
    if (!isCommand(name)) return strike(name);
    refused.push(name);
    throw new Refusal(REFUSAL.code, REFUSAL.msg);
  };
  return refused;
}
