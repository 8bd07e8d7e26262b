/*
 * Helpers for tests that play at a staged table through the client's own nodes and touches.
 * `atTable` comes first, since the others need a table that is on screen. The card helpers find a
 * card by its type and tap it, the seat helpers go from a seat index to its node, and the drag
 * sends raw touches.
 */
import type { CardType } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import type { ClassicTable } from "server/features/classic/table";
import { stageClassic, type Staging } from "server/features/classic/testing";
import type { Game } from "testing";
import type { Card } from "./Hand/Card";
import type { CardControl } from "./Hand/CardControl";
import type { PlayerList } from "./Seats/PlayerList";

/** A table of puppets at its first turn, which is the player's unless the staging says otherwise. */
export async function atTable(game: Game, staging: Staging = {}): Promise<ClassicTable> {
  // The staging is spread last, so it can override both `puppets` and `first`.
  const table = stageClassic(game.world, [game.uid], { puppets: true, first: 0, ...staging });
  // The server's phase comes first; the client then gets a further 1200 of game time to catch up.
  await game.until(() => table.state.phase === GameState.Play);
  await game.advance(1200);
  return table;
}

/** As shown, from left to right. */
export function handOf(game: Game): (CardType | 0)[] {
  return game.component<Card>("Card").cardList.map(({ type }) => type);
}

/**
 * Of several cards of one type the first in the row is taken. A missing card throws here, with its
 * type and row named, rather than failing later at the tap.
 */
export function cardNode(game: Game, type: CardType, row = "HandCardArea") {
  const card = game
    .find(row)
    .all<CardControl>("CardControl")
    .find(({ cardInfo }) => cardInfo.type === type);
  if (!card) throw new Error(`No card of type ${type} lies in ${row}`);
  return card.node;
}

/** On its left edge, which no neighbour covers. */
export async function tapCard(game: Game, type: CardType, row?: string): Promise<void> {
  // The tap lands 16 in from the left and halfway down the card's box.
  const { x, y, height } = cardNode(game, type, row).worldBox;
  await game.tapAt({ x: x + 16, y: y + height / 2 });
}

export async function playCard(game: Game, type: CardType): Promise<void> {
  await tapCard(game, type);
  await game.tap("GiveCard");
}

/**
 * A seat index leads to a uid in the server's state, and the uid to the client's player node; an
 * empty seat would throw.
 */
export function seatNode(game: Game, table: ClassicTable, seat: number) {
  return game.component<PlayerList>("PlayerList").playerMap.get(table.state.seats[seat]!.uid)!.node;
}

export async function tapSeat(game: Game, table: ClassicTable, seat: number, settle = true): Promise<void> {
  await game.tapAt(seatNode(game, table, seat).worldPosition, { settle });
}

/** The card that is dragged lies unseen on the pile, so no target names it. */
export async function dragFromPile(game: Game, by = { x: 0, y: -300 }): Promise<void> {
  // With the default offset the finger passes -90 and -180 before it reaches -300, so the drag
  // arrives as several moves, and it is released where the last one ended.
  const { touches } = game.engine;
  const from = game.find("DrawDeck_w").worldPosition;
  const at = (part: number) => ({ x: from.x + by.x * part, y: from.y + by.y * part });
  touches.start(1, from);
  for (const part of [0.3, 0.6, 1]) touches.move(1, at(part));
  touches.end(1, at(1));
  await game.settle();
}
