/*
 * Shows the price and reward of the chosen goods and waits for a confirming tap. It sends no
 * request itself: the opener passes in onExchange, and the page does the exchange there.
 */
import { component, type Label } from "engine";
import type { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { PointsGoods } from "./record";

interface Offer {
  config: PointsGoods;
  onExchange(): void;
}

/** Asks before points are spent in the shop. */
@component("ActPlayPairsExchangePopup")
export class ActPlayPairsExchangePopup extends UIView<Offer> {
  labTitle!: Label;
  itemReward!: ActRewardItem;

  override init({ config }: Offer): void {
    this.labTitle.text = `使用${config.price}积分兑换`;
    this.itemReward.render(config.reward_info);
  }

  /**
   * The callback isn't awaited, so the popup closes while the request may still be running.
   */
  onTouchExchange(): void {
    this.route.params.onExchange();
    this.close();
  }
}
