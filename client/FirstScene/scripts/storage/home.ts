/** What the home pages showed or hid. */
export const homeKeys = {
  CheckInDate: "CheckInDate",
  TodayShareInfo: "todayShareInfo",
  TodayClickCharmStar: "todayClickCharmStar",
  TodayMoneyTaskInfo: "todayMoneyTaskInfo",
  IsEntered: "isEntered",
  hideNewTag: "hideNewTag",
  ChallengeShinedToday: "challenge_shined_today",
  JumpToTolvaneMiniGame: "jump_to_tolvane_game",
  CloseApkBanner: "close_apk_banner",
} as const;
