// What the classic game's client and server say to each other, as JSON inside the generic game action.
// Types only; the field names are the server's.
import type { BetLevel, CardType, MatchType } from "./Constant";
import type { Command, GamerState, GameState, PushEvent } from "./Enums";

export interface CardInfo {
  /** The client gives -1 to hidden cards and to the super card, and 0 to a drawn card that it cannot see. */
  id: number;
  /** 0 for a card that shows only its back. */
  type: CardType | 0;
  skin: number;
}

export interface Gamer {
  uid: number;
  /** A player who left counts as alive. */
  state: GamerState;
  /** The super card is not counted. */
  cards_number: number;
  /** Who plays together; -1 where everybody plays alone. */
  party_id: number;
  /** Stands in for `party_id` where that is not a number. */
  team?: number | string;
  /** In 3v3; absent or 0 once it is played. */
  super_card_type?: CardType | 0;
  in_super_transfer?: boolean;
  /** Only in the snapshots of a replay. */
  cards?: CardInfo[];
}

/** How many cards of each type have not been played yet. */
export type CardCounts = Partial<Record<CardType, number>>;

/** What any push may carry beside its own fields. */
export interface GameFields {
  /** In the order of play. */
  gamers: Gamer[];
  /** The receiver's hand without the super card; a watcher gets none. */
  my_cards?: CardInfo[];
  current_gamer: number;
  state: GameState;
  /** Seconds left for the current action. */
  last_time: number;
  /** Draws that the current player still owes. */
  action_count?: number;
  /** 1 is the normal direction; anything else is reversed. */
  action_direction: number;
  /** Cards in the draw pile. */
  total_cards_num: number;
}

/** The whole game as one player may see it. */
export interface Snapshot extends GameFields {
  is_anonymous_mode: boolean;
  start_time: number;
  mode: MatchType;
  game_type: number;
  /** 0 in a room without a stake. */
  bet_level: BetLevel | 0;
  last_card?: CardInfo | null;
  /** Only for a player with a card counter. The counts include the receiver's own hand. */
  last_cards_num?: CardCounts | null;
  /** The players for whom the server plays. */
  auto_take_card_user?: number[];

  // What pushes and answers have told the receiver before. They may have been lost, and not every server repeats them.
  /** Where in the draw pile they know bombs to lie, counted from 1 at the top. */
  zado_positions?: number[];
  /** What they were last shown of the pile, if it is still so. */
  peek?: Peek | null;
  /** The receiver's own result, once they are out. */
  own_result?: OwnResult | null;
  /** They have taken their other starting hand. */
  has_replaced?: boolean;
  /** The game waits for their move, which may be a card for who demands one, or the defuse for a mate's bomb. */
  is_awaited?: boolean;
}

export interface OwnResult {
  /** The finishing place; 0 while the player's team plays on. */
  rank: number;
  get_coin: number;
  get_xp: number;
  power_torch_level: number;
}

export interface ResultItem {
  uid: number;
  /** Coins or points, negative when lost. */
  win_coin: number;
  xp: number;
  is_leave: boolean;
  power_torch_level: number;
}

export interface GameOverRecord {
  /** First place first; team mates stand next to each other. */
  items: ResultItem[];
  /** What a challenge has earned so far. */
  total_reward?: number;
  /** Seconds left on the game-over countdown. */
  balance_remain_time?: number;
}

export interface AskedPlayer {
  uid: number;
  have_give_card: boolean;
}

export interface MateHand {
  cards?: CardInfo[];
  super_card_type?: CardType | 0;
}

/** What an x-ray, a prediction or a mate's defuse showed. */
export interface Peek {
  /** From the top of the pile down. */
  xray_cards?: CardInfo[];
  /** 1 is the card drawn next. */
  zado_position?: number;
  put_back?: PutBack;
}

/** A mate has defused a bomb. */
export interface PutBack {
  /** The bomb's new place, from 1 at the top. */
  order: number;
  zado_uid: number;
  dismantle_uid: number;
}

type Nothing = Record<never, never>;

