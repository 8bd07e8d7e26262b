// What the client and the game service say to each other, as JSON inside the generic game action.
// The field names are the service's; times are milliseconds.

type ValueOf<Table> = Table[keyof Table];

export const GameState = {
  /** No snapshot has come yet. */
  None: 0,
  NotStart: 1,
  /** The hands are dealt and nobody has the turn yet. */
  Started: 2,
  Play: 3,
  /** The current player picks whom to swap hands with. */
  Exchange: 4,
  Over: 5,
  Delete: 6,
} as const;
export type GameState = ValueOf<typeof GameState>;

export const PlayerState = { InGame: 1, Escape: 2, Waiting: 3, GameOut: 4, Offline: 5 } as const;
export type PlayerState = ValueOf<typeof PlayerState>;

export const CardType = {
  CardTypeBack: 0,
  CardTypeNum: 1,
  CardTypeReduce: 2,
  CardTypeReverse: 3,
  CardTypeExchange: 4,
  CardTypeAddTwo: 5,
} as const;
export type CardType = ValueOf<typeof CardType>;

/** `Clockwise` follows the order of `gamers`. */
export const Direction = { Clockwise: 1, CounterClockwise: 2 } as const;
export type Direction = ValueOf<typeof Direction>;

export const GameOverType = { Elimination: 0, TimeOut: 1 } as const;

/** At this anger the cat explodes. */
export const MAX_ANGER = 100;
/** What a reduce card does to the anger. */
export const REDUCE_SCORE = -10;

export interface ZozCard {
  /** 0 is no card. */
  id: number;
  type: CardType;
  /** The value of a number card. */
  score: number;
}

export interface ZozGamer {
  uid: number;
  state: PlayerState;
  /** The service plays for this player. */
  is_auto: boolean;
  /** Partners share it. */
  party_id: number;
  coin: number;
  rank: number;
  /** Backs, where the viewer may not see them. */
  cards: ZozCard[];
  /** 2 and then 1 for a player who must play two cards; 0 in an ordinary turn. */
  need_discard_num: number;
}

export interface ZozSnapshot {
  /** The `MatchType`. */
  mode: number;
  bet_level: number;
  game_left_time: number;
  action_direction: Direction;
  current_gamer: number;
  /** What it has more than `state_total_time` is granted for animations. */
  state_left_time: number;
  state_total_time: number;
  /** Partners stand next to each other. */
  gamers: ZozGamer[];
  state: GameState;
  current_score: number;
  is_speed_up: boolean;
  is_new_user: boolean;
  /** "poni" selects the festive cards. */
  show_act_skin: string;
  is_team_mode: boolean;
}

export interface ZozRankInfo {
  uid: number;
  rank: number;
  /** Won or lost. */
  theory_coin: number;
  is_leave: boolean;
  power_torch_level: number;
  coin: number;
}

export interface ZozFailInfo {
  fail_uid: number;
  coin: number;
  rank: number;
  /** Both partners are out now. */
  is_team_fail: boolean;
  power_torch_level?: number;
}

export const Command = {
  EnterGame: "CMD_ENTER_GAME",
  Sync: "CMD_SYNC",
  PlayCard: "CMD_PLAY_CARD",
  ExchangeCard: "CMD_EXCHANGE_CARD",
  CancelAuto: "CMD_CANCEL_AUTO",
  OneMoreGame: "CMD_ONE_MORE_GAME",
  Quit: "CMD_QUIT",
  UpdateCard: "CMD_UPDATE_CARD",
  HeartBeat: "CMD_HEART_BEAT",
} as const;
export type Command = ValueOf<typeof Command>;

interface OwnFields {
  [Command.PlayCard]: { card_id: number };
  [Command.ExchangeCard]: { target: number };
  [Command.UpdateCard]: { card_id: number; card_type: CardType; num: number };
}

/** A command with its own fields; on the wire `uid` and `rid` stand beside them. */
export type Order = {
  [Name in Command]: { command: Name } & (Name extends keyof OwnFields ? OwnFields[Name] : unknown);
}[Command];

export const PushEvent = {
  PushEventStartTimeout: 1,
  PushEventStart: 2,
  PushEventFlipCard: 3,
  PushEventTurnRound: 4,
  PushEventGrabCard: 5,
  PushEventDiscard: 6,
  PushEventCancelDeposit: 7,
  PushEventExchange: 8,
  PushEventLeave: 9,
  PushEventGameOver: 10,
  PushEventOneMoreGame: 11,
  PushEventPlayerFail: 12,
  PushEventSpeedUp: 13,
  PushEventChat: 14,
} as const;
export type PushEvent = ValueOf<typeof PushEvent>;

type Nothing = Record<string, never>;

export interface PushMessages {
  [PushEvent.PushEventStartTimeout]: Nothing;
  [PushEvent.PushEventStart]: ZozSnapshot;
  [PushEvent.PushEventFlipCard]: ZozCard & { curr_score: number };
  [PushEvent.PushEventTurnRound]: Nothing;
  [PushEvent.PushEventGrabCard]: { grab_uid: number; card: ZozCard };
  [PushEvent.PushEventDiscard]: { uid: number; card: ZozCard; after_score: number; last_score: number };
  [PushEvent.PushEventCancelDeposit]: Nothing;
  [PushEvent.PushEventExchange]: { uid: number; target: number };
  [PushEvent.PushEventLeave]: { leave_uid: number };
  [PushEvent.PushEventGameOver]: { type: number; rank_infos?: ZozRankInfo[] };
  [PushEvent.PushEventOneMoreGame]: { uid: number };
  [PushEvent.PushEventPlayerFail]: ZozFailInfo;
  [PushEvent.PushEventSpeedUp]: { is_speed_up: boolean };
  [PushEvent.PushEventChat]: { send_uid: number; msg_content: string };
}

export type Push = { [Event in PushEvent]: { event: Event; message: PushMessages[Event] } }[PushEvent];
