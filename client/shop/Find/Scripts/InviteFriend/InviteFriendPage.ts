/*
 * Shows what the player's invitations have earned, a ranking and a strip of old friends, and runs
 * the lottery. Data comes in two stages: fetchInfo brings the totals and the ranking, show draws
 * them, and only then are the old friends asked for, because their uids are part of that first
 * answer. After a lottery draw or a rewarded share the first stage is asked again, so the totals
 * on screen come from the server and are not worked out here.
 */
import {
  component,
  deviceNow,
  systemEvents,
  type Label,
  type Node,
  type Prefab,
  type Sprite,
  type SpriteFrame,
  type TouchEvent,
} from "engine";
import { LaunchUtil } from "client/Scripts/Loading/LaunchUtil";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { InviteInfo, Person } from "client/Scripts/Service/freeRewards";
import type { Result } from "client/Scripts/Service/http";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { pulse } from "../Reward/pulse";
import { credit } from "../Reward/purse";
import { FriendAvatar, InviteRankListItem, shareDailyCard } from "./cells";

const STRIP_LENGTH = 5;

/** Invitations earn coins for a lottery, and what is spent there ranks the players for a week. */
@component("InviteFriendPage")
export class InviteFriendPage extends UIView {
  total!: Label;
  balance!: Label;
  shareButton!: Node;
  oldPanel!: Sprite;
  oldPanels!: [filled: SpriteFrame, empty: SpriteFrame];
  changeButton!: Node;
  strip!: Node;
  friendPrefab!: Prefab;
  ownRank!: InviteRankListItem;
  ranks!: Node;
  rankPrefab!: Prefab;
  private offset = 0;
  /** Of the old friends in the strip. */
  private shownUids = "";
  private readonly info = new Need(this, fetchInfo, this.show, { spins: true });
  private readonly oldFriends = new Need(this, () => this.fetchOldFriends(), this.drawStrip, { once: true });

  override start(): void {
    this.listen(systemEvents, CustomMessage.DaylyShare, this.onShared);
    pulse(this.shareButton, 1);
  }

  /**
   * The offset may run past the end here, because drawStrip sets it back to 0. With 12 friends it
   * goes 0, 5, 10, and then 15 becomes 0; the window at 10 shows the last two.
   */
  onOldChange(): void {
    this.offset += STRIP_LENGTH;
    this.drawStrip(this.oldFriends.answer ?? []);
  }

  @noRepeat()
  async onLottery(_touch: TouchEvent, times: string): Promise<void> {
    const prizes = await granted(Api.inviteLottery(Number(times)));
    if (!prizes) return;
    credit(prizes);
    // This is not awaited, so the prize popup does not wait for the new totals.
    this.info.ask();
    await uiManager.openWhenFree(UI.InviteLotteryReward, prizes);
  }

  onShare(): void {
    LaunchUtil.shareStartTime = deviceNow();
    shareDailyCard();
  }

  onClickReward(): void {
    uiManager.open(UI.InviteRewardAlert);
  }

  onClickRule(): void {
    uiManager.open(UI.InviteFriendRule);
  }

  onClickMyInviteList(): void {
    uiManager.open(UI.MyInviteListAlert, this.info.answer?.total_prop_num ?? 0);
  }

  private async onShared(): Promise<void> {
    const [error] = await Api.shareSendCoin(LaunchUtil.act_id);
    if (error) return;
    // The coins sent for the share change the totals, so they are fetched again. After an error
    // neither this nor the toast happens.
    this.info.ask();
    uiManager.toast("分享成功，奖励已下发～");
  }

  private show(info: InviteInfo): void {
    const { rank_infos: ranks = [], my_rank_info: own, my_rank: place } = info.rank_info;
    this.total.text = String(info.total_prop_num);
    this.balance.text = `剩余喵币：${info.prop_num}`;
    this.ownRank.init(own, place);
    this.ranks.destroyChildren();
    for (const [index, entry] of ranks.entries()) {
      const row = this.rankPrefab.create();
      this.ranks.append(row);
      // The ranking entry is spread last, so its fields win over cached ones of the same name. The
      // index starts at 0 and places at 1, hence the addition.
      row.need(InviteRankListItem).init({ ...UserCache.getUserInfo(entry.uid), ...entry }, index + 1);
    }
    const { length } = info.invite_friends ?? [];
    // One friend or more gives the filled panel. A missing list counts as an empty one.
    this.oldPanel.frame = this.oldPanels[length ? 0 : 1];
    this.oldFriends.ask();
  }

  /**
   * Gives null while the first stage has no answer, since there are no uids to look up yet.
   */
  private fetchOldFriends(): Promise<Result<Person[]>> | null {
    const { answer } = this.info;
    return answer && peopleOf(answer.invite_friends ?? []);
  }

  private drawStrip(friends: readonly Person[]): void {
    if (this.offset >= friends.length) this.offset = 0;
    this.changeButton.active = friends.length > STRIP_LENGTH;
    const shown = friends.slice(this.offset, this.offset + STRIP_LENGTH);
    // The joined uids stand for the window's content and order. If the same friends are drawn
    // again, as after a repeated fetch, their cells stay instead of being destroyed and loaded
    // anew.
    const uids = shown.map(({ uid }) => uid).join();
    // A new cell waits for its picture.
    if (uids === this.shownUids) return;
    this.shownUids = uids;
    this.strip.destroyChildren();
    for (const friend of shown) {
      const cell = this.friendPrefab.create();
      this.strip.append(cell);
      cell.need(FriendAvatar).init(friend);
    }
  }
}

/** Also loads the ranked players' records into the user cache. */
async function fetchInfo(): Promise<Answer<InviteInfo>> {
  // The two failures differ: without the ranking there is no answer at all, while a failure to
  // load the user records returns its error together with the ranking.
  const [error, info] = await Api.getInviteRank();
  if (error) return [error, null];
  const [lack] = await UserCache.recordsOf(info.rank_info.rank_infos ?? []);
  return lack ? [lack, info] : [null, info];
}

/**
 * An entry may be a bare uid or an object that holds one. An empty list is answered at once with
 * no request. The result follows the order of info_map and not that of the entries, and a uid
 * missing from the map has no person in it.
 */
async function peopleOf(friends: NonNullable<InviteInfo["invite_friends"]>): Promise<Result<Person[]>> {
  const uids = friends.map((one) => (typeof one === "number" ? one : one.uid));
  if (!uids.length) return [null, []];
  const [error, answer] = await Api.getMultiUserBaseInfo(uids.join(","));
  return error ? [error, null] : [null, Object.values(answer.info_map ?? {})];
}
