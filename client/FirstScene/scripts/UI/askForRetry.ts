import { gameEvents } from "engine";
import { ECustomPopupEvent, type CustomPopupOptions } from "./events";

interface Choice {
  /** The button for who goes on without; else the player can only try again. */
  cancelText?: string;
  /** When it settles, nobody waits for an answer any more, and the question goes. */
  until?: Promise<unknown> | undefined;
}

/** Resolves to true when the player taps 重试. */
export function askForRetry(desc: string, { cancelText, until }: Choice = {}): Promise<boolean> {
  const buttons = { showCancel: !!cancelText, ...(cancelText && { cancelText }), confirmText: "重试" };
  return new Promise((resolve) => {
    const success: CustomPopupOptions["success"] = ({ confirm }) => resolve(!!confirm);
    const question = { title: "提示", desc, ...buttons, modal: true, success };
    gameEvents.emit(ECustomPopupEvent.SHOW, { ...question, ...(until && { until }) });
  });
}
