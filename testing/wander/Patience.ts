import type { Node } from "engine";
import type { TestGame } from "../play";
import { Screen } from "../Screen";
import { misplacements, noteAttendance } from "./whereabouts";

const [LOOK_MS, GLANCE_MS] = [1000, 100];
/**
 * Seconds for which a player puts up with a change of scene, with a question whose answer the server has not taken (it
 * is sent again), and with the rest.
 */
const [CHANGE, ANSWER, MOMENT] = [30, 25, 12];
const RUN_OUT = /（0s?）|\(0s?\)/;

/** What a player may see for a moment, while one thing leads to another, and not for long. Looks once a second. */
export class Patience {
  private isExcusing = false;
  /** Seconds for which each fault has been there. */
  private readonly lasting = new Map<string, number>();

  /** `lose` is told what has lasted too long. */
  constructor(
    private readonly game: TestGame,
    private readonly lose: (fault: string) => void,
  ) {
    setInterval(() => this.look(), LOOK_MS);
    setInterval(() => noteAttendance(game), GLANCE_MS);
  }

  /** Bears with everything until `happening` is over, and then begins to count anew. */
  async excuse(happening: () => unknown): Promise<void> {
    this.isExcusing = true;
    await happening();
    this.isExcusing = false;
    this.lasting.clear();
  }

  private look(): void {
    const { game, lasting } = this;
    if (this.isExcusing) return;
    const isStarted = !["", "First", "Loading"].includes(game.scene);
    const faults = new Map<string, number>();
    // A start that fails says so, and offers the repair for as long as the player likes.
    if (isStarted && game.isChangingScene) faults.set("a change of scene", CHANGE);
    else if (isStarted && game.online) {
      for (const fault of faultsOf(game)) faults.set(fault, MOMENT);
      for (const text of game.texts()) if (RUN_OUT.test(text)) faults.set(`"${text}" has run out`, ANSWER);
    }
    for (const fault of lasting.keys()) if (!faults.has(fault)) lasting.delete(fault);
    for (const [fault, limit] of faults) {
      const seconds = (lasting.get(fault) ?? 0) + 1;
      lasting.set(fault, seconds);
      if (seconds === limit) this.lose(`For ${limit} s: ${fault}`);
    }
  }
}

function faultsOf(game: TestGame): string[] {
  const faults = misplacements(game);
  const { uiManager } = game.services;
  const screen = new Screen(game.engine);
  const isSeen = (node: Node) =>
    screen.nodes(node).some((one) => screen.textOf(one) || one.get(game.engine.Sprite)?.frame);
  // A view that a page covers is not active.
  for (const { name, node } of uiManager["stack"].records)
    if (node.active && !isSeen(node)) faults.push(`${name} is open and cannot be seen`);
  for (const node of screen.nodes())
    if (node.get("VipNickName") && !screen.textOf(node)) faults.push(`A player has no name at ${node.path}`);
  const turn = uiManager["queue"]["current"];
  if (turn && !(turn.popup && isSeen(turn.popup))) faults.push("popups wait for a view that cannot be seen");
  return faults;
}
