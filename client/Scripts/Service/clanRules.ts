/** In diamonds. */
export const CLAN_COSTS = { create: 200, modify: 100, transfer: 200 } as const;

/** How members earn power: by coins won in matches, up to a weekly cap, and by a few contest wins a day. */
export const POWER_RULES = { coinsPerPoint: 40, matchCap: 400, pointsPerWin: 10, winsPerDay: 2 } as const;

/** The answers to an application; they share their field with `TeamHandle`. */
export enum Verdict {
  Approve = 3,
  Refuse = 4,
}

/** 0 to 2: the torch that last week's power has earned. */
export function powerTier(power: number): number {
  if (power < 1000) return 0;
  return power <= 10_000 ? 1 : 2;
}

/**
 * Why the WeChat id of a clan's contact is invalid, or null if it is valid. An empty id clears the contact.
 */
export function contactProblem(id: string): string | null {
  if (!id) return null;
  if (id.length < 6 || id.length > 20) return "微信号长度必须在6-20个字符之间";
  if (!/^[a-z]/i.test(id)) return "微信号必须以字母开头";
  return /^[\w-]+$/.test(id) ? null : "微信号只能包含字母、数字、下划线和减号";
}
