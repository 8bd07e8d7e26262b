/** The `state` of a player in either game. */
export enum Presence {
  Online = 1,
  /** The server moves for the player. */
  Hosted = 2,
}

/** The text of the badge on a player who has left or is played for; empty for one who is there. */
export function absenceOf(gamer: { isForceQuit: boolean; state: number } | undefined): string {
  if (gamer?.isForceQuit) return "离线";
  return gamer?.state === Presence.Hosted ? "超时" : "";
}
