/*
 * Shows a group's running week: the medal, the podium, the other members as a list, the player's
 * own row and the number of unread messages. A `Need` fetches the ranking and hands each answer to
 * `show`, which stores the members and the player's standing before it sets the list's length,
 * because the rows are drawn from both. The first answer also sends unread messages across the
 * page. The messages loaded for that are shared with the chat, and opening the chat clears the
 * unread count.
 */
import { component, Component, type Label, type Node } from "engine";
import { PODIUM_PLACES, type Podium } from "client/Common/Scripts/Ranking/Podium";
import { memberStanding, type StandingRow } from "client/Common/Scripts/Ranking/StandingRow";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import { bordersOf, TOP_TIER, Zone, zoneOf } from "client/Scripts/Service/groupRules";
import type { GroupMessage, GroupRankEntry } from "client/Scripts/Service/routes/group";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat, runOnce } from "client/Scripts/Utils/decorators";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { tellTime } from "client/Scripts/Utils/tellTime";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import type { RankMedal } from "./RankMedal";
import { fetchRanks, type Ranks } from "./ranks";

/**
 * The promise lacks its last word, which `unit` supplies: 本周将升 becomes 本周将升段, or 本周将升星 at the top
 * tier.
 */
const zones = {
  [Zone.Up]: { color: 0x2ead1d, promise: "本周将升" },
  [Zone.Keep]: { color: 0x634bb9, promise: "本周将保" },
  [Zone.Down]: { color: 0xff5959, promise: "本周将掉" },
};

/** The rows in which unread messages fly by, one message to a row. Row 10 would cross the page's title. */
const DANMU_ROWS = [0, 2, 4, 6, 8];

/** The running week of the player's group. */
@component("GroupRankAlert")
export class GroupRankAlert extends UIView<{ week: number; groupId: number }> {
  /** Hidden until the ranking has come. */
  loadedParts: Node[] = [];
  medal!: RankMedal;
  tierLabel!: Label;
  ruleLabel!: Label;
  timeLabel!: Label;
  podium!: Podium;
  list!: List;
  own!: StandingRow;
  ownTip!: Label;
  unreadLabel!: Label;

  private readonly ranks = new Need(this, () => this.fetch(), this.show, {
    tells: true,
    changesAt: ({ end_time }) => firstOf([end_time]),
  });
  private members: GroupRankEntry[] = [];
  private me = { tier: 0, coins: 0, zone: Zone.Keep };
  private messages: GroupMessage[] = [];
  /** The newest message seen before this page, from which the unread ones count until the chat is opened. */
  private lastSeen: number | null = StorageStore.getGroupMsgFlag();

  private fetch(): Promise<Answer<Ranks>> {
    const { groupId, week } = this.route.params;
    // The page's own mark goes first, because `loadMessages` moves the stored one while the page
    // is still open. Without it, the next answer would count the messages as read before the chat
    // was opened. Once the chat has cleared the mark, the stored one counts.
    return fetchRanks(groupId, week, this.lastSeen ?? StorageStore.getGroupMsgFlag());
  }

  private async show(ranks: Ranks): Promise<void> {
    const { members, mmr, rank_items, top_rewards, unread_msg, end_time } = ranks;
    const { my_rank, my_score } = rank_items;
    Account.setUserGroupListMap((this.members = members));
    // Has to be set before the list gets its length and before `showOwn`, as both the rows and the
    // player's own row read it.
    this.me = { tier: mmr.mmr, coins: my_score, zone: zoneOf(my_rank, members.length, mmr.mmr) };
    for (const node of this.loadedParts) node.active = true;
    this.medal.setup(mmr.mmr, mmr.star_num);
    // Each place shows only its first reward, and a place without one gets undefined.
    this.podium.show(
      members.map(memberStanding),
      top_rewards.map(([first]) => first?.measure),
    );
    // The podium takes the first places and the list the rest. A group smaller than the podium
    // gives 0 instead of a negative length.
    this.list.numItems = Math.max(0, members.length - PODIUM_PLACES);
    this.showOwn(my_rank);
    this.showUnread(unread_msg);
    tellTime(this.timeLabel, () => Util.formatTime(serverNow(), end_time * 1000, true) || "00:00:00");
    await this.greet(unread_msg);
  }

