/*
 * Draws the matching lobby from `TeamStore` and passes taps on to the store, the UI manager or a
 * player's profile. While the page is enabled, separate observers handle the labels and layout,
 * the seats, the switch into matching and the expected time, so that a change in one need not redo
 * the work of the others. The tap handlers do not touch the drawing: the page follows when the
 * store changes. `Lobby` adds the team sync, the table's centrepiece and the way out.
 */
import { component, type Label, type Node, type Skeleton, type TouchEvent } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { runHooks } from "client/Scripts/hooks";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { getGameReportName, getGameTypeName, matchTypeName } from "client/Scripts/Service/ConstantName";
import { MATCH_COST } from "client/Scripts/Service/GameConfig";
import { Account } from "client/Scripts/Store/Account";
import { AppContext, SceneType, setScene } from "client/Scripts/Store/AppContext";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { startMatching } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { observe, react } from "client/Scripts/Utils/observe";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import { Lobby } from "./Lobby";
import { MatchSeat } from "./MatchSeat";
import { SetAvatar } from "./SetAvatar";
import { Strangers } from "./Strangers";

/**
 * Each match type that this lobby shows needs an entry, since `render` puts the result into the
 * title unchecked.
 */
const titles: Readonly<Record<number, string>> = {
  [MatchType.Single]: "个人赛",
  [MatchType.Team]: "组队赛",
  [MatchType.Team3v3]: "三人赛",
};

/** In 3v3, the number of seats of the player's side; the opponents' seats follow them. */
const OWN_SEATS = 3;

/** The lobby in which a team gathers and waits for a match. */
@setScene(SceneType.Match)
@component("Match")
export class Match extends Lobby {
  titleLabel!: Label;
  rateLabel!: Label;
  costLabel!: Label;
  singleSeats!: Node;
  groupSeats!: Node;
  tripleSeats!: Node;
  operationArea!: Node;
  startButton!: Node;
  waitingTip!: Node;
  findMateButton!: Node;
  matchingArea!: Node;
  expectNote!: Node;
  expectLabel!: Label;
  foxes: Skeleton[] = [];

  /**
   * Starts the page with no prop cards and with both daily counts at zero.
   */
  override onLoad(): void {
    Account.updateUserInfo();
    TeamStore.updateProps({ prop_list: [], video_count: 0, share_prop_count: 0 });
  }

  override onEnable(): void {
    super.onEnable();
    // A 3v3 seat dispatches its own event when an empty one is tapped; one listener on the group
    // that holds them serves them all.
    this.whileEnabled.listen(this.tripleSeats, MatchSeat.EventType.SeatClick, this.inviteFriends);
    observe(this.whileEnabled, this.render);
    // `react` compares the seating string, so the seats are not refilled when some other part of
    // the team changes.
    react(this.whileEnabled, whoSitsWhere, this.fillSeats);
    react(this.whileEnabled, () => TeamStore.isMatching, this.onMatching);
    observe(this.whileEnabled, this.renderExpectedTime);
  }

  override start(): void {
    super.start();
    runHooks("hideBanners");
  }

  override afterEnter(): void {
    if (!AppContext.showFirstChargePackPop) return;
    // Cleared before the pack opens, so that the next entry does not bring it up again.
    AppContext.showFirstChargePackPop = false;
    uiManager.open(UI.FirstChargePack, { is_auto: true });
  }

  private renderExpectedTime(): void {
    const { expectMatchSec } = TeamStore;
    // Only the player who started the matching gets the expected time.
    this.expectNote.active = expectMatchSec > 0;
    this.expectLabel.text = `预计匹配时间${Util.formatSeconds(expectMatchSec)}`;
  }

  private render(): void {
    const { tid, gameType, matchType, betLevel, owner } = TeamStore.teamInfo;
    // The team id is back at 0 once the team has ended. The page then keeps its last drawing
    // instead of a title without a game.
    if (!tid || !gameType || !matchType) return;
    const isOwner = owner === Account.getUid();
    this.titleLabel.text = `${getGameTypeName(gameType)}${titles[matchType]}`;
    this.rateLabel.text = TeamHelper.getRateName(betLevel) ?? "";
    this.costLabel.text = `匹配消耗${MATCH_COST[betLevel]}金币`;
    this.startButton.active = isOwner;
    this.waitingTip.active = !isOwner;
    this.findMateButton.active = matchType !== MatchType.Single;
    // Both lists run in the same order, so the place of the match type picks its group:
    // `MatchType.Team` is at 1 and shows `groupSeats`. A type that is not listed gives -1, which
    // matches no group and hides all three.
    const groups = [this.singleSeats, this.groupSeats, this.tripleSeats];
    const shown = groups[[MatchType.Single, MatchType.Team, MatchType.Team3v3].indexOf(matchType)];
    for (const group of groups) group.active = group === shown;
  }

  /**
   * Seats take their users by position in `userArray`. In 3v3 with two users known, seat 2 is
   * still on the player's side and reads as an invitation, while seat 3 reads as an opponent. The
   * other layouts are given uid 0 for a place without a user.
   */
  private fillSeats(): void {
    const { matchType, userArray } = TeamStore.teamInfo;
    if (matchType === MatchType.Team3v3) {
      for (const [index, seat] of this.tripleSeats.all(MatchSeat).entries()) {
        const uid = userArray[index]?.uid;
        if (uid) seat.setUser(uid);
        else seat.resetToEmpty(index < OWN_SEATS ? "邀请好友" : "对手");
      }
      return;
    }
    const group = matchType === MatchType.Single ? this.singleSeats : this.groupSeats;
    for (const [index, seat] of group.all(SetAvatar).entries()) seat.init(userArray[index]?.uid ?? 0);
  }

  private onMatching(isMatching: boolean): void {
    this.operationArea.active = !isMatching;
    this.matchingArea.active = isMatching;
    for (const { node } of this.node.all(Strangers)) node.active = isMatching;
    for (const fox of this.foxes) fox.play(isMatching ? "happy" : "idle", { loop: true, mix: 0.2 });
  }

  /**
   * The seat's index arrives as text. A place without a user, or beyond the end of the list, leads
   * to the invitations.
   */
  onSeatClick(_touch: TouchEvent, index: string): void {
    const uid = TeamStore.teamInfo.userArray[Number(index)]?.uid;
    if (uid) UIUtil.getInstance().showUserInfo(uid);
    else this.inviteFriends();
  }

  startMatch(): void {
    const { gameType, matchType } = TeamStore.teamInfo;
    if (!gameType || !matchType) return;
    const screen_name = `${getGameReportName(gameType)}${matchTypeName[matchType]}匹配`;
    // Reported before the choice below, so the tap counts even when the tutorial opens in place of
    // the matching.
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name, btn_name: "匹配" });
    if (gameType === GamePlayType.Angry && !StorageUtil.getItem(StorageType.zozPlayed)) {
      uiManager.open(UI.Tutorial, { gameType, firstPlay: true });
    } else startMatching();
  }
}

/** The seating as a string, so that `react` sees no change while the same players keep their seats. */
function whoSitsWhere(): string {
  // The match type is part of the string, so a new layout is filled even if the players stay the
  // same. When users 5 and 9 trade places, the end changes from "5,9" to "9,5" and the seats are
  // redrawn; a member's new state alone leaves it as it was.
  const { matchType, userArray } = TeamStore.teamInfo;
  return [matchType, ...userArray.map(({ uid }) => uid)].join();
}
