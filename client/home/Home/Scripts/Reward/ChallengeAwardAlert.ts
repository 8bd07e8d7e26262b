import { component, type Label, type Node } from "engine";
import type { Currency } from "client/Scripts/Component/Currency";
import { ChallengeShare } from "client/Scripts/PlatformShare/PlatformShare";
import { CurrencyType } from "client/Scripts/Service/Enums";
import type { ChallengeStatus } from "client/Scripts/Service/routes/challenge";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** Seconds for which the popup stays after the coins have arrived. */
const LINGER = 0.3;

/** The award for clearing all six rounds of a contest. */
@component("ChallengeAwardAlert")
export class ChallengeAwardAlert extends UIView<ChallengeStatus> {
  alertNode!: Node;
  currency!: Currency;
  countSprite!: Node;
  totalCoinLabel!: Label;
  rankCoinLabel!: Label;
  divisionCoinLabel!: Label;

  override init({ user_total_reward, round_reward_sum, pool_extra_reward }: ChallengeStatus): void {
    this.totalCoinLabel.text = String(user_total_reward);
    this.rankCoinLabel.text = String(round_reward_sum);
    this.divisionCoinLabel.text = String(pool_extra_reward);
    AudioUtil.stopAudio();
    AudioUtil.playAudio(AudioName.ChallengeSuccess);
  }

  onClickShare(): void {
    ChallengeShare.share();
  }

  /** Hides the dialog with its button at once, so that the coins fly once. */
  onClickReceive(): void {
    const [from, to] = [this.countSprite.worldPosition, this.currency.getCoinIconPosition()!];
    this.alertNode.active = false;
    UIUtil.getInstance().showGetCurrencyAnimation(from, to, CurrencyType.Coin, () => {
      // The server has paid them already, and the purse may know.
      void Account.refreshBalances();
      if (this.valid) this.after(LINGER, () => this.close());
    });
  }
}
