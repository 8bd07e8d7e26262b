/*
 * Runs the popup of the card flip game, from fetching a deal to paying out. A deal is laid out on
 * the table and the cards are unlocked; a tap locks them, asks the server for a prize by the free
 * or the video route, and reveals it on the tapped card. On payment platforms the player then
 * takes the prize, if wanted at ten times the coins; on ad platforms a restart fetches a new deal.
 * Requests can outlast the view, so the code checks `valid` after waiting before it touches nodes.
 */
import { Button, component, tween, type Label, type Node, type SpriteFrame, type TouchEvent } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { Currency } from "client/Scripts/Component/Currency";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { AdType, CoinMultipleType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { CurrencyType, RewardType, VideoType } from "client/Scripts/Service/Enums";
import type { Result } from "client/Scripts/Service/http";
import { FLIP_TEN_TIMES_PRICE, type CardDeal, type Money } from "client/Scripts/Service/freeRewards";
import { Account } from "client/Scripts/Store/Account";
import { tooLittle } from "client/Scripts/UI2/tooLittle";
import { UIView } from "client/Scripts/UI2/UIView2";
import { carriedOut, hasPaid, granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { RewardVideo } from "client/Scripts/Utils/RewardVideo";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import type { CardTable } from "./CardTable";
import type { PrizeCard } from "./PrizeCard";

/**
 * In milliseconds, unlike the tween times. The view stays this long after the balances are
 * refreshed.
 */
const CLOSING_MS = 300;

/** Free coins or diamonds for turning one of three cards. Where videos pay for it, it can be played again. */
@component("FlipCardAlert")
export class FlipCardAlert extends UIView {
  panel!: Node;
  table!: CardTable;
  tips!: Label;
  currency!: Currency;
  buttons!: Node;
  receiveButton!: Node;
  tenTimesButton!: Node;
  restartButton!: Node;
  videoBack!: SpriteFrame;
  private todayRandomCardCount = 0;
  /**
   * Starts locked, so a tap before the first deal is ignored.
   */
  private cardClickLock = true;
  /**
   * Separate from the lock, which also closes during a deal: this one tells `layOut` that a card
   * was tapped since the last restart.
   */
  private hasTapped = false;
  private readonly deal = new Need(this, () => Api.getRandomCard(), this.layOut, { tells: true, once: true });
  private isReceived = false;
  /**
   * Null until a flip has succeeded. Taking the prize and the refresh on destroy both depend on
   * it.
   */
  private won: { prize: Money; card: PrizeCard } | null = null;
  private rewardVideo: RewardVideo | null = null;

  /**
   * Each button follows its own platform flag, and the video is prepared before the first wait, so
   * it is there by the time a card can be tapped.
   */
  override async start(): Promise<void> {
    if (platform.isAdPlatform)
      this.rewardVideo = RewardVideo.of(this, AdType.FlipCard, "看完视频才能再次翻牌哦~");
    this.receiveButton.active = platform.isPaymentPlatform;
    this.restartButton.active = platform.isAdPlatform;
    await this.deal.ask();
    // An answer has already been handled by `layOut`; the empty deal below is for when there is
    // none.
    if (!this.valid || this.deal.answer) return;
    // The cards can be turned all the same.
    await this.table.deal([]);
    this.lockCards(false);
  }

  override onDestroy(): void {
    // The server has credited the prize at the flip, even if the player closes without taking it.
    if (this.won && !this.isReceived) Account.refreshBalances();
  }

  async onCardOpen(_touch: TouchEvent, index: string): Promise<void> {
    if (this.cardClickLock) return;
    // Set before the request, so that a deal arriving meanwhile cannot replace the cards under the
    // player's tap.
    this.hasTapped = true;
    this.lockCards(true);
    const prize = await (platform.isPaymentPlatform ? this.flipForFree() : this.flipForVideo());
    // The view closed while the flip was under way. `won` was never set, so `onDestroy` could not
    // refresh the balances, and it is done here if there was a prize.
    if (!this.valid) return void (prize && Account.refreshBalances());
    // A refused flip or an unfinished video gives null, and the same cards can be tapped again.
    if (!prize) return this.lockCards(false);
    this.won = { prize, card: this.table.cards[Number(index)]! };
    // Ten times the prize is offered for coins alone, and where payment is possible.
    this.tenTimesButton.active = platform.isPaymentPlatform && prize.currency_type === CurrencyType.Coin;
    this.tips.node.active = false;
    // Awaited, so the buttons fade in after the other cards have begun to turn.
    await this.table.reveal(Number(index), prize);
    this.buttons.active = true;
    this.buttons.opacity = 0;
    tween(this.buttons).to(0.2, { opacity: 255 }).start();
  }

  /** `choice` is "1" for ten times the coins. */
  async onClickReceive(_touch: TouchEvent, choice: string): Promise<void> {
    if (this.isReceived || !this.won) return;
    const { prize, card } = this.won;
    // Set before the payment, so a second tap cannot pay twice. It is taken back when the payment
    // fails, which lets the player try again.
    this.isReceived = true;
    if (choice === "1") {
      if (!(await multiply())) return void (this.isReceived = false);
      // Changes the text on the card, for example from x30 to x300. The real balance comes with
      // the refresh further down, which runs even if the view has closed by then.
      if (this.valid) card.amount.text = `x${prize.amount * 10}`;
    }
    // A currency the enum does not hold has no icon to fly to, so the view closes at once.
    if (!(prize.currency_type in CurrencyType)) return this.close();
    if (this.valid) await this.fly(card, prize.currency_type);
    await Account.refreshBalances();
    if (this.valid) this.timeout(CLOSING_MS, () => this.close());
  }

  @noRepeat()
  async onRestart(): Promise<void> {
    // Must be cleared before asking, or `layOut` would return without dealing the new cards.
    this.hasTapped = false;
    await this.deal.askAnew();
  }

  /** Cards that come when one has been turned already stay where they are. */
  private async layOut({ today_random_card_count, reward_cards = [] }: CardDeal): Promise<void> {
    if (this.hasTapped) return;
    // Dealing shows the prizes and moves the cards for a while, and a tap during that time must
    // not count. The unlock comes after the whole animation.
    this.lockCards(true);
    this.buttons.active = false;
    this.tips.node.active = true;
    this.showPrice(today_random_card_count);
    await this.table.deal(reward_cards);
    this.lockCards(false);
  }

  /**
   * Sets the flag and the buttons together: the flag stops the handler, and the buttons stop
   * taking touches.
   */
  private lockCards(isLocked: boolean): void {
    this.cardClickLock = isLocked;
    for (const { node } of this.table.cards) node.need(Button).interactable = !isLocked;
  }

  /**
   * The count decides both the wording and, later, whether the flip is free: 0 means the first of
   * the day, and anything above asks for a video. Platforms without ads keep the tip they have.
   */
  private showPrice(flipsToday: number): void {
    this.todayRandomCardCount = flipsToday;
    if (platform.isAdPlatform) this.tips.text = flipsToday ? "看视频翻1次" : "今日第1次免费";
    if (platform.isByteDance && flipsToday)
      for (const card of this.table.cards) card.back.frame = this.videoBack;
  }

  private async flipForFree(): Promise<Money | null> {
    // The balance is not changed here; it is fetched again when the prize is taken or the view is
    // destroyed.
    const answer = await granted(this.play(Api.openCard()));
    if (!answer) return null;
    Emitter.fire(CustomMessage.UpdateHomeStatus);
    return { amount: answer.changed, currency_type: answer.currency_type };
  }

  private async flipForVideo(): Promise<Money | null> {
    // Read before the flip, because a new deal may change the count while the answer is awaited.
    const isFree = !this.todayRandomCardCount;
    // Wrapped in a function because a paid flip must not be sent yet: `earn` receives it unsent,
    // whereas the free route calls it at once.
    const flip = () => this.play(Api.sendVideoReward(VideoType.FlipCard));
    const answer = await (isFree ? granted(flip()) : this.rewardVideo!.earn(flip));
    if (!answer) return null;
    const [amount, isCoin] = [answer.num, answer.type === RewardType.Coin];
    // Unlike the free route, the prize is added to the local balance right away. Any reward type
    // other than coins counts as diamonds.
    if (isCoin) Account.addCoin(amount);
    else Account.addDiamond(amount);
    thinkingDataUtil.track(TDEvent.FlipCard, { is_free: isFree, [isCoin ? "coin" : "diamond"]: amount });
    return { amount, currency_type: isCoin ? CurrencyType.Coin : CurrencyType.Diamond };
  }

  /** Where the answer was lost, the prize is told all the same, and there is nothing more to win with these cards. */
  private play<Flip extends Promise<Result>>(flip: Flip): Flip {
    // A side branch on the same promise, so the caller still gets the result itself. On success
    // there is no refusal, `outcome` is undefined and nothing happens. A truthy outcome means the
    // flip went through: payment platforms close the view, and others fetch a new deal.
    void flip.then(async ([refusal]) => {
      if (!(await refusal?.outcome) || !this.valid) return;
      if (platform.isPaymentPlatform) this.close();
      else await this.onRestart();
    });
    return flip;
  }

  private async fly(card: PrizeCard, type: CurrencyType): Promise<void> {
    // Both positions are read before the panel is hidden.
    const from = card.node.worldPosition;
    const to =
      type === CurrencyType.Coin
        ? this.currency.getCoinIconPosition()
        : this.currency.getDiamondIconPosition();
    this.panel.active = false;
    // Without an icon position the animation is skipped. Otherwise the caller waits for `landed`,
    // so the balances are refreshed after the currency has arrived.
    if (to)
      await new Promise<void>(
        (landed) => void UIUtil.getInstance().showGetCurrencyAnimation(from, to, type, landed),
      );
  }
}

async function multiply(): Promise<boolean> {
  // An unknown balance counts as 0 and leads to the store, without sending a request.
  if ((Account.getDiamond() ?? 0) < FLIP_TEN_TIMES_PRICE) {
    tooLittle("钻石", { opensStore: true });
    return false;
  }
  // Called before the request goes out, so whatever it reads from the account dates from before
  // the payment.
  const isDone = hasPaid("diamond", FLIP_TEN_TIMES_PRICE);
  return carriedOut(Api.receiveCoinInMultiple(CoinMultipleType.FLIP_CARD), { isDone });
}
