import { Component, gameEvents, type Prefab } from "engine";
import { unseenResult } from "client/Scripts/BundleScripts/RoomGame/unseenResult";
import type { MessageName } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import { PoolMgr } from "client/Scripts/Utils/PoolMgr";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { listenToPushes, NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { AudienceLayer } from "./AudienceLayer";
import { CenterLayer } from "./CenterLayer";
import { MicroQueue } from "./MicroQueue";
import { PushQueue, type PushQueueOptions } from "./PushQueue";
import { ToastLayer } from "./ToastLayer";

/** Milliseconds between two attempts to fetch the game. */
const RETRY_MS = 2000;
/** Design units for two lines of the room's messages and the gap above them. */
const MESSAGES = 153;
/** A table that is any smaller cannot be read. */
const LEAST_SCALE = 0.85;

export interface RoomGameMode extends Omit<PushQueueOptions, "onOverflow"> {
  roomType: number;
  /** The push that brings the result. */
  gameOver: MessageName;
  /** These popups close when the game is laid out anew, and with the view. */
  popups: readonly UIName[];
  /** This one stays open as long as the game is in its lobby, and keeps what the player has chosen there. */
  settings?: UIName;
}

/** A view's `onDestroy` comes at the end of the frame, which can be after its successor has loaded. */
let endCurrentView: (() => void) | null = null;

/**
 * A game as the main area of a party room: it fetches the whole game, plays the pushes that follow, and fetches it
 * again whenever it may have missed some. Its node has anchorY 1, and a center, an audience and a toast layer below.
 */
export abstract class RoomGameView<Info extends { rid: number }> extends Component {
  /** A pool is made of each, under its key; the component on its root hears `unuse`. */
  pooled: Record<string, Prefab> = {};
  /** True from the end of a game until its result has been seen. */
  inGameOver = false;
  queue!: PushQueue<Info>;
  abstract readonly mode: RoomGameMode;
  private sync: "done" | "running" | "wanted again" = "done";
  private newestPushedInfo: Info | null = null;
  /** It can show the game: it has loaded what it needs, and hears the pushes. */
  private isReady = false;

  /** Before anything is fetched: registers the layers, subscribes to the game's own events, loads what it needs. */
  protected abstract preload(): Promise<void>;
  /** Fetches the game without adopting it; null where the request fails. */
  protected abstract fetchGame(): Promise<Info | null>;
  /** Adopts the game and lays out every layer. Pushes wait until it has ended. */
  protected abstract initGame(info: Info): unknown;
  /** Empties the game's managers. */
  protected abstract clear(): void;

  get centerLayer(): CenterLayer<Record<string, { param: unknown }>> {
    return this.node.first(CenterLayer)!;
  }

  override async onLoad(): Promise<void> {
    endCurrentView?.();
    endCurrentView = this.atEnd(() => this.end());
    this.queue = new PushQueue({
      ...this.mode,
      owner: this,
      onOverflow: () => this.stateSynchronization(),
    });
    for (const [key, prefab] of Object.entries(this.pooled))
      PoolMgr.ins.newNodePool(key, prefab, prefab.type);
    this.listen(this.node.first(AudienceLayer)!.node, "moved", this.adaptMsgList);
    this.listen(this.node.parent!, "resized", this.adaptMsgList);
    this.adaptMsgList();
    await withSpinner(this.preload());
    if (!this.valid) return;
    for (const name of Object.keys(this.mode.handlers) as MessageName[])
      listenToPushes({ [name]: ({ body }: { body: object }) => this.onServerPush(name, body) }, this);
    this.listen(ZozEmitter, NetStateEvents.PartyReconnectSuccess, this.stateSynchronization);
    this.listen(ZozEmitter, NetStateEvents.Disconnect, this.onDisconnect);
    this.listen(gameEvents, "show", this.onReturn);
    this.isReady = true;
    await this.stateSynchronization();
  }

  /** Nothing is played while a page covers the table: whoever comes back needs to see the game as it is. */
  override onEnable(): void {
    if (this.isReady) this.stateSynchronization();
  }

  override onDisable(): void {
    this.queue.stop();
  }

  /** Gives up what is being shown and starts from the server's state. One pass at a time. */
  async stateSynchronization(): Promise<void> {
    if (!this.running || this.inGameOver) return;
    this.queue.stop();
    const isRunning = this.sync !== "done";
    this.sync = "wanted again";
    if (isRunning) return;
    try {
      while (this.valid && this.sync === "wanted again") {
        this.sync = "running";
        await this.asyncInitGame();
      }
    } finally {
      this.sync = "done";
      if (this.running) this.queue.resume();
      else this.queue.stop();
    }
  }

  forceClosePopup(): void {
    for (const name of this.mode.popups) uiManager.close(name);
    uiManager.close(this.mode.settings);
  }

  /** No push is played until `showResult` has ended; then the game is fetched again, which brings the lobby. */
  protected async endGame(showResult: (steps: MicroQueue) => Promise<unknown>): Promise<void> {
    if (this.inGameOver) return;
    this.inGameOver = true;
    this.queue.stop();
    try {
      await showResult(new MicroQueue(this));
    } finally {
      this.inGameOver = false;
      unseenResult.noteSeen();
      await this.stateSynchronization();
    }
  }

  private async asyncInitGame(): Promise<void> {
    this.centerLayer.clear();
    for (const name of this.mode.popups) uiManager.close(name);
    const steps = new MicroQueue(this);
    let info;
    while (!(info = await steps.step(this.fetchGame()))) await steps.yieldTime(RETRY_MS);
    if (this.sync === "wanted again") return;
    // The answer covers every push before it, and none after it.
    this.queue.hold();
    const end = unseenResult.current?.name === this.mode.gameOver ? unseenResult.current : null;
    if (end) this.queue.push(end.name, end.push);
    await this.initGame((end?.info as Info | null | undefined) ?? info);
  }

  private onServerPush(name: MessageName, body: { gameInfo?: Info | null }): void {
    if (body.gameInfo && body.gameInfo.rid !== PartyStore.roomInfo.rid) return;
    this.newestPushedInfo = body.gameInfo ?? this.newestPushedInfo;
    const isResult = name === this.mode.gameOver;
    if (isResult && !unseenResult.hear({ name, push: body, info: this.newestPushedInfo })) return;
    this.queue.push(name, body);
  }

  /**
   * Presentations stand still in the background while the server's clock runs on. To play them all now could cost the
   * user their turn. While the socket reconnects, the end of that brings the game instead.
   */
  private onReturn(): void {
    if (zozSocket.usable) this.stateSynchronization();
  }

  private onDisconnect(): void {
    this.node.first(ToastLayer)!.show("当前网络状态不佳");
  }

  /**
   * The view ends with the strip of seats; the page gives the rest to the room's messages. On a short screen the whole
   * view shrinks until some of them fit.
   */
  private adaptMsgList(): void {
    const strip = this.node.first(AudienceLayer)!.node;
    const height = strip.height / 2 - strip.y;
    const scale = Math.min(1, (this.node.parent!.height - MESSAGES) / height);
    this.node.scale = Math.max(LEAST_SCALE, scale);
    this.node.height = height * this.node.scale;
  }

  private end(): void {
    this.queue.stop();
    this.forceClosePopup();
    PartyStore.setPartyGamer(this.mode.roomType, null);
    for (const key of Object.keys(this.pooled)) PoolMgr.ins.clearNodePool(key);
    this.clear();
  }
}
