/*
 * Shows the seven days of the check-in and claims today's reward. The opener's record enters
 * through init() and later ones through renew(); both end in show(), which stores the record and
 * redraws. The toggle has two meanings: on WeChat it asks for a reminder, on ad platforms it
 * doubles the claim for a video. A successful claim replaces this view with the reward alert.
 */
import { component, type Button, type Label, type Toggle } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { AdType, CoinMultipleType } from "client/Scripts/Service/Constant";
import type { CheckRecord } from "client/Scripts/Service/dailyRewards";
import { RewardType } from "client/Scripts/Service/Enums";
import { adFields, adPlatformCode } from "client/Scripts/Service/routes/client";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { RewardVideo } from "client/Scripts/Utils/RewardVideo";
import { getDateString } from "client/Scripts/Utils/util/time";
import type { CheckInDay } from "./CheckInDay";
import { Reminder } from "./Reminder";

/** The seven days of the check-in, and today's claim. */
@component("CheckInAlert")
export class CheckInAlert extends UIView<CheckRecord> {
  days: CheckInDay[] = [];
  signButton!: Button;
  signLabel!: Label;
  /** Asks for a reminder on WeChat, and for the doubled claim where videos pay for it. */
  toggle!: Toggle;
  toggleLabel!: Label;

  /**
   * The record last shown. renew() compares it with the new one, so it must not be overwritten
   * before that.
   */
  private checkInInfo!: CheckRecord;
  /** The opener brings it. A new day needs another one. */
  private readonly record = new Need(this, () => Api.getCheckInInfo(adFields()), this.renew, { known: true });
  /**
   * Created at the first doubled claim and kept for further tries.
   */
  private video: RewardVideo | null = null;
  private reminder: Reminder | null = null;

  override init(record: CheckRecord): void {
    // Set before show(), because render() already reads the toggle through isDouble.
    this.toggle.checked = !platform.isOPPO;
    this.show(record);
  }

  /** After a lost answer the reward is shown once this has closed. */
  private renew(record: CheckRecord): void {
    // The new record has today's claim and the shown one does not, so an earlier claim did reach
    // the server.
    if (record.today_check && !this.checkInInfo.today_check) this.close();
    else this.show(record);
  }

  private show(record: CheckRecord): void {
    this.checkInInfo = record;
    // Elsewhere the hidden toggle may stay checked without effect: isDouble needs an ad platform,
    // and a Reminder exists only on WeChat.
    this.toggle.node.active = !record.today_check && (platform.isWeChat || platform.isAdPlatform);
    this.toggleLabel.text = platform.isAdPlatform ? "看视频领双倍" : "提醒我明日签到";
    if (platform.isWeChat && !record.today_check) this.reminder ??= new Reminder();
    this.render();
  }

  override start(): void {
    noteToday();
  }

  private get isDouble(): boolean {
    return platform.isAdPlatform && this.toggle.checked;
  }

  render(): void {
    const { today_check, total_check_days, reward_coins } = this.checkInInfo;
    for (const [index, day] of this.days.entries()) {
      // total_check_days counts claimed days. With 3 claimed, days 0 to 2 are stamped and index 3
      // is today; after the claim the count is 4 and no day is highlighted.
      const isToday = index === total_check_days && !today_check;
      // reward_coins holds the doubled amounts. An entry of 200 shows as 200 for today while
      // doubling is on, and as 100 otherwise.
      const coins = reward_coins[index]! / (isToday && this.isDouble ? 1 : 2);
      day.render({ coins, isToday, isClaimed: index < total_check_days });
    }
    const choice = this.isDouble ? "超量领取" : "普通领取";
    this.signLabel.text = today_check ? "今日已签到" : platform.isAdPlatform ? choice : "签到";
    this.signButton.greyed = true;
    this.signButton.interactable = !today_check;
    this.signButton.node.find("video")!.active = !today_check && this.isDouble;
  }

  @noRepeat()
  async onClickGetCoin(): Promise<void> {
    // Read once, so that a change of the toggle during the waits below cannot mix two kinds of
    // claim.
    const { isDouble } = this;
    // Must precede the claim, since the host accepts the request only directly after the tap.
    if (this.toggle.checked) await this.reminder?.subscribe();
    const checkIn = () => Api.checkIn(isDouble, adPlatformCode());
    if (isDouble) this.video ??= RewardVideo.of(this, AdType.Sign);
    const record = await (isDouble ? this.video!.earn(checkIn) : granted(checkIn()));
    // Without a record the view stays open for another try.
    if (!record) return;
    // The date is stored again because the view may have been open since before midnight.
    noteToday();
    await this.replaceBy(UI.RewardAlert, { isShowCurrency: true, ...gainOf(record) });
  }
}

/**
 * Describes the gain for the reward alert. Outside ad platforms it is half the entry of the day
 * just claimed: with total_check_days 4 and reward_coins[3] = 200 the count is 100. On ad
 * platforms the server's rewards count instead, with coins as the main amount, 0 if there are
 * none, and the rest listed beside it.
 */
function gainOf({ rewards, reward_coins, total_check_days }: CheckRecord) {
  if (!platform.isAdPlatform)
    return { count: reward_coins[total_check_days - 1]! / 2, multipleType: CoinMultipleType.CHECK_IN };
  const count = rewards.find(({ type }) => type === RewardType.Coin)?.num ?? 0;
  return { count, otherReward: rewards.filter(({ type }) => type !== RewardType.Coin) };
}

/** Stores today's date, so that the home page does not prompt again today. */
function noteToday(): void {
  StorageUtil.setItem(StorageType.CheckInDate, getDateString());
}
