/** Voice rooms and devices. */
export const voiceKeys = {
  VoiceTipRoomMode: "VoiceTipRoomMode",
  VoiceTipMatchSingle: "VoiceTipMatchSingle",
  VoiceTipMatchTeam: "VoiceTipMatchTeam",
  VoIPChatMuteConfig: "VoIPChatMuteConfig",
  VoIPState: "VoIPState",
  VoipPermissionApplyShowed: "voip_permission_apply_showed",
  HadSat: "hadSat",
  HadStand: "hadStand",
  ExitRoomByDrag: "exitRoomByDrag",
} as const;
