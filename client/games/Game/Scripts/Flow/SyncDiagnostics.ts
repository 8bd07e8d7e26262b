/*
 * Builds the remote log's account of a single push. Constructing an instance numbers the push on
 * the shared counter and freezes its main fields; TurnFlow then reports its progress, and every
 * entry joins those fields to the client's state at that moment. By comparing its own number with
 * the counter, an instance can tell whether a later push has come in meanwhile. syncStarts has to
 * run before syncApplies or syncFailed, because both measure the elapsed time from it.
 */
import { deviceNow } from "engine";
import type { Push, Snapshot } from "client/Scripts/Service/classicWire";
import { PushEvent } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { logGame } from "client/Scripts/Utils/logGame";
import type { Table } from "./Table";

/** A re-sync that takes this long is logged for any push. */
const SLOW_MS = 1000;

/** Counts the pushes of one scene. */
export interface PushCounter {
  syncDiagSequence: number;
}

/** Follows one push through its handling for the remote log, when it concerns the player or is overtaken. */
export class SyncDiagnostics {
  /**
   * Filled before TurnFlow merges the message into the model, so every entry carries the push as
   * it came.
   */
  private readonly record;
  private readonly isWatched: boolean;
  private syncStartedAt = 0;

  constructor(
    private readonly table: Table,
    private readonly counter: PushCounter,
    push: Push,
  ) {
    const { message } = push;
    const card = "card" in message ? message.card : null;
    this.record = {
      seq: ++counter.syncDiagSequence,
      command: PushEvent[push.event],
      rid: GameStore.getRid(),
      startTime: GameStore.getStartTime(),
      receivedAt: deviceNow(),
      pushCurrent: message.current_gamer,
      pushState: message.state,
      pushLastTime: message.last_time,
      cardId: card?.id,
      cardType: card?.type,
    };
    // Decided once, for a live game in which the viewer plays and is the push's subject. Other
    // pushes reach the log only when they are overtaken, slow or failed.
    this.isWatched = !GameStore.isWatcher && !GameStore.isRecording && subjectOf(push) === GameStore.getUid();
    if (this.isWatched) this.log("push_received");
  }

  /**
   * Pushes can overlap while one of them waits. If this one took number 7 and another has since
   * taken 8, the counter no longer equals 7.
   */
  get hasNewerPush(): boolean {
    return this.counter.syncDiagSequence !== this.record.seq;
  }

  mark(point: "event_apply_start" | "event_apply_end" | "round_updated"): void {
    if (this.isWatched || this.hasNewerPush) this.log(point);
  }

  syncStarts(): void {
    this.syncStartedAt = deviceNow();
    if (this.isWatched) this.log("sync_start", { syncStartedAt: this.syncStartedAt });
  }

  /** Logs the state before and after `apply`. */
  syncApplies(snapshot: Snapshot, apply: () => void): void {
    // Read before `apply`, so the elapsed time leaves out the applying itself. The old state must
    // be captured here too, since `apply` replaces the model. A push neither watched nor overtaken
    // is logged at 1000 ms, but not at 999.
    const { hasNewerPush, times } = this;
    const before = (this.isWatched || hasNewerPush || times.syncElapsedMs >= SLOW_MS) && this.state;
    apply();
    if (!before) return;
    const response = {
      current: snapshot.current_gamer,
      state: snapshot.state,
      lastTime: snapshot.last_time,
      handIds: snapshot.my_cards?.map(({ id }) => id),
      selfState: snapshot.gamers.find(({ uid }) => uid === GameStore.getUid())?.state,
    };
    this.log("sync_applied", { ...times, hasNewerPush, before, response });
  }

  /**
   * Logged for any push. It returns nothing, so the caller's catch yields no snapshot and the push
   * goes on with the merged model.
   */
  syncFailed({ code, message }: Error & { code?: number }): void {
    this.log("sync_error", { ...this.times, errorCode: code, errorMessage: message.slice(0, 120) });
  }

  private get times() {
    return { syncStartedAt: this.syncStartedAt, syncElapsedMs: deviceNow() - this.syncStartedAt };
  }

  private get state() {
    return {
      current: GameStore.getCurrentGamer(),
      state: GameStore.getState(),
      lastTime: GameStore.getLastTime(),
      selfDead: GameStore.isSelfDead(),
      handIds: GameStore.getHandCards().map(({ id }) => id),
      ui: this.table.card.getSyncDiagnosticState(),
    };
  }

  private log(msg: string, extra: object = {}): void {
    // `snapshot` is the client's own state at this moment, so for sync_applied it is the state
    // after `apply`, not the server's answer. `extra` is spread last, so its keys would win over
    // the common ones.
    const data = {
      ...this.record,
      latestSeq: this.counter.syncDiagSequence,
      elapsedMs: deviceNow() - this.record.receivedAt,
      componentValid: this.table.valid,
      snapshot: this.state,
      ...extra,
    };
    logGame("gameSyncDiag", msg, data);
  }
}

/** Who draws, is handed the turn, or dies. */
function subjectOf({ event, message }: Push): number | null {
  if (event === PushEvent.TakeCard) return message.take_card_uid;
  if (event === PushEvent.Transfer) return message.be_transfer_uid;
  return event === PushEvent.ZadoDead ? message.dead_uid : null;
}
