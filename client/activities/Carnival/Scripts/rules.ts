const FAIR_PLAY = "一旦发现玩家通过不正当手段等技术获取等级，官方可回收奖励甚至封禁处理";

/** The numbered rules of a sign-in track. */
export function carnivalRules(pack = "豪华礼包", between = ["每日登录游戏即可领取奖励"]): string[] {
  return [`活动期间${pack}仅限购买一次`, ...between, FAIR_PLAY].map((rule, at) => `${at + 1}、${rule}`);
}
