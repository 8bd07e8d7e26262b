/*
 * Runs the frame of the home scene: it switches between three pages, slides the tab icons and
 * cursor, and sets the red dots. `pages` holds the built pages by tab; the main one is added in
 * `onLoad`, the others when first chosen, from prefabs that `afterEnter` loads ahead. Server data
 * arrives through `Need` fields, whose show methods update the dots and pass the home status on to
 * the pages built so far. Other views reach the bar through messages, and the greeting waits until
 * the newbie tasks are known.
 */
import {
  component,
  stage,
  stopTweens,
  tween,
  Widget,
  type Node,
  type Prefab,
  type PrefabAsset,
  type TouchEvent,
} from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { tabBarLift } from "client/Scripts/Component/PageLayout";
import { CVSStore } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { refreshChats } from "client/Scripts/BundleScripts/IM/Service/PushChat";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { firstOf } from "client/Scripts/Service/serverTime";
import { Account, type NewbieTaskInfo } from "client/Scripts/Store/Account";
import { endOfCards } from "client/Scripts/Store/account/Progress";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { NOT_LOADED } from "client/Scripts/UI2/UIOpening";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { homeSequence } from "../homeSequence";
import type { RedDot } from "../RedDot";
import { tapsOn } from "../track";
import { BaseTab } from "./BaseTab";
import { greet } from "./greeting";
import { fetchStatus, friendNews, hasFinds, type News } from "./homeStatus";
import type { PartyBar } from "./PartyBar";
import { PartyHost } from "./PartyHost";
import type { TabHeader } from "./TabHeader";
import { tabAt, tabCentres, TabName } from "./tabs";

const ICON_SCALE = 1.36;
const SECONDS = 0.3;

const { Find, Main, Friend } = TabName;
/** By tab. The home page comes with the tab bar, the others after it. */
const pagePaths = ["Prefab/Find/FindPage", "", "Prefab/FriendList/FriendPage"];
/** By tab: the bundle that most of the page's entries lead to. */
const bundleNames = ["Find", "Main", "Friend"];
const tapNames = ["发现tab", "首页tab", "消息tab"];
const track = tapsOn("语音房列表页");

/** The home scene's base view: the tab bar and three pages, each built when it is first shown. */
@component("TabBar")
export class TabBar extends UIView {
  /** Has a `BaseTab` on its root, as the other pages have. */
  homePage!: Prefab;
  bg2!: Node;
  tabContent!: Node;
  tabBar!: Node;
  tabCursor!: Node;
  tabIcons: Node[] = [];
  redDots: RedDot[] = [];
  header!: TabHeader;
  party!: PartyBar;

