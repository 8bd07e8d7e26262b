/*
 * Lets tests set up a game and compare what the client displays with what the server holds. One
 * pair of functions reads the board, from the screen's components and from the server's state,
 * into the same shape; a second pair does so for the final ranking. Tests can then compare the two
 * results directly, as long as both sides of a pair keep the same order and the same forms.
 */
import type { Node } from "engine";
import type { Game as Truth } from "server/features/diziVive/rules/game";
import { StagedGame } from "server/features/diziVive/testing";
import type { Game } from "testing";
import type { VEzevCardLayer } from "./Scripts/Layer/VEzevCardLayer";
import type { VEzevGridLayer } from "./Scripts/Layer/VEzevGridLayer";
import type { VEzevInfoLayer } from "./Scripts/Layer/VEzevInfoLayer";
import type { VEzevRoadLayer } from "./Scripts/Layer/VEzevRoadLayer";
import type { VEzevGameOverPopup } from "./Scripts/Popup/VEzevGameOverPopup";
import type { VEzevGameView } from "./Scripts/VEzevGameView";

/** Sets a game up and opens its room, where it is the player's turn. */
export async function sitDown(game: Game, arrange?: (staged: StagedGame) => unknown): Promise<StagedGame> {
  const staged = new StagedGame(game.world, game.uid);
  // Runs before the room is opened, so the client meets the finished arrangement on entry. Its
  // result is not awaited, so the arrangement has to be done when the function returns.
  arrange?.(staged);
  await game.open("Party", { rid: staged.room.rid });
  await game.until(() => viewOf(game).queue.isIdle);
  return staged;
}

export function viewOf(game: Game): VEzevGameView {
  return game.component<VEzevGameView>("VEzevGameView");
}

export function tapCard(game: Game, nth: number): Promise<void> {
  return game.tap("cardRoot/VEzevCard", { nth });
}

/** What the board shows, in the terms of `truthOf`. */
export function shownOn(game: Game) {
  const { node } = viewOf(game);
  const [{ panels }, { icons }] = [
    node.first<VEzevInfoLayer>("VEzevInfoLayer")!,
    node.first<VEzevRoadLayer>("VEzevRoadLayer")!,
  ];
  const { grids, bases } = node.first<VEzevGridLayer>("VEzevGridLayer")!;
  // The icon's grid is judged by where it stands, not by the client's data, so a misplaced icon
  // shows up as a difference. Sorting makes a copy, which keeps `grids` in board order for the
  // bombs below.
  const gridUnder = (piece: Node) =>
    grids.toSorted((a, b) => distance(a.node, piece) - distance(b.node, piece))[0]!.gridId;
  // Panels without a uid are empty seats and are skipped. The rest must come in the server's seat
  // order, because the lists are compared entry by entry.
  return {
    players: panels
      .filter(({ uid }) => uid)
      .map(({ uid, coin, labCardCount, iconBig, btnAdd }) => {
        const icon = icons.find((one) => one.uid === uid)!;
        return {
          uid,
          coin,
          cards: Number(labCardCount.text),
          gridId: gridUnder(icon.node),
          baseLevel: bases.find(({ ownerId }) => ownerId === uid)!.level,
          carries: icon.zado?.zadoLevel,
          isBig: iconBig.active,
          isBound: !!icon.sprLight.frame,
          hasLeft: btnAdd.active,
          hasTurn: icon.iconCursor.node.active,
        };
      }),
    bombs: grids.map(({ bombs }) =>
      bombs.map(({ data, labLevel, sprDoubleDamage }) => [data.uid, labLevel.text, sprDoubleDamage.active]),
    ),
    hand: node
      .first<VEzevCardLayer>("VEzevCardLayer")!
      .cards.map(({ data }) => data.cardId)
      .toSorted(),
  };
}

/** The server's game, as this player should see it. */
export function truthOf({ seats, grids, turn }: Truth, viewer: number): ReturnType<typeof shownOn> {
  // Of other players just the number of cards is given; the hand is the viewer's own, and empty
  // once the viewer has left. Both sides sort hands the same way, so the order of the cards does
  // not count.
  return {
    players: seats.map((player) => ({
      uid: player.uid,
      coin: player.curCoin,
      cards: player.cards.length,
      gridId: player.gridId,
      baseLevel: player.baseLevel,
      carries: player.zado?.zadoLevel,
      isBig: player.isBigNumberState,
      isBound: !!player.bindUid,
      hasLeft: player.hasLeft,
      hasTurn: player === turn,
    })),
    bombs: grids.map(({ bombs }) =>
      bombs.map(({ uid, zadoLevel, doubleDamage }) => [uid, `Lv.${zadoLevel}`, doubleDamage]),
    ),
    hand: seats
      .flatMap(({ uid, hasLeft, cards }) =>
        uid === viewer && !hasLeft ? cards.map(({ cardId }) => cardId) : [],
      )
      .toSorted(),
  };
}

/** The coins in the rows of the game-over popup, from the top. */
export function shownRanking(game: Game): number[] {
  // Rows that are not active are left out, so a smaller game gives a shorter list.
  return game
    .component<VEzevGameOverPopup>("VEzevGameOverPopup")
    .rows.flatMap(({ node, labCoin }) => (node.active ? Number(labCoin.text) : []));
}

export function rankingOf({ seats }: Truth): number[] {
  // Highest first: 200, 900, 500 becomes 900, 500, 200. As just the coins are compared, the order
  // of tied players does not matter.
  return seats.map(({ curCoin }) => curCoin).toSorted((a, b) => b - a);
}

/**
 * Compares the nodes' own x and y, so both must be placed in the same coordinate space.
 */
function distance(a: Node, b: Node): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}
