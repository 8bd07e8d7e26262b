import { baseGridIdList, GRID_COUNT, getHomeGridOfSeatNum } from "client/games/DiziVive/Scripts/Define/rules";
import type { WinCondition } from "client/games/DiziVive/Scripts/Define/rules";
import { tmproom, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import type { Seat, Step, TableState } from "server/table/rules";

const { BCGridType } = tmproom;

export const START_COINS = 3000;

export interface Player extends Seat, Omit<tmproom.BCGamer, "state" | "isForceQuit" | "isReady"> {
  /** 1 to 4: the corner and the colour. */
  seatNum: number;
  /** Has played the bind card: the bond ends with this player's next turn. */
  hasBound: boolean;
}

/** What the game waits for. */
export type Phase =
  | "move"
  | "bombs"
  | "upgrade"
  | "gather"
  | "count"
  | "position"
  /** The screens show the end of a turn, or the move that won. */
  | "turn over"
  | "won";

export interface Game extends TableState<Player>, WinCondition {
  rid: number;
  grids: tmproom.BCGridItem[];
  phase: Phase;
  /** Whose turn it is. */
  turn: Player;
  /** False until the player has walked. Until then cards may be played, and a turret does not end the turn. */
  hasMoved: boolean;
  round: number;
  /** The player who opens every round. */
  first: Player;
  /** The last throw. */
  randValue: number;
  /** The last id given to a card or a bomb. */
  lastId: number;
  /** Seconds since the epoch. */
  startedAt: number;
  /** Throws that come before chance has its say, for tests. */
  loadedDice: number[];
}

export type Move =
  | { do: "move" | "count" | "position" | "gather" }
  | { do: "play"; cardId: number }
  | { do: "bind"; cardId: number; targetUid: number }
  | { do: "upgrade"; isUpgrade: boolean }
  /** Without a card the player pays. */
  | { do: "bombs"; cardId?: number };

export type PushName = Extract<keyof Messages, `tmproom.PushBC${string}`>;
export type Push = { [Name in PushName]: { name: Name; body: Partly<Messages[Name]> } }[PushName];
export type GameStep = Step<Push>;

/** The types of the grids from one base up to the next. */
const SIDE = [BCGridType.BCUserBase, BCGridType.BCGatherCoin, BCGridType.BCFireZado, BCGridType.BCCard];

/** `owners` are the uids by seat; 0 for an empty one. */
export function newGrids(owners: readonly number[]): tmproom.BCGridItem[] {
  return Array.from({ length: GRID_COUNT }, (_, index) => ({
    gridId: index + 1,
    gridType: SIDE[index % SIDE.length]!,
    ownerUid: owners[baseGridIdList.indexOf(index + 1)] ?? 0,
    bombs: [],
    gridEvent: 0,
  }));
}

export function newGamer(uid: number, seatNum: number, baseLevel: number) {
  const stands = { gridId: getHomeGridOfSeatNum(seatNum), lastMoveTime: 0 };
  return {
    uid,
    baseLevel,
    curCoin: START_COINS,
    cards: [],
    ...stands,
    bindUid: 0,
    isBigNumberState: false,
    zado: null,
  };
}

export function newGame(
  rid: number,
  seats: readonly Seat[],
  owners: readonly number[],
  condition: WinCondition,
): Game {
  const players = seats.map((seat): Player => {
    const seatNum = owners.indexOf(seat.uid) + 1;
    return { ...seat, ...newGamer(seat.uid, seatNum, condition.baseLevel), seatNum, hasBound: false };
  });
  const [first] = players as [Player];
  return {
    ...{ rid, ...condition, seats: players, grids: newGrids(owners), clock: null, isOver: false },
    ...{ phase: "move", turn: first, first, hasMoved: false, round: 1 },
    ...{ randValue: 0, lastId: 0, startedAt: 0, loadedDice: [] },
  };
}

export function playerOf(game: Game, uid: number): Player | undefined {
  return game.seats.find((player) => player.uid === uid);
}

/** The player who repeats what a grid does to the one whose turn it is. */
export function partnerOf(game: Game): Player | undefined {
  return playerOf(game, game.turn.bindUid);
}

export function gridAt(game: Game, gridId: number): tmproom.BCGridItem {
  return game.grids[gridId - 1]!;
}

/** The player's bombs that lie on the board. */
export function bombsOf(game: Game, { uid }: Player): tmproom.BCZadoInfo[] {
  return game.grids.flatMap(({ bombs }) => bombs).filter((bomb) => bomb.uid === uid);
}

/** The other players' bombs under this one's feet. */
export function bombsUnder(game: Game, { uid, gridId }: Player): tmproom.BCZadoInfo[] {
  return gridAt(game, gridId).bombs.filter((bomb) => bomb.uid !== uid);
}

export function isWon(game: Game): boolean {
  return game.seats.some(({ curCoin }) => curCoin >= game.maxCoin);
}

export function roll(game: Game, { chance }: GameStep, least = 1): number {
  return (game.randValue = game.loadedDice.shift() ?? chance.between(least, 6));
}
