import { page, popup, sheet } from "../UIType";

/** Dialogs that any feature opens. */
export const commonViews = {
  // Prefab
  Confirm: popup("Prefab", "Prefab/Confirm", { animation: null, closeOnModalTap: false }),

  // Common
  GiftRankAlert: page("Common", "Prefab/GiftRankAlert", { animation: null }),
  GiftDanmuAlert: popup("Common", "Prefab/GiftDanmuAlert", { modal: false, animation: null }),
  GameAuth: popup("Common", "Prefab/GameAuth", { modal: false, animation: null }),
  GroupRankUp: popup("Common", "Prefab/GroupRankUp", { modal: false, animation: null }),
  CertificationAlert: popup("Common", "Prefab/CertificationAlert", { modal: false, animation: null }),
  GiftPanel: sheet("Common", "Prefab/GiftPanel"),
  ActionSheet: sheet("Common", "Prefab/ActionSheet"),

  // CommonGuide
  Tutorial: popup("CommonGuide", "Prefab/Tutorial", { modal: false, animation: null, autoRelease: true }),

  // Secondary
  Report: page("Secondary", "Prefab/Report"),
  TopListAlert: page("Secondary", "Prefab/TopListAlert", { animation: null }),
  ChallengeAlert: page("Secondary", "Prefab/ChallengeAlert", { animation: null }),
  ChallengeListAlert: page("Secondary", "Prefab/ChallengeListAlert", { animation: null }),
  ImageCrop: page("Secondary", "Prefab/ImageCrop", { animation: null }),
  AtList: popup("Secondary", "Prefab/AtList", { modal: false, animation: null }),
  SupplyStrengthAlert: popup("Secondary", "Prefab/SupplyStrengthAlert", { modal: false, animation: null }),
  JoinRoomAlert: popup("Secondary", "Prefab/JoinRoomAlert", { modal: false, animation: null }),
  VoipPermissionDenied: popup("Secondary", "Prefab/VoipPermissionDenied", { modal: false, animation: null }),
  VoipPermissionApply: popup("Secondary", "Prefab/VoipPermissionApply", { modal: false, animation: null }),
  InviteJoinAlert: popup("Secondary", "Prefab/InviteJoinAlert", { modal: false, animation: null }),
  ChangeSeatAlert: popup("Secondary", "Prefab/ChangeSeatAlert", { modal: false, animation: null }),
  ChallengeFailed: popup("Secondary", "Prefab/ChallengeFailed", { modal: false, animation: null }),
  ChallengeSpecAlert: popup("Secondary", "Prefab/ChallengeSpecAlert", { modal: false, animation: null }),
  PropDialog: popup("Secondary", "Prefab/PropDialog", { animation: null }),
  CharmExplain: popup("Secondary", "Prefab/CharmExplain", { animation: null, autoRelease: true }),
  TopRewardRule: sheet("Secondary", "Prefab/TopRewardRule"),
  GroupChat: sheet("Secondary", "Prefab/GroupChat", { modal: false, animation: null }),

  // Report
  ReportParty: popup("Report", "Prefab/ReportParty", { animation: null }),
};
