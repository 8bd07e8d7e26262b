import type { CatState } from "server/features/duverIzu/state";
import type { CatTable } from "server/features/duverIzu/table";
import { nextTurnTo, stageDuverIzu, type Staging } from "server/features/duverIzu/testing";
import type { Game } from "testing";
import type { CardCtrl } from "./Scripts/Card/CardCtrl";
import type { HandCard } from "./Scripts/Card/HandCard";
import type { CatManager } from "./Scripts/Effect/CatManager";
import type { Head } from "./Scripts/head/Head";

const HAND: NonNullable<Staging["hands"]> = [[3, 10, "reduce", "exchange"]];

/** At a table of puppets, in the player's first turn. */
export async function sitDown(game: Game, staging: Staging = {}, others: number[] = []): Promise<CatTable> {
  const table = stageDuverIzu(game.world, [game.uid, ...others], { hands: HAND, puppets: true, ...staging });
  for (const uid of others) table.enter(uid);
  await game.until(() => table.state.phase === "flip");
  await turnTo(game, table, 0);
  return table;
}

/** Lets the screen catch up, and gives the next turn to that seat. */
export async function turnTo(game: Game, { state }: CatTable, seat: number, changes: Partial<CatState> = {}) {
  nextTurnTo(Object.assign(state, changes), seat);
  await game.until(() => state.phase === "turn");
  await game.advance(200);
}

/** Drags the card of that slot out of the hand. */
export function playSlot(game: Game, slot: number, up = 220): Promise<void> {
  return game.drag(`hand/slot${slot}/card`, { by: { y: up }, ms: 100 });
}

/** What a player reads off the table. Cards are their ids. */
export function seen(game: Game) {
  const idsOf = (cards: HandCard[]) => cards.map(({ card }) => card.id).toSorted((one, other) => one - other);
  const seats = game
    .find("Seats")
    .all<Head>("Head")
    .filter(({ node }) => node.active);
  return {
    anger: Number(game.texts("Gauge/anger")[0]),
    stage: game.component<CatManager>("CatManager").currentState,
    hand: idsOf(game.findAll("hand/card").map((node) => node.get<CardCtrl>("CardCtrl")!)),
    partnerHand: idsOf(game.findAll("teamCard").map((node) => node.get<HandCard>("CardTeamCtrl")!)),
    turn: seats.find(({ catHead }) => catHead.children[0]?.active)?.uid,
    out: seats.filter(({ imgState }) => imgState.node.active).map(({ uid }) => uid),
  };
}
