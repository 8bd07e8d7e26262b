/** The rules that all festivals' rebates share. */
export const rebateRules = [
  "1、活动期间每位玩家可享受充值优惠20次，每次均可获得额外20%钻石",
  "2、玩家累计充值到一定金额可获取额外奖励",
  "3、一旦发现玩家使用不正当手段等技术参与活动，官方可进行处置甚至封禁处理",
];
