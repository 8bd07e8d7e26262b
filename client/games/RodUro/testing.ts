import { puppetsOf, stageRodUro, startRigged, type Rigging } from "server/features/rodUro/testing";
import type { Game } from "testing";
import type { RodUroCardLayer } from "./Scripts/Layer/RodUroCardLayer";
import type { RodUroGamerLayer } from "./Scripts/Layer/RodUroGamerLayer";

/** All that a game can offer its player to tap. Tapping each in this order gets through any turn. */
export const OFFERS = [
  "Settlement/ok",
  "touchs/red",
  "touchs/green",
  "touchs/yellow",
  "btnQuestion",
  "tray/card",
  "btnPlayCard",
];

/** The user's own room, with the user and bots in its lobby. */
export async function inLobby(game: Game, players = 4) {
  const staged = stageRodUro(game.world, game.uid, [game.uid], players);
  await game.open("Party", { rid: staged.room.rid });
  await game.until("PendingLayer");
  return staged;
}

/** A game against three puppets has just started. The user holds seat 0. */
export async function begin(game: Game, rigging: Rigging = {}) {
  const { room, cardRoom } = await inLobby(game);
  startRigged(cardRoom, rigging);
  return { room, cardRoom, ...puppetsOf(cardRoom) };
}

export async function nextTurn(game: Game): Promise<void> {
  await game.until(/的回合/, { within: 30_000 });
  await game.advance(200);
}

export async function select(game: Game, ...slots: number[]): Promise<void> {
  for (const slot of slots) await game.tap(`tray/slot${slot}/card`);
}

export function shownHand(game: Game) {
  return game.component<RodUroCardLayer>("RodUroCardLayer").cards.map(({ data }) => data);
}

/** What the four plates say, from the foot of the table on. */
export function shownTable(game: Game) {
  return game.component<RodUroGamerLayer>("RodUroGamerLayer").gamerPanels.map((panel) => ({
    uid: panel.uid,
    cards: panel.labCard.text,
    hearts: panel.labHeart.text,
    isOut: panel.iconDisuse.active,
    isAwaited: panel.spotlight.active,
  }));
}
