/*
 * Runs the DiziVive table inside a party room, on top of the shared RoomGameView. The mode object
 * tells the base class which room type, push handlers and popups belong to this game. preload
 * registers the layers and listeners, fetchGame gets the state, initGame draws all of it, and
 * clear empties what the game has filled. Between full redraws, the events listened to in preload
 * update single parts, such as the labels, the card preview and the winner.
 */
import { component, type Label, type SpriteFrame } from "engine";
import { showPopup } from "client/games/RoomGame/Scripts/popups";
import { RoomGameView, type RoomGameMode } from "client/games/RoomGame/Scripts/RoomGameView";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { VEzevAudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { BASE_MAX_LEVEL, UNLIMITED_ROUNDS } from "./Define/rules";
import {
  EBCoinBtnState,
  EBCoinCustomEvents as Events,
  EBCoinGameState,
  type GameInfo,
} from "./Define/VEzevEnum";
import { BCGameMgr } from "./Global/BCGameMgr";
import { BCLayerMgr } from "./Global/BCLayerMgr";
import { BCStateMgr } from "./Global/BCStateMgr";
import { operationRegistry } from "./Handler/operationRegistry";
import { VEzevAudienceLayer, VEzevCenterLayer } from "./Layer/sharedLayers";
import { VEzevBtnLayer } from "./Layer/VEzevBtnLayer";
import { VEzevCardLayer } from "./Layer/VEzevCardLayer";
import { VEzevEffectLayer } from "./Layer/VEzevEffectLayer";
import { VEzevGridLayer } from "./Layer/VEzevGridLayer";
import { VEzevInfoLayer } from "./Layer/VEzevInfoLayer";
import { VEzevPendingLayer } from "./Layer/VEzevPendingLayer";
import { VEzevRoadLayer } from "./Layer/VEzevRoadLayer";

/** How long the winner is shown before the ranking comes. */
const WINNER_SECONDS = 2;

/** DiziVive in a party room: four players, a ring road, and a die. */
@setScene(SceneType.DiziVive)
@component("VEzevGameView")
export class VEzevGameView extends RoomGameView<GameInfo> {
  labRound!: Label;
  labCoin!: Label;
  /** Keeps in memory what the layers set by its address. */
  pictures: SpriteFrame[] = [];

  /**
   * The settings entry has a second use: initGame closes that popup when it finds a game already
   * running.
   */
  readonly mode: RoomGameMode = {
    roomType: tmproom.RoomType.DiziVive,
    gameOver: "tmproom.PushBCGameOver",
    handlers: operationRegistry(),
    exempt: ["tmproom.PushBCSyncGame", "tmproom.PushBCGameExtraUpdate"],
    settings: UI.VEzevSettingPopup,
    popups: [UI.VEzevGameStartPopup, UI.VEzevBindPopup, UI.VEzevMoveTipPopup, UI.VEzevGameOverPopup],
  };

  onTouchGuide(): void {
    uiManager.open(UI.VEzevGuidePopup);
  }

  protected async preload(): Promise<void> {
    BgmMgr.stopBgm();
    AudioUtil.preloadAudio(VEzevAudioName);
    // The keys are the names by which other code takes a layer from BCLayerMgr, so renaming one
    // means changing its readers too. The layers are registered before the listeners below,
    // because handlers such as onChangeCardPreview reach for them.
    BCLayerMgr.init(this.node, {
      gridLayer: VEzevGridLayer,
      pendingLayer: VEzevPendingLayer,
      infoLayer: VEzevInfoLayer,
      cardLayer: VEzevCardLayer,
      btnLayer: VEzevBtnLayer,
      roadLayer: VEzevRoadLayer,
      centerLayer: VEzevCenterLayer,
      effectLayer: VEzevEffectLayer,
      audienceLayer: VEzevAudienceLayer,
    });
    this.listen(ZozEmitter, Events.WinConditionChange, this.refreshLabel);
    this.listen(ZozEmitter, Events.GameRoundChange, this.refreshLabel);
    this.listen(ZozEmitter, Events.AdaptAudienceLayerAndMsgList, this.adaptAudienceLayerAndMsgList);
    this.listen(ZozEmitter, Events.ChangeCardPreview, this.onChangeCardPreview);
    this.listen(ZozEmitter, Events.ForceClosePopup, this.forceClosePopup);
    this.listen(ZozEmitter, Events.GameOver, this.onGameOver);
    this.listen(ZozEmitter, Events.StateSynchronization, this.stateSynchronization);
  }

  protected fetchGame(): Promise<GameInfo | null> {
    return BCGameMgr.ins.asyncGameInfo();
  }

  /**
   * Draws the whole table from one state, whether the game is still waiting for players or already
   * running. A waiting table is done once its layers, labels and seats are drawn; a running one
   * also gets its bases, its countdown and the panel in the middle.
   */
  protected initGame(info: GameInfo): void {
    const game = BCGameMgr.ins;
    // A selection belongs to the hand that is about to be replaced, so it is dropped first.
    game.selectCard = null;
    // The state is stored before anything is drawn, since the calls below that take no argument
    // read it from the manager.
    game.setGameInfo(info);
    BCStateMgr.ins.setBtnStateByGameState();
    const { effectLayer, gridLayer, pendingLayer, roadLayer, cardLayer, infoLayer, audienceLayer } =
      BCLayerMgr;
    // The centre and button layers are left out of this loop. The audience layer is refreshed
    // further down, after its position has been set.
    for (const layer of [effectLayer, gridLayer, pendingLayer, roadLayer, cardLayer, infoLayer])
      layer.initLayer();
    this.refreshLabel();
    this.adaptAudienceLayerAndMsgList();
    audienceLayer.refreshLayer();
    // Everything after this line needs a running game.
    if (game.isPendingState()) return;
    // The terms can only be chosen for the next game, so the popup for them goes away once one is
    // running.
    uiManager.close(this.mode.settings);
    gridLayer.initBaseSpine();
    // While an animation is running no countdown is started here.
    if (BCStateMgr.ins.gameState !== EBCoinGameState.InAnimation) infoLayer.startCountDown(info);
    this.resumeCenterView(info);
  }

  protected clear(): void {
    BCGameMgr.ins.clear();
    BCLayerMgr.clear();
    AudioUtil.releaseAudioAssets(VEzevAudioName);
  }

  /** Shows again whose turn it is, or the question that this player has still to answer. */
  private resumeCenterView(gameInfo: GameInfo): void {
    // Without a current player there is no turn and no question to show.
    if (!gameInfo.curGamer) return;
    const { uid, baseLevel } = gameInfo.curGamer;
    const { centerLayer } = BCLayerMgr;
    // States without a case here leave the middle as it is.
    switch (BCStateMgr.ins.gameState) {
      case EBCoinGameState.PendingPlay:
        centerLayer.open("GamerPending", { uid });
        break;
      case EBCoinGameState.TriggerSelfBase:
        // A base at the top level cannot be upgraded, so no offer is opened for it.
        if (baseLevel < BASE_MAX_LEVEL) centerLayer.open("TriggerBase", { uid, gameInfo, kind: "own" });
        break;
      case EBCoinGameState.TriggerRemoveZado:
        centerLayer.open("TriggerZado", { uid, gameInfo });
        break;
      case EBCoinGameState.TriggerCoin:
        centerLayer.open("DealRandomEvent", {
          uid,
          gameInfo,
          eventType: tmproom.BCGridEventType.BCGE_GatherCoin,
        });
        break;
      case EBCoinGameState.TriggerRandomZadoCount:
        centerLayer.open("TriggerFireZado", { uid });
        break;
    }
  }

  /**
   * The default is evaluated at each call, so a call without an argument shows the state of that
   * moment. Before the start only the limit is shown; in round 1 of an unlimited game the text is
   * 回合数：1/无限.
   */
  private refreshLabel(info = BCGameMgr.ins.gameInfo): void {
    if (!info) return;
    const limit = info.maxRound === UNLIMITED_ROUNDS ? "无限" : info.maxRound;
    this.labRound.text = BCGameMgr.ins.isPendingState(info)
      ? `回合数：${limit}`
      : `回合数：${info.round}/${limit}`;
    this.labCoin.text = `获胜喵币数：${info.maxCoin}`;
  }

  /** Explains the selected card: in the middle while it can be played, above the hand in the turns of others. */
  private onChangeCardPreview(): void {
    const { selectCard: card, gameInfo } = BCGameMgr.ins;
    const { centerLayer, cardLayer, btnLayer } = BCLayerMgr;
    // Whose turn it is comes from the queue's view of the running game, to which the stored state
    // is passed.
    const isOwnTurn = BCGameMgr.ins.isCurRoundGamer(this.queue.getRunningGameInfo(gameInfo));
    // The preview needs both the user's own turn and buttons that wait for a move. If both hold
    // but no card is selected, the panel for the user's own turn takes its place.
    if (!isOwnTurn || btnLayer.btnState !== EBCoinBtnState.MovePending) centerLayer.close("PreviewCard");
    else if (card) centerLayer.open("PreviewCard", card);
    else centerLayer.open("GamerPending", { uid: Account.getUid() });
    // In the user's own turn null is passed, so the text is not shown above the hand as well.
    cardLayer.setCardDes(isOwnTurn ? null : card);
  }

  /** For a player the strip of seats moves down, to make room for the hand. */
  private adaptAudienceLayerAndMsgList(): void {
    // Someone who only watches a running game gets the same position as everybody has before the
    // start.
    const isPlaying = !BCGameMgr.ins.isPendingState() && BCGameMgr.ins.isGamer();
    BCLayerMgr.audienceLayer.adaptLayerPos(isPlaying ? "playing" : "pending");
  }

  private onGameOver(): Promise<void> {
    return this.endGame(async (steps) => {
      // The winner's panel opens first and stays for WINNER_SECONDS before the ranking is asked
      // for.
      BCLayerMgr.centerLayer.open("GameOver", undefined);
      // The ranking does not come over a page that covers the table meanwhile.
      await steps.step(this.wait(WINNER_SECONDS));
      await showPopup(steps, UI.VEzevGameOverPopup);
    });
  }
}
