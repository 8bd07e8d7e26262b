import { component, type Node, type Sprite, type TouchEvent } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { ApiFriend } from "client/Scripts/Service/ApiFriend";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { DailyStatus, DailyTaskId } from "client/Scripts/Service/dailyRewards";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import type { DailyTasks } from "client/Scripts/Service/routes/reward";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Util } from "client/Scripts/Utils/Util";
import { tapsOn } from "../track";
import type { ActEntries } from "./ActEntries";
import { BaseTab } from "./BaseTab";

/** The data that each mode button passes with its tap. */
export const HomeMode = {
  FriendGame: 0,
  SingleGame: 1,
  TeamGame: 2,
  ChallengeGame: 3,
  ZadoMode: 4,
  AngryMode: 5,
} as const;

const track = tapsOn("小程序首页");

/** The home page: the four mode buttons and the menu of smaller entries. */
@component("Home")
export class Home extends BaseTab {
  entries!: ActEntries;
  charmStarNode!: Node;
  charmStarAvatarSprite!: Sprite;
  btnBattlePass!: Node;
  battlePassRedPoint!: Node;
  btnDailyTask!: Node;
  dailyNodeRedPoint!: Node;
  teamRedPoint!: Node;
  avatarComp!: AvatarComp;
  jumpToTolvaneMiniGameRedDot!: Node;

  override onEnable(): void {
    this.updateTeamRedPoint();
    this.initFriendInGameAvatar();
  }

  override start(): void {
    this.listen(Emitter, CustomMessage.UpdateDailyTaskRedPoint, this.refreshDailyTask);
    this.listen(Emitter, CustomMessage.HomeShow, this.refreshBattlePass);
    this.updateBattlePassAndDailyTaskActive();
    this.jumpToTolvaneMiniGameRedDot.active = !StorageUtil.getItem(StorageType.JumpToTolvaneMiniGame);
  }

  override onShown(): void {
    Emitter.fire(CustomMessage.UpdatePartyList);
  }

  override onTop(): void {
    this.entries.setActEntry();
  }

  override onStatus(status: HomeStatus): void {
    this.showCharmStar(status);
  }

  // ---- modes

  onModeClicked(_touch: TouchEvent, mode: string): void {
    Util.preventMoreTap(() => this.openMode(Number(mode)), "mode_click", 1000);
  }

  private openMode(mode: number): void {
    switch (mode) {
      case HomeMode.FriendGame:
        track("好友约局");
        return this.uiOpen(UI.FriendGame);
      case HomeMode.ChallengeGame:
        track("挑战赛");
        return this.uiOpen(UI.ChallengeListAlert);
      case HomeMode.ZadoMode:
        track(ReportNames.Diru);
        return void uiManager.open(UI.Mode, { type: GamePlayType.Diru });
      case HomeMode.AngryMode:
        track("休闲模式");
        return void uiManager.open(UI.ModeNew);
      default:
        console.warn("onModeClicked error ", mode);
    }
  }

  // ---- the star of the day on the leaderboard

  showCharmStar({ charm_star }: HomeStatus): void {
    if (!charm_star || StorageStore.isTodayClickCharmStar()) return;
    this.charmStarNode.active = true;
    ImageUtil.loadAvatar(this.charmStarAvatarSprite, charm_star.avatar);
  }

  onClickTopList(): void {
    track("排行榜");
    if (this.charmStarNode.active) {
      this.charmStarNode.active = false;
      StorageStore.setTodayCharmStarClickInfo({ time: Date.now(), isTodayClickCharmStar: true });
    }
    this.uiOpen(UI.TopListAlert);
  }

  // ---- battle pass, or the daily tasks where there is none

  async updateBattlePassAndDailyTaskActive(): Promise<void> {
    const isOpen = await ApiBattlePass.openBattlePass();
    if (!this.valid) return;
    // One takes the other's place, so that the entries after them stay where they are.
    this.btnBattlePass.active = isOpen;
    this.btnDailyTask.active = !isOpen;
    if (isOpen) return this.updateBattlePassRedPoint(false);
    const [error, tasks] = await Api.getDailyTaskInfo();
    if (!this.valid) return;
    this.btnDailyTask.active = !error;
    if (!error) await this.updateDailyTaskRedPoint(tasks);
  }

  private refreshBattlePass(): void {
    this.updateBattlePassRedPoint();
  }

  async updateBattlePassRedPoint(refresh = true): Promise<void> {
    if (!this.btnBattlePass.active) return;
    const isNew = await ApiBattlePass.hasRedPoint(refresh ? null : ApiBattlePass.battleInfo);
    if (this.valid) this.battlePassRedPoint.active = isNew;
  }

  private refreshDailyTask(): void {
    this.updateDailyTaskRedPoint();
  }

  async updateDailyTaskRedPoint(info?: DailyTasks): Promise<void> {
    if (!this.btnDailyTask.active) return;
    const tasks = info ?? (await fetchDailyTasks());
    if (!tasks || !this.valid) return;
    const { isIOSSystem } = platform;
    const isNew = !!tasks.daily_task_info?.task?.some(
      ({ task_id, status }) =>
        status === DailyStatus.Claimable && !(isIOSSystem && task_id === DailyTaskId.Recharge),
    );
    this.dailyNodeRedPoint.active = isNew;
    Emitter.fire(CustomMessage.UpdateTabMainRedPoint, isNew);
  }

  onClickBattlePass(): void {
    track(ReportNames.battlePass);
    uiManager.open(UI.BattlePassView);
  }

  onClicDailyTask(): void {
    track("日常任务");
    this.uiOpen(UI.DailyTask);
  }

  // ---- clan and friends

  async updateTeamRedPoint(): Promise<void> {
    if (!Account.hasJoinedTeam()) return;
    const [error, clan] = await Api.getTeamInfo(Account.getTeamId()!);
    if (!error && this.valid) this.teamRedPoint.active = clan.apply_num > 0;
  }

  @noRepeat()
  async onOpenTeamAlert(): Promise<void> {
    await Account.updateUserTeamInfo();
    const clan = Account.getUserTeamInfo();
    if (clan) this.uiOpen(UI.Team, clan);
    else this.uiOpen(UI.RecommendTeam);
  }

  async initFriendInGameAvatar(): Promise<void> {
    const [error, playing] = await ApiFriend.getInGameFriends();
    if (error) return uiManager.toast(error.getMessage());
    if (!this.valid) return;
    const friend = playing.friend_array?.[0];
    this.avatarComp.node.active = !!friend;
    if (friend) this.avatarComp.init({ ...friend, avatar_box: 0 });
  }

  @noRepeat()
  async onOpenFriendStatusList(): Promise<void> {
    track("好友在玩");
    await uiManager.open(UI.FriendStatusList);
  }

  // ---- the rest

  onOpenBackpack(): void {
    track("背包");
    uiManager.open(UI.Backpack);
  }

  onJumpToHeronMiniGame(): void {
    platform.navigateToMiniProgram({
      ...Settings.partnerMiniGame,
      success: () => {
        StorageUtil.setItem(StorageType.JumpToTolvaneMiniGame, true);
        if (this.valid) this.jumpToTolvaneMiniGameRedDot.active = false;
      },
    });
  }
}

async function fetchDailyTasks(): Promise<DailyTasks | null> {
  const [error, tasks] = await Api.getDailyTaskInfo();
  return error ? null : tasks;
}
