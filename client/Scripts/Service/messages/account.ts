export const accountMessages = {
  // On `Emitter`.
  /** After a reward: where its flight starts, and the currency. */
  CurrencyChanged: "currency_changed",
  KeyChanged: "key_changed",
  UpdateFriendTabTeamInfo: "update_friend_tab_team_info",

  // On the engine's `systemEvents`.
  DaylyShare: "dayly_share",
} as const;
