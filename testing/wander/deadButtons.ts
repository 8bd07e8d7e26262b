import type { TestGame } from "../play";
import { watchForEffect } from "./checks";
import { pointOn, rivalsOf, type Control } from "./controls";

/** Buttons that rightly ignore some taps, by the control's name, each with the reason. */
const IDLE: [name: RegExp, why: string][] = [
  [/^Store: purse\//, "It leads to the tab of currencies, which may be the open one"],
  [/^GiftPanel: .*GiftListItem/, "It may be the chosen gift, and the only one in the backpack"],
  [/^Game: .*\/GiveCard$/, "No card may be chosen"],
  [/^JoinRoomAlert: .*\/(key\d|delete)/, "The number may be full, or empty"],
  [/^Setting: .*\/version/, "It takes three taps, and a player who may switch servers"],
  [/^ActPage: .*\/lottery\/draw/, "The wheel turns for up to ten seconds"],
  [/^MonthlyCardAlert: supreme\/plans/, "The only plan is always the chosen one"],
  [/\/(btn_)?send 发送$/, "Nothing may have been typed"],
];

/** Taps the button. It may ignore a tap that comes too soon, and a tab one that comes while it is the chosen one. */
export async function isDead(game: TestGame, button: Control): Promise<boolean> {
  if ((await answers(game, button)) || isExcused(game, button) || (await answers(game, button))) return false;
  for (const rival of rivalsOf(game, button).slice(0, 2)) {
    await answers(game, rival);
    if (await answers(game, button)) return false;
  }
  return true;
}

function isExcused({ engine, services, top }: TestGame, { node, name }: Control): boolean {
  // A button that asks a question waits while that question is open, also under other views.
  const isAsking = top !== "Confirm" && !!services.uiManager.getUI("Confirm");
  return isAsking || !!node.get(engine.Toggle)?.checked || IDLE.some(([pattern]) => pattern.test(name));
}

/** One that has gone out of reach counts as answering. */
async function answers(game: TestGame, button: Control): Promise<boolean> {
  const point = pointOn(game, button);
  if (!point || !button.node.get(game.engine.Button)?.interactable) return true;
  const hasEffect = watchForEffect(game);
  await game.tapAt(point, { settle: false });
  let answered = hasEffect();
  await game.settle();
  if (!(answered ||= hasEffect())) await game.advance(1500);
  return answered || hasEffect();
}
