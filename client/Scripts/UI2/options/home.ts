import { UILayer } from "../types";
import { page, popup, sheet } from "../UIType";

/** The home scene and what it leads to. */
export const homeViews = {
  // Home
  InviteLotteryReward: page("Home", "Prefab/InviteLotteryReward", { animation: null }),
  TabRoot: page("Home", "Prefab/Tab/Tab", { animation: null }),
  Mode: page("Home", "Prefab/Mode", { animation: null }),
  ModeNew: page("Home", "Prefab/ModeNew", { animation: null }),
  VEzevMatch: page("Home", "Prefab/VEzevMatch", { animation: null }),
  ActivityPop: popup("Home", "Prefab/ActivityPop", { closeOnModalTap: false }),
  RewardAlert: popup("Home", "Prefab/RewardAlert", { animation: null }),
  TreasureResult: popup("Home", "Prefab/TreasureResult", { modal: false, animation: null }),
  SearchAlert: popup("Home", "Prefab/SearchAlert", { animation: null }),
  ChallengeRewardAlert: popup("Home", "Prefab/ChallengeRewardAlert", { modal: false, animation: null }),
  FriendApplyAlert: popup("Home", "Prefab/FriendApplyAlert", { modal: false, animation: null }),
  MonthlyCardRewards: popup("Home", "Prefab/MonthlyCardRewards", { modal: false, animation: null }),

  // Main
  GroupRankAlert: page("Main", "Prefab/GroupRankAlert", { animation: null }),
  FriendGame: page("Main", "Prefab/FriendGame", { animation: null }),
  ProfileEdit: popup("Main", "Prefab/ProfileEdit", { layer: UILayer.BaseLayer }),
  LikeRecordAlert: popup("Main", "Prefab/LikeRecordAlert", { modal: false, animation: null }),
  Backpack: popup("Main", "Prefab/Backpack", { modal: false, animation: null, layer: UILayer.BaseLayer }),
  GroupRankInfoAlert: popup("Main", "Prefab/GroupRankInfoAlert"),
  GroupRankResultAlert: popup("Main", "Prefab/GroupRank/GroupRankResult", { modal: false, animation: null }),
  GroupRankLastWeekAlert: popup("Main", "Prefab/GroupRank/LastWeekRankAlert", {
    modal: false,
    animation: null,
  }),
  InviteAlert: popup("Main", "Prefab/InviteAlert", { modal: false, animation: null }),
  FriendGameTips: popup("Main", "Prefab/FriendGameTips", { modal: false, animation: null }),
  FriendGameModeSelect: popup("Main", "Prefab/FriendGameModeSelect", { modal: false, animation: null }),
  GameRecordDetail: popup("Main", "Prefab/GameRecordDetail", {
    modal: false,
    animation: null,
    layer: UILayer.BaseLayer,
  }),
  BindPhoneAlert: popup("Main", "Prefab/BindPhoneAlert", { modal: false, animation: null }),
  Setting: popup("Main", "Prefab/Setting", { modal: false, animation: null }),
  Profile: sheet("Main", "Prefab/Profile/Profile", { animation: null, isPersist: true }),
  CityPicker: sheet("Main", "Prefab/CityPicker"),

  // Peripheral
  NoviceTask: popup("Peripheral", "Prefab/NoviceTask", { modal: false, animation: null }),
  CheckIn: popup("Peripheral", "Prefab/CheckIn/CheckInAlert", {
    modal: false,
    animation: null,
    autoRelease: true,
  }),
  DailyTask: popup("Peripheral", "Prefab/DailyTask", { modal: false, animation: null }),
  DailyTaskReward: popup("Peripheral", "Prefab/DailyTaskReward", { modal: false, animation: null }),
  NewbieTaskList: popup("Peripheral", "Prefab/NewbieTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  ReturnTaskList: popup("Peripheral", "Prefab/ReturnTaskList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  Welcome: popup("Peripheral", "Prefab/Welcome/Welcome", {
    autoRelease: true,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),
  ShareForCard: popup("Peripheral", "Prefab/ShareForCard", { autoRelease: true, layer: UILayer.BaseLayer }),
  ShareRecords: popup("Peripheral", "Prefab/ShareForCard/InviteeList", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
  NewbieTaskEndReward: popup("Peripheral", "Prefab/NewbieTaskEndReward", {
    autoRelease: true,
    layer: UILayer.BaseLayer,
  }),
};
