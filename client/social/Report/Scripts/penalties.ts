export const violations = ["色情低俗", "道具交易", "谩骂攻击", "涉政", "未成年保护", "违反社区规范"];

/** With the days that each lasts. */
export const punishments = new Map([
  ["警告", 0],
  ["封禁1天", 1],
  ["封禁3天", 3],
  ["封禁7天", 7],
  ["封禁30天", 30],
]);
