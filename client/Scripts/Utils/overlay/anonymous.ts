import { GameStore } from "client/Scripts/Store/GameStore";

/** The name of every player in an anonymous classic game. */
export const ANONYMOUS = "拆弹专家";

export function isAnonymousGame(): boolean {
  return GameStore.isAnonymousMode;
}

/**
 * The anonymous name with the player's seat number as the viewer sees it; 0 for somebody who does not play.
 */
export function anonymousName(uid: number): string {
  return `${ANONYMOUS}${GameStore.getGamerSeat().findIndex((gamer) => gamer.uid === uid) + 1}`;
}
