import { component, gameEvents } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GIFT_PACK_ID } from "client/Scripts/Service/giftPacks";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

export const YUAN = 6;

const giftPack: ShownReward[] = [
  { id: 1, name: "永久免结算页广告", img: Settings.noAdsPicture },
  { type: RewardType.Coin, id: 1, num: 2000 },
  { type: RewardType.GiftCard, id: 2001, num: 99 },
  { type: RewardType.GameCard, id: 14009, days: -1 },
];

interface Occasion {
  /** True when the lobby opened the offer without a tap. */
  is_auto?: boolean;
  /** True when the view opens as the receipt of a purchase. */
  audio?: boolean;
}

/** The one-time pack, as an offer and as its receipt. */
@component("ActGiftPackFirstCharge")
export class ActGiftPackFirstCharge extends UIView<Occasion | undefined> {
  rewardsParent!: ActRewardRow;

  /** A pack that was paid for earlier may still come, and then there is nothing left to sell. */
  private readonly pack = new Need(
    this,
    () => (this.route.params?.audio ? null : Account.updateFirstChargePackStatus()),
    () => Account.isFirstChargePackBought() && this.close(),
    { known: true },
  );

  override beforeEnter(): boolean {
    this.rewardsParent.show(giftPack);
    return true;
  }

  override onLoad(): void {
    const { audio, is_auto = false } = this.route.params ?? {};
    if (audio) AudioUtil.playAudio(AudioName.ActGetReward);
    else
      thinkingDataUtil.track(TDEvent.AppViewScreen, {
        screen_name: "礼包弹窗",
        giftbag_id: GIFT_PACK_ID,
        is_auto,
      });
    StorageUtil.setItem(StorageType.FirstChargePackShowed, true);
    ZozEmitter.emit(CustomMessage.UpdateFirstChargePack);
  }

  @noRepeat(HOST_MS)
  async onBuy(): Promise<void> {
    if (await BuyHandler.tryBuy(GIFT_PACK_ID, YUAN * HOST_UNITS_PER_YUAN, "首充礼包")) {
      ZozEmitter.emit(CustomMessage.UpdateFirstChargePack);
      showReceipt();
    }
    if (!platform.isIOSSystem || isWatching) return;
    isWatching = true;
    gameEvents.on("show", checkPaidOutside);
  }
}

/** True once `checkPaidOutside` listens, which it does from the first attempt on iOS to the end of the run. */
let isWatching = false;

/** On iOS the payment may go through customer service, while the game is in the background. */
async function checkPaidOutside(): Promise<void> {
  const wasBought = Account.isFirstChargePackBought();
  await Account.updateFirstChargePackStatus();
  ZozEmitter.emit(CustomMessage.UpdateFirstChargePack);
  if (!wasBought && Account.isFirstChargePackBought()) showReceipt();
}

function showReceipt(): void {
  uiManager.close(UI.FirstChargePack);
  uiManager.openInQueue(UI.FirstChargePackPreview, { audio: true });
}
