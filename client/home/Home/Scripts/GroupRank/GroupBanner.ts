import {
  component,
  Component,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { Api } from "client/Scripts/Service/Api";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { GroupStatus, LastWeekSource } from "client/Scripts/Service/groupRules";
import type { GroupInfo } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";

const POLL_SECONDS = 10;
const ROLL = { every: 3, seconds: 0.5, height: 70 };

/** Keeps the weekly group in view, and leads to this week's ranking or to last week's. */
abstract class GroupBanner extends Component {
  /** The visible part. Only this is hidden when there is no group, so that the polling goes on. */
  body!: Node;
  icon!: Sprite;
  titleLabel!: Label;

  private info: GroupInfo | null = null;
  private readonly answer = new Latest(this);

  protected abstract show(info: GroupInfo): void;

  override onLoad(): void {
    this.every(POLL_SECONDS, this.poll);
  }

  onClick(): void {
    if (!this.info) return;
    const { status, week, group_id } = this.info;
    if (status === GroupStatus.Running) uiManager.open(UI.GroupRankAlert, { week, groupId: group_id });
    if (status === GroupStatus.Waiting)
      uiManager.open(UI.GroupRankLastWeekAlert, { week, group_id, showTip: LastWeekSource.Banner });
  }

  protected async poll(): Promise<void> {
    const answer = await this.answer.of(Api.getGroupInfo());
    if (answer === GONE) return;
    const [error, info] = answer;
    // Nobody has asked for this, and a lost line has a hint of its own.
    if (error) return isUnanswered(error) ? undefined : uiManager.toast(error.getMessage());
    this.info = info;
    this.body.active = info.status !== GroupStatus.None;
    if (this.body.active) this.show(info);
  }

  protected showTier(tier: number, ending = ""): void {
    AssetUtil.setSpriteFrame(this.icon, `Texture/Level/medal_${tier}`, "Common");
    this.titleLabel.text = `${Util.MMR.getMedalLabel(tier)}${ending}`;
  }
}

/** The player's tier, in the home page's header. */
@component("GroupRankShort")
export class GroupRankShort extends GroupBanner {
  override onEnable(): void {
    this.poll();
  }

  protected show(): void {
    this.showTier(Account.groupMmr?.mmr ?? 0);
  }
}

/** The bar of the mode page. It alternates between the player's rank and the coins needed to climb one place. */
@component("GroupRank")
export class GroupRank extends GroupBanner {
  rankLine!: Node;
  rankLabel!: Label;
  arrow!: Sprite;
  /** The arrows for a rise and for a fall. */
  arrowFrames: SpriteFrame[] = [];
  tipsLine!: Node;
  coinLabel!: Label;

  private hasTips = false;
  private showsTips = false;

  override start(): void {
    this.poll();
    this.every(ROLL.every, this.roll);
  }

  protected show({ status, group_mmr, rank, rank_status, backward_coin }: GroupInfo): void {
    const isRunning = status === GroupStatus.Running;
    this.showTier(group_mmr, "组");
    this.rankLabel.text = `${isRunning ? "" : "上周"}第${rank}名`;
    this.arrow.frame = (isRunning && this.arrowFrames[rank_status - 1]) || null;
    this.coinLabel.text = String(backward_coin);
    this.tipsLine.active = this.hasTips = isRunning && backward_coin > 0;
    if (this.hasTips) return;
    this.showsTips = false;
    for (const line of [this.rankLine, this.tipsLine]) stopTweens(line);
    [this.rankLine.y, this.tipsLine.y] = [0, -ROLL.height];
  }

  private roll(): void {
    if (!this.hasTips) return;
    const [coming, going] = this.showsTips ? [this.rankLine, this.tipsLine] : [this.tipsLine, this.rankLine];
    tween(coming).set({ y: -ROLL.height }).to(ROLL.seconds, { y: 0 }).start();
    tween(going).to(ROLL.seconds, { y: ROLL.height }).start();
    this.showsTips = !this.showsTips;
  }
}
