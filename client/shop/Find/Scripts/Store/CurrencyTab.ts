/*
 * Runs the store's currency page: two sub-tabs, the monthly card banner, and the notes on rebates.
 * Everything shown about recharges is drawn by `render` from the charge info in `Account`, so
 * events, re-enabling and purchases all lead back to it. `enter` opens the page on diamonds, and
 * `refresh` asks for newer charge info. After a paid diamond pack the reward alert is queued first
 * and the charge info is fetched next.
 */
import { component, Component, systemEvents, type Label, type Node, type TouchEvent } from "engine";
import { openCustomerService } from "client/Scripts/CustomerService/CustomerService";
import {
  DiamondGoodsId,
  extraDiamonds,
  getDiscount,
  GoodsId2Diamond,
  PRIZE_TYPE,
  VIP_REBATE,
} from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { endOfCards } from "client/Scripts/Store/account/Progress";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import type { MonthlyCardBanner } from "./MonthlyCardBanner";
import type { SubTabs } from "./SubTabs";

export enum ResourceType {
  Diamond = 0,
  Coin = 1,
}

/**
 * The values of a numeric enum include its member names as strings; the filter keeps the ids.
 * Their order ties each pack to its label in `extras`.
 */
export const DIAMOND_PACKS = Object.values(DiamondGoodsId).filter((id) => typeof id === "number");

type CoinPack = Parameters<UIUtil["showCoinDialog"]>[0];

/** Diamonds for money, coins for diamonds, and the way to the monthly card. */
@component("CurrencyTab")
export class CurrencyTab extends Component {
  banner!: MonthlyCardBanner;
  subTabs!: SubTabs;
  /** By `ResourceType`. */
  views: Node[] = [];
  firstRecharge!: Node;
  vipTip!: Label;
  activityTip!: Label;
  /** The extra diamonds of each pack, in the order of the packs. Each label's parent is its badge. */
  extras: Label[] = [];
  /** The player may also have paid outside the game. */
  private readonly state = new Need(this, () => Account.updateUserChargeInfo(), this.render, {
    changesAt: endOfCards,
  });

  override onLoad(): void {
    this.listen(systemEvents, CustomMessage.UpdateMonthlyCard, this.render);
  }

  /** This also runs when the monthly card's page closes above the store. */
  override onEnable(): void {
    this.render();
  }

  enter(): void {
    this.onResourceSubTabChange(null, `${ResourceType.Diamond}`);
    this.render();
  }

  refresh(): Promise<void> {
    return this.state.ask();
  }

  /**
   * Works before any charge info has come: the empty object and the zero defaults then stand in
   * for it, and the activity tip stays hidden.
   */
  private render(): void {
    const state = Account.getUserChargeInfo() ?? {};
    const { vip_level = 0, extra_rate = 0, cur_rebate_count = 0, max_rebate_count = 0 } = state;
    this.banner.show(state);
    this.firstRecharge.active = !!state.first_recharge;
    this.vipTip.node.parent!.active = vip_level >= VIP_REBATE.fromLevel;
    this.vipTip.text = `恭喜达到V${vip_level}, 您可获得10%充值返利（不与活动返利叠加）`;
    this.activityTip.node.parent!.active = extra_rate > 0;
    // Rounds to two decimals and drops trailing zeros. A rate of 0.07 times 100 is
    // 7.000000000000001 in floating point, which `toFixed` makes "7.00" and `Number` makes 7.
    const percent = Number((extra_rate * 100).toFixed(2));
    this.activityTip.text = `当前有充值获得${percent}%返利的活动。剩余${max_rebate_count - cur_rebate_count}次`;
    const discount = getDiscount(state);
    for (const [index, label] of this.extras.entries()) {
      label.node.parent!.active = discount > 0;
      // The label's index picks the pack, so there must be no more labels than packs.
      label.text = `+${extraDiamonds(GoodsId2Diamond[DIAMOND_PACKS[index]!]!, discount)}钻石`;
    }
  }

  onResourceSubTabChange(_touch: TouchEvent | null, value: string): void {
    // When `select` returns a falsy value the views stay as they are. Otherwise the one whose
    // index equals the value is shown and the others are hidden.
    if (!this.subTabs.select(Number(value))) return;
    for (const [index, view] of this.views.entries()) view.active = index === Number(value);
  }

  @noRepeat(HOST_MS)
  async onBuyDiamond(_touch: TouchEvent, goodsId: string): Promise<void> {
    // The purchase may use up the last rebate.
    const before = getDiscount(Account.getUserChargeInfo());
    // A purchase that doesn't go through ends here, with no alert and no fetch.
    if (!(await BuyHandler.tryBuy(Number(goodsId)))) return;
    const base = GoodsId2Diamond[Number(goodsId)]!;
    // The higher of the rates before and after counts. If the rate was 0.2 and this purchase used
    // up the last rebate, leaving 0, the alert still includes the extra diamonds at 0.2.
    const count = base + extraDiamonds(base, Math.max(before, getDiscount(Account.getUserChargeInfo())));
    uiManager.openWhenFree(UI.RewardAlert, { count, type: PRIZE_TYPE.DIAMOND });
    await this.refresh();
  }

  onShowCoinConfirm(_touch: TouchEvent, coins: string): void {
    UIUtil.getInstance().showCoinDialog(Number(coins) as CoinPack);
  }

  onContactUs(): void {
    openCustomerService({ user: Account.getUserInfo() });
  }
}
