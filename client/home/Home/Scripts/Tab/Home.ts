/*
 * Runs the main page of the home scene: mode buttons, a leaderboard star, one place shared by
 * battle pass and daily tasks, a clan dot and a friend in play. Battle pass, clan and friends come
 * through `Need` fields, each pairing a fetch with the method that shows its answer; the home
 * status is handed in through `onStatus`. The last pass or task answer is also kept at module
 * level, so a page built anew can fill that place before its own fetch returns. The dot on the tab
 * itself belongs to the tab bar and is set by firing `UpdateTabMainRedPoint`.
 */
import { component, type Node, type Sprite, type TouchEvent } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ApiBattlePass } from "client/Scripts/BundleScripts/BattlePass/ApiBattlePass";
import type { BattlePassInfo } from "client/Scripts/BundleScripts/BattlePass/record";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { ApiFriend, type PlayingFriend } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, TeamApplyType, TeamRoleType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { DailyStatus, DailyTaskId } from "client/Scripts/Service/dailyRewards";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import type { Result } from "client/Scripts/Service/http";
import type { ClanInfo } from "client/Scripts/Service/routes/clan";
import type { DailyTasks } from "client/Scripts/Service/routes/reward";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { firstOf, serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { ImageUtil } from "client/Scripts/Utils/ImageUtil";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";
import { tapsOn } from "../track";
import type { ActEntries } from "./ActEntries";
import { BaseTab } from "./BaseTab";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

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

/** What the entry has last shown. The home page begins with it when the player comes back from a game. */
let latestPass: BattlePassInfo | DailyTasks | null = null;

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
  farm!: Node;
  jumpToTolvaneMiniGameRedDot!: Node;

  /**
   * Whether a fetch is the first is worked out anew each time: as long as no answer is held,
   * `fetchPass` asks twice before it believes a refusal.
   */
  private readonly pass: Need<BattlePassInfo | DailyTasks> = new Need(
    this,
    () => fetchPass(!this.pass.answer),
    this.showPass,
    {
      // A pass is out of date at its end; daily tasks give no such moment.
      changesAt: (answer) => ("act_id" in answer ? firstOf([answer.end_time_sec]) : undefined),
    },
  );
  private readonly clan = new Need(this, () => this.fetchClan(), this.showClan);
  private readonly playing = new Need(this, () => ApiFriend.getInGameFriends(), this.showPlaying, {
    tells: true,
    spins: false,
  });

  override onLoad(): void {
    // Its place is kept until it is known what stands there.
    this.btnBattlePass.opacity = 0;
    // `showPass` sets the opacity back to 255, so it has to come after the line that hides the
    // button.
    if (latestPass) this.showPass(latestPass);
  }

  override start(): void {
    // The handler takes nothing from either message. Both only prompt a fetch, whose answer comes
    // back through `showPass`.
    for (const change of [CustomMessage.UpdateDailyTaskRedPoint, CustomMessage.HomeShow] as const)
      this.listen(Emitter, change, () => this.pass.ask());
    this.farm.active = platform.canJump;
    // The dot stays until the key is stored, which `onJumpToHeronMiniGame` does once a jump has
    // succeeded.
    this.jumpToTolvaneMiniGameRedDot.active = !StorageUtil.getItem(StorageType.JumpToTolvaneMiniGame);
  }

  /**
   * `PartyHost` hears this message, reloads its first page and then scrolls to the rooms or to the
   * top, depending on where the page stood.
   */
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

  /**
   * The mode comes from the button as a string and is converted before this call. Text that is no
   * number becomes NaN, matches no case and leaves only the warning.
   */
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
    // This method only turns the star on. Without a star in the status, or after today's tap, the
    // node stays as it is.
    if (!charm_star || StorageStore.isTodayClickCharmStar()) return;
    this.charmStarNode.active = true;
    ImageUtil.loadAvatar(this.charmStarAvatarSprite, charm_star.avatar);
  }

  onClickTopList(): void {
    track("排行榜");
    // The tap is recorded only if the star was showing. Without the record, the next status would
    // bring the star back through `showCharmStar`.
    if (this.charmStarNode.active) {
      this.charmStarNode.active = false;
      StorageStore.setTodayCharmStarClickInfo({ time: serverNow(), isTodayClickCharmStar: true });
    }
    this.uiOpen(UI.TopListAlert);
  }

  // ---- battle pass, or the daily tasks where there is none

  /** One takes the other's place, so that the entries after them stay where they are. */
  private showPass(answer: BattlePassInfo | DailyTasks): void {
    latestPass = answer;
    // `act_id` marks a pass. The test also narrows the type, so the tasks go to `showTaskDot` and
    // the pass to `isNew`.
    const isPass = "act_id" in answer;
    this.btnBattlePass.active = isPass;
    this.btnBattlePass.opacity = 255;
    this.btnDailyTask.active = !isPass;
    if (!isPass) return this.showTaskDot(answer);
    this.battlePassRedPoint.active = ApiBattlePass.isNew(answer);
    // A pass puts out the dot on the tab even when its own dot is lit; one left over from the
    // daily tasks would stay otherwise.
    Emitter.fire(CustomMessage.UpdateTabMainRedPoint, false);
  }

  /**
   * One claimable task is enough. On iOS the recharge task does not count, so if it is the only
   * claimable one, both dots go out. Missing info or a missing list counts as nothing to claim.
   */
  private showTaskDot({ daily_task_info }: DailyTasks): void {
    const isNew = !!daily_task_info?.task?.some(
      ({ task_id, status }) =>
        status === DailyStatus.Claimable && !(platform.isIOSSystem && task_id === DailyTaskId.Recharge),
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

  private fetchClan(): Promise<Result<ClanInfo>> | null {
    // Without a clan there is nothing to ask for, so the dot is put out here instead of in
    // `showClan`.
    if (Account.hasJoinedTeam()) return Api.getTeamInfo(Account.getTeamId()!);
    this.teamRedPoint.active = false;
    return null;
  }

  /** An ordinary member cannot answer applicants, and nobody can where all are let in. */
  private showClan({ apply_num, apply_type, role }: ClanInfo): void {
    const canAnswer = role !== TeamRoleType.Normal && apply_type !== TeamApplyType.Uncheck;
    // With 3 applicants, a captain who checks them sees the dot; an ordinary member, or a captain
    // under `Uncheck`, does not.
    this.teamRedPoint.active = apply_num > 0 && canAnswer;
  }

  @noRepeat()
  async onOpenTeamAlert(): Promise<void> {
    // The id is read only after this update, so that a member whose clan was not yet known is not
    // sent to the recommendations.
    await withSpinner(Account.updateUserTeamInfo());
    const tid = Account.getTeamId();
    if (tid) this.uiOpen(UI.Team, { tid });
    else this.uiOpen(UI.RecommendTeam);
  }

  /**
   * Shows the first friend only; an empty or missing list hides the avatar. `avatar_box` stands
   * after the spread, so 0 wins over the friend's own value.
   */
  private showPlaying({ friend_array: [friend] = [] }: { friend_array?: PlayingFriend[] }): void {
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
      // A jump that does not succeed leaves the dot. The key is stored even if the page has gone
      // by then, but the node is touched only while the page is valid.
      success: () => {
        StorageUtil.setItem(StorageType.JumpToTolvaneMiniGame, true);
        if (this.valid) this.jumpToTolvaneMiniGameRedDot.active = false;
      },
    });
  }
}

/**
 * The daily tasks while there is no battle pass, which is refused then. A busy server refuses it too, so a pass that is
 * known stays until its end, and at first a refusal must come twice.
 */
async function fetchPass(isFirst: boolean): Promise<Answer<BattlePassInfo | DailyTasks>> {
  const ask = () => ApiBattlePass.getBattleInfo();
  let [refusal, pass] = await ask();
  // The second answer replaces both variables, so a refusal followed by a pass counts as a pass.
  if (refusal && isFirst) [refusal, pass] = await ask();
  if (pass) return [null, pass];
  const known = ApiBattlePass.battleInfo;
  // The end is in seconds and `serverNow()` in milliseconds, hence the factor. While the known
  // pass runs, the refusal is handed on and the daily tasks are not asked for.
  if (known && known.end_time_sec * 1000 > serverNow()) return [refusal!, null];
  return await Api.getDailyTaskInfo();
}
