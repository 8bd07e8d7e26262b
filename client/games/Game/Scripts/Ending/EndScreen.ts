/*
 * Sets up the share hint, the sharing and the banner for the screens that extend it. A subclass
 * with its own `onLoad` must call this one, which also ties the banner's removal to the
 * component's end. When to show the banner is left to the subclass.
 */
import { Component, type Node } from "engine";
import { hooks, runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { shield } from "client/Scripts/UI2/UILayers";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { GameRecorderManager } from "client/Scripts/Utils/GameRecorderManager";
import { hideOtherView } from "../Manager/overlays";

const SHARE_COINS = 100;

/** What the death screen and the game-over screen have in common: sharing, and the advertisement. */
export abstract class EndScreen extends Component {
  /** Promises the reward of the day's first shared video. */
  shareTips!: Node;

  override onLoad(): void {
    hideOtherView();
    shield(this.node);
    this.shareTips.active = platform.isByteDance && !Account.getTiktokShareState();
    this.atEnd(() => this.hideBanner());
  }

  onShare(): void {
    // Other hosts get a plain message without a callback, so a reward is claimed on this host
    // alone.
    if (!platform.isByteDance) return platform.shareAppMessage(TeamStore.getDailyShareMsg());
    const success = () => this.byteDanceShareCallback();
    platform.shareAppMessage({ ...GameRecorderManager.ins.getShareParams(), success });
  }

  async byteDanceShareCallback(): Promise<void> {
    // If the reward is not granted, the hint and the stored state stay as they are.
    if (!(await granted(Api.getTiktokShareReward()))) return;
    // The screen may have closed during the request. Only the hint needs it; the state and the
    // alert below are due all the same.
    if (this.valid) this.shareTips.active = false;
    Account.updateTiktokShareState();
    uiManager.open(UI.RewardAlert, { count: SHARE_COINS, type: PRIZE_TYPE.COIN });
  }

  /** Buyers of the first-charge pack see no advertisement. */
  protected showBanner(): void {
    if (!Account.isFirstChargePackBought()) hooks.showBanner?.();
  }

  protected hideBanner(): void {
    runHooks("hideBanners");
  }
}
