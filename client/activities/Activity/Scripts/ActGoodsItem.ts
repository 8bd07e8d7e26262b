/*
 * Draws one article of a shop and exchanges it when the player taps. `render` keeps the article
 * and the activity's id for `onBuyGoods`, so it has to run before the first tap. A granted
 * exchange queues the reward popup but leaves the cell's own count as it was.
 */
import { component, Component, type Label, type Sprite, type SpriteFrame } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import type { ActGoods, ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";

const UNLIMITED = -1;

/** An article of an activity's shop. The server checks price and stock; the next record brings the new count. */
@component("ActGoodsItem")
export class ActGoodsItem extends Component {
  reward!: ActRewardItem;
  stateSprite!: Sprite;
  /** The button's pictures: sold out, then available. */
  stateSpriteFrames: SpriteFrame[] = [];
  remainBuyCountLabel!: Label;
  priceLabel: Label | null = null;

  private goods!: ActGoods;
  private actId = 0;

  render(goods: ActGoods, { act_id }: Pick<ActivityItem, "act_id">): void {
    const left = goods.remain_count;
    this.goods = goods;
    this.actId = act_id;
    this.reward.render(goods.reward_info);
    if (this.priceLabel) this.priceLabel.text = String(goods.price);
    this.remainBuyCountLabel.text = `还可兑换${left}次`;
    // Hidden at 0 and also at `UNLIMITED`, where the text would read -1.
    this.remainBuyCountLabel.node.active = left > 0;
    // A count of 3 or of -1 takes picture 1, and 0 takes picture 0.
    this.stateSprite.frame = this.stateSpriteFrames[left > 0 || left === UNLIMITED ? 1 : 0]!;
  }

  @noRepeat(5000)
  async onBuyGoods(): Promise<void> {
    const { shop_id, reward_info } = this.goods;
    if (!(await granted(ApiAct.doExchange(this.actId, shop_id)))) return;
    uiManager.openInQueue(UI.ActLimiteStoreRewardPopup, { rewardList: [reward_info], isReturnReward: true });
  }
}
