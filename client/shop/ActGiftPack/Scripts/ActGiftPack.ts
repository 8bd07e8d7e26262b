/*
 * Runs one card of the gift pack shop, from showing a pack to buying it. setData stores the pack
 * and its kind, which every other method reads, so it has to come before a tap or an event.
 * showStock draws what depends on the remaining count, and showSlots the rewards. onBuy checks the
 * choices, refreshes the pack, and charges only if the card still shows the current offer.
 */
import { component, Component, Layout, type Label, type Node, type Sprite } from "engine";
import { announce } from "client/activities/Activity/Scripts/announce";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { choicesOf, contentOf, type GiftPack } from "client/Scripts/Service/giftPacks";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { ActGiftPackEventBus, ActGiftPackEventType } from "./ActGiftPackEventBus";
import { ActGiftPackReward } from "./ActGiftPackReward";
import { actGiftPackStore } from "./ActGiftPackStore";
import type { Kind } from "./kinds";

/** One pack: its fixed reward, the positions that the buyer fills, and its price. */
@component("ActGiftPack")
export class ActGiftPack extends Component {
  rebate!: Sprite;
  price!: Label;
  /**
   * Stays null on kinds whose card has no counter; showStock then stops before it.
   */
  limitBuyCount: Label | null = null;
  diableMask!: Node;
  rewardListNode!: Node;

  private pack!: GiftPack;
  private kind!: Kind;

  override onLoad(): void {
    // The bus reaches every card, so each one answers only for its own pack.
    this.listen(ActGiftPackEventBus, ActGiftPackEventType.CHANGE_REWARD, ({ pack_id }) => {
      if (pack_id === this.pack.pack_config.pack_id) this.showSlots();
    });
  }

  setData(pack: GiftPack, kind: Kind): void {
    this.pack = pack;
    this.kind = kind;
    const { discount } = pack.pack_config;
    // A discount is either a full web address or the name of a texture in the kind's folder.
    const badge = /^https?:/.test(discount) ? discount : `ActGiftPack|${kind.textures}/${discount}`;
    AssetUtil.setSpriteFrameByUrl(this.rebate, badge, { bindObject: this.node });
    this.showStock();
    this.showSlots();
  }

  @noRepeat(HOST_MS)
  async onBuy(): Promise<void> {
    const { pack, kind } = this;
    // A position without a choice makes this fail, so nothing is charged for a half-filled pack.
    if (!choicesOf(pack).every(Boolean)) return uiManager.toast("请选择所有奖励");
    // Taken as text because the same pack object is read again after the refresh; comparing the
    // object with itself would show no change.
    const offer = () => JSON.stringify([contentOf(pack), pack.pack_config.price]);
    const shown = offer();
    if (!(await actGiftPackStore.refresh(pack))) return;
    if (offer() !== shown) {
      // The card may be gone after the wait, so it is redrawn only while valid. The buyer must tap
      // again to accept the new offer.
      if (this.valid) this.setData(pack, kind);
      return uiManager.toast("礼包内容已更新，请确认后再购买");
    }
    const { pack_id, goods_id, price } = pack.pack_config;
    if (await BuyHandler.tryBuy(goods_id, price * HOST_UNITS_PER_YUAN, `${kind.word}${price}元礼包`)) {
      actGiftPackStore.updateRemainCount(pack_id, Math.max(0, pack.remain_count - 1));
      if (this.valid) this.showStock();
      announce(kind.preview, { rewardList: contentOf(pack) });
    }
    // Reached after a failed attempt as well as a successful one, but not after the early returns
    // above.
    if (platform.isIOSSystem) ActGiftPackEventBus.emit(ActGiftPackEventType.BUY_GIFT_PACK);
  }

  private showStock(): void {
    const { remain_count, pack_config } = this.pack;
    const canBuy = remain_count > 0;
    this.price.text = canBuy ? `${pack_config.price}元` : "已购买";
    this.diableMask.active = !canBuy;
    this.rebate.node.active = canBuy;
    if (!this.limitBuyCount) return;
    this.limitBuyCount.text = `可购买${remain_count}次`;
    this.limitBuyCount.node.active = canBuy;
  }

  private showSlots(): void {
    const { pack_id, reward, reward_count } = this.pack.pack_config;
    // The fixed reward comes first, so a row's index is its position: 0 is fixed and the choices
    // start at 1. An unfilled choice keeps its row.
    const rewards = [{ ...reward, uniqueId: 0 }, ...choicesOf(this.pack)];
    this.rewardListNode.need(Layout).gapX = reward_count > 2 ? 10 : 30;
    showRows(this.rewardListNode, ActGiftPackReward, rewards, (slot, option, position) =>
      slot.setData({ pack_id, position, option }, this.kind),
    );
  }
}
