import { component, type Label, type Node } from "engine";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";

interface CardReward {
  type: "normal" | "supreme";
  coin: number;
  diamond: number;
}

/** What a monthly card gives each day. */
@component("MonthlyCardReWard")
export class MonthlyCardReWard extends UIView<CardReward> {
  normal!: Node;
  supreme!: Node;
  coinLabel!: Label;
  diamondLabel!: Label;
  private reward: CardReward | null = null;

  override init(reward: CardReward): void {
    this.reward = reward;
    this.normal.active = reward.type === "normal";
    this.supreme.active = !this.normal.active;
    this.coinLabel.text = String(reward.coin);
    this.diamondLabel.text = String(reward.diamond);
  }

  /** Adds the reward once, even if the button is tapped again while the popup closes. */
  onReceive(): void {
    if (!this.reward) return;
    Account.addCoin(this.reward.coin);
    Account.addDiamond(this.reward.diamond);
    this.reward = null;
    this.close();
  }
}
