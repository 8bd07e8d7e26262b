/*
 * Sets up the scene between matches. Loading registers the listeners, opens the tab root and
 * starts the hourly activity report; once the tab root announces itself, the player is routed
 * onwards. Apart from that, `start` runs its hooks, brings the party room up to date and then
 * plays the music. The bubble back to the room is redrawn by one method, which is called at the
 * start, on an event and when the room's owner changes.
 */
import { component, Component, type Node } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { PushChat, PushGroup } from "client/Scripts/BundleScripts/IM/Service/PushChat";
import { runHooks } from "client/Scripts/hooks";
import { GameServerManager } from "client/Scripts/Loading/GameServerManager";
import { LaunchUtil } from "client/Scripts/Loading/LaunchUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { react } from "client/Scripts/Utils/observe";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { homeSequence } from "./homeSequence";
import { playHomeBgm, rejoinPartyRoom } from "./partyRoom";
import { goWherePlayerBelongs } from "./routing";

/** Seconds between two reports of the player's last activity. */
const ACTIVITY_INTERVAL = 3600;

/** The scene between games: it opens the tab root and routes the player onwards. */
@setScene(SceneType.Other)
@component("HomeScene")
export class HomeScene extends Component {
  /** False until the scene has loaded once. Only later loads refresh configuration and purse. */
  private static isInited = false;

  /** The bubble that leads back into the party room. */
  partyHangUp: Node | null = null;

  override onLoad(): void {
    homeSequence.restart();
    // Listening has to begin before the tab root is opened further down, or its `TabLoaded` could
    // be missed and nobody would route the player.
    this.listen(Emitter, CustomMessage.TabLoaded, this.onTabLoaded);
    this.listen(ZozEmitter, CustomMessage.UpdateHangUp, this.refreshUserPartyRoom);
    this.listen(ZozEmitter, CustomMessage.HideHangUp, this.hideHangUp);
    // Only changes of the owner count here, as `start` makes the first refresh itself.
    react(this, () => PartyStore.roomInfo.owner, this.refreshUserPartyRoom, { atOnce: false });
    PushChat.register(this);
    PushGroup.register(this);
    runHooks("homeEntered");
    GameServerManager.ins.login();
    uiManager.init();
    uiManager.open(UI.TabRoot);
    // The callback looks at the team when the player shares, not now, so a team joined later is
    // the one shared.
    platform.onShareAppMessage(() =>
      TeamStore.teamInfo.tid ? TeamStore.getShareMsg() : TeamStore.getDailyShareMsg(),
    );
    if (HomeScene.isInited) {
      ConfigStore.updateConfigInfo();
      // The table has charged, paid or given back a stake.
      Account.refreshBalancesSoon();
    }
    reportActivity();
    this.every(ACTIVITY_INTERVAL, reportActivity);
    // Not awaited, so the scene is set up without waiting for the prefab.
    loadAhead(this.node);
    // Set after the check above, which must still see whether an earlier scene has loaded. The
    // flag is static and outlives this instance.
    HomeScene.isInited = true;
  }

  override async start(): Promise<void> {
    await runHooks("homeStarted");
    await this.refreshUserPartyRoom();
    // The scene may have been left during the two waits, and its music must not start over the
    // next one.
    if (this.valid) playHomeBgm();
  }

  override onDestroy(): void {
    LaunchUtil.releaseUserReqLock();
    runHooks("homeLeft");
  }

  private async onTabLoaded(): Promise<void> {
    try {
      // The tab root is looked up when the callback runs, and it may be closed by then, hence the
      // optional call.
      await goWherePlayerBelongs(() => uiManager.getUI(UI.TabRoot)?.setUserInfo());
    } finally {
      // Runs after a failed routing as well, so that the sequence hears of the arrival and the
      // home status is refreshed either way. The error still goes on to the caller.
      homeSequence.arrived();
      Emitter.fire(CustomMessage.UpdateHomeStatus);
    }
  }

  async refreshUserPartyRoom(): Promise<void> {
    const isInRoom = await rejoinPartyRoom();
    // The bubble shows only while the player is in a room whose page is closed. The page is looked
    // up after the wait, so one opened in the meantime keeps the bubble hidden.
    if (this.valid && this.partyHangUp) this.partyHangUp.active = isInRoom && !uiManager.getUI(UI.Party);
  }

  /**
   * Hides the bubble without asking about the room; the next refresh may bring it back.
   */
  hideHangUp(): void {
    if (this.partyHangUp) this.partyHangUp.active = false;
  }
}

function reportActivity(): void {
  Api.updateLastActTime({
    uid: Account.getUid(),
    platform: platform.platform_name,
    app_version: Enviroment.clientVersion,
    device_id: "",
  });
}

/** Preloads the bundles and the view that the player is likely to open next. */
async function loadAhead(holder: Node): Promise<void> {
  // These loads are started side by side and not waited for; only the prefab below is.
  for (const bundle of ["IM", "Game", "Secondary"]) AssetsHandler.preloadBundle(bundle);
  await AssetsHandler.loadPrefab("Secondary", "Prefab/Challenge/ChallengeListAlert", holder);
}
