/*
 * Fits the game into RoomGameView by supplying its mode and its steps for loading, fetching,
 * drawing and clearing. preload registers the layers and loads the skins; initGame puts the
 * fetched info into the managers and then lets the layers draw from them. A game that is already
 * running gets its subject, countdown and idle handling from joinMidway. The end of a game arrives
 * as an event and leads through endGame to the result popup.
 */
import { component } from "engine";
import { showPopup } from "client/games/RoomGame/Scripts/popups";
import { RoomGameView, type RoomGameMode } from "client/games/RoomGame/Scripts/RoomGameView";
import { tmproom } from "client/Scripts/Service/protobuf";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { UI } from "client/Scripts/UI2/UIOptions";
import { EAudioBgmName } from "client/Scripts/Utils/AudioName";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { RodUroCenterLayer } from "./Center/RodUroCenterLayer";
import { RodUroEmitter } from "./Global/RodUroEmitter";
import { RodUroLayerMgr as layers } from "./Global/RodUroLayerMgr";
import { RodUroMgr } from "./Global/RodUroMgr";
import { RodUroStateMgr } from "./Global/RodUroStateMgr";
import { RodUroSuperIdleMgr } from "./Global/RodUroSuperIdleMgr";
import { RodUroSkinAudioMgr, RodUroSkinMgr } from "./Global/skins";
import { RodUroOperationRegistry } from "./Handler/RodUroOperationRegistry";
import { RodUroBtnLayer } from "./Layer/RodUroBtnLayer";
import { RodUroCardLayer } from "./Layer/RodUroCardLayer";
import { RodUroGamerLayer } from "./Layer/RodUroGamerLayer";
import { RodUroPendingLayer } from "./Layer/RodUroPendingLayer";
import { RodUroSettingLayer } from "./Layer/RodUroSettingLayer";
import { RodUroThemeLayer } from "./Layer/RodUroThemeLayer";
import { RodUroAudienceLayer } from "./Layer/roomLayers";

/** The bluffing game, as the main area of a party room. */
@component("RodUroGameView")
@setScene(SceneType.RodUro)
export class RodUroGameView extends RoomGameView<tmproom.RodUroInfo> {
  readonly mode: RoomGameMode = {
    roomType: tmproom.RoomType.RodUro,
    gameOver: "tmproom.PushLCGameOver",
    popups: [UI.RodUroSelfSettlementPopup],
    handlers: RodUroOperationRegistry,
    exempt: ["tmproom.PushLCStateChange", "tmproom.PushLCGameExtraUpdate"],
  };

  protected async preload(): Promise<void> {
    // The layers are registered before the first wait, because initGame reaches them through this
    // same manager.
    layers.init(this.node, {
      audienceLayer: RodUroAudienceLayer,
      settingLayer: RodUroSettingLayer,
      cardLayer: RodUroCardLayer,
      gamerLayer: RodUroGamerLayer,
      centerLayer: RodUroCenterLayer,
      themeLayer: RodUroThemeLayer,
      btnLayer: RodUroBtnLayer,
      pendingLayer: RodUroPendingLayer,
    });
    this.listen(RodUroEmitter, "LC_GameOver", this.onGameOver);
    // Only the skins are waited for. The two audio preloads below run on by themselves, so they do
    // not hold up the game.
    await RodUroSkinMgr.ins.preload(this.node);
    if (!this.valid) return;
    RodUroAudioMgr.ins.preloadAudioEffect();
    RodUroSkinAudioMgr.ins.preloadAudioEffect();
    if (RodUroAudioMgr.ins.isOpenMusic) BgmMgr.playBgm(EAudioBgmName.RodUroBgm);
    else BgmMgr.stopBgm();
  }

  protected fetchGame(): Promise<tmproom.RodUroInfo | null> {
    return RodUroMgr.ins.asyncGameInfo();
  }

  protected async initGame(info: tmproom.RodUroInfo): Promise<void> {
    const game = RodUroMgr.ins;
    // The only wait comes before the state is written. If the view goes away meanwhile, nothing
    // below runs; otherwise the rest runs in one go, with no other event in between.
    await game.asyncWatcherCardInfo(info);
    if (!this.valid) return;
    // Must come before the layers are set up, since the gamer and pending layers read their
    // players from RodUroMgr.
    game.setGameInfo(info);
    game.clearSelectCard();
    const isLobby = RodUroStateMgr.ins.isBeforeStart();
    layers.settingLayer.initLayer(isLobby ? "pending" : "playing");
    layers.audienceLayer.adaptLayerPos(isLobby ? "pending" : "playing");
    layers.pendingLayer.initLayer();
    layers.btnLayer.showLayer();
    layers.cardLayer.initLayer();
    // Held false just while the panels are filled, so that setting up the cats does not count as a
    // moment to speak. initLayer does not wait for anything, so the flag is true again before
    // another event is handled.
    RodUroSkinAudioMgr.ins.canPlay = false;
    layers.gamerLayer.initLayer();
    RodUroSkinAudioMgr.ins.canPlay = true;
    RodUroEmitter.emit("LC_RefreshAudienceLayer");
    // Has to stay ahead of joinMidway, which starts the idle handling again; the other way round
    // it would be cleared at once.
    RodUroSuperIdleMgr.ins.clear();
    if (isLobby) layers.themeLayer.hideLayer();
    else this.joinMidway(info);
  }

  protected clear(): void {
    RodUroMgr.ins.clear();
    RodUroStateMgr.ins.clear();
    layers.clear();
    RodUroSkinAudioMgr.ins.releaseAudioEffect();
    RodUroAudioMgr.ins.releaseAudioEffect();
    RodUroSkinMgr.ins.clear();
    RodUroSuperIdleMgr.ins.clear();
  }

  /** Only the bomb's center is reopened, because a wire cannot be cut without it. */
  private joinMidway(info: tmproom.RodUroInfo): void {
    const { curGamer, isQuerySuccess } = info;
    layers.themeLayer.showLayer(info.subjectCardType);
    // Without an argument this uses the game info that initGame has just set, and it needs the
    // panels to be filled already to find the current gamer's.
    layers.gamerLayer.startCountDown();
    RodUroSuperIdleMgr.ins.updateGameInfo(info);
    RodUroSuperIdleMgr.ins.start();
    // Outside the wait for a cut, or with no current gamer, the center stays closed.
    if (!curGamer || !RodUroStateMgr.ins.isPendingCutLeads()) return;
    // The current gamer is the one who must cut, so the uid and the wires both come from that
    // record.
    const bomb = { punishUid: curGamer.uid, beforeWireIds: curGamer.wireIds, isQuerySuccess };
    layers.centerLayer.open("CutLeads", { state: "等待剪引线", ...bomb });
  }

  private onGameOver(overInfo: tmproom.PushLCGameOver): void {
    RodUroSuperIdleMgr.ins.clear();
    // Open popups are closed before endGame gets the step that shows the result.
    this.forceClosePopup();
    this.endGame((steps) => showPopup(steps, UI.RodUroGameOverPopup, { overInfo }));
  }
}
