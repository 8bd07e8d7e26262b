/** Why a repair is offered. The number is kept in local storage until the next successful entry. */
export const EFixType = { USER_CLICK: 1, TIME_OUT: 2, LOAD_ERROR: 3 } as const;
export type EFixType = (typeof EFixType)[keyof typeof EFixType];

const REPAIR = "可尝试修复功能来删除缓存文件。修复后请重新启动游戏，确定修复吗？";
const CLICKED = `若加载时间过长无法进入游戏，${REPAIR}`;
const DETECTED = `系统检测到您长时间未进入游戏，${REPAIR}`;

const texts: Record<EFixType, { popup: string; report: string }> = {
  [EFixType.USER_CLICK]: { popup: CLICKED, report: "用户点击" },
  [EFixType.TIME_OUT]: { popup: DETECTED, report: "超时" },
  [EFixType.LOAD_ERROR]: { popup: DETECTED, report: "加载错误" },
};

export function getFixContent(type: EFixType): string {
  return texts[type]?.popup ?? CLICKED;
}

export function getReportData(type: EFixType): string {
  return texts[type]?.report ?? "加载错误";
}
