/*
 * Steps through a list of timed actions and emits each one that the target player may hear.
 * `goToRecord` stores the record, and `start` then needs it to set the clock and create a timer.
 * Each frame the timer calls `update`, which moves the clock and, when the next action is due,
 * sends it through `parse`, the push filter and `adopt` to the emitter. `setToProgress` moves the
 * same index and clock but emits nothing. `clear` ends the timer and resets the shared stage speed
 * and filter target.
 */
import { stage } from "engine";
import { Log } from "client/FirstScene/scripts/Log";
import type { MateHand, Push, RecordedAction, Snapshot, WornSkins } from "client/Scripts/Service/classicWire";
import { DressType } from "client/Scripts/Service/Constant";
import { GameStore } from "client/Scripts/Store/GameStore";
import { parseAnswer } from "client/Scripts/Utils/JSLang";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { lookOn } from "client/Scripts/Whereabouts/table";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EngineTimer } from "./EngineTimer";
import { QuarrowRecordPushFilter } from "./QuarrowRecordPushFilter";

export interface PlaybackInfo {
  action_array: RecordedAction[];
  skin_array: WornSkins[];
}

export enum ERecordTimeUnit {
  S = "s",
  Ms = "ms",
}

/** The second from which servers have written milliseconds. */
const MILLISECONDS_SINCE = 1_761_721_751;

/** Plays a recorded classic game back through the live table, as one of its players saw it. */
export class QuarrowRecordMgr extends Singleton<QuarrowRecordMgr>() {
  rid = 0;
  targetUid = 0;
  speed = 1;
  private playbackInfo: PlaybackInfo | null = null;
  /** Of the action that was last played or sought to. */
  private pushIndex = -1;
  /**
   * The latest adopted snapshot. Actions without a snapshot, or withheld by the filter, leave it
   * unchanged.
   */
  private gameInfo: Snapshot | null = null;
  private timeUnit = ERecordTimeUnit.Ms;
  /** All three in the record's unit. */
  private startTime = 0;
  /**
   * Moves between actions too, and is set to an action's exact time when that action is reached.
   */
  private runTime = 0;
  private totalTime = 0;
  private engineTimer: EngineTimer | null = null;

  /** From 0 to 1. */
  get progress(): number {
    // Before a start, or when all actions share one time, this is 0 / 0; the fallback turns NaN
    // into 0.
    return (this.runTime - this.startTime) / this.totalTime || 0;
  }

  private get actions(): RecordedAction[] {
    return this.playbackInfo?.action_array ?? [];
  }

  goToRecord({
    rid,
    targetUid,
    playbackInfo,
  }: {
    rid: number;
    targetUid: number;
    playbackInfo: PlaybackInfo;
  }): void {
    Object.assign(this, { rid, targetUid, playbackInfo });
    lookOn({
      name: "Game",
      subject: `record of game ${rid}`,
      skins: () => ({ scene: this.getGameSceneId(), uids: this.getCardSkinUidList(), isRecorded: true }),
      begin: () => GameStore.setRecordInfo({ rid, targetUid }),
    });
  }

  start(): void {
    const [first, last] = [this.actions[0], this.actions.at(-1)];
    if (!first || !last) return;
    this.pushIndex = -1;
    this.setSpeed(1);
    this.startTime = this.runTime = first.time;
    this.totalTime = last.time - first.time;
    // The first action decides for the whole record: 1_761_721_750 is read as seconds,
    // 1_761_721_751 as milliseconds.
    this.timeUnit = first.time < MILLISECONDS_SINCE ? ERecordTimeUnit.S : ERecordTimeUnit.Ms;
    QuarrowRecordPushFilter.targetUid = this.targetUid;
    // A timer left from an earlier start would call `update` as well and run the clock at double
    // pace.
    this.engineTimer?.destroy();
    this.engineTimer = EngineTimer.create();
    this.engineTimer.init((seconds) => this.update(seconds));
  }

  clear(): void {
    // The time scale belongs to the whole stage, so a doubled speed would otherwise outlast the
    // replay.
    this.setSpeed(1);
    this.rid = this.targetUid = this.startTime = this.runTime = this.totalTime = 0;
    this.pushIndex = QuarrowRecordPushFilter.targetUid = -1;
    this.engineTimer?.destroy();
    this.playbackInfo = this.gameInfo = this.engineTimer = null;
  }

  /** Scales the engine's clock, and with it every animation. */
  setSpeed(speed: number): void {
    this.speed = stage.timeScale = speed;
  }

