/*
 * Fills the results board when a game ends, offers the ways out, and quits the table when a
 * countdown is over. `setData` drives it: it shows the placing, picks the buttons for the mode and
 * starts the timer; the coins fly a little later if the board returns an icon to start from. The
 * handlers of a rematch stop the countdown or mark a mate's row, and `onGameStart` readies the
 * store and the table before it asks to enter the next game.
 */
import { component, type Button, type ClipPlayer, type Label, type Node } from "engine";
import type { RankList } from "client/Common/Scripts/Results/RankList";
import { playVerdict, verdictOf } from "client/Common/Scripts/Results/verdict";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { Currency } from "client/Scripts/Component/Currency";
import type { ResultItem } from "client/Scripts/Service/classicWire";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { GiftPackStatus } from "client/Scripts/Service/Interface";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { Auth } from "client/Scripts/Utils/Auth";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { currentTable } from "../Manager/overlays";
import { reqEnterGame, sendAndForget } from "../zado_req";
import { EndScreen } from "./EndScreen";

export const COUNTDOWN_SECONDS = 30;
/** Seconds that the player gets to read the board before the coins fly. */
const FLIGHT_DELAY = 1;

/** Closes every classic game: the placing, what it brought, and the ways out. It leaves by itself in the end. */
@component("GameOver")
export class GameOver extends EndScreen {
  rankList!: RankList;
  titleLabel!: Label;
  clips!: ClipPlayer;
  restartBtn!: Button;
  restartLabel!: Label;
  leaveBtn!: Node;
  returnRoomBtn!: Node;
  backNode!: Node;
  btnShare!: Node;
  countDownLabel!: Label;
  currency!: Currency;
  currentRewardNode!: Node;
  currentRewardLabel!: Label;
  joinTeamBanner!: Node;
  private countDownTime = COUNTDOWN_SECONDS;
  private isCoinAniPlayed = false;

  override onLoad(): void {
    super.onLoad();
    this.btnShare.active = !GameStore.isRecording;
    // Levels and friendships may have changed during the game.
    UserCache.renew(GameStore.getGamer().map(({ uid }) => uid));
  }

  /** A player without a clan is invited to one once a day, in place of the advertisement. */
  override start(): void {
    // The day is taken from the server's clock, not the device's.
    const today = DateUtil.formatDate(serverNow() / 1000, "YYYY/MM/DD");
    // The invitation also waits until the first-charge pack has been shown on this device; before
    // that the player gets the advertisement.
    this.joinTeamBanner.active =
      StorageUtil.getItem(StorageType.JoinTeamBannerLastShowDate) !== today &&
      !Account.hasJoinedTeam() &&
      !!StorageUtil.getItem(StorageType.FirstChargePackShowed);
    // Noted as soon as it shows, so the next game of the same day falls through to `showBanner`.
    if (this.joinTeamBanner.active) StorageUtil.setItem(StorageType.JoinTeamBannerLastShowDate, today);
    else this.showBanner();
  }

  /** `totalReward` is what a challenge has earned, this game included. */
  setData(
    items: ResultItem[] | undefined,
    countdown = COUNTDOWN_SECONDS,
    totalReward = 0,
    isXpCounted = false,
  ): void {
    // Without results nothing is shown and no countdown starts.
    if (!items) return;
    this.showPlacing(items, totalReward, isXpCounted);
    this.showControls(totalReward);
    // A caller may pass fewer seconds than the default, for instance when part of the time has
    // already gone by.
    this.countDownTime = countdown;
    // A repeated `setData` starts again from the new value with a single timer.
    this.stopTimer(this.countDown);
    this.every(1, this.countDown);
    Auth.checkAuthAddFriend();
  }

  onQuit(): void {
    currentTable().quit();
  }

  onOpenRecommendTeam(): void {
    AppContext.pageToShow = { uiName: UI.RecommendTeam };
    this.onQuit();
  }

  // ---- a rematch at this table. The servers have no push for these steps: a rematch goes through the lobby.

  onMateLeave({ leaved_uid }: { leaved_uid: number }): void {
    this.stopCountDown();
    // Without the mate a rematch is off, but the player may take their time to leave, as the
    // countdown has stopped.
    this.allowRestart(false);
    this.rankList.rowOf(leaved_uid)?.leave();
  }

  onMateAgain({ teammate_uid }: { teammate_uid: number }): void {
    this.rankList.rowOf(teammate_uid)?.again();
  }

  onMatchStart(): void {
    // Otherwise the countdown could quit the table in the middle of the search.
    this.stopCountDown();
    this.after(0.1, () => (this.restartLabel.text = "匹配中..."));
  }

  /** The model must already hold the next game's room id, which it keeps. */
  onGameStart(): void {
    const rid = GameStore.getRid();
    // A timer left running would take the player out of the game that now begins.
    this.stopCountDown();
    GameStore.reset();
    GameStore.setRid(rid);
    GameStore.isPreloadCardSkin = false;
    currentTable().resetSceneOneMoreGame();
    // Sent last, when the store and the table have already let go of the finished game.
    sendAndForget(reqEnterGame());
  }

