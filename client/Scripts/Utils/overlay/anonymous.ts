import { services } from "client/FirstScene/scripts/services";

/** What everybody is called in classic games in which nobody is to know who plays. */
export const ANONYMOUS = "拆弹专家";

export function isAnonymousGame(): boolean {
  return "gameStore" in services && services.gameStore.isAnonymousMode;
}

/** With the seat that the viewer sees the player on; 0 for somebody who does not play. */
export function anonymousName(uid: number): string {
  return `${ANONYMOUS}${services.gameStore.getGamerSeat().findIndex((gamer) => gamer.uid === uid) + 1}`;
}
