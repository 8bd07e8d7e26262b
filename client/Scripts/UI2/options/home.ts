import { UILayer } from "../types";
import { page, popup, sheet } from "../UIType";

/** The home scene and what it leads to. */
export const homeViews = {
  // Home
  InviteLotteryReward: page("Home", "Prefab/Reward/InviteLotteryReward", { animation: null }),
  TabRoot: page("Home", "Prefab/Tab/Tab", { animation: null }),
  Mode: page("Home", "Prefab/Mode/Mode", { animation: null }),
  ModeNew: page("Home", "Prefab/Mode/ModeNew", { animation: null }),
  VEzevMatch: page("Home", "Prefab/Mode/VEzevMatch", { animation: null }),
  ActivityPop: popup("Home", "Prefab/Activity/ActivityPop", { closeOnModalTap: false }),
  RewardAlert: popup("Home", "Prefab/Reward/RewardAlert", { animation: null }),
  TreasureResult: popup("Home", "Prefab/Reward/TreasureResult", { modal: false, animation: null }),
  SearchAlert: popup("Home", "Prefab/FriendList/SearchAlert", { animation: null }),
  ChallengeRewardAlert: popup("Home", "Prefab/Reward/ChallengeRewardAlert", {
    modal: false,
    animation: null,
  }),
  FriendApplyAlert: popup("Home", "Prefab/FriendList/FriendApplyAlert", { modal: false, animation: null }),
  MonthlyCardRewards: popup("Home", "Prefab/Reward/MonthlyCardRewards", { modal: false, animation: null }),

  // Main
  GroupRankAlert: page("Main", "Prefab/GroupRank/GroupRankAlert", { animation: null }),
  FriendGame: page("Main", "Prefab/FriendGame/FriendGame", { animation: null }),
  ProfileEdit: popup("Main", "Prefab/Profile/ProfileEdit", { layer: UILayer.BaseLayer }),
  LikeRecordAlert: popup("Main", "Prefab/PersonalProfile/LikeRecordAlert", { modal: false, animation: null }),
  Backpack: popup("Main", "Prefab/Backpack/Backpack", {
    modal: false,
    animation: null,
    layer: UILayer.BaseLayer,
  }),
  GroupRankInfoAlert: popup("Main", "Prefab/GroupRank/GroupRankInfoAlert"),
  GroupRankResultAlert: popup("Main", "Prefab/GroupRank/GroupRankResult", { modal: false, animation: null }),
  GroupRankLastWeekAlert: popup("Main", "Prefab/GroupRank/LastWeekRankAlert", {
    modal: false,
    animation: null,
  }),
  InviteAlert: popup("Main", "Prefab/Invite/InviteAlert", { modal: false, animation: null }),
  FriendGameTips: popup("Main", "Prefab/FriendGame/FriendGameTips", { modal: false, animation: null }),
  FriendGameModeSelect: popup("Main", "Prefab/FriendGame/FriendGameModeSelect", {
    modal: false,
    animation: null,
  }),
  GameRecordDetail: popup("Main", "Prefab/PersonalProfile/GameRecordDetail", {
    modal: false,
    animation: null,
    layer: UILayer.BaseLayer,
  }),
  BindPhoneAlert: popup("Main", "Prefab/PersonalProfile/BindPhoneAlert", { modal: false, animation: null }),
  Setting: popup("Main", "Prefab/Setting/Setting", { modal: false, animation: null }),
  Profile: sheet("Main", "Prefab/Profile/Profile", { animation: null, isPersist: true }),
  CityPicker: sheet("Main", "Prefab/Profile/CityPicker"),

  // Peripheral
  NoviceTask: popup("Peripheral", "Prefab/NoviceTask/NoviceTask", { modal: false, animation: null }),
  CheckIn: popup("Peripheral", "Prefab/CheckIn/CheckInAlert", {
    modal: false,
    animation: null,
    autoRelease: true,
  }),
  DailyTask: popup("Peripheral", "Prefab/DailyTask/DailyTask", { modal: false, animation: null }),
  DailyTaskReward: popup("Peripheral", "Prefab/DailyTask/DailyTaskReward", { modal: false, animation: null }),
  NewbieTaskList: popup("Peripheral", "Prefab/Welcome/NewbieTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ReturnTaskList: popup("Peripheral", "Prefab/Welcome/ReturnTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  Welcome: popup("Peripheral", "Prefab/Welcome/Welcome", {
    autoRelease: true,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),
  ShareForCard: popup("Peripheral", "Prefab/ShareForCard/ShareForCard", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ShareRecords: popup("Peripheral", "Prefab/ShareForCard/InviteeList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  NewbieTaskEndReward: popup("Peripheral", "Prefab/Welcome/NewbieTaskEndReward", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
};
