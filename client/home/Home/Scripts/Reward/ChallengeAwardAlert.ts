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

/** Seconds in which the new balance can be read. */
const LINGER = 0.3;

/** All six rounds are cleared. */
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

  /** The button goes with the dialog, so the coins are added once. */
  onClickReceive(): void {
    const [from, to] = [this.countSprite.worldPosition, this.currency.getCoinIconPosition()!];
    this.alertNode.active = false;
    UIUtil.getInstance().showGetCurrencyAnimation(from, to, CurrencyType.Coin, () => {
      Account.addCoin(this.route.params.user_total_reward);
      if (this.valid) this.after(LINGER, () => this.close());
    });
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ChallengeRewardAlert: ChallengeAwardAlert;
  }
}
