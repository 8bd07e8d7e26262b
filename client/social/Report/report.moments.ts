/*
 * Stages the report dialog for the reviewer, with one earlier warning on the first bot's record to
 * show.
 */
import { BOTS } from "server/bots";
import { Bans, REVIEWER } from "server/features/party/bans";
import { moments } from "testing/moments";

export default moments({
  ReportParty: {
    uid: REVIEWER,
    prepare(world) {
      // About 4.6 days before the world's present.
      const ban_timestamp = world.calendar.seconds - 400_000;
      world.part(Bans).of(BOTS[0]!).push({ ban_timestamp, punish: "警告", ban_type: "道具交易" });
    },
    run: (game) => game.tap("审核"),
  },
});