  /**
   * `show` runs again with every new answer, but the messages fly and the rules open for the first
   * one only.
   */
  @runOnce()
  private async greet(unread: number): Promise<void> {
    await this.loadMessages();
    // The page may have been closed while the messages were loading.
    if (!this.valid) return;
    // One message to a row, so at most five fly: of 26 unread ones the newest five.
    sendFlying(this.node, this.messages.slice(0, Math.min(unread, DANMU_ROWS.length)));
    if (RoomStore.isShowTutorial(StorageType.showGroupRankTutorial)) return;
    // Remembered as the rules open, so that they open by themselves only once.
    RoomStore.setTutorialState(StorageType.showGroupRankTutorial, true);
    this.openRules();
  }

  openRules(): void {
    uiManager.open(UI.GroupRankInfoAlert);
  }

  @noRepeat()
  async openChat(): Promise<void> {
    // The count goes to zero without waiting for the server. With the page's own mark gone, later
    // answers count from the stored one, which `loadMessages` moves to the newest message.
    this.lastSeen = null;
    this.showUnread(0);
    await this.loadMessages();
    if (this.valid) uiManager.open(UI.GroupChat, { title: this.tierTitle, chatList: this.messages });
  }

  /** The last row of the next better zone gets a tip with the coins needed to pass it. */
  onListRender(node: Node, index: number): void {
    const { members, me } = this;
    // The list starts behind the podium. This is an index from zero, so the member's rank is one
    // more.
    const at = index + PODIUM_PLACES;
    const { row, tip } = node.need(GroupRankUserItem);
    row.show(memberStanding(members[at]!, at));
    row.rankLabel!.node.color = zones[zoneOf(at + 1, members.length)].color;
    const { upRank, downRank } = bordersOf(members.length);
    // A player who would hold aims at the last rank that rises, one who would fall at the last
    // rank that holds. In a group of 30, rank 9 looks to rank 6 and rank 27 to rank 24.
    const [border, better] = me.zone === Zone.Keep ? [upRank, Zone.Up] : [downRank, Zone.Keep];
    // A tie does not pass the other member, hence one coin more than the gap: 500 against 420
    // gives 81.
    const coins = members[at]!.score - me.coins + 1;
    // A player who is already rising has nobody to pass and gets no tip. Nor does a border member
    // whose score is below the player's.
    tip.node.parent!.active = me.zone !== Zone.Up && at + 1 === border && coins > 0;
    tip.text = `再赢${coins}\n超过Ta，${zones[better].promise}${this.unit}`;
  }

  private get tierTitle(): string {
    return Util.MMR.getMedalLabel(this.me.tier) ?? "";
  }

  private get unit(): string {
    return this.me.tier === TOP_TIER ? "星" : "段";
  }

  private showOwn(rank: number): void {
    const { color, promise } = zones[this.me.zone];
    this.tierLabel.text = `${this.tierTitle}组`;
    this.ruleLabel.text = `排名前20%将升${this.unit}`;
    this.own.show({ rank, user: Account.getUserInfo(), score: String(this.me.coins) });
    this.ownTip.text = promise + this.unit;
    this.own.rankLabel!.node.color = this.ownTip.node.color = color;
  }

  private showUnread(count: number): void {
    this.unreadLabel.text = String(count);
    this.unreadLabel.node.parent!.active = count > 0;
  }

  private async loadMessages(): Promise<void> {
    // A failed load keeps the earlier messages and the stored mark, and the chat then opens with
    // those.
    const page = await granted(Api.getGroupMsg(0));
    if (!page) return;
    this.messages = page;
    // The first message is the newest, and unread ones count from its time. An empty chat leaves
    // the mark alone.
    if (page[0]) StorageStore.setGroupMsgFlag(page[0].time);
  }
}

@component("GroupRankUserItem")
export class GroupRankUserItem extends Component {
  row!: StandingRow;
  /** The label's parent is the tip's bubble. */
  tip!: Label;
}

/**
 * Draws a random row for each message and takes it out of the pool, so no two messages of a batch
 * share one. The delays add up: the first message waits 600 to 700, the second 1200 to 1400. More
 * messages than rows would all land in row 0, so the caller limits them.
 */
function sendFlying(page: Node, messages: readonly GroupMessage[]): void {
  // A copy, because `splice` would otherwise use up the shared rows.
  const rows = [...DANMU_ROWS];
  let delay = 0;
  for (const message of messages) {
    const [position = 0] = rows.splice(Util.getRandomInt(0, rows.length - 1), 1);
    delay += Util.getRandomInt(600, 700);
    UIUtil.getInstance().showGroupDanmu({ ...message, position }, delay, page);
  }
}
