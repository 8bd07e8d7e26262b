import { GameStore } from "client/Scripts/Store/GameStore";

/** What everybody is called in classic games in which nobody is to know who plays. */
export const ANONYMOUS = "拆弹专家";

export function isAnonymousGame(): boolean {
  return GameStore.isAnonymousMode;
}

/** With the seat that the viewer sees the player on; 0 for somebody who does not play. */
export function anonymousName(uid: number): string {
  return `${ANONYMOUS}${GameStore.getGamerSeat().findIndex((gamer) => gamer.uid === uid) + 1}`;
}
