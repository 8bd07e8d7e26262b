import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { ActivityPop } from "client/home/Home/Scripts/Activity/ActivityPop";
import type { FriendApplyAlert } from "client/home/Home/Scripts/Friend/FriendApplyAlert";
import type { SearchAlert } from "client/home/Home/Scripts/Friend/SearchAlert";
import type { Mode } from "client/home/Home/Scripts/Mode/Mode";
import type { ModeNew } from "client/home/Home/Scripts/Mode/ModeNew";
import type { VEzevMatch } from "client/home/Home/Scripts/Mode/VEzevMatch";
import type { ChallengeAwardAlert } from "client/home/Home/Scripts/Reward/ChallengeAwardAlert";
import type { InviteLotteryReward } from "client/home/Home/Scripts/Reward/InviteLotteryReward";
import type { MonthlyCardReWard } from "client/home/Home/Scripts/Reward/MonthlyCardReWard";
import type { RewardAlert } from "client/home/Home/Scripts/Reward/RewardAlert";
import type { TreasureResult } from "client/home/Home/Scripts/Reward/TreasureResult";
import type { TabBar } from "client/home/Home/Scripts/Tab/TabBar";
import type { Backpack } from "client/home/MainAb/Scripts/Backpack/Backpack";
import type { FriendGame } from "client/home/MainAb/Scripts/FriendGame/FriendGame";
import type { FriendGameModeSelect } from "client/home/MainAb/Scripts/FriendGame/FriendGameModeSelect";
import type { FriendGameTips } from "client/home/MainAb/Scripts/FriendGame/FriendGameTips";
import type { GroupRankAlert } from "client/home/MainAb/Scripts/GroupRank/GroupRankAlert";
import type { GroupRankResult } from "client/home/MainAb/Scripts/GroupRank/GroupRankResult";
import type { LastWeekRankAlert } from "client/home/MainAb/Scripts/GroupRank/LastWeekRankAlert";
import type { GameRecordDetail } from "client/home/MainAb/Scripts/History/GameRecordDetail";
import type { InviteAlert } from "client/home/MainAb/Scripts/Invite/InviteAlert";
import type { LikeRecordAlert } from "client/home/MainAb/Scripts/Profile/LikeRecordAlert";
import type { Profile } from "client/home/MainAb/Scripts/Profile/Profile";
import type { ProfileEdit } from "client/home/MainAb/Scripts/Profile/ProfileEdit";
import type { BindPhoneAlert } from "client/home/MainAb/Scripts/Setting/BindPhoneAlert";
import type { Setting } from "client/home/MainAb/Scripts/Setting/Setting";
import type { CheckInAlert } from "client/home/Peripheral/Scripts/CheckIn/CheckInAlert";
import type { DailyTask } from "client/home/Peripheral/Scripts/DailyTask/DailyTask";
import type { DailyTaskReward } from "client/home/Peripheral/Scripts/DailyTask/DailyTaskReward";
import type { NewbieTaskList } from "client/home/Peripheral/Scripts/Newbie/NewbieTaskList";
import type { NoviceTask } from "client/home/Peripheral/Scripts/NoviceTask/NoviceTask";
import type { ShareTask } from "client/home/Peripheral/Scripts/Share/ShareTask";
import type { ShareTaskInviteList } from "client/home/Peripheral/Scripts/Share/ShareTaskInviteList";
import type { Welcome } from "client/home/Peripheral/Scripts/Welcome/Welcome";
import type { CityPicker } from "client/Scripts/Component/CityPicker";
import { UILayer } from "../types";
import { page, popup, receipt, sheet, within } from "../UIType";