  private readonly pages: (BaseTab | undefined)[] = [];
  /**
   * Must not start as `Main`: `onLoad` adds the main page before it calls `setTab(Main)`, which
   * would then take that tab for already open and return without showing it.
   */
  private currentTab: TabName = Find;
  private isGreeted = false;
  private readonly status = new Need(this, fetchStatus, this.showStatus, {
    changesAt: ({ status }) => firstOf([status.card_status?.time_point]),
  });
  /** New lines are pushed, but not what the player reads on another device, nor that he has lost his clan. */
  private readonly chats = new Need(this, refreshChats, this.updateTabFriendRedPoint);
  private readonly cards = new Need(this, () => Account.updateUserChargeInfo(), this.showFinds, {
    changesAt: endOfCards,
  });
  private readonly newbieTasks = new Need(this, () => Api.getNewbieTaskList(), this.showNewbieTasks);
  /** For other views, which read it from the account. */
  private readonly account = [
    () => Account.updateUserLevelRewardInfo(),
    () => Account.updateTiktokShareState(),
  ].map((update) => new Need<unknown>(this, update, () => undefined, { once: true }));

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.UpdateTabMainRedPoint, this.updateTabMainRedPoint);
    this.listen(Emitter, CustomMessage.UpdateTabFriendRedPoint, this.updateTabFriendRedPoint);
    this.listen(Emitter, CustomMessage.UpdateHomeStatus, this.updateHomeStatus);
    this.listen(ZozEmitter, CustomMessage.ScrollToParty, this.onScrollToParty);
    this.listen(stage.events, "resized", this.placeTabs);
    const lift = tabBarLift();
    // Both are raised by the same amount, so the button keeps its distance from the bar.
    for (const node of [this.tabBar, this.party.backToTopBtn]) node.need(Widget).bottom! += lift;
    this.listen(this.tabBar, "touch-end", this.onTabClick);
    // The page has to be in `pages` before `setTab`, which then shows it without loading anything.
    this.pages[Main] = this.addPage(this.homePage.create());
    this.party.rooms = this.pages[Main].node.first(PartyHost);
    this.setTab(Main);
    // `setTab` has just started the tweens. This stops them and puts the tabs in place, so the bar
    // does not open with a slide.
    this.placeTabs();
    this.setUserInfo();
    homeSequence.announce(() => uiManager.isTopUI(UI.TabRoot) && showLastWeek());
    // The request starts now, and the announced step waits for it. If it brings no answer, `greet`
    // returns without a greeting, and `showNewbieTasks` announces another try when a later one
    // does.
    const isKnown = this.newbieTasks.ask();
    homeSequence.announce(async () => {
      await isKnown;
      await this.greet();
    });
  }

  override afterEnter(): void {
    Emitter.fire(CustomMessage.TabLoaded);
    // The prefabs are only loaded here. `showPage` builds a page from its prefab when the tab is
    // first chosen.
    for (const tab of [Find, Friend]) void this.loadPage(tab);
  }

  /** Refetches everything that may have changed while another view was on top. */
  override onTop(): void {
    showLastWeek();
    thinkingDataUtil.track(TDEvent.AppViewScreen, { screen_name: "首页" });
    // Draws the dot from what is already known; the requests at the end of this method bring it up
    // to date.
    this.updateTabFriendRedPoint();
    Emitter.fire(CustomMessage.HomeShow);
    Emitter.fire(CustomMessage.UpdateDailyTaskRedPoint);
    this.currentPage?.onTop();
    for (const need of [this.status, this.chats, this.newbieTasks, this.header.user]) need.ask();
  }

  private showNewbieTasks(record: NewbieTaskInfo): void {
    Account.setNewbieTaskInfo(record);
    Emitter.fire(CustomMessage.UpdateNoviceTaskNode);
    // After a successful first request, this step and the one from `onLoad` may both call `greet`;
    // `isGreeted` lets only one through.
    if (!this.isGreeted) homeSequence.announce(() => this.greet());
  }

  /** Once, as soon as it is known whether the player is new. */
  private async greet(): Promise<void> {
    const record = this.newbieTasks.answer;
    if (!record || this.isGreeted || !this.valid) return;
    // Set before the wait, so a call that comes while the greeting is still going on returns at
    // once.
    this.isGreeted = true;
    // The function looks at the tab when it is called, not now, so a player who has moved to the
    // friends by then gets no check-in.
    await greet(record, () => this.currentTab !== Friend && this.currentPage?.showCheckInIfNotCheckIn());
  }

  // ---- tabs

  get currentPage(): BaseTab | undefined {
    return this.pages[this.currentTab];
  }

  /** Whether the tab in the middle is chosen. */
  get isAtHome(): boolean {
    return this.currentTab === Main;
  }

  onTabClick({ position }: TouchEvent): void {
    const tab = tabAt(position.x, this.currentTab, stage.size.width);
    // A tab whose page failed to load has no `currentPage`, so another tap on it tries again.
    if (tab === this.currentTab && this.currentPage) return;
    track(tapNames[tab]!);
    this.setTab(tab);
  }

  setTab(tab: TabName): void {
    if (tab === this.currentTab && this.currentPage) return;
    // The old page must be hidden before `currentTab` changes, because `currentPage` is looked up
    // by it.
    if (this.currentPage) this.currentPage.node.active = false;
    this.currentTab = tab;
    this.bg2.active = tab !== Friend;
    this.moveTabs();
    this.party.showTab(tab);
    AssetsHandler.preloadBundle(bundleNames[tab]!);
    void this.showPage(tab);
    this.updateHomeStatus();
  }

  private async showPage(tab: TabName): Promise<void> {
    const prefab = this.pages[tab] ? null : await withSpinner(this.loadPage(tab));
    // The player may have chosen another tab during the load; the late page is then neither built
    // nor shown.
    if (!this.valid || tab !== this.currentTab) return;
    // Going to the friends, away and back during one load leaves two calls waiting for the same
    // tab. The first builds the page, and the second finds it here instead of adding another.
    const page = (this.pages[tab] ??= prefab ? this.addPage(prefab.create()) : undefined);
    if (!page) return uiManager.toast(NOT_LOADED);
    page.node.active = true;
    // Gives the page the latest status, or null before the first; later ones reach it through
    // `showStatus`.
    page.onShown(this.status.answer?.status ?? null);
  }

  private loadPage(tab: TabName): Promise<PrefabAsset | null> {
    return AssetsHandler.loadPrefab("Home", pagePaths[tab]!, this.node);
  }

  private addPage(node: Node): BaseTab {
    this.tabContent.append(node);
    return node.need(BaseTab);
  }

  /**
   * Sets at once the positions and scales that `moveTabs` reaches in 0.3 seconds, using the
   * window's present width.
   */
  private placeTabs(): void {
    const centres = tabCentres(this.currentTab, stage.size.width);
    // Tweens pause while a page covers the tab bar. Later they would go on to where the tabs were.
    for (const node of [...this.tabIcons, this.tabCursor]) stopTweens(node, "tab");
    for (const [tab, icon] of this.tabIcons.entries()) {
      icon.x = centres[tab]!;
      icon.scale = tab === this.currentTab ? ICON_SCALE : 1;
    }
    this.tabCursor.x = centres[this.currentTab]!;
  }

  private moveTabs(): void {
    const centres = tabCentres(this.currentTab, stage.size.width);
    // The tag `tab` is what lets `placeTabs` stop these tweens.
    const move = (node: Node, goals: { x: number; scale?: number }) =>
      tween(node, "tab").to(SECONDS, goals, { easing: "cubicOut" }).start();
    for (const [tab, icon] of this.tabIcons.entries()) {
      move(icon, { x: centres[tab]!, scale: tab === this.currentTab ? ICON_SCALE : 1 });
    }
    move(this.tabCursor, { x: centres[this.currentTab]! });
  }

  // ---- what is new

  showRedDot(tab: TabName, count = 0): void {
    // `Main` and `Find` pass no count, as they know only that something is new; `Friend` passes
    // its number.
    this.redDots[tab]!.show(count);
  }

  hideRedDot(tab: TabName): void {
    this.redDots[tab]!.hide();
  }

  updateTabMainRedPoint(isNew: boolean): void {
    if (isNew) this.showRedDot(Main);
    else this.hideRedDot(Main);
  }

  updateTabFriendRedPoint(): void {
    const count = friendNews(this.status.answer?.status ?? null);
    if (count > 0) this.showRedDot(Friend, count);
    else this.hideRedDot(Friend);
  }

  updateHomeStatus(): Promise<void> {
    return this.status.ask();
  }

  private showStatus({ status }: News): void {
    CVSStore.updateMailUnReadNum(status.unread_mail_num ?? 0);
    this.updateTabFriendRedPoint();
    this.showFinds();
    // Tabs not yet built are undefined here and get the status from `showPage` later.
    for (const page of this.pages) page?.onStatus(status);
  }

  private showFinds(): void {
    const { status, invited } = this.status.answer ?? {};
    // The cards' answer can come before the first status. Nothing is drawn then, and `showStatus`
    // calls this again.
    if (!status) return;
    if (hasFinds(status, invited!)) this.showRedDot(Find);
    else this.hideRedDot(Find);
  }

  setUserInfo(): void {
    this.header.show();
  }

  /**
   * The rooms are on the main page, so that is opened first. `setTab` resets the header to the
   * player's own, so the rooms' header has to be shown after it.
   */
  private onScrollToParty(): void {
    this.setTab(Main);
    this.party.onScrollToParty();
  }
}

/** How the week has ended for the player's group, until he has seen it. */
function showLastWeek(): void {
  // Runs on each return to the tab bar, and does nothing while there is no result to show.
  const result = Account.getGroupRankResult();
  if (result) uiManager.openWhenFree(UI.GroupRankLastWeekAlert, result);
}
