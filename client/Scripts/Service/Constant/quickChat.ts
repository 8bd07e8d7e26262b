/** Who reads a quick-chat line. */
export enum DanmuScope {
  Team = 1,
  All = 2,
}

/** Phrases of the classic game. */
export const DEFAULT_DANMU_CONFIG = {
  TEAM: ["放心摸", "转给我来", "看一下牌", "有交换吗？", "失误失误", "稳住能赢", "加个好友", "下局一起"],
  TEAM3V3: ["大家开语音", "放心摸", "看一下牌", "有交换吗？", "失误失误", "稳住能赢", "加个好友", "下局一起"],
  ALL: ["放心摸", "快点吧！", "666", "我太难了", "谢谢你哦~", "再见了👋", "加个好友", "打得不错"],
};

/** Phrases of Duver Izu. */
export const ZOZ_DEFAULT_DANMU_CONFIG = {
  TEAM: ["来换我呀", "转给我来", "看一下牌", "有交换吗？", "失误失误", "稳住能赢", "加个好友", "下局一起"],
  TEAM3V3: ["大家开语音", "快点吧！", "666", "我太难了", "谢谢你哦~", "再见了👋", "加个好友", "打得不错"],
  ALL: ["来换我呀", "快点吧！", "666", "我太难了", "谢谢你哦~", "再见了👋", "加个好友", "打得不错"],
};
