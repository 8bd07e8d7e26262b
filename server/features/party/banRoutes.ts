/*
 * Lets the reviewer read a player's record and punish room owners. A punishment is stored with its
 * time, and `isBanned` then decides whether the owner's rooms close or just hear a warning.
 */
import { punishments, violations } from "client/social/Report/Scripts/penalties";
import { Refusal, type Routes } from "server/feature";
import { Bans, REVIEWER } from "./bans";
import { Rooms } from "./rooms";

export const routes: Routes = {
  "/risk_api/get_ban_record": ({ world, uid, fields }) => {
    checkReviewer(uid);
    return { record_array: world.part(Bans).of(fields.whole("target_uid")) };
  },

  /** Anything but a warning closes the player's rooms. */
  "/risk_api/ban_user": ({ world, uid, fields }) => {
    checkReviewer(uid);
    const [target, punish, ban_type] = [
      fields.whole("target_uid"),
      fields.text("punish"),
      fields.text("ban_type"),
    ];
    if (!punishments.has(punish) || !violations.includes(ban_type)) throw new Refusal(400, "参数错误");
    const [bans, rooms] = [world.part(Bans), world.part(Rooms)];
    // Stored before the loop, since `isBanned` reads these records. A warning also closes the
    // rooms while an earlier ban still runs.
    bans.of(target).push({ ban_timestamp: world.calendar.seconds, punish, ban_type });
    for (const room of rooms.list().filter(({ owner }) => owner === target)) {
      if (bans.isBanned(target)) rooms.close(room, "违规封禁");
      else room.say({ msgContent: `本房间因${ban_type}收到警告，请文明交流` });
    }
    return {};
  },
};

function checkReviewer(uid: number): void {
  if (uid !== REVIEWER) throw new Refusal(403, "没有权限");
}
