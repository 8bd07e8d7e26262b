/*
 * Shows two overlapping cards, one in front, and sends the main button's click to the front card:
 * a purchase while it is on offer, otherwise the daily check-in. The front card is set by
 * switchTo, which also moves both cards, so init has to call it before any click is handled.
 * Charge info lives in Account; the cards are refreshed when it has been fetched and after a
 * check-in.
 */
import { component, stopTweens, systemEvents, tween, type Node, type TouchEvent } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { endOfCards } from "client/Scripts/Store/account/Progress";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { BuyHandler } from "client/Scripts/Utils/BuyHandler";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need } from "client/Scripts/Utils/need";
import { HOST_MS } from "client/Scripts/Utils/purchase/orders";
import { CARDS, type CardType } from "./cards";
import type { MonthlyCardFace } from "./MonthlyCardFace";

/** The two steps by which a card comes to the front, and goes behind. */
const WAYS = {
  front: { by: { scale: 0.95, y: 150, opacity: 127 }, to: { scale: 1, y: -48.5, opacity: 255 }, zIndex: 2 },
  back: { by: { scale: 0.95, y: 45, opacity: 127 }, to: { scale: 0.89, y: 91.3, opacity: 255 }, zIndex: 0 },
};
/**
 * A switch has two such steps, so it takes 0.3 seconds.
 */
const STEP_SECONDS = 0.15;

/** Sells the two monthly cards, and hands out what they give each day. */
@component("MonthlyCardAlert")
export class MonthlyCardAlert extends UIView {
  cards: MonthlyCardFace[] = [];
  private front!: MonthlyCardFace;
  private readonly state = new Need(this, () => Account.updateUserChargeInfo(), this.refresh, {
    changesAt: endOfCards,
  });

  override init(): void {
    this.listen(Emitter, CustomMessage.UpdateMonthlyCardSelect, this.onSelect);
    // The supreme card starts in front if the player has a time for it, and the normal one
    // otherwise. With 0 seconds the cards are placed directly, without a tween.
    this.switchTo(Account.getUserChargeInfo()?.supreme_time ? "supreme" : "normal", 0);
  }

  onSwitch(_touch: TouchEvent, type: CardType): void {
    // A tap on the card already in front is ignored, which spares it a needless animation.
    if (type !== this.front.type) this.switchTo(type, STEP_SECONDS);
  }

  private switchTo(type: CardType, seconds: number): void {
    for (const card of this.cards) {
      if (card.type === type) this.front = card;
      card.bring(card.type === type);
      move(card.node, card.type === type ? WAYS.front : WAYS.back, seconds);
    }
  }

  private refresh(): void {
    for (const card of this.cards) card.refresh();
  }

  /**
   * The event carries the card's type along with the index, because both cards share the one
   * event; only the card of that type takes the selection.
   */
  private onSelect(index: number, type: CardType): void {
    this.cards.find((card) => card.type === type)?.select(index);
  }

  onClickRenew(): void {
    this.front.renew();
  }

  @noRepeat(HOST_MS)
  async onBtnClick(): Promise<void> {
    await (this.front.isOnOffer ? this.onRecharge(this.front) : this.onCheckIn(this.front));
  }

  private async onRecharge({ plan }: MonthlyCardFace): Promise<void> {
    // Without a chosen plan there is neither an item nor a price, so this stops before the
    // purchase.
    if (!plan) return uiManager.toast("请选择套餐");
    if (!(await BuyHandler.tryBuy(plan.goodsId, plan.yuan * HOST_UNITS_PER_YUAN))) return;
    uiManager.toast("开通成功");
    this.close();
  }

  private async onCheckIn(card: MonthlyCardFace): Promise<void> {
    const reward = await granted(Api.monthlyCardCheckIn(CARDS[card.type].id));
    if (!reward) return;
    // The key is built from the card's type, so "normal" sets normal_check. Marking it here lets
    // the refresh go ahead without another fetch of the charge info.
    Account.setUserChargeInfo({ ...Account.getUserChargeInfo(), [`${card.type}_check`]: true });
    // The popup may have been closed during the request. Only the redraw depends on that; the
    // rewards still open and the event is still sent.
    if (this.valid) this.refresh();
    uiManager.openWhenFree(UI.MonthlyCardRewards, { type: card.type, ...reward });
    systemEvents.emit(CustomMessage.UpdateMonthlyCard);
  }
}

/**
 * The zIndex changes between the two steps, when the front card has risen to y 150 and the other
 * stands at 45, and not while one lies in its final place over the other. Running tweens are
 * stopped first, so a quick second switch starts from where the card is.
 */
function move(card: Node, { by, to, zIndex }: typeof WAYS.front, seconds: number): void {
  stopTweens(card);
  if (seconds) tween(card).to(seconds, by).set({ zIndex }).to(seconds, to).start();
  else Object.assign(card, to, { zIndex });
}
