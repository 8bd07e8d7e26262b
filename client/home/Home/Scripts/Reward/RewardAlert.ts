import { component, type Label, type Node, type Sprite, type TouchEvent } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { PRIZE_TYPE, type CoinMultipleType } from "client/Scripts/Service/Constant";
import { TEN_TIMES } from "client/Scripts/Service/dailyRewards";
import { CurrencyType, RewardType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { coverWindow } from "client/Scripts/UI2/UILayers";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { carriedOut, hasPaid } from "client/Scripts/Utils/carriedOut";

/** Seconds for which the popup's currency bar stays on screen, for the reward that flies into it. */
const FLIGHT_SECONDS = 1.2;

const texts: Record<PRIZE_TYPE, (count: number) => string> = {
  [PRIZE_TYPE.COIN]: (count) => `${count}金币`,
  [PRIZE_TYPE.STRENGTH]: (count) => `${count}体力`,
  [PRIZE_TYPE.PROP]: () => "",
  [PRIZE_TYPE.DIAMOND]: (count) => `${count}钻石`,
  [PRIZE_TYPE.KEY]: (count) => `钥匙 x${count}`,
  [PRIZE_TYPE.POINT]: (count) => `活跃值 x${count}`,
};

const currencies: { [type in PRIZE_TYPE]?: CurrencyType } = {
  [PRIZE_TYPE.COIN]: CurrencyType.Coin,
  [PRIZE_TYPE.DIAMOND]: CurrencyType.Diamond,
};

export interface RewardParams {
  count?: number;
  type?: PRIZE_TYPE;
  propId?: number;
  /** Offers ten times the coins for diamonds. */
  multipleType?: CoinMultipleType | false;
  isShowCurrency?: boolean;
  otherReward?: { type: number; num: number }[];
  /** Called when the popup is destroyed, however it was closed. */
  onClose?: () => void;
}

/** Says what the player has just got. */
@component("RewardAlert")
export class RewardAlert extends UIView<RewardParams | undefined> {
  dialog!: Node;
  label!: Label;
  /** One node for each `PRIZE_TYPE`, named after it. */
  pictures: Node[] = [];
  propSprite!: Sprite;
  ornament!: Node;
  others!: Node;
  /** The second row's labels: diamonds, then the days of an avatar frame. */
  otherLabels: Label[] = [];
  tenTimes!: Node;
  currency!: Node;

  isReceived = false;
  isTenTimes = false;
  private params: RewardParams = {};
  /** True once the balances have been fetched, so that they include the reward. */
  private isCounted = false;
  private count = 0;
  private type = PRIZE_TYPE.COIN;

  override init(params: RewardParams = {}): void {
    this.params = params;
    this.count = params.count ?? 0;
    this.type = params.type ?? PRIZE_TYPE.COIN;
    coverWindow(this.node);
    this.tenTimes.active = !!params.multipleType;
    this.currency.active = !!params.isShowCurrency;
    this.ornament.active = this.type in currencies;
    for (const picture of this.pictures) picture.active = picture.name === this.type;
    this.label.text = texts[this.type](this.count);
    if (this.type === PRIZE_TYPE.PROP) this.showProp(params.propId);
    this.showOthers(params.otherReward ?? []);
  }

  private showProp(id: number | undefined): void {
    const prop = ConfigStore.getPropInfo(id);
    if (!prop) return;
    this.label.text = prop.name;
    AssetUtil.setRemoteSpriteFrame(this.propSprite, prop.pic);
  }

  private showOthers(rewards: { type: number; num: number }[]): void {
    this.others.active = rewards.length > 0;
    const slots = [
      [RewardType.Diamond, "钻石"],
      [RewardType.Head, "天头像"],
    ] as const;
    for (const [index, [type, unit]] of slots.entries()) {
      const reward = rewards.find((one) => one.type === type);
      const label = this.otherLabels[index]!;
      label.node.parent!.active = !!reward;
      if (reward) label.text = `${reward.num}${unit}`;
    }
  }

  /** `choice` is "1" for the ten-times claim. */
  async onClickReceive(_touch: TouchEvent | null, choice: string): Promise<void> {
    if (this.isReceived) return;
    this.isReceived = true;
    this.isTenTimes = choice === "1";
    if (this.type === PRIZE_TYPE.COIN && this.isTenTimes && !(await this.multiply())) {
      this.isReceived = false;
      return;
    }
    // A popup that was closed meanwhile has fetched the balances without the ten times.
    if (!this.valid) return void Account.refreshBalances();
    await this.collect();
    if (!this.valid) return;
    if (!this.params.isShowCurrency) return this.close();
    this.dialog.active = false;
    uiManager.closeViewOf(this.node, FLIGHT_SECONDS);
  }

  private async multiply(): Promise<boolean> {
    if ((Account.getDiamond() ?? 0) < TEN_TIMES.price) {
      tooLittle("钻石", { opensStore: true });
      return false;
    }
    const request = Api.receiveCoinInMultiple(this.params.multipleType as CoinMultipleType);
    const isPaid = await carriedOut(request, { isDone: hasPaid("diamond", TEN_TIMES.price) });
    if (isPaid && this.valid) this.label.text = texts[PRIZE_TYPE.COIN](this.count * TEN_TIMES.factor);
    return isPaid;
  }

  /** Fetches the balances, and lets coins or diamonds fly from the picture to their counter. */
  private async collect(): Promise<void> {
    const currency = currencies[this.type];
    if (!currency) return;
    const [error, balances] = await Api.getCurrency();
    if (error || !this.valid) return;
    this.isCounted = true;
    const from = this.pictures[0]!.worldPosition;
    Account.updateCurrencyInfo(balances, from, currency);
    if (this.others.active) Account.updateCurrencyInfo(balances, from, CurrencyType.Diamond);
  }

  override onDestroy(): void {
    // The server has paid already, so the balances are fetched when the popup is closed by a tap beside it too.
    if (!this.isCounted && this.type in currencies) Account.refreshBalances();
    this.params.onClose?.();
  }
}
