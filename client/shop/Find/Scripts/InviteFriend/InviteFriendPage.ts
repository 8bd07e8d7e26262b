import {
  component,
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
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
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
  private earned = 0;
  private oldFriends: Person[] = [];
  private offset = 0;
  private readonly info = new Latest(this);

  override async start(): Promise<void> {
    this.listen(systemEvents, CustomMessage.DaylyShare, this.onShared);
    pulse(this.shareButton, 1);
    const info = await this.refresh();
    if (info)
      await this.loadOldFriends(
        (info.invite_friends ?? []).map((one) => (typeof one === "number" ? one : one.uid)),
      );
  }

  onOldChange(): void {
    const next = this.offset + STRIP_LENGTH;
    this.offset = next < this.oldFriends.length ? next : 0;
    this.drawStrip();
  }

  @noRepeat()
  async onLottery(_touch: TouchEvent, times: string): Promise<void> {
    const [error, prizes] = await Api.inviteLottery(Number(times));
    if (error) return uiManager.toast(error.getMessage());
    credit(prizes);
    this.refresh();
    await uiManager.openWhenFree(UI.InviteLotteryReward, prizes);
  }

  onShare(): void {
    LaunchUtil.shareStartTime = Date.now();
    shareDailyCard();
  }

  onClickReward(): void {
    uiManager.open(UI.InviteRewardAlert);
  }

  onClickRule(): void {
    uiManager.open(UI.InviteFriendRule);
  }

  onClickMyInviteList(): void {
    uiManager.open(UI.MyInviteListAlert, this.earned);
  }

  private async onShared(): Promise<void> {
    const [error] = await Api.shareSendCoin(LaunchUtil.act_id);
    if (error) return;
    this.refresh();
    uiManager.toast("分享成功，奖励已下发～");
  }

  private async refresh(): Promise<InviteInfo | null> {
    const info = await this.info.of(fetchInfo());
    if (info === GONE || !info) return null;
    const { rank_infos: ranks = [], my_rank_info: own, my_rank: place } = info.rank_info;
    this.earned = info.total_prop_num;
    this.total.text = String(info.total_prop_num);
    this.balance.text = `剩余喵币：${info.prop_num}`;
    this.ownRank.init(own, place);
    this.ranks.destroyChildren();
    for (const [index, entry] of ranks.entries()) {
      const row = this.rankPrefab.create();
      this.ranks.append(row);
      row.get(InviteRankListItem)!.init({ ...UserCache.getUserInfo(entry.uid), ...entry }, index + 1);
    }
    return info;
  }

  private async loadOldFriends(uids: number[]): Promise<void> {
    this.oldPanel.frame = this.oldPanels[uids.length ? 0 : 1];
    this.changeButton.active = uids.length > STRIP_LENGTH;
    this.strip.active = uids.length > 0;
    if (!uids.length) return;
    const [error, answer] = await Api.getMultiUserBaseInfo(uids.join(","));
    if (error || !this.valid) return;
    this.oldFriends = Object.values(answer.info_map ?? {});
    this.drawStrip();
  }

  private drawStrip(): void {
    this.strip.destroyChildren();
    for (const friend of this.oldFriends.slice(this.offset, this.offset + STRIP_LENGTH)) {
      const cell = this.friendPrefab.create();
      this.strip.append(cell);
      cell.get(FriendAvatar)!.init(friend);
    }
  }
}

/** Also loads the ranked players' records into the user cache. */
async function fetchInfo(): Promise<InviteInfo | null> {
  const [error, info] = await Api.getInviteRank();
  if (error) return null;
  await UserCache.recordsOf(info.rank_info.rank_infos ?? []);
  return info;
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    InviteFriendPage: InviteFriendPage;
  }
}
