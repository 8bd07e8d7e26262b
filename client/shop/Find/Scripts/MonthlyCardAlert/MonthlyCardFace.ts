import { component, Component, type Button, type Label, type Node } from "engine";
import type { MonthlyPlan } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { CARDS, cardState, planText, rewardText, validUntil, type CardType } from "./cards";
import type { MonthlyCardListItem } from "./MonthlyCardListItem";

const CLAIMED_OPACITY = 127;

/** One of the two cards: on offer, held, or held and on offer again for renewal. */
@component("MonthlyCardFace")
export class MonthlyCardFace extends Component {
  type: CardType = "normal";
  rewardArea!: Node;
  dateArea!: Node;
  date!: Label;
  planList!: Node;
  planRows: MonthlyCardListItem[] = [];
  todayArea!: Node;
  description!: Label;
  button!: Button;
  buttonLabel!: Label;
  redDot!: Node;
  /** What shows of the card while it is behind the other. */
  status!: Label;
  /** Takes every touch while the card is behind the other. */
  cover!: Node;

  /** The plan that is chosen while the card is on offer. */
  plan: MonthlyPlan | null = null;
  private isRenewing = false;
  private isInFront = false;

  get isOnOffer(): boolean {
    return this.isRenewing || !this.state.end;
  }

  private get state() {
    return cardState(this.type, Account.getUserChargeInfo());
  }

  bring(toFront: boolean): void {
    this.isInFront = toFront;
    if (this.isOnOffer && !this.plan) this.select(0);
    this.render();
  }

  renew(): void {
    this.isRenewing = true;
    this.select(0);
  }

  /** The server has told anew what is held and claimed. */
  refresh(): void {
    if (this.isOnOffer && !this.plan) this.select(0);
    else this.render();
  }

  select(index: number): void {
    this.plan = CARDS[this.type].plans[index] ?? null;
    for (const row of this.planRows) row.highlight.active = row.index === index;
    this.render();
  }

  render(): void {
    const { isOnOffer, isInFront, plan, state } = this;
    const { isClaimed } = state;
    this.cover.active = this.status.node.active = !isInFront;
    this.status.text = !state.end ? "暂未开通" : isClaimed ? "今日已领取" : "今日未领取";
    this.rewardArea.active = this.planList.active = isOnOffer;
    this.dateArea.active = this.todayArea.active = !isOnOffer;
    this.date.text = state.end ? validUntil(state.end) : "";
    this.description.text =
      isOnOffer && plan ? planText(this.type, plan.months) : `今日可领${rewardText(this.type)}`;
    this.buttonLabel.text = isOnOffer ? "立即开通" : isClaimed ? "今日已领" : "签到领奖";
    this.button.interactable = isOnOffer || !isClaimed;
    this.button.node.opacity = this.button.interactable ? 255 : CLAIMED_OPACITY;
    this.redDot.active = !isOnOffer && !isClaimed;
  }
}
