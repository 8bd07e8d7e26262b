/** What players read where the code has its own names, see docs/names.md. The only place to rename anything. */
export const DisplayNames = {
  product: "闪电狐",
  Diru: "闪电狐",
  Angry: "气鼓鼓喵",
  DiziVive: "骰子环城",
  RodUro: "剪线谜局",
  partyRooms: "派对房间",
  battlePass: "星光手册",
} as const;

/** What servers and statistics know the same things by: these texts go out as they are and must not change. */
export const ReportNames = {
  Diru: "闪电狐",
  Angry: "zud",
  DiziVive: "zorod",
  RodUro: "vuv",
  battlePass: "zovu",
} as const;