  /** Goes back to the last snapshot before that part of the game, and answers it. */
  setToProgress(progress: number): Snapshot | null {
    // With a start of 100, a length of 60 and a progress of 0.5 the goal is 130; snapshots at 110
    // and 140 make it land on 110.
    const { actions } = this;
    const goal = this.startTime + this.totalTime * progress;
    const isStop = ({ time, game_info }: RecordedAction) => time <= goal && !!game_info;
    // Leaving out the last action keeps at least one to play after the landing. The slice begins
    // at 0, so its indexes fit the full list. When nothing matches, -1 finds no action and the
    // answer is null.
    const index = progress <= 0 ? 0 : actions.slice(0, -1).findLastIndex(isStop);
    const action = actions[index];
    const parsed = action && parse(action);
    // A failed seek returns before anything is changed, so playback goes on from where it was.
    if (!parsed?.snapshot) return null;
    // The landing action counts as played: its event is not emitted, and `update` goes on with the
    // one after it.
    this.pushIndex = index;
    // The clock takes the action's time and not the goal, which keeps the full pause before the
    // next action.
    this.runTime = action!.time;
    this.adopt(parsed);
    return parsed.snapshot;
  }

  getGameInfo(): Snapshot | null {
    return this.gameInfo;
  }

  getGamerHandCards(uid: number): MateHand | null {
    const gamer = this.gameInfo?.gamers.find((other) => other.uid === uid);
    // Null means that there is no snapshot yet or no such player in it; a player without recorded
    // cards gets an empty hand.
    return gamer ? { cards: gamer.cards ?? [], super_card_type: gamer.super_card_type ?? 0 } : null;
  }

  getGameSceneId(): number {
    return this.worn(this.targetUid, DressType.Scene)[0] ?? 0;
  }

  getCountdownPropId(uid: number): number {
    return this.worn(uid, DressType.CountDown)[0] ?? 0;
  }

  getCardSkinPropIdList(uid: number): number[] {
    return this.worn(uid, DressType.GameCard);
  }

  getCardSkinUidList(): number[] {
    const uids = this.playbackInfo?.skin_array.map(({ uid }) => uid) ?? [];
    return uids.filter((uid) => this.getCardSkinPropIdList(uid).length);
  }

  private worn(uid: number, kind: DressType): number[] {
    const dress = this.playbackInfo?.skin_array.find((entry) => entry.uid === uid)?.dress_array ?? [];
    return dress.filter(({ prop_type }) => prop_type === kind).map(({ prop_id }) => prop_id);
  }

  /** At most one action a frame. */
  private update(seconds: number): void {
    const action = this.actions[this.pushIndex + 1];
    // After the last action the clock no longer moves, so the progress does not run past the end.
    if (!action) return;
    this.runTime += this.timeUnit === ERecordTimeUnit.S ? seconds : seconds * 1000;
    if (this.runTime < action.time) return;
    // The index moves on before parsing and filtering. Otherwise a broken or withheld action would
    // be tried again every frame and block the rest.
    this.pushIndex++;
    // Drops the frame's overshoot: an action due at 20 and reached at 20.016 sets the clock to 20,
    // so the next gap is counted from there.
    this.runTime = action.time;
    const parsed = parse(action);
    if (!parsed || !QuarrowRecordPushFilter.checkPush(parsed.push, parsed.snapshot)) return;
    // Must come before the emit, so that listeners find `my_cards` in the message and the matching
    // snapshot in `getGameInfo`.
    this.adopt(parsed);
    ZozEmitter.emit("quarrow_game_ction", parsed.push.event, parsed.push.message);
  }

  /** A record has everybody's cards; the table wants the target's as its own. */
  private adopt({ push, snapshot }: Parsed): void {
    const target = snapshot?.gamers.find(({ uid }) => uid === this.targetUid);
    if (!snapshot || !target) return;
    // Two separate arrays: adding or removing a card in one changes neither the other nor the
    // player's recorded hand. The card objects themselves are shared.
    push.message.my_cards = [...(target.cards ?? [])];
    snapshot.my_cards = [...(target.cards ?? [])];
    this.gameInfo = snapshot;
  }
}

interface Parsed {
  push: Push;
  snapshot: Snapshot | null;
}

/** Nothing for a broken action: the replay goes on without it. */
function parse({ action_type, action_data, game_info }: RecordedAction): Parsed | null {
  try {
    const push = { event: action_type, message: parseAnswer(action_data) as object } as Push;
    const snapshot = game_info ? (parseAnswer(game_info) as Snapshot) : null;
    // `adopt` and the push filter search `gamers` without a check, so a snapshot lacking that list
    // is refused here, through the same catch as unreadable text.
    if (!push.message || (snapshot && !Array.isArray(snapshot.gamers)))
      throw new Error("It is no push of a game");
    return { push, snapshot };
  } catch (error) {
    Log.log({ msg: "A recorded action is broken", error });
    return null;
  }
}
