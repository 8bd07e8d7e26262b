import {
  component,
  stage,
  tween,
  Widget,
  type Component,
  type Node,
  type Prefab,
  type TouchEvent,
} from "engine";
import { services } from "client/FirstScene/scripts/services";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { tabBarLift } from "client/Scripts/Component/PageLayout";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { TO_COME } from "client/Scripts/UI2/UIOpening";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { RedDot } from "../RedDot";
import { tapsOn } from "../track";
import { checkNewbieTask, updateNoviceTaskInfo } from "./greeting";
import { friendNews, hasFinds, type HomeStatus } from "./homeStatus";
import type { PartyBar } from "./PartyBar";
import type { TabHeader } from "./TabHeader";
import { tabAt, tabCentres, TabName } from "./tabs";

const ICON_SCALE = 1.36;
const SECONDS = 0.3;

const { Find, Main, Friend } = TabName;
/** Each tab's page by the name of its main component, and the bundle that most of its entries lead to. */
const pageNames = ["Find", "Home", "Friend"];
const bundleNames = ["Find", "Main", "Friend"];
const tapNames = ["发现tab", "首页tab", "消息tab"];
const track = tapsOn("语音房列表页");

/** The bottom of the home scene: three pages, each built when it is first wanted, and the bar to choose among them. */
@component("TabBar")
export class TabBar extends UIView {
  /** In the order of the tabs; null for one that is still to come. */
  pagePrefabs: (Prefab | null)[] = [];
  bg2!: Node;
  tabContent!: Node;
  tabBar!: Node;
  tabCursor!: Node;
  tabIcons: Node[] = [];
  redDots: RedDot[] = [];
  header!: TabHeader;
  party!: PartyBar;

  private readonly pages: (Node | undefined)[] = [];
  private currentTab: TabName = Find;
  private homeStatus: HomeStatus | null = null;

  override onLoad(): void {
    Emitter.register(CustomMessage.UpdateTabMainRedPoint, this.updateTabMainRedPoint, this);
    Emitter.register(CustomMessage.UpdateTabFriendRedPoint, this.updateTabFriendRedPoint, this);
    Emitter.register(CustomMessage.UpdateHomeStatus, this.updateHomeStatus, this);
    ZozEmitter.on(CustomMessage.ScrollToParty, this.onScrollToParty, this);
    stage.events.on("resized", this.placeTabs, this);
    const lift = tabBarLift();
    for (const node of [this.tabBar, this.party.backToTopBtn]) node.get(Widget)!.bottom! += lift;
    this.tabBar.on("touch-end", this.onTabClick, this);
    this.setTab(Main);
    this.placeTabs();
    this.setUserInfo();
    void Account.updateUserBackpackInfo().catch((error: unknown) => console.warn("backpack", error));
    Account.updateUserChargeInfo();
    Account.updateUserTeamInfo();
    Account.updateUserLevelRewardInfo();
    Account.updateTiktokShareState();
    checkNewbieTask(() => this.invokeCurPageCompMethod("showCheckInIfNotCheckIn"));
  }

  override afterEnter(): void {
    Emitter.fire(CustomMessage.TabLoaded);
  }

  override onDestroy(): void {
    Emitter.remove(CustomMessage.UpdateTabMainRedPoint, this.updateTabMainRedPoint, this);
    Emitter.remove(CustomMessage.UpdateTabFriendRedPoint, this.updateTabFriendRedPoint, this);
    Emitter.remove(CustomMessage.UpdateHomeStatus, this.updateHomeStatus, this);
    ZozEmitter.targetOff(this);
    stage.events.targetOff(this);
  }

  /** Everything that the player may have changed meanwhile is asked for again. */
  override onTop(): void {
    const result = Account.getGroupRankResult();
    if (result) {
      services.uiManager.open(UI.GroupRankLastWeekAlert, result, { isUnasked: true });
      Account.setGroupRankResult(null);
    }
    TransitionUtil.getInstance().hide();
    thinkingDataUtil.track(TDEvent.AppViewScreen, { screen_name: "首页" });
    this.updateTabFriendRedPoint();
    Emitter.fire(CustomMessage.HomeShow);
    Emitter.fire(CustomMessage.UpdateDailyTaskRedPoint);
    this.invokeCurPageCompMethod("updateInviteRedDotActive");
    this.invokeCurPageCompMethod("setActEntry");
    this.updateHomeStatus();
    this.setUserInfo(true);
    updateNoviceTaskInfo().then((record) => record && ZozEmitter.emit(CustomMessage.UpdateActEntry));
  }

  // ---- tabs

  onTabClick({ position }: TouchEvent): void {
    const tab = tabAt(position.x, this.currentTab, stage.size.width);
    if (tab === this.currentTab) return;
    track(tapNames[tab]!);
    this.setTab(tab);
  }

