import { component, Component, deviceNow, gameEvents, type Node } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { runHooks } from "client/Scripts/hooks";
import { isResultRead } from "client/Scripts/Store/readResult";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { logGame } from "client/Scripts/Utils/logGame";
import { untilAnswered } from "client/Scripts/Utils/untilAnswered";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "./App";
import type { HandAreaCtrl } from "./Card/HandAreaCtrl";
import type { UIManger } from "./common/UIManager_DUMP";
import { GameData } from "./data/GameData";
import type { BombEffect } from "./Effect/BombEffect";
import type { CardEffect } from "./Effect/CardEffect";
import type { DirectionEffect } from "./Effect/DirectionEffect";
import type { ScoreCtrl } from "./Effect/ScoreCtrl";
import type { TurnMarker } from "./Effect/TurnMarker";
import type { ExchangeCardCtrl } from "./head/ExchangeCardCtrl";
import type { PlayerList } from "./head/PlayerList_DUMP";
import { reqEnterGame, reqSync } from "./net/requests";
import { GameState, PlayerState, type ZozSnapshot } from "./net/wire";
import { pushHandlers } from "./pushes";
import { audioUtils } from "./support/audioUtils";
import { loadDir } from "./ZozUtils";

const CHAT_TOOLBAR = ["Common", "Prefab/ChatToolbar/ChatToolbar"] as const;

/** The table of Duver Izu: enters the game, and builds the table from a snapshot at first and after each cut. */
@setScene(SceneType.Zoz)
@component("ZozGame")
export class ZozGame extends Component {
  handAreaCtrl!: HandAreaCtrl;
  cardEffectCtrl!: CardEffect;
  bombCtrl!: BombEffect;
  markerCtrl!: TurnMarker;
  playerListCtrl!: PlayerList;
  directionEffectCtrl!: DirectionEffect;
  scoreCtrl!: ScoreCtrl;
  exchangeCtrl!: ExchangeCardCtrl;
  dialogs!: UIManger;
  waitOtherTips!: Node;
  /** Says that the connection is lost. */
  waitingNode!: Node;
  chatNode!: Node;

  /** The hands of this game were dealt before the player's eyes. */
  hasHandCardFlag = false;
  /** The table was built while the first card was being shown, so the gauge may have missed its anger. */
  mayLackFirstAnger = false;
  private recoveries = 0;

  override onLoad(): void {
    for (const [event, handler] of Object.entries(pushHandlers)) {
      this.listen(ZozEmitter, `net:${Number(event)}`, (message) => handler(this, message as never));
    }
    this.listen(ZozEmitter, NetStateEvents.ReconnectSuccess, this.reconnectSuccess);
    this.listen(ZozEmitter, NetStateEvents.Disconnect, () => (this.waitingNode.active = true));
    this.listen(ZozEmitter, NetStateEvents.TableOutdated, this.onReturn);
    this.listen(gameEvents, "show", this.onReturn);
    uiManager.init();
    runHooks("gameEntered");
    app.gameData.enterGameTime = deviceNow();
    app.socket.zozHeartBeatOpen = true;
  }

  override async start(): Promise<void> {
    const { rid, uid, isWatcher, watchId, playerUids, mode } = app.staticData;
    logGame("start", "开始游戏", { rid, uid, isWatcher, watchId, playerUids, mode });
    BgmMgr.playBgm(EAudioBgmName.ZozNormalBgm);
    await loadDir("card", this.node);
    if (!this.valid) return;
    audioUtils.preload();
    await Promise.all([this.recoverGame(), this.setupChatBar()]);
    if (this.valid) this.tellOwnResult();
  }

  override onDestroy(): void {
    logGame("onDestroy", "销毁游戏", app.gameData);
    audioUtils.stopCatIdle();
    audioUtils.release();
    app.staticData.rid = app.socket.rid = 0;
    app.staticData.isWatcher = app.socket.zozHeartBeatOpen = false;
    app.gameData = new GameData();
  }

  /**
   * Adopts a new snapshot. False when none came, or the table has been left meanwhile. Without one the push that wanted
   * it is not shown, so the table is set up anew as soon as possible.
   */
  async refreshAync(): Promise<boolean> {
    const snapshot = await this.fetchSnapshot("refreshAync", "同步失败");
    if (snapshot) app.gameData.sync(snapshot);
    else this.recoverGame();
    return !!snapshot;
  }

  /** Takes away what the game before has left. */
  clearTable(): void {
    this.waitOtherTips.active = false;
    this.dialogs.hideGameOver();
    app.gameData.clearLocalPlayer();
    app.gameData.playerFail = null;
    app.gameData.isSpeedUp = false;
    this.scoreCtrl.resetSore();
    ZozEmitter.emit("GameStart");
  }

