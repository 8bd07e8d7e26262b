/*
 * Turns a player's VIP record into the two lines and the bar fraction for the page of one level.
 * Spending is counted from the start of the player's own level, not from zero.
 */
import type { VipProgress } from "client/Scripts/Service/ApiVip";
import { VipPrivilegeConfig, vipThreshold } from "client/Scripts/Service/Constant";

export const MAX_LEVEL = 8;
export const LEVELS = Array.from({ length: MAX_LEVEL }, (_, index) => index + 1);

type Progress = [line1: string, line2: string, fraction: number];

/** The player's progress, as the page of level `shown` presents it. */
export function progressAt(shown: number, { vip_level: level, total_progress }: VipProgress): Progress {
  const spent = Math.max(0, total_progress - vipThreshold(level));
  const next = VipPrivilegeConfig[shown + 1]?.cost;
  // Must come first: the last line looks up the cost of level + 1, which doesn't exist for a
  // player at MAX_LEVEL.
  if (shown < level || level === MAX_LEVEL)
    return [`已达成V${shown}`, next ? `${next}/${next}` : `${spent}/当前已达最大等级`, 1];
  // At level 0 the page of V1 isn't "too high": it falls through and shows the way to V1, such as
  // 2000/5000.
  if (shown > Math.max(level, 1)) return [`请先达到V${shown}`, next ? `0/${next}` : "", 0];
  const need = VipPrivilegeConfig[level + 1]!.cost;
  return [`消耗${need - spent}钻石后可升级到V${level + 1}`, `${spent}/${need}`, spent / need];
}
