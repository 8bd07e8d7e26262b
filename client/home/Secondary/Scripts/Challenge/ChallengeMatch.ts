import { component, type ClipPlayer, type Label, type Node, type Sprite } from "engine";
import { MatchSeat } from "client/home/Match/Scripts/MatchSeat";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { MatchType } from "client/Scripts/Service/Constant";
import { CONTEST_CHANGES } from "client/Scripts/Service/contestRules";
import type { Result } from "client/Scripts/Service/http";
import { isNews, noteShown } from "client/Scripts/Service/news";
import { kmatch } from "client/Scripts/Service/protobuf";
import { nextStrike } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { leaveTeam } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { observe } from "client/Scripts/Utils/observe";
import type { ChallengeTrack } from "./ChallengeTrack";
import {
  fetchState,
  isSignedUp,
  quit,
  showCoins,
  showResult,
  signUp,
  withoutRun,
  type ContestState,
} from "./contestState";
import { act, actionText, ensureTeam, hasTeamFor } from "./contestTeam";
import { KINDS } from "./kinds";

/** Seconds after the opening until the track is drawn and the last run's result is shown. */
const SETTLE_DELAY = 1;

/** The lobby of a contest: signing up, matching for the next round, and leaving with the winnings. */
@component("ChallengeMatch")
export class ChallengeMatch extends UIView<{ matchType: MatchType | null }> {
  clips!: ClipPlayer;
  background!: Sprite;
  decorations: Node[] = [];
  title!: Label;
  track!: ChallengeTrack;
  seatList!: Node;
  chatToolBar!: Node;
  clanChanllengeLink!: Node;
  btnExit!: Node;
  notJoinUI!: Node;
  joinCostNode!: Node;
  joinCostFreeNode!: Node;
  joinCostClanFreeNode!: Node;
  notStartUI!: Node;
  matchingUI!: Node;
  /** The labels of the main buttons in `notStartUI` and `matchingUI`. */
  actionLabels: Label[] = [];
  currentRewardNode!: Node;
  currentRewardLabel!: Label;
  currentRewardIcon!: Node;

  private contestStat: ContestState | null = null;
  private readonly contest = new Need(this, () => this.fetchContest(), this.onState, {
    tells: true,
    changesAt: () => nextStrike(CONTEST_CHANGES),
  });

  override async beforeEnter(): Promise<boolean> {
    await AssetUtil.setSpriteFrame(
      this.background,
      `Texture/Challenge/BG/${this.kind.background}`,
      "Secondary",
    );
    for (const node of this.decorations) node.active = !this.isClan;
    return true;
  }

  override onLoad(): void {
    this.listen(this.seatList, MatchSeat.EventType.SeatClick, this.openInvitePanel);
    observe(this, this.updateUI);
    observe(this, this.updateSeat);
  }

  override async start(): Promise<void> {
    this.title.text = this.kind.title;
    this.playOpening();
    if (this.isClan) this.addRankPanel();
  }

  /** A result is shown also when the lobby is gone by then. */
  private async fetchContest(): Promise<Result<ContestState>> {
    const result = await fetchState(this.matchType);
    const [error, state] = result;
    if (error || !state.pop_balance) return result;
    // A server that does not number its results repeats the last one until the next sign-up.
    const isNew = state.news_id ? isNews(state) : !this.contestStat || this.isSigned;
    if (!isNew) return [null, withoutRun(state)];
    this.settle(state);
    return result;
  }

  private async onState(state: ContestState): Promise<void> {
    this.contestStat = state;
    // A look at the contest takes nobody out of another team.
    if (this.isSigned && !TeamStore.teamInfo.tid) await this.gather();
    if (!this.valid) return;
    this.updateUI();
    this.after(SETTLE_DELAY, this.drawTrack);
  }

  override afterEnter(): void {
    if (StorageStore.isFirstEnterChallenge()) return;
    StorageStore.setFirstEnterChallenge(true);
    this.onOpenSpec();
  }

  onOpenSpec(): void {
    if (this.isClan) uiManager.open(UI.ClanChallengeRule);
    else uiManager.open(UI.ChallengeSpecAlert, Number(this.kind.inThrees));
  }

  /** The main button of all three panels. */
  @noRepeat()
  async toNextChallengeStatus(): Promise<void> {
    const { contestStat, matchType } = this;
    if (!contestStat) return uiManager.toast("暂未获取到赛事信息，无法进行操作~");
    if (this.isSigned && hasTeamFor(matchType)) return act(matchType);
    if (!(await this.gather()) || this.isSigned) return;
    // If only the answer was lost, the player has paid and is signed up.
    const state = (await signUp(matchType, contestStat)) ?? (await fetchState(matchType))[1];
    if (!state || !this.valid) return;
    this.contestStat = state;
    this.updateUI();
    this.drawTrack();
    // An answer that is still on its way may know nothing of the sign-up.
    this.contest.ask();
  }

