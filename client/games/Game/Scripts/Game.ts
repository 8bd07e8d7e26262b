import { component, gameEvents, stage, type Node, type Prefab, type Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import { runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { Api } from "client/Scripts/Service/Api";
import type { Push, Snapshot } from "client/Scripts/Service/classicWire";
import { ColdInfoDataType, UserStatus } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameState } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { AppContext, SceneType, setScene } from "client/Scripts/Store/AppContext";
import { GameStore, isAlive } from "client/Scripts/Store/GameStore";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { followWindow } from "client/Scripts/UI2/UILayers";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { AudioName, VoiceLines } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { GameRecorderManager } from "client/Scripts/Utils/GameRecorderManager";
import { logGame } from "client/Scripts/Utils/logGame";
import { untilAnswered } from "client/Scripts/Utils/untilAnswered";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { hasLink } from "client/Scripts/Whereabouts/links";
import { awaitResult } from "client/Scripts/Whereabouts/whereabouts";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import type { Header } from "./Desk/Header";
import { addColorSign, showGameAuth } from "./Flow/hostSteps";
import { rebuild } from "./Flow/recovery";
import { Table } from "./Flow/Table";
import { TurnFlow } from "./Flow/TurnFlow";
import { GuideTips } from "./Guide/GuideTips";
import { NewbieGuide } from "./Guide/NewbieGuide";
import { CardImageGetter } from "./Manager/CardImageGetter";
import { TransferPoolMgr } from "./Manager/TransferPoolMgr";
import { seams } from "./seams";
import { reqEnterGame, reqSync } from "./zado_req";

/** Seconds between the empty table and the first push of a script or a recording. */
const CURTAIN = 0.2;
/** What the remote log calls the way back to a table after a lost connection. */
const RECONNECTED = "reconnectSuccess";
const CHAT_TOOLBAR = "Prefab/ChatToolbar/ChatToolbar";
/** Where the replay controls stand on a screen that is tall enough. */
const SLIDER_Y = -640;

/** The scene of the classic game. It runs a live or a watched game, the scripted tutorial, or a replay. */
@setScene(SceneType.Diru)
@component("Game")
export class Game extends Table {
  bgSprite!: Sprite;
  header!: Header;
  footerNode!: Node;
  recordSliderPrefab!: Prefab;

  private readonly flow = new TurnFlow(this);
  private hasChatToolbar = false;
  private catchUps = 0;

  override onLoad(): void {
    Account.updateFirstChargePackStatus();
    uiManager.init();
    GameSceneUtil.dress(this.bgSprite, GameSceneAssetKey.Background);
    runHooks("gameEntered");
    CardImageGetter.preload();
    AudioUtil.preloadAudio({ ...AudioName, ...VoiceLines });
    platform.onShareAppMessage(() => TeamStore.getDailyShareMsg());

    this.listen(ZozEmitter, "quarrow_game_ction", this.handleGameMessage);
    this.listen(ZozEmitter, NetStateEvents.ReconnectSuccess, this.reconnectSuccess);
    this.listen(ZozEmitter, NetStateEvents.TableOutdated, this.onReturn);
    this.listen(gameEvents, "show", this.onReturn);
    this.listen(ZozEmitter, CustomMessage.RankChange, (rise) => this.end.setGroupRankInfo(rise));
    this.listen(ZozEmitter, CustomMessage.CustomRecordProgressChange, this.onRecordProgressChange);
    this.listen(Emitter, CustomMessage.ExitGame, this.onExitGame);
    this.listen(Emitter, CustomMessage.SpeakerChanged, (openIds) =>
      this.playerList.setPlayerMicVisible(openIds),
    );
    GameStore.setUpdateZadoIndexCallback(() => this.deskComponent.updateZadoIndex());
  }

  override async start(): Promise<void> {
    showGameAuth();
    GameRecorderManager.ins.start();
    if (zozSocket.isMock) {
      await NewbieGuide.setup();
      this.after(CURTAIN, () => zozSocket.nextMessage());
    } else if (GameStore.isRecording) {
      this.initRecordSlider();
      this.after(CURTAIN, () => QuarrowRecordMgr.ins.start());
    } else await this.catchUp("gameStart");
  }

  override onDestroy(): void {
    GameStore.setUpdateZadoIndexCallback(null);
    GameStore.reset();
    GameStore.clearWatcher();
    GameStore.setRecordInfo();
    GameStore.isPreloadCardSkin = false;
    zozSocket.rid = 0;
    AudioUtil.stopAllAudio();
    AudioUtil.releaseAudioAssets(VoiceLines);
    QuarrowRecordMgr.ins.clear();
    seams.cardSkins?.clear();
    TransferPoolMgr.ins.clear();
  }

  override build(instant: boolean): void {
    super.build(instant);
    this.initUI();
  }

  onClickCardRecord(): void {
    this.cardRecordComponent.onClickCardRecordNode();
  }

  onExitClick(): void {
    const viewer = GameStore.findGamer(GameStore.getUid());
    if (NewbieGuide.isInGuide()) return this.leaveGuide();
    if (viewer && isAlive(viewer) && !GameStore.isWatcher) return this.ui.showQuitConfirm();
    this.quit();
  }

  onExitGame(): void {
    if (!this.isOpen) return;
    this.hasLeft = true;
    if (GameStore.isWatchMateHandCards() && GameStore.getState() !== GameState.Ended) void awaitResult();
    GameStore.reset();
    addColorSign();
    AssetUtil.switchScene("Home");
  }

  private handleGameMessage(event: number, message: unknown): Promise<void> | undefined {
    return this.isOpen ? this.flow.handleGameMessage({ event, message } as Push) : undefined;
  }

  /** Takes the player's seat, and sets the table up as the game is by now. The newest call counts. */
  private async catchUp(call: string): Promise<void> {
    const { builds } = this;
    const turn = ++this.catchUps;
    // A new connection asks anew.
    const isWanted = () => this.isOpen && zozSocket.usable && turn === this.catchUps;
    const snapshot = await untilAnswered(() => this.fetchGame(call), isWanted);
    if (!snapshot) return;
    RoomStore.setStatus(UserStatus.GAMING);
    this.initUI();
    // A game that has begun meanwhile is being dealt already.
    const done = this.builds === builds ? rebuild(this, snapshot) : this.adopt(snapshot);
    // Only now it is known whether this is a team's game.
    GuideTips.setup();
    await done;
  }

  private async fetchGame(call: string): Promise<Snapshot | undefined | void> {
    const where = `rid:${GameStore.getRid()} state:${GameStore.getState()}`;
    const isBack = call === RECONNECTED;
    if (isBack) logGame(call, `重连开始 ${where}`);
    try {
      if (!GameStore.isWatcher) await reqEnterGame();
      logGame(call, `reqEnterGame success, ${where}`);
      const { syncDiagSequence: pushes } = this.flow;
      let snapshot = await reqSync();
      // A push that has come meanwhile may be newer than the answer.
      if (pushes !== this.flow.syncDiagSequence) snapshot = await reqSync();
      if (isBack) logGame(call, "重连开始 syncGameState success", snapshot);
      return snapshot;
    } catch (error) {
      logGame(call, isBack ? `重连开始 syncGameState err, ${where}` : `reqEnterGame err, ${where}`, error);
    }
  }

  private reconnectSuccess(): void {
    // The tutorial has no room, and connects the real socket on its way out. A result is final.
    if (!GameStore.isRecording && GameStore.getRid() && !this.end.isOver) this.catchUp(RECONNECTED);
  }

  /**
   * The countdowns stood still in the background. While the socket reconnects, the end of that sets the table up
   * instead.
   */
  private onReturn(): void {
    if (zozSocket.usable) this.reconnectSuccess();
  }

  private async onRecordProgressChange(progress: number): Promise<void> {
    const snapshot = QuarrowRecordMgr.ins.setToProgress(progress);
    if (snapshot) await rebuild(this, snapshot);
  }

  private async initUI(): Promise<void> {
    this.header.refresh();
    if (this.hasChatToolbar || GameStore.isAnonymousMode || GameStore.isRecording || NewbieGuide.isInGuide())
      return;
    this.hasChatToolbar = true;
    const toolbar = await AssetsHandler.loadPrefab("Common", CHAT_TOOLBAR, this.node);
    if (toolbar && this.valid) this.footerNode.append(toolbar.create());
  }

  private initRecordSlider(): void {
    const slider = this.recordSliderPrefab.create();
    followWindow(slider, () => (slider.y = Math.max(SLIDER_Y, (slider.height - stage.size.height) / 2)));
    this.footerNode.append(slider);
  }

  private leaveGuide(): void {
    Api.updateColdInfo(ColdInfoDataType.NEW_BIE_GUIDE);
    Account.setTyro(false);
    NewbieGuide.setGuideEnd();
    const tasks = Account.getNewbieTaskInfo();
    // Only in a new player's very first game are the tasks not known yet. He is spared the activities' popups for now.
    if (!tasks) Account.isInNewbieGuide = true;
    const uiName = tasks?.is_old_user ? UI.ReturnTaskList : UI.NewbieTaskList;
    // A friend who has invited the player into his room comes first.
    if ((tasks?.have_task ?? true) && !hasLink())
      AppContext.pageToShow = { uiName, params: { animate: true } };
    this.onExitGame();
    zozSocket.connect();
  }
}
