import { Presence } from "client/games/RoomGame/Scripts/presence";
import { tmproom, type Messages } from "client/Scripts/Service/protobuf";
import type { Chance } from "server/chance";
import type { Seat, TableState } from "server/table/rules";

const { LCC_1, LCC_2, LCC_3, LCC_4 } = tmproom.RodUroCardType;
const { LCGiveCard, LCUserAction, LCPunish, LCRoundOver, LCGameOver } = tmproom.RodUroState;

export const SUBJECTS = [LCC_1, LCC_2, LCC_3];
export const WILD = LCC_4;
/** Twenty cards: exactly four hands. */
export const DECK = [...SUBJECTS.flatMap((type) => Array<number>(6).fill(type)), WILD, WILD];
const WIRES = [1, 2, 3];

export type Card = tmproom.RodUroCardInfo;

export interface Player extends Seat {
  skinId: number;
  hand: Card[];
  /** The wires that are not cut yet. */
  wireIds: number[];
  /** The wire that sets this player's bomb off. */
  liveWire: number;
  /** 0 while the player is in the game. */
  rank: number;
}

/** What each phase is called on the wire. In "played" the cards lie on the table, and the next turn is open already. */
const STATES = {
  deal: LCGiveCard,
  turn: LCUserAction,
  played: LCUserAction,
  punish: LCPunish,
  aftermath: LCRoundOver,
  over: LCGameOver,
};

export interface Game extends TableState<Player> {
  rid: number;
  betLevel: number;
  /** Seconds since the epoch. */
  startTime: number;
  round: number;
  phase: keyof typeof STATES;
  subject: number;
  /** Who acts, or will when the screens have caught up. */
  current: number;
  /** The end of the current decision, in milliseconds since the epoch, and its length. */
  deadline: { endsAt: number; seconds: number };
  lastPlay: { uid: number; cards: Card[] } | null;
  wasLie: boolean;
}

export type Move = { play: number[] } | "challenge" | { cut: number };

type PushName =
  `tmproom.PushLC${"GameStart" | "StateChange" | "NextGamer" | "PlayCard" | "Query" | "TriggerZado" | "GameOver"}`;
/** Everybody hears the same: a hand is only ever the answer to its owner's request. */
export type Push = { [Name in PushName]: { name: Name; body: Messages[Name] } }[PushName];

export function newGame(rid: number, betLevel: number, seats: Seat[], chance: Chance): Game {
  const skins = chance.shuffled([1, 2, 3, 4]);
  return {
    rid,
    betLevel,
    seats: seats.map((seat, index) => ({
      ...seat,
      skinId: skins[index]!,
      hand: [],
      wireIds: [...WIRES],
      liveWire: chance.pick(WIRES),
      rank: 0,
    })),
    clock: null,
    isOver: false,
    startTime: 0,
    round: 0,
    phase: "deal",
    subject: 0,
    current: chance.pick(seats).uid,
    deadline: { endsAt: 0, seconds: 0 },
    lastPlay: null,
    wasLie: false,
  };
}

export function playerOf(game: Game, uid: number): Player {
  return game.seats.find((seat) => seat.uid === uid)!;
}

export function living(game: Game): Player[] {
  return game.seats.filter(({ rank }) => !rank);
}

export function isHonest(game: Game, { cardType }: Card): boolean {
  return cardType === game.subject || cardType === WILD;
}

/** True where no other player has cards left, so that nobody could answer a play. */
export function mustChallenge(game: Game, uid: number): boolean {
  return game.seats.every((seat) => seat.uid === uid || !seat.hand.length);
}

export function gameInfoOf(game: Game): tmproom.RodUroInfo {
  const state = STATES[game.phase];
  const gamers = game.seats.map((seat, index) => ({
    gamerId: index + 1,
    skinId: seat.skinId,
    uid: seat.uid,
    wireIds: [...seat.wireIds],
    isDie: seat.rank > 1,
    isReady: true,
    isForceQuit: seat.hasLeft,
    state: seat.isAuto ? Presence.Hosted : Presence.Online,
    cardCount: seat.hand.length,
  }));
  const isWaiting = state === LCUserAction || state === LCPunish;
  return {
    rid: game.rid,
    betLevel: game.betLevel,
    round: game.round,
    state,
    startTime: game.startTime,
    startUid: game.seats[0]!.uid,
    subjectCardType: game.subject,
    gamers,
    curGamer: gamers.find(({ uid }) => isWaiting && uid === game.current) ?? null,
    curPlayCardCount: game.lastPlay?.cards.length ?? 0,
    stateEndTimeMs: isWaiting ? Math.round(game.deadline.endsAt) : 0,
    userActionTimeMs: isWaiting ? game.deadline.seconds * 1000 : 0,
    isQuerySuccess: game.wasLie,
  };
}
