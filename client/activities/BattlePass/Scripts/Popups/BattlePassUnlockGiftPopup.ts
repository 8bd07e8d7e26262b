/*
 * Offers the two packs and handles their purchase. The data comes from the opener or from a later
 * answer of the Need, and show either draws it or closes the popup when a pack is already
 * unlocked. Both buttons end in buy, which tells the page by event, queues the confirmation and
 * closes.
 */
import { component, type Node } from "engine";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import { isUnlocked, type BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { isPoints } from "client/Scripts/Service/ActReward";
import { SpecialGiftGoodsId } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { BattlePassPopupRewardItem } from "./BattlePassPopupRewardItem";
import { specialRewards } from "./offers";

/** Sells the two packs that unlock the special rewards. The dearer one brings more at once. */
@component("BattlePassUnlockGiftPopup")
export class BattlePassUnlockGiftPopup extends UIView<{ data: BattlePassInfo }> {
  loopListLeft!: LoopList;
  loopListRight!: LoopList;
  loopPrefab!: Node;
  plusItem1!: BattlePassPopupRewardItem;
  /** The cell that shows points. */
  plusItem2!: BattlePassPopupRewardItem;

  /** The opener brings it. The next month's pass has other rewards. */
  private readonly pass = new Need(this, () => ApiBattlePass.getBattleInfo(), this.show, { known: true });

  override init({ data }: { data: BattlePassInfo }): void {
    this.show(data);
  }

  private show(data: BattlePassInfo): void {
    // A pack that was paid for earlier may still come, and then there is nothing left to sell.
    if (isUnlocked(data)) return this.close();
    const rewards = specialRewards(data);
    // Both packs unlock the same special rewards, so the lists get the same data. They differ only
    // in plus_reward.
    for (const list of [this.loopListLeft, this.loopListRight])
      list.initData(rewards, this.loopPrefab, this.loopPrefab.size);
    for (const reward of data.plus_reward) {
      // One cell is for points and the other for anything else, so plus_reward has room for one
      // reward of each kind; a second of the same kind would replace the first.
      const cell = isPoints(reward) ? this.plusItem2 : this.plusItem1;
      cell.node.active = true;
      cell.initShow(reward);
    }
  }

  onTouchBuy30(): void {
    this.buy(SpecialGiftGoodsId.ActBattlePass_30);
  }

  /**
   * Sells the ¥68 pack; the prefab wires it to that button.
   */
  onTouchBuy60(): void {
    this.buy(SpecialGiftGoodsId.ActBattlePass_68);
  }

  @noRepeat(HOST_MS)
  private async buy(goodsId: SpecialGiftGoodsId): Promise<void> {
    // A false result leaves the popup open for another try. Otherwise the event goes out first, so
    // the page asks for the unlocked pass while the confirmation is queued.
    if (!(await BuyHandler.tryBuy(goodsId))) return;
    ZozEmitter.emit(CustomMessage.UpdateActBattlePassData);
    // Only the dearer pack gives the extra rewards, and the confirmation picks its picture and
    // caption by this flag.
    const unlockPlus = goodsId === SpecialGiftGoodsId.ActBattlePass_68;
    uiManager.openInQueue(UI.BattlePassClaimPopup, { unlockPlus });
    this.close();
  }
}
