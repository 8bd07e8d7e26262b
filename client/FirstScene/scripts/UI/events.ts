import type { QuestionOptions } from "./Question";

/** Engine events that drive the main bundle's popup, which works before any other bundle has loaded. */
export const ECustomPopupEvent = { SHOW: "CUSTOMPUPOP_SHOW" } as const;

export const EEnterProgressEvents = {
  RESET: "ENTERPAOGRESS_RESET",
  UPDATE_TEXT: "ENTERPAOGRESS_UPDATE_TEXT",
  /** 0 to 1 */
  UPDATE_BAR: "ENTERPAOGRESS_UPDATE_BAR",
  UPDATE_ISSUING: "ENTERPAOGRESS_UPDATE_ISSUING",
} as const;

export interface CustomPopupOptions extends QuestionOptions {
  /** When this settles, nobody waits for an answer any more, and the popup goes. */
  until?: Promise<unknown>;
  success?: (answer: { confirm?: true; cancel?: true }) => void;
}

declare module "engine" {
  interface GameEvents {
    [ECustomPopupEvent.SHOW]: [CustomPopupOptions];
    [EEnterProgressEvents.RESET]: [];
    [EEnterProgressEvents.UPDATE_TEXT]: [text: string];
    [EEnterProgressEvents.UPDATE_BAR]: [progress: number];
    [EEnterProgressEvents.UPDATE_ISSUING]: [shown: boolean];
  }
}
