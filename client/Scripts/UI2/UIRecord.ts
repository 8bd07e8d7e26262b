import type { Node } from "engine";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import type { UIName } from "./UIOptions";

/** An open view. */
export interface UIRecord {
  name: UIName;
  params: unknown;
  node: Node;
  /** The dark node under the view. */
  modal: Node | null;
  isMessage: boolean;
  /** Set where the view goes with the page over which it has opened. */
  page?: UIRecord | undefined;
}

/** Two openings with equal keys are the same page. Absent parameters differ from empty ones. */
export function recordKey(name: string, params: unknown): string {
  if (params === undefined) return `${name}-undefined`;
  try {
    return `${name}-${JSON.stringify(params)}`;
  } catch {
    aliLogger.log(LogScope.ERROR, { message: "生成页面栈key失败", data: { name } });
    return `${name}-`;
  }
}
