import { gameEvents } from "engine";
import { ECustomPopupEvent } from "./events";

/** Resolves when the player taps 重试. When `until` settles, nobody waits for that any more, and the question goes. */
export function askForRetry(desc: string, until?: Promise<unknown>): Promise<unknown> {
  const question = { title: "提示", desc, showCancel: false, confirmText: "重试", modal: true };
  return new Promise((success) =>
    gameEvents.emit(ECustomPopupEvent.SHOW, { ...question, success, ...(until && { until }) }),
  );
}
