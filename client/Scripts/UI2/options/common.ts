import { page, popup, sheet } from "../UIType";

/** Dialogs that any feature opens. */
export const commonViews = {
  // Prefab
  Confirm: popup("Prefab", "Prefab/Confirm", { animation: null, closeOnModalTap: false }),

  // Common
  GiftRankAlert: page("Common", "Prefab/GiftPanel/GiftRankAlert", { animation: null }),
  GiftDanmuAlert: popup("Common", "Prefab/GiftPanel/GiftDanmuAlert", { modal: false, animation: null }),
  GameAuth: popup("Common", "Prefab/GameAuth/GameAuth", { modal: false, animation: null }),
  GroupRankUp: popup("Common", "Prefab/GroupRank/GroupRankUp", {
    modal: false,
    animation: null,
    isMessage: true,
  }),
  CertificationAlert: popup("Common", "Prefab/Certification/CertificationAlert", {
    modal: false,
    animation: null,
  }),
  GiftPanel: sheet("Common", "Prefab/GiftPanel/GiftPanel"),
  ActionSheet: sheet("Common", "Prefab/ActionSheet"),

  // CommonGuide
  Tutorial: popup("CommonGuide", "Prefab/Tutorial", { modal: false, animation: null, autoRelease: true }),

  // Secondary
  Report: page("Secondary", "Prefab/Report/Report"),
  TopListAlert: page("Secondary", "Prefab/TopList/TopListAlert", { animation: null }),
  ChallengeAlert: page("Secondary", "Prefab/Challenge/ChallengeAlert", { animation: null }),
  ChallengeListAlert: page("Secondary", "Prefab/Challenge/ChallengeListAlert", { animation: null }),
  ImageCrop: page("Secondary", "Prefab/Profile/ImageCrop", { animation: null }),
  AtList: popup("Secondary", "Prefab/Chat/AtList", { modal: false, animation: null }),
  SupplyStrengthAlert: popup("Secondary", "Prefab/SupplyStrength/SupplyStrengthAlert", {
    modal: false,
    animation: null,
  }),
  JoinRoomAlert: popup("Secondary", "Prefab/JoinRoom/JoinRoomAlert", { modal: false, animation: null }),
  VoipPermissionDenied: popup("Secondary", "Prefab/Permission/VoipPermissionDenied", {
    modal: false,
    animation: null,
  }),
  VoipPermissionApply: popup("Secondary", "Prefab/Permission/VoipPermissionApply", {
    modal: false,
    animation: null,
  }),
  InviteJoinAlert: popup("Secondary", "Prefab/InviteJoin/InviteJoinAlert", {
    modal: false,
    animation: null,
    isMessage: true,
  }),
  ChangeSeatAlert: popup("Secondary", "Prefab/ChangeSeat/ChangeSeatAlert", {
    modal: false,
    animation: null,
    isMessage: true,
  }),
  ChallengeFailed: popup("Secondary", "Prefab/Challenge/ChallengeFailed", { modal: false, animation: null }),
  ChallengeSpecAlert: popup("Secondary", "Prefab/Challenge/ChallengeSpecAlert", {
    modal: false,
    animation: null,
  }),
  PropDialog: popup("Secondary", "Prefab/PropDialog/PropDialog", { animation: null }),
  CharmExplain: popup("Secondary", "Prefab/Profile/CharmExplain", { animation: null, autoRelease: true }),
  TopRewardRule: sheet("Secondary", "Prefab/TopList/TopRewardRule"),
  GroupChat: sheet("Secondary", "Prefab/Chat/GroupChat", { modal: false, animation: null }),

  // Report
  ReportParty: popup("Report", "Prefab/ReportParty", { animation: null }),
};
