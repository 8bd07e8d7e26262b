import type { CardInfo, GameFields, GuideFields, Push, PushFields } from "client/Scripts/Service/classicWire";
import { BetLevel, CardType, GamePlayType, type MatchType } from "client/Scripts/Service/Constant";
import { GamerState, GameState, PushEvent } from "client/Scripts/Service/Enums";

/** In seat order, after the player. */
export const OPPONENTS = [9496, 9934, 9971, 9032] as const;
export const NOBODY = 0;

/** None of the match types, so no team rule applies. */
const MODE = 9 as MatchType;
const TURN_SECONDS = 20;

/** What a push says beside its move. Turn, direction and owed draws stay as they were unless it names them. */
type Marks = GuideFields & Partial<GameFields>;

export function card(type: CardType, id = 0): CardInfo {
  return { id, type, skin: 0 };
}

/** Writes the pushes of a script move by move, and keeps hands, pile and turn in line from one to the next. */
export class ScriptedTable {
  readonly pushes: Push[] = [];
  private readonly counts: Map<number, number>;
  private readonly dead = new Set<number>();
  private turn = { current_gamer: NOBODY, action_direction: 1, action_count: 0 };
  private pile = 28;

  constructor(
    private readonly player: number,
    private hand: CardInfo[],
    opponentsHold: number[],
  ) {
    this.counts = new Map(OPPONENTS.map((uid, seat) => [uid, opponentsHold[seat]!]));
    const terms = { mode: MODE, game_type: GamePlayType.Diru, bet_level: BetLevel.Level1 };
    const start = { ...this.fields(), ...terms, is_anonymous_mode: false, start_time: 0 };
    this.push(PushEvent.Start, start, { state: GameState.Started, last_time: 3, stay: 1 });
  }

  startPlay(marks: Marks): void {
    this.push(PushEvent.StartPlay, {}, marks);
  }

  /** Moves only the guide. */
  guide(marks: GuideFields): void {
    this.pushes.push({ event: PushEvent.NewbieGuide, message: marks });
  }

  /** An opponent's card is not shown. */
  draw(uid: number, marks: Marks, drawn?: CardInfo): void {
    this.pile--;
    if (drawn) this.hand = [...this.hand, drawn];
    else this.count(uid, 1);
    this.push(PushEvent.TakeCard, { take_card_uid: uid, card: drawn }, { action_count: 0, ...marks });
  }

  drawBomb(uid: number, marks: Marks): void {
    this.pile--;
    const bomb = { take_card_uid: uid, card: card(CardType.Diru) };
    this.push(PushEvent.TakeCard, bomb, {
      state: GameState.Diru,
      current_gamer: uid,
      action_count: 0,
      ...marks,
    });
  }

  /** A defuse puts the bomb back. */
  play(uid: number, type: CardType, marks: Marks): void {
    const played = uid === this.player ? this.hand.find((held) => held.type === type)! : card(type);
    if (uid === this.player) this.hand = this.hand.filter((held) => held !== played);
    else this.count(uid, -1);
    if (type === CardType.DefZado) this.pile++;
    this.push(PushEvent.GiveCard, { play_card_uid: uid, card: played }, marks);
  }

  /** By the player. */
  transfer(target: number, marks: Marks): void {
    const move = { transfer_uid: this.player, be_transfer_uid: target, action_count: 1 };
    this.push(PushEvent.Transfer, move, { current_gamer: target, action_count: 1, ...marks });
  }

  /** By the player, who then holds `hand`. */
  exchange(other: number, hand: CardInfo[], marks: Marks): void {
    this.counts.set(other, this.hand.length);
    this.hand = hand;
    this.push(PushEvent.SwitchCard, { switch_uid: this.player, be_switch_uid: other }, marks);
  }

  explode(uid: number, rank: number, marks: Marks): void {
    this.dead.add(uid);
    this.counts.set(uid, 0);
    const death = { dead_uid: uid, rank, get_coin: -10, get_xp: 0, power_torch_level: 0 };
    this.push(PushEvent.ZadoDead, death, marks);
  }

  private count(uid: number, change: number): void {
    this.counts.set(uid, this.counts.get(uid)! + change);
  }

  private push<E extends PushEvent>(event: E, move: PushFields[E], marks: Marks): void {
    const message = { ...this.fields(), ...move, ...marks };
    const { current_gamer, action_direction, action_count = 0 } = message;
    this.turn = { current_gamer, action_direction, action_count };
    this.pushes.push({ event, message } as Push);
  }

  private fields(): GameFields {
    const gamers = [this.player, ...OPPONENTS].map((uid) => ({
      uid,
      state: this.dead.has(uid) ? GamerState.Dead : GamerState.Gaming,
      cards_number: this.counts.get(uid) ?? this.hand.length,
      party_id: -1,
    }));
    const table = { gamers, my_cards: this.hand, total_cards_num: this.pile };
    return { ...table, ...this.turn, state: GameState.Play, last_time: TURN_SECONDS };
  }
}