  // ---- the board

  private showPlacing(items: ResultItem[], totalReward: number, isXpCounted: boolean): void {
    const [targetUid, matchType] = [GameStore.getUid(), GameStore.getMatchType()];
    const verdict = verdictOf(items, targetUid, matchType);
    const { isWin } = verdict;
    if (!GameStore.isMatchMode()) AudioUtil.playAudio(AudioName.GameOver);
    if (GameStore.is3v3()) AudioUtil.playAudio(isWin ? AudioName.GameWin : AudioName.GameFail);
    // Not awaited: the board does not wait for the account's answer.
    if (isWin) offerFirstChargePack();

    this.titleLabel.text = verdict.title;
    playVerdict(this.clips, verdict);
    // A player who is not in the list, or has no coins there, counts as 0.
    const won = items.find(({ uid }) => uid === targetUid)?.win_coin ?? 0;
    // The reward before this game: with 1000 in total and 250 won now it reads 750, until
    // `flyCoins` has landed and writes 1000.
    this.currentRewardLabel.text = GameStore.isChallengeMode() ? `当前奖励${totalReward - won}` : "";
    const entries = items.map((rankInfo) => ({
      rankInfo,
      matchType,
      targetUid,
      isGameRecord: false,
      isXpCounted,
    }));
    // No icon from the board means no flight, and a watcher never gets one.
    const coinIcon = this.rankList.show(entries, matchType, isWin);
    if (coinIcon && !GameStore.isWatcher)
      this.after(FLIGHT_DELAY, () => this.flyCoins(coinIcon, totalReward));
  }

  private showControls(totalReward: number): void {
    const { isWatcher, isRecording } = GameStore;
    const [isMatch, isChallenge] = [GameStore.isMatchMode(), GameStore.isChallengeMode()];
    this.currency.node.active = !isChallenge && !isWatcher;
    this.currentRewardNode.active = isChallenge && !!totalReward && !isWatcher;
    // From here to `backNode`, a match gives leave and restart, a room the way back to it, a
    // challenge its own back button, and a replay of any mode just leave.
    this.leaveBtn.active = isMatch || isRecording;
    this.restartBtn.node.active = isMatch && !isRecording;
    this.returnRoomBtn.active = !isMatch && !isChallenge && !isRecording;
    this.backNode.active = isChallenge && !isRecording;
    // Just the label depends on the mode. The timer that `setData` starts runs in rooms and
    // challenges too, and quits there as well.
    this.countDownLabel.node.active = isMatch;
    this.allowRestart(!isWatcher);
  }

  private allowRestart(isAllowed: boolean): void {
    this.restartBtn.interactable = isAllowed;
    GrayUtil.changeGrayEffect(this.restartBtn.node, !isAllowed);
  }

  /** The screen stays until the player leaves it. */
  private stopCountDown(): void {
    this.stopTimer(this.countDown);
    this.countDownLabel.node.active = false;
  }

  private flyCoins(from: Node, totalReward: number): void {
    // Coins of a match fly to the purse, others to the challenge's reward. In a room that node is
    // hidden, so the check below ends the flight.
    const goal = GameStore.isMatchMode() ? this.currency.iconCoin : this.currentRewardNode;
    // Checked here and not when the flight was planned, because the row may have gone in the
    // meantime. The flag is set only past this check, so a flight that was refused does not use up
    // the one that is allowed.
    if (this.isCoinAniPlayed || !from.valid || !goal?.active) return;
    this.isCoinAniPlayed = true;
    UIUtil.getInstance().showGetCurrencyAnimation(
      from.worldPosition,
      goal.worldPosition,
      CurrencyType.Coin,
      () => {
        // The animation can outlast the screen.
        if (this.valid && goal === this.currentRewardNode)
          this.currentRewardLabel.text = `当前奖励${totalReward}`;
      },
    );
  }

  /**
   * A field and not a method, so that `stopTimer` gets the very function that `every` was given,
   * with `this` bound.
   */
  private readonly countDown = (): void => {
    // The number is shown before it is lowered: from 30, the first tick shows 30 and the thirtieth
    // shows 1 and quits. If the screen is still there a tick later, `Math.max` keeps a negative
    // number off the label.
    this.countDownLabel.text = `（${Math.max(0, this.countDownTime)}）`;
    if (--this.countDownTime <= 0) this.onQuit();
  };
}

/** The lobby makes the offer, once on a device. */
async function offerFirstChargePack(): Promise<void> {
  // Awaited because the status read next is the one that this brings in.
  await Account.updateFirstChargePackStatus();
  const canBuy = Account.getFirstChargePackStatus() === GiftPackStatus.CanBuy;
  // The same key holds back the invitation in `start`, which therefore cannot come before the
  // offer.
  if (canBuy && !StorageUtil.getItem(StorageType.FirstChargePackShowed))
    AppContext.showFirstChargePackPop = true;
}