/** The home scene and what it leads to. */
export const homeViews = mergeTables(
  within("Home/Prefab/Reward", {
    InviteLotteryReward: page<InviteLotteryReward>({ isReceipt: true, animation: null }),
    RewardAlert: receipt<RewardAlert>({ animation: null }),
    TreasureResult: receipt<TreasureResult>({ modal: false, animation: null }),
    ChallengeRewardAlert: popup<ChallengeAwardAlert>({ modal: false, animation: null }),
    MonthlyCardRewards: receipt<MonthlyCardReWard>({ modal: false, animation: null }),
  }),
  within("Home/Prefab/Tab", { TabRoot: page<TabBar>({ file: "Tab", animation: null }) }),
  within("Home/Prefab/Mode", {
    Mode: page<Mode>({ animation: null }),
    ModeNew: page<ModeNew>({ animation: null }),
    VEzevMatch: page<VEzevMatch>({ animation: null }),
  }),
  within("Home/Prefab/Activity", { ActivityPop: popup<ActivityPop>({ closeOnModalTap: false }) }),
  within("Home/Prefab/FriendList", {
    SearchAlert: popup<SearchAlert>({ animation: null }),
    FriendApplyAlert: popup<FriendApplyAlert>({ modal: false, animation: null }),
  }),
  within("Main/Prefab/GroupRank", {
    GroupRankAlert: page<GroupRankAlert>({ animation: null }),
    GroupRankInfoAlert: popup(),
    GroupRankResultAlert: receipt<GroupRankResult>({
      file: "GroupRankResult",
      modal: false,
      animation: null,
    }),
    GroupRankLastWeekAlert: popup<LastWeekRankAlert>({
      file: "LastWeekRankAlert",
      modal: false,
      animation: null,
    }),
  }),
  within("Main/Prefab/FriendGame", {
    FriendGame: page<FriendGame>({ animation: null }),
    FriendGameTips: popup<FriendGameTips>({ modal: false, animation: null }),
    FriendGameModeSelect: popup<FriendGameModeSelect>({ modal: false, animation: null }),
  }),
  within("Main/Prefab/Profile", {
    ProfileEdit: popup<ProfileEdit>({ layer: UILayer.BaseLayer }),
    Profile: sheet<Profile>({ animation: null, isPersist: true }),
    CityPicker: sheet<CityPicker>(),
  }),
  within("Main/Prefab/PersonalProfile", {
    LikeRecordAlert: popup<LikeRecordAlert>({ modal: false, animation: null }),
    GameRecordDetail: popup<GameRecordDetail>({ modal: false, animation: null, layer: UILayer.BaseLayer }),
    BindPhoneAlert: popup<BindPhoneAlert>({ modal: false, animation: null }),
  }),
  within("Main/Prefab/Backpack", {
    Backpack: popup<Backpack>({ modal: false, animation: null, layer: UILayer.BaseLayer }),
  }),
  within("Main/Prefab/Invite", { InviteAlert: popup<InviteAlert>({ modal: false, animation: null }) }),
  within("Main/Prefab/Setting", { Setting: popup<Setting>({ modal: false, animation: null }) }),
  within("Peripheral/Prefab/NoviceTask", {
    NoviceTask: popup<NoviceTask>({ modal: false, animation: null }),
  }),
  within("Peripheral/Prefab/CheckIn", {
    CheckIn: popup<CheckInAlert>({ file: "CheckInAlert", modal: false, animation: null, autoRelease: true }),
  }),
  within("Peripheral/Prefab/DailyTask", {
    DailyTask: popup<DailyTask>({ modal: false, animation: null }),
    DailyTaskReward: receipt<DailyTaskReward>({ modal: false, animation: null }),
  }),
  within("Peripheral/Prefab/Welcome", {
    NewbieTaskList: popup<NewbieTaskList>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ReturnTaskList: popup<NewbieTaskList>({ autoRelease: true, layer: UILayer.BaseLayer }),
    Welcome: popup<Welcome>({ autoRelease: true, closeOnModalTap: false, layer: UILayer.BaseLayer }),
    NewbieTaskEndReward: receipt({ autoRelease: true, layer: UILayer.BaseLayer }),
  }),
  within("Peripheral/Prefab/ShareForCard", {
    ShareForCard: popup<ShareTask>({ autoRelease: true, layer: UILayer.BaseLayer }),
    ShareRecords: popup<ShareTaskInviteList>({
      file: "InviteeList",
      autoRelease: true,
      layer: UILayer.BaseLayer,
    }),
  }),
);
