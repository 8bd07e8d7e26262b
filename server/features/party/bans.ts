import { punishments } from "client/social/Report/Scripts/penalties";
import type { BanRecord } from "client/social/Report/Scripts/ApiReport";
import { DAY_SECONDS } from "server/calendar";
import { PerPlayer } from "server/perPlayer";

/** Who signs in as this player may punish the owners of rooms. */
export const REVIEWER = 10_000_099;

/** What reviewers have decided about each player, oldest first. */
export class Bans extends PerPlayer<BanRecord[]> {
  protected create(): BanRecord[] {
    return [];
  }

  isBanned(uid: number): boolean {
    const end = ({ ban_timestamp, punish }: BanRecord) =>
      ban_timestamp + punishments.get(punish)! * DAY_SECONDS;
    return this.of(uid).some((record) => end(record) > this.world.calendar.seconds);
  }
}