  @noRepeat()
  async onClickExit(): Promise<void> {
    const desc = "确定退出并领取当前所有金币吗？再次参赛将会从第一轮开始";
    if (!(await uiManager.confirm({ title: "退出挑战赛", desc, cancelText: "再想想" }))) return;
    const paid = await quit(this.matchType);
    if (!paid) return;
    this.back();
    if (paid.amount > 0) showCoins(paid.amount);
    noteShown(paid);
  }

  /** False without a team. One that comes when the player has left the lobby is given up. */
  private async gather(): Promise<boolean> {
    const hasTeam = await ensureTeam(this.matchType);
    if (this.valid) return hasTeam;
    if (hasTeam && !uiManager.getUI(UI.ChallengeAlert)) await leaveTeam();
    return false;
  }

  /** Leaves the contest's team but not the run; the next visit creates a new team for it. */
  override back(): void {
    if (!this.valid) return;
    super.back();
    if (hasTeamFor(this.matchType)) leaveTeam();
  }

  private get matchType(): MatchType {
    return this.route.params.matchType!;
  }

  private get kind() {
    return KINDS[this.matchType]!;
  }

  private get isClan(): boolean {
    return this.matchType === MatchType.Clan3v3;
  }

  private get isSigned(): boolean {
    return !!this.contestStat && isSignedUp(this.matchType, this.contestStat);
  }

  private async playOpening(): Promise<void> {
    const ending = this.kind.inThrees ? "_3v3" : "";
    if (await this.clips.play(`open${ending}`)) this.clips.play(`idle${ending}`);
  }

  private async addRankPanel(): Promise<void> {
    const prefab = await AssetsHandler.loadPrefab(
      "ClanChallenge",
      "Prefab/ClanChallengeRankPanel",
      this.node,
    );
    if (!prefab || !this.valid) return;
    this.clanChanllengeLink.append(prefab.create());
  }

  private async settle(state: ContestState): Promise<void> {
    await sleep(SETTLE_DELAY * 1000);
    await showResult(state);
    // The player may have signed up again meanwhile.
    if (!this.valid || this.contestStat !== state) return;
    this.contestStat = withoutRun(state);
    this.drawTrack();
  }

  private drawTrack(): void {
    const state = this.contestStat!;
    this.track.placeMarker(this.isSigned ? state.round : -1);
    if (this.isClan) this.track.showPoints(state.round);
    else this.track.showCoins(state);
  }

  /** Until the contest state has arrived, only the sign-up button shows. */
  private updateUI(): void {
    const { contestStat: state, isSigned, isClan } = this;
    const [{ isMatching }, action] = [TeamStore, actionText()];
    this.notJoinUI.active = !isSigned;
    this.notStartUI.active = isSigned && !isMatching;
    this.matchingUI.active = isSigned && isMatching;
    this.seatList.active = this.chatToolBar.active = isSigned && this.kind.inThrees;
    for (const label of this.actionLabels) label.text = action;
    this.currentRewardNode.active = isSigned;
    this.currentRewardIcon.active = this.btnExit.active = !isClan;
    if (!state) return;
    this.joinCostClanFreeNode.active = isClan;
    this.joinCostFreeNode.active = !isClan && state.sign_up_coin <= 0;
    this.joinCostNode.active = !isClan && state.sign_up_coin > 0;
    const points = state.score ? `已获得${state.score}积分` : "当前未获得积分";
    this.currentRewardLabel.text = isClan ? points : `当前奖励${state.user_total_reward}`;
  }

  private updateSeat(): void {
    if (!this.kind.inThrees) return;
    for (const [index, seat] of this.seatList.all(MatchSeat).entries()) {
      const { uid, state } = TeamStore.teamInfo.userArray[index] ?? {};
      seat.setPrepare(!!uid && state === kmatch.UserState.Ready);
      if (uid) seat.setUser(uid);
      else seat.resetToEmpty("邀请好友");
    }
  }

  private openInvitePanel(): void {
    const { matchType, isClan } = this;
    if (!hasTeamFor(matchType)) uiManager.toast("请先报名参赛");
    else if (isClan && !Account.hasJoinedTeam()) uiManager.toast("暂未加入任何战队");
    else uiManager.open(UI.InviteAlert, { visibleTabs: [isClan ? "Team" : "Friend"], matchType });
  }
}
