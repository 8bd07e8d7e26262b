/*
 * Runs the page with the three tabs for conversations, friends and recent players. One list node
 * serves both kinds of people: a switch of tab sets its margins, shows the rows already known, and
 * then loads if needed. Answers come back through showPeople, which ignores those for a tab that
 * is not open. The count of applications has one value behind all its dots, set by the server's
 * answers and lowered by events.
 */
import { component, Widget, type Node, type PrefabAsset, type Toggle, type ToggleGroup } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { FriendOperation, FriendTabName, SearchAlertType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Person } from "client/Scripts/Service/routes/friend";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";
import type { RedDot } from "../RedDot";
import { BaseTab } from "../Tab/BaseTab";
import { FriendListItem } from "./FriendListItem";
import { isMailNoticeOffered, subscribeToMail } from "./mailNotice";
import { Need } from "client/Scripts/Utils/need";
import { Pages } from "client/Scripts/Utils/Pages";
import { friends, recentPlayers } from "./people";

/**
 * Friend is renamed here because the class below has the same name.
 */
const { Friend: Friends, Latest, Message } = FriendTabName;

/** Margins of the lists in design units: the plain one, and those that make room for a bar or for buttons. */
const GAP = 6;
const NOTICE_ROOM = 144;
const BUTTONS_ROOM = 150;
const INVITE_ROOM = 126;

/** Conversations, friends, and players met in games. */
@component("Friend")
export class Friend extends BaseTab {
  conversationPrefab!: PrefabAsset;
  tabs!: ToggleGroup;
  conversations!: Node;
  noticeBar!: Node;
  list!: List;
  emptyTip!: Node;
  /** The buttons that show on the tab of friends only. */
  friendView!: Node;
  inviteButton!: Node;
  /** The count of friend requests, on their button and on the tab. */
  applyDots: RedDot[] = [];