/** Each command's own fields, and the `message` of its answer. */
export interface Commands {
  [Command.SyncGameState]: { fields: Nothing; answer: Snapshot };
  [Command.EnterGame]: { fields: Nothing; answer: Nothing };
  /**
   * `card_id` 0 draws, and `SUPER_CARD_ID` plays the super card. A defuse has `card_type` 0 and an `order`: the bomb's new
   * place from 1 at the top, or a `BombPlace`.
   */
  [Command.Play]: { fields: { card_id: number; card_type: CardType | 0; order?: number }; answer: Peek };
  [Command.Switch]: { fields: { target: number }; answer: Nothing };
  [Command.ReplaceHandCard]: { fields: Nothing; answer: Nothing };
  [Command.QuitGame]: { fields: Nothing; answer: Nothing };
  /** `type` is 1 for a transfer and 2 for a double one. */
  [Command.Transfer]: { fields: { target: number; type: 1 | 2 }; answer: Nothing };
  /** The asker names a `target`; the asked player answers with `target` 0 and the card. */
  [Command.AskFor]: { fields: { target: number; card_id?: number }; answer: Nothing };
  [Command.SyncGameOverInfo]: { fields: Nothing; answer: GameOverRecord };
  [Command.SuperAskGiveCard]: { fields: { card_id: number }; answer: Nothing };
  [Command.PlaySuperSwitch]: { fields: { uid_1: number; uid_2: number }; answer: Nothing };
  [Command.PlaySuperTransfer]: { fields: { target: number }; answer: Nothing };
  [Command.GetMateHandCards]: { fields: { target: number }; answer: MateHand };
}

export type ClassicCommand = keyof Commands;

/** The JSON of a request. */
export type CommandObject<C extends ClassicCommand = ClassicCommand> = {
  [K in C]: { command: K; param: { uid: number; rid: number; command: K } & Commands[K]["fields"] };
}[C];

interface Switched {
  switch_uid: number;
  be_switch_uid: number;
}

interface Transferred {
  transfer_uid: number;
  be_transfer_uid: number;
  action_count: number;
}

interface Given {
  /** Who gives. */
  be_ask_uid: number;
  /** Who receives. */
  target: number;
  /** Only those two get it. */
  card?: CardInfo | null;
}

/** Each event's own fields. */
export interface PushFields {
  [PushEvent.NewbieGuide]: Nothing;
  [PushEvent.StartTimeout]: Nothing;
  [PushEvent.Start]: Snapshot & { guide?: boolean };
  /** Others get the card only when it is a bomb. */
  [PushEvent.TakeCard]: { take_card_uid: number; card?: CardInfo | null };
  [PushEvent.GiveCard]: Peek & {
    play_card_uid: number;
    card: CardInfo;
    /** 0 or absent while no target is named. */
    target?: number;
    ask_for_array?: AskedPlayer[];
  };
  [PushEvent.Leave]: { leave_uid: number };
  [PushEvent.GameOver]: GameOverRecord;
  [PushEvent.SwitchCard]: Switched;
  [PushEvent.OneMoreGame]: Nothing;
  [PushEvent.BeAskCard]: Given;
  [PushEvent.Transfer]: Transferred;
  [PushEvent.ZadoDead]: OwnResult & { dead_uid: number };
  /** Only `replace_uid` gets the cards. */
  [PushEvent.ReplaceHandCard]: { replace_uid: number; replace_cards?: CardInfo[] };
  [PushEvent.StartPlay]: Nothing;
  [PushEvent.MateDefZado]: PutBack;
  [PushEvent.MateGetZado]: Nothing;
  [PushEvent.MateHandCards]: { party_uid: number; cards?: CardInfo[] };
  [PushEvent.MateXRay]: { xray_cards: CardInfo[] };
  [PushEvent.MatePrediction]: { zado_position: number };
  [PushEvent.SuperAskCard]: Given & { ask_for_array: AskedPlayer[] };
  [PushEvent.SuperSwitchCard]: Switched;
  [PushEvent.SuperTransfer]: Transferred;
}

/** What a push of the tutorial may add. */
export interface GuideFields {
  /** The guide step to show. */
  step?: number;
  /** Seconds until the next scripted push. */
  stay?: number;
  /** The only card type that the player may use. */
  allowCardType?: CardType | 0;
  /** The only target that the player may choose for it. */
  allowTarget?: number;
}

export type PushMessage<E extends PushEvent = PushEvent> = Partial<GameFields> & GuideFields & PushFields[E];

/** An event with the message that belongs to it. */
export type Push<E extends PushEvent = PushEvent> = { [K in E]: { event: K; message: PushMessage<K> } }[E];

/** One push of a recorded game. */
export interface RecordedAction {
  /** Since the epoch: milliseconds, but seconds in old records. */
  time: number;
  action_type: PushEvent;
  /** The message, as JSON. */
  action_data: string;
  /** A snapshot with everybody's cards, as JSON. */
  game_info?: string;
}

/** What a player wore in a recorded game; `prop_type` is a `DressType`. */
export interface WornSkins {
  uid: number;
  dress_array: { prop_type: number; prop_id: number }[];
}
