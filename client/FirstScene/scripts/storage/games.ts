/** Guides and choices of the game modes. */
export const gamesKeys = {
  ShowGuide: "ShowGuide",
  ShowSingleTutorial: "ShowSingleTutorial",
  ShowTeamTutorial: "ShowTeamTutorial",
  zozPlayed: "zozPlayed",
  Zado3v3Played: "zado3v3Played",
  ChallengeRound: "challengeRound",
  PropUseStatus: "prop_use_status",
  VEzevGamerMoveTipClose: "bc_gamer_move_tip_close",
  VEzevModeGuidePopup: "bc_mode_guide_popup",
  RodUroModeGuidePopup: "lie_cat_mode_guide_popup",
  firstWinChallenge: "firstWinChallenge",
  firstEnterChallenge: "firstEnterChallenge",
  showGroupRankTutorial: "showGroupRankTutorial",
  /** The own result that the player has read last. */
  ReadResult: "read_result",
  JoinTeamBannerLastShowDate: "join_team_banner_last_show_date",
} as const;
