/*
 * Lets the player choose how many levels to buy, previews the rewards and runs the purchase. Data
 * comes first from the opener through init and may later be replaced by the Need; both go through
 * show, which redraws the offer chosen so far. All drawing happens in select, so a touch on an
 * offer and a new answer give the same result. After a purchase the popup tells the page by event
 * and closes.
 */
import { component, type Label, type Node, type Toggle, type TouchEvent } from "engine";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import { levelOffers, standingOf, type BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { GoodsId2Diamond, HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { rewardsBetween } from "./offers";

/** How many rewards stand in a row. */
export const COLUMNS = 4;

/** Sells levels, and shows what they would bring. */
@component("BattlePassBuyLevelPopup")
export class BattlePassBuyLevelPopup extends UIView<{ data: BattlePassInfo }> {
  labToLevel!: Label;
  labToLevelUnlock!: Label;
  /** One for each offer. Its mark dims an offer that is not chosen. */
  options: Toggle[] = [];
  btnBuy!: Node;
  labMoney!: Label;
  loopList!: LoopList;
  itemPrefab!: Node;
  iconEmpty!: Node;

  /**
   * Starts at the first offer and survives new data. It must be an element of levelOffers itself,
   * since show finds its index by identity.
   */
  private offer: (typeof levelOffers)[number] = levelOffers[0];
  private data!: BattlePassInfo;
  /** The opener brings it. Levels that were paid for earlier may still come. */
  private readonly pass = new Need(this, () => ApiBattlePass.getBattleInfo(), this.show, { known: true });

  override init({ data }: { data: BattlePassInfo }): void {
    this.show(data);
  }

  /**
   * data is stored before select, which reads it.
   */
  private show(data: BattlePassInfo): void {
    this.data = data;
    this.select(levelOffers.indexOf(this.offer));
  }

  onSelectToggle(_touch: TouchEvent, index: string): void {
    this.select(Number(index));
  }

  @noRepeat(HOST_MS)
  async onTouchBuy(): Promise<void> {
    // When tryBuy gives false, the popup stays open with the same offer, and neither the event nor
    // the toast follows.
    if (!(await BuyHandler.tryBuy(this.offer.goodsId))) return;
    ZozEmitter.emit(CustomMessage.UpdateActBattlePassData);
    uiManager.toast("购买成功");
    this.close();
  }

  private select(index: number): void {
    this.offer = levelOffers[index]!;
    // A checked toggle shows the dimming mark, so every option but the chosen one is checked.
    for (const [at, option] of this.options.entries()) option.checked = at !== index;
    const { data } = this;
    const { count, goodsId } = this.offer;
    const { level, isFullLevel } = standingOf(data);
    // Never goes past the last level: at level 48 of 50, an offer of 5 gives 50. The preview then
    // covers levels 49 and 50, because rewardsBetween leaves out the current level.
    const target = Math.min(level + count, data.max_level);
    const rewards = rewardsBetween(data, level, target);
    this.labToLevel.text = `购买${count}级  升级到${target}级`;
    this.labToLevelUnlock.text = `升级到${target}级可解锁以上奖励`;
    // With no level left to gain there is nothing to pay for, so the button disappears.
    this.btnBuy.active = !isFullLevel;
    this.labMoney.text = `¥${GoodsId2Diamond[goodsId]! / HOST_UNITS_PER_YUAN}购买`;
    this.loopList.initData(rewards, this.itemPrefab, this.itemPrefab.size);
    // The frame has room for two rows. A single one stands in its middle.
    this.loopList.node.y = rewards.length > COLUMNS ? 0 : -this.itemPrefab.height / 2;
    // The list is empty at the top level, and also when the levels gained hold just special
    // rewards that this player has not unlocked.
    this.iconEmpty.active = !rewards.length;
  }
}
