/*
 * Turns the charge info into one banner: the offer when no card is held, otherwise the picture,
 * claim state and last day of a single held card. A tap opens the monthly card dialog in either
 * case.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { Account } from "client/Scripts/Store/Account";
import type { ChargeInfo } from "client/Scripts/Store/account/Progress";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { cardState, validUntil } from "../MonthlyCardAlert/cards";

/** Offers the monthly cards, or shows the held card that most needs the player's attention. */
@component("MonthlyCardBanner")
export class MonthlyCardBanner extends Component {
  picture!: Sprite;
  button!: Sprite;
  date!: Label;
  redDot!: Node;
  offer!: SpriteFrame;
  normal!: SpriteFrame;
  supreme!: SpriteFrame;
  recharge!: SpriteFrame;
  checkIn!: SpriteFrame;
  claimed!: SpriteFrame;

  show(state: ChargeInfo): void {
    const held = [cardState("supreme", state), cardState("normal", state)].filter(({ end }) => end);
    // The first unclaimed card wins, and supreme comes first in the list. With supreme claimed and
    // normal unclaimed, normal is shown; with both claimed, or neither, supreme is.
    const card = held.find(({ isClaimed }) => !isClaimed) ?? held[0];
    this.picture.frame = card ? this[card.type] : this.offer;
    this.button.frame = !card ? this.recharge : card.isClaimed ? this.claimed : this.checkIn;
    this.date.text = card ? validUntil(card.end) : "";
    this.redDot.active = !Account.isUserMonthlyCardCheckedIn();
  }

  onMonthlyCardBtnClick(): void {
    uiManager.open(UI.MonthlyCardAlert);
  }
}