  setTab(tab: TabName): void {
    if (tab === this.currentTab && this.pages[tab]) return;
    const page = this.pages[tab] ?? this.buildPage(tab);
    if (!page) return services.uiManager.toast(TO_COME);
    const before = this.pages[this.currentTab];
    this.currentTab = tab;
    if (before && before !== page) before.active = false;
    page.active = true;
    this.bg2.active = tab !== Friend;
    this.moveTabs();
    this.party.showTab(tab);
    AssetsHandler.preloadBundle(bundleNames[tab]!);
    if (tab === Find) {
      if (services.platform.isPaymentPlatform)
        this.invokeCurPageCompMethod("checkFlipCardStatus", this.homeStatus);
      this.invokeCurPageCompMethod("updateInviteRedDotActive");
      Account.updateUserChargeInfo();
    } else if (tab === Main) Emitter.fire(CustomMessage.UpdatePartyList);
    else Account.updateUserTeamInfo();
    this.updateHomeStatus();
  }

  private buildPage(tab: TabName): Node | null {
    const page = this.pagePrefabs[tab]?.create();
    if (!page) return null;
    this.pages[tab] = page;
    this.tabContent.append(page);
    return page;
  }

  private placeTabs(): void {
    const centres = tabCentres(this.currentTab, stage.size.width);
    for (const [tab, icon] of this.tabIcons.entries()) {
      icon.x = centres[tab]!;
      icon.scale = tab === this.currentTab ? ICON_SCALE : 1;
    }
    this.tabCursor.x = centres[this.currentTab]!;
  }

  private moveTabs(): void {
    const centres = tabCentres(this.currentTab, stage.size.width);
    const move = (node: Node, goals: { x: number; scale?: number }) =>
      tween(node, "tab").to(SECONDS, goals, { easing: "cubicOut" }).start();
    for (const [tab, icon] of this.tabIcons.entries()) {
      move(icon, { x: centres[tab]!, scale: tab === this.currentTab ? ICON_SCALE : 1 });
    }
    move(this.tabCursor, { x: centres[this.currentTab]! });
  }

  invokeCurPageCompMethod(method: string, ...args: unknown[]): unknown {
    return this.invokeTabPageCompMethod(this.currentTab, method, ...args);
  }

  /** Pages that are not built yet, or have no such method, are passed over. */
  invokeTabPageCompMethod(tab: TabName, method: string, ...args: unknown[]): unknown {
    if (!this.valid) return undefined;
    const page = this.pages[tab]?.get(pageNames[tab]!) as
      | (Component & Record<string, unknown>)
      | null
      | undefined;
    const call = page?.[method];
    return typeof call === "function" ? (call.apply(page, args) as unknown) : undefined;
  }

  // ---- what is new

  showRedDot(tab: TabName, count = 0): void {
    this.redDots[tab]!.show(count);
  }

  hideRedDot(tab: TabName): void {
    this.redDots[tab]!.hide();
  }

  updateTabMainRedPoint(_event: string, isNew: boolean): void {
    if (isNew) this.showRedDot(Main);
    else this.hideRedDot(Main);
  }

  updateTabFriendRedPoint(): void {
    const count = friendNews(this.homeStatus);
    if (count > 0) this.showRedDot(Friend, count);
    else this.hideRedDot(Friend);
  }

  async updateHomeStatus(): Promise<void> {
    const [error, status] = await Api.getHomeStatus();
    const [, news] = await Api.getUserRedDot();
    if (error || !status || !this.valid) return;
    this.homeStatus = status as HomeStatus;
    this.updateTabFriendRedPoint();
    if (hasFinds(this.homeStatus, news?.invite_red_dot ?? 0)) this.showRedDot(Find);
    else this.hideRedDot(Find);
    this.tellPages(this.homeStatus);
  }

  private tellPages(status: HomeStatus): void {
    if (services.platform.isPaymentPlatform) {
      this.invokeTabPageCompMethod(Find, "checkFlipCardStatus", status);
      this.invokeTabPageCompMethod(Find, "initStoreSF");
    }
    for (const hook of ["updateMoneyTaskRedDotActive", "updateLevelRewardRedDotActive"]) {
      this.invokeTabPageCompMethod(Find, hook, status);
    }
    this.invokeTabPageCompMethod(Find, "updateCheckInRedDotActive", status);
    this.invokeTabPageCompMethod(Find, "updateStoreRedDotActive");
    this.invokeTabPageCompMethod(Friend, "showEmailRedDot", status);
    this.invokeTabPageCompMethod(Main, "showCharmStar", status);
  }

  setUserInfo(fetch = false): Promise<void> {
    return this.header.setUserInfo(fetch);
  }

  private onScrollToParty(): void {
    this.setTab(Main);
    this.party.onScrollToParty();
  }
}