  layOutHands(deal: boolean): void {
    const { gameData } = app;
    this.handAreaCtrl.initCard(gameData.getMySelfGamer()?.cards ?? [], deal);
    this.handAreaCtrl.teamHand.initTeamCard(gameData.getMyTeamGamer()?.cards ?? [], deal);
  }

  /** Takes the player's seat. False when the request has failed. */
  private async enterGame(): Promise<boolean> {
    try {
      if (!app.staticData.isWatcher) logGame("enterGame", "reqEnterGame success", await reqEnterGame());
      return true;
    } catch (error) {
      logGame("enterGame", "reqEnterGame e", error);
      if (this.valid) ZozEmitter.emit("GameToast", (error as Error).message);
      return false;
    }
  }

  /** Sets the table up as the game is by now. The newest call counts. */
  private async recoverGame(): Promise<void> {
    const turn = ++this.recoveries;
    // A new connection asks anew.
    const isWanted = () => this.valid && app.socket.usable && turn === this.recoveries;
    const snapshot = await untilAnswered(async () => {
      if (!(await this.enterGame())) return null;
      return await this.fetchSnapshot("recoverGame", "恢复游戏 err");
    }, isWanted);
    if (!snapshot) return;
    logGame("recoverGame", "恢复游戏 1", snapshot);
    const { gameData } = app;
    if (gameData.state === GameState.Over && snapshot.state < GameState.Over) this.clearTable();
    // The rebuild cancels a running explosion, whose last step would have reset the anger.
    gameData.resetScore();
    gameData.sync(snapshot);
    this.waitOtherTips.active = gameData.state <= GameState.NotStart && !app.staticData.isWatcher;
    this.recoverGameState();
    ZozEmitter.emit("RecoverGame", gameData.state);
  }

  private recoverGameState(): void {
    const { gameData } = app;
    const { state } = gameData;
    logGame("recoverGameState", "恢复游戏 2", gameData);
    if (state !== GameState.Delete) this.playerListCtrl.initPlayers();
    if (state === GameState.Over) this.dialogs.showGameOver();
    if (!gameData.isRunning) return;
    this.mayLackFirstAnger = state === GameState.Started;
    if (gameData.isPlaying || !this.hasHandCardFlag) this.layOutHands(false);
    this.scoreCtrl.setScore(gameData.currScore);
    this.markerCtrl.updateCurrentGamer(gameData.currentGamer, true);
    this.directionEffectCtrl.initDirection();
    if (gameData.isMyExchange) this.exchangeCtrl.open(0);
  }

  private async reconnectSuccess(): Promise<void> {
    logGame("reconnectSuccess", "重连成功", app.gameData);
    ZozEmitter.emit("GameToast", "重连成功");
    this.waitingNode.active = false;
    await this.catchUp();
  }

  /** Going to the background counts as a disconnect, but not every return reconnects. */
  private onReturn(): void {
    this.waitingNode.active = !app.socket.usable;
    if (app.socket.usable) this.catchUp();
  }

  /** Shows the game as it is by now, without what was missed. */
  private async catchUp(): Promise<void> {
    const { gameData } = app;
    // The game that the player has asked for may have begun during the cut.
    const mayGoOn = gameData.state < GameState.Over || gameData.getLocalPlayer(gameData.viewer)?.oneMoreGame;
    if (mayGoOn) await this.recoverGame();
    else if (gameData.state === GameState.Over) this.dialogs.showGameOver();
    if (!this.valid) return;
    this.stopTimer();
    ZozEmitter.emit("onShow");
    this.tellOwnResult();
    logGame("recoverGame", "恢复游戏结束", gameData);
  }

  /** The elimination may have come while nobody looked. */
  private tellOwnResult(): void {
    const { gameData, staticData } = app;
    const own = gameData.getMySelfGamer();
    if (staticData.isWatcher || !gameData.isPlaying || own?.state !== PlayerState.GameOut) return;
    if (this.dialogs.isGameOutShow() || isResultRead(staticData.rid, own.rank)) return;
    const { uid: fail_uid, coin, rank } = own;
    gameData.applyPlayerFailInfo({ fail_uid, coin, rank, is_team_fail: rank > 0 });
    this.dialogs.showGameOut();
  }

  private async fetchSnapshot(call: string, failure: string): Promise<ZozSnapshot | null> {
    try {
      const snapshot = await reqSync();
      return this.valid ? snapshot : null;
    } catch (error) {
      logGame(call, failure, error);
      return null;
    }
  }

  private async setupChatBar(): Promise<void> {
    const prefab = await AssetsHandler.loadPrefab(...CHAT_TOOLBAR, this.node);
    if (!prefab || !this.valid) {
      console.log("[zud]", "加载聊天菜单失败");
      return;
    }
    this.chatNode.append(prefab.create());
  }
}