  private currentTab: FriendTabName = Message;
  private applyNum = 0;
  /**
   * Each list reports under its own tab, whichever is open when the answer comes.
   */
  private readonly friends = new Pages<Person>(this, () => this.showPeople(Friends), { spins: true });
  private readonly recent = new Pages<Person>(this, () => this.showPeople(Latest), { spins: true });
  /** The list of friends brings the count along. */
  private readonly applications = new Need(
    this,
    () => (this.currentTab === Friends ? null : Api.getMyFriends()),
    ({ apply_num = 0 }) => this.setApplyNum(apply_num),
  );
  private readonly settings = new Need(this, () => Api.getFriendListStatus(), this.showSettings, {
    once: true,
  });

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.DealFriendApply, this.onApplyAnswered);
    this.listen(Emitter, CustomMessage.DealFriendRelation, this.onFriendAdded);
    // Set before updateTab, which reads it to choose the bottom margin of the list.
    this.inviteButton.active = platform.isWeChat;
    this.conversations.append(this.conversationPrefab.create());
    // Checking the toggle brings no update by itself, since onTabChange returns for the tab that
    // is already current. That is why updateTab is called as well.
    this.checkTab();
    this.updateTab();
  }

  /** The tab that is open keeps its rows until new ones have come, the others start anew when they are opened. */
  override onEnable(): void {
    // A cleared list of recent players no longer counts as loaded, and so updateTab fetches it at
    // the next opening.
    for (const tab of [Friends, Latest]) if (tab !== this.currentTab) this.peopleOf(tab).clear();
    this.placeNotice();
  }

  // ---- tabs

  onTabChange({ node }: Toggle): void {
    // The toggles have to be named after the values of FriendTabName, as the name is taken for the
    // tab unchecked.
    const tab = node.name as FriendTabName;
    if (!this.valid || tab === this.currentTab) return;
    this.currentTab = tab;
    this.updateTab();
  }

  private checkTab(): void {
    this.tabs.toggles.find(({ node }) => node.name === this.currentTab)!.check(true);
  }

  private updateTab(): void {
    const tab = this.currentTab;
    this.list.node.active = tab !== Message;
    this.conversations.active = tab === Message;
    this.friendView.active = tab === Friends;
    this.placeNotice();
    if (tab === Message) {
      this.emptyTip.active = false;
      return;
    }
    // Friends get 150 units at the top for the buttons, and at the bottom 126 with the invite
    // button or 6 without it.
    if (tab === Friends) inset(this.list.node, BUTTONS_ROOM, this.inviteButton.active ? INVITE_ROOM : GAP);
    else inset(this.list.node, GAP, GAP);
    // Read only after inset has arranged the list, which may have moved it.
    this.emptyTip.y = this.list.node.y;
    this.showPeople(tab);
    this.list.scrollView?.scrollToTop();
    // Friends are fetched at every opening, and the count of applications comes with them. Recent
    // players are fetched only when their list was cleared or never loaded.
    if (tab === Friends) this.loadFriends();
    else if (!this.recent.isLoaded) this.recent.start(recentPlayers);
  }

  private loadFriends(): void {
    this.friends.start(friends((applications) => this.setApplyNum(applications)));
  }

  // ---- people

  private showPeople(tab: FriendTabName): void {
    if (tab !== this.currentTab) return;
    const { rows, isLoaded } = this.peopleOf(tab);
    // An empty list shows the tip only after an answer, not while the first one is awaited.
    this.emptyTip.active = isLoaded && !rows.length;
    this.list.numItems = rows.length;
  }

  /**
   * Message has no people, and here it falls to friends like everything but Latest.
   */
  private peopleOf(tab: FriendTabName): Pages<Person> {
    return tab === Latest ? this.recent : this.friends;
  }

  onListRender(row: Node, index: number): void {
    const people = this.peopleOf(this.currentTab);
    row.need(FriendListItem).initNormalItem(people.rows[index]!, this.currentTab, index);
    // Tells the pages how far the list has been drawn, which is how scrolling loads more.
    people.reached(index);
  }

  /** Reloads the list, which the server sorts by tier. */
  private onFriendAdded(_friend: Person, operation: FriendOperation): void {
    // With another tab open nothing is lost, since opening the tab of friends reloads it anyway.
    if (operation === FriendOperation.Add && this.currentTab === Friends) this.loadFriends();
  }

  onOpenSearchFriend(): void {
    uiManager.open(UI.SearchAlert, { type: SearchAlertType.Player });
  }

  onInviteFriend(): void {
    platform.shareAppMessage(TeamStore.getDailyShareMsg());
  }

  // ---- applications

  onOpenFriendApplyAlert(): void {
    uiManager.open(UI.FriendApplyAlert);
  }

  private setApplyNum(count: number): void {
    // More answers than applications must not make the count negative: 2 less 3 gives 0, and the
    // dots hide.
    this.applyNum = Math.max(0, count);
    for (const dot of this.applyDots) {
      if (this.applyNum) dot.show(this.applyNum);
      else dot.hide();
    }
  }

  private onApplyAnswered(): void {
    // Counts down on the spot, without asking the server, and only then tells the listeners
    // outside the page.
    this.setApplyNum(this.applyNum - 1);
    Emitter.fire(CustomMessage.UpdateTabFriendRedPoint);
  }

  // ---- notices of new mail

  private showSettings({ subscribe_msg }: { subscribe_msg?: boolean }): void {
    // Stored before the notice is placed, so that the decision can take it into account. A missing
    // value counts as not subscribed.
    Account.setSubscribeMessageInfo(!!subscribe_msg);
    this.placeNotice();
  }

  private placeNotice(): void {
    const isOffered = this.currentTab === Message && isMailNoticeOffered();
    this.noticeBar.active = isOffered;
    // The conversations start 144 units down beneath the notice, or 6 without it, so both change
    // together.
    inset(this.conversations, isOffered ? NOTICE_ROOM : GAP, GAP);
  }

  async onSettingFriendMsgNotice(): Promise<void> {
    // The page may be gone by the time the player has answered, hence the check after the wait.
    if ((await subscribeToMail()) && this.valid) this.placeNotice();
  }

  onIgnoreFriendMsgSetting(): void {
    StorageStore.setHideFriendMsgSetting(true);
    this.placeNotice();
  }
}

/**
 * Arranges at once instead of leaving it for later, because updateTab reads the position of the
 * list right after.
 */
function inset(node: Node, top: number, bottom: number): void {
  const widget = node.need(Widget);
  Object.assign(widget, { top, bottom });
  widget.arrange();
}
