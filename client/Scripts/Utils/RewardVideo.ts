import { inTime, type Component } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { RewardedVideoAd } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { AdType } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { withSpinner } from "./util/spinner";
import { sleep } from "./util/time";

/** The host's video screen takes this long to close; an earlier toast would be hidden by it. */
const CLOSING_MS = 500;
/** For a host to load a video, and to say that it shows it. */
const LONGEST_MS = 15_000;
const NONE_LEFT = 1004;
const LOAD_FAILED = "视频加载失败，稍后再试试吧~";

/** On the device while a video was watched to its end and the server has not granted this player its reward. */
const unrewarded = (adType: AdType) => `${StorageType.UnrewardedVideo}_${Account.getUid()}_${adType}`;

/** A video advertisement that is worth a reward when it is watched to its end. */
export class RewardVideo {
  private ad: RewardedVideoAd | null;
  private answer: ((isWatched: boolean) => void) | null = null;
  /** Until the host shows the video. */
  private starting: Promise<void> | null = null;

  /** Makes a video that is cleared when the view is destroyed. */
  static of(view: Component, adType: AdType, closeText?: string): RewardVideo {
    const video = new RewardVideo(adType, closeText);
    view.atEnd(() => video.clear());
    return video;
  }

  constructor(
    private readonly adType: AdType,
    private readonly closeText = "看完视频才能获得奖励哦~",
  ) {
    this.ad = platform.createRewardedVideoAd(platform.getAdUnitId(adType));
    this.ad?.onError((error) => this.fail(error));
    // Older hosts close a video only at its end, and tell nothing.
    this.ad?.onClose((result) => setTimeout(() => this.onClosed(result?.isEnded ?? true), CLOSING_MS));
  }

  /**
   * True when it was watched to the end; otherwise the player has been told why not. Whoever asks while a video is still
   * loading takes that one over.
   */
  seeVideo(): Promise<boolean> {
    const { ad } = this;
    if (!ad) {
      uiManager.toast("版本过低，无法观看视频");
      return Promise.resolve(false);
    }
    this.finish(false);
    const seen = new Promise<boolean>((resolve) => (this.answer = resolve));
    this.starting ??= this.play(ad);
    void withSpinner(Promise.race([this.starting, seen]));
    return seen;
  }

  /**
   * Shows a video and claims its reward. One that was watched counts until the reward was granted: after a refusal the
   * next call claims at once, also from another page or after a restart. Null where there is no reward, which the player
   * has been told.
   */
  async earn<Reward>(claim: () => Promise<Result<Reward>>): Promise<(Reward & object) | null> {
    const due = unrewarded(this.adType);
    if (!StorageUtil.getItem(due) && !(await this.seeVideo())) return null;
    StorageUtil.setItem(due, true);
    const request = claim();
    // Where the answer was lost, purse and backpack tell.
    void request
      .then(([refusal]) => (refusal ? refusal.outcome : true))
      .then((isRewarded) => isRewarded && StorageUtil.removeItem(due));
    return granted(request);
  }

  clear(): void {
    this.finish(false);
    this.ad?.destroy();
    this.ad = null;
  }

  private async play(ad: RewardedVideoAd): Promise<void> {
    try {
      await inTime(ad.load(), LONGEST_MS, late);
      // It may be on screen although the host does not say so.
      if (this.answer) await Promise.race([ad.show(), sleep(LONGEST_MS)]);
    } catch (error) {
      this.fail(error);
    }
    this.starting = null;
  }

  private onClosed(isEnded: boolean): void {
    this.starting = null;
    const text = platform.isNative ? "观看完整视频才能获得奖励哦~" : this.closeText;
    if (this.answer && !isEnded) uiManager.toast(text);
    this.finish(isEnded);
  }

  /** Hosts tell one failure twice, by event and by rejection, and also while they load ahead by themselves. */
  private fail(error: unknown): void {
    if (!this.answer) return;
    uiManager.toast(reasonOf(error));
    this.finish(false);
  }

  private finish(isWatched: boolean): void {
    this.answer?.(isWatched);
    this.answer = null;
  }
}

const late = () => new Error(LOAD_FAILED);

function reasonOf(error: unknown): string {
  if (typeof error === "string") return error || LOAD_FAILED;
  const { errCode, errMsg } = (error ?? {}) as { errCode?: number; errMsg?: string };
  if (errCode === NONE_LEFT) return "视频看完了，稍后再试试吧~";
  return errCode ? `${errCode}: ${errMsg ?? ""}` : errMsg || LOAD_FAILED;
}
