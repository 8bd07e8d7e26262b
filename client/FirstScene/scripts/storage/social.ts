/** Chat and clubs. */
export const socialKeys = {
  HideFriendMsgSetting: "hideFriendMsgSetting",
  GroupMsgFlag: "groupMsgFlag",
  ClanPowerBuffTip0Showed: "clan_power_buff_tip0_showed",
  ClanPowerBuffTip1Showed: "clan_power_buff_tip1_showed",
  ChatSilentConfig: "chat_silent_config",
} as const;
