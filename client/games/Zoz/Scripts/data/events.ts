import type { Node, Point } from "engine";
import type { eCardState } from "../constants";
import type { GameState, PlayerState, ZozCard } from "../net/wire";

/** What the parts of the table tell each other on `ZozEmitter`. Points are the world's. */
export interface GameEvent {
  GameStart: [];
  UpdateGameState: [state: GameState];
  UpdateTotalTime: [leftMs: number, isSpeedUp: boolean];
  updateTeamMode: [isTeamMode: boolean];
  /** A turn begins, or goes on after a card or a swap has been shown. */
  UpdateRound: [];
  TurnEnd: [];
  /** The table has been built from a snapshot, at the entry or after a reconnect. */
  RecoverGame: [state: GameState];
  /** The table has been rebuilt after a reconnect. */
  onShow: [];
  /** The settlement has opened. */
  InGameOver: [];
  OneMoreGame: [];
  GameToast: [text: string];

  UpdatePlayerState: [uid: number, state: PlayerState];
  UpdateCardState: [uid: number, state: eCardState];
  UpdatePlayerAuto: [isAuto: boolean];
  /** Which of the two lower seats is the viewer's. */
  updateTeamPos: [seat: number];
  HideCatHead: [uid: number];
  ShowOutState: [uid: number];

  TakeCard: [card: ZozCard, pile: Point];
  takeTeamCard: [card: ZozCard, pile: Point];
  /** The service says that the viewer has played this card. */
  PlayCard: [card: ZozCard];
  playTeamCard: [card: ZozCard];
  /** That card was played without the player's hand. */
  AutoPlayCard: [];
  UpdateClickCard: [tappedId: number, raisedId: number];
  /** This card has left its slot. */
  UpdateHandCardState: [cardId: number];
  MyPlayerPlayCardEnd: [card: ZozCard, anger: number];
  DestroyCard: [card: Node];
  destroyTeamCard: [card: Node];
  /** The card editor has changed a card. */
  updateCardTest: [card: ZozCard];

  UpdateScore: [delaySeconds?: number, anger?: number];
  UpdateCatScore: [anger: number];
  ScoreTemTips: [];
  CatZado: [];
}

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents extends GameEvent {}
}
