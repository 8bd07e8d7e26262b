/** What players read where the code has its own names, see docs/names.md. The only place to rename anything. */
export const DisplayNames = {
  product: "闪电狐",
  Diru: "闪电狐",
  Angry: "zud",
  DiziVive: "zorod",
  RodUro: "vuv",
  battlePass: "zovu",
} as const;
