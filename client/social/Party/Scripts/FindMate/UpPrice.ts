import { component, type Label, type Sprite } from "engine";
import { PropAccess } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { observe, react } from "client/Scripts/Utils/observe";
import { FindMateStore } from "./FindMateStore";
import { SocketFindMate } from "./SocketFindMate";

export const upCountOptions = [1, 10, 100];

/** The sheet on which a chooser raises the bid. It closes when the player is no chooser any more. */
@component("UpPrice")
export class UpPrice extends UIView {
  /** Every picture of the gift. */
  giftImgs: Sprite[] = [];
  unitPrice!: Label;
  currentGiftCount!: Label;
  /** What each option adds to the cost. */
  optionValues: Label[] = [];

  override onLoad(): void {
    observe(this, () => (this.currentGiftCount.text = String(ownBid())));
    observe(this, this.renderGift);
    react(this, () => FindMateStore.isChooser, this.close, { atOnce: false });
  }

  /** The total counts from what is shown, so two quick taps raise it once. */
  onUpPrice(_touch: unknown, step: string): void {
    FindMateStore.adopt(SocketFindMate.bid({ totalGiftNum: ownBid() + Number(step) }), "加价失败");
  }

  private renderGift(): void {
    const gift = ConfigStore.getGiftInfo(FindMateStore.findMateInfo.giftId);
    if (!gift) return;
    const priceOf = (count: number) =>
      `${gift.price * count}${gift.access === PropAccess.Coin ? "金" : "钻"}`;
    for (const picture of this.giftImgs) AssetUtil.setRemoteSpriteFrame(picture, gift.pic);
    this.unitPrice.text = priceOf(1);
    this.optionValues.forEach((label, index) => (label.text = priceOf(upCountOptions[index]!)));
  }
}

function ownBid(): number {
  return FindMateStore.bidOf(Account.getUid());
}
