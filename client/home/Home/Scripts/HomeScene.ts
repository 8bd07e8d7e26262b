import { component, Component, type Node } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { GameServerManager } from "client/Scripts/Loading/GameServerManager";
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Util } from "client/Scripts/Utils/Util";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { homeSequence } from "./homeSequence";
import { playHomeBgm, rejoinPartyRoom } from "./partyRoom";
import type { TabBar } from "./Tab/TabBar";
import type { TabName } from "./Tab/tabs";
import { enterTeam, followLink, goWherePlayerBelongs } from "./routing";

/** Seconds between two signs of life. */
const ACTIVITY_INTERVAL = 3600;

/** Where the player is between games. */
@setScene(SceneType.Other)
@component("HomeScene")
export class HomeScene extends Component {
  /** Later entries find the configuration of the first one, and refresh it. */
  private static isInited = false;

  /** The bubble that leads back into the party room. */
  partyHangUp: Node | null = null;

  override onLoad(): void {
    const { platform, uiManager } = services;
    homeSequence.restart();
    Emitter.register(CustomMessage.ReceiveInvited, this.onInvited, this);
    Emitter.register(CustomMessage.TabLoaded, this.onTabLoaded, this);
    ZozEmitter.on(CustomMessage.UpdateHangUp, this.refreshUserPartyRoom, this);
    ZozEmitter.on(CustomMessage.HideHangUp, this.hideHangUp, this);
    if ("pushChat" in services) services.pushChat.register();
    if ("pushGroup" in services) services.pushGroup.register();
    GameServerManager.ins.login();
    uiManager.init();
    uiManager.open(UI.TabRoot);
    platform.onShareAppMessage(() =>
      TeamStore.teamInfo.tid ? TeamStore.getShareMsg() : TeamStore.getDailyShareMsg(),
    );
    if (HomeScene.isInited) ConfigStore.updateConfigInfo();
    reportActivity();
    this.every(ACTIVITY_INTERVAL, reportActivity);
    loadAhead(this.node);
    HomeScene.isInited = true;
  }

  override async start(): Promise<void> {
    if ("pushChat" in services) await services.pushChat.getUnReadMsg();
    await this.refreshUserPartyRoom();
    if (this.valid) playHomeBgm();
  }

  override onDestroy(): void {
    ZozEmitter.targetOff(this);
    Emitter.remove(CustomMessage.ReceiveInvited, this.onInvited, this);
    Emitter.remove(CustomMessage.TabLoaded, this.onTabLoaded, this);
    if ("pushChat" in services) services.pushChat.unregister();
    if ("pushGroup" in services) services.pushGroup.unregister();
  }

  private async onTabLoaded(): Promise<void> {
    try {
      const isFree = await goWherePlayerBelongs(() => this.invokeTabBarMethod("setUserInfo"));
      if (isFree) await enterTeam((clan) => this.invokeCurTabCompMethod("uiOpen", UI.Team, clan));
    } finally {
      homeSequence.arrived();
      Emitter.fire(CustomMessage.UpdateHomeStatus);
    }
  }

  private onInvited(_event: string, query: LaunchOptions["query"]): void {
    followLink(query);
  }

  async refreshUserPartyRoom(): Promise<void> {
    const isInRoom = await rejoinPartyRoom();
    if (this.valid && this.partyHangUp) this.partyHangUp.active = isInRoom;
  }

  hideHangUp(): void {
    if (this.partyHangUp) this.partyHangUp.active = false;
  }

  // ---- for those who know the pages only by name

  @Util.SafeMethod
  invokeCurTabCompMethod(method: string, ...args: unknown[]): void {
    this.tabBar?.invokeCurPageCompMethod(method, ...args);
  }

  @Util.SafeMethod
  invokeTabPageCompMethod(tab: TabName, method: string, ...args: unknown[]): void {
    this.tabBar?.invokeTabPageCompMethod(tab, method, ...args);
  }

  invokeTabBarMethod(method: "setUserInfo" | "updateHomeStatus", ...args: never[]): void {
    this.tabBar?.[method](...args);
  }

  private get tabBar(): TabBar | undefined {
    return services.uiManager.getUI<TabBar>(UI.TabRoot);
  }
}

function reportActivity(): void {
  Api.updateLastActTime({
    uid: Account.getUid(),
    platform: services.platform.platform_name,
    app_version: Enviroment.clientVersion,
    device_id: "",
  });
}

/** What the player is likely to open next. */
async function loadAhead(holder: Node): Promise<void> {
  for (const bundle of ["IM", "Game", "Secondary"]) AssetsHandler.preloadBundle(bundle);
  const contests = ["Secondary", "Prefab/Challenge/ChallengeListAlert"] as const;
  if (await AssetsHandler.hasPrefab(...contests)) await AssetsHandler.loadPrefab(...contests, holder);
}
