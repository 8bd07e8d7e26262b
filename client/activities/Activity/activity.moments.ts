/*
 * Lists the states in which the activity views are shown, each under its own name. Most entries
 * open a view on a prepared game; the sample entries share one helper and differ in the activity
 * they open and in toEnd. Entries that need a special state change the world first and open the
 * view last, so that it is drawn from the changed state.
 */
import { BOTS } from "server/bots";
import { Programme } from "server/features/activities/programme";
import { winGames } from "server/features/activities/testing";
import { Referrals } from "server/features/referrals/referrals";
import { moments, type Moment } from "testing/moments";
import { CHORES, FAIR, openSample, sampleSeason, UNKNOWN, WEEK } from "client/preview/PosterKit/testing";

const sample = (id: number, toEnd = false): Moment => ({
  prepare: sampleSeason,
  run: (game) => openSample(game, id),
  toEnd,
});

export default moments({
  ActivityPop: { season: "qixi", upTo: "greeted", run: (game) => game.until("ActivityPop/go") },
  "TabRoot in season": { season: "halloween", run() {} },
  "ActPage task list": sample(CHORES, true),
  "ActPage check-in list": sample(WEEK),
  "ActPage rank and shop": sample(FAIR, true),
  "ActPage without a body": sample(UNKNOWN),
  "ActPage over": {
    season: "qixi",
    async run(game) {
      const programme = game.world.part(Programme);
      // With its last day set to yesterday the season is already over when the page opens.
      programme.lastDay = game.world.calendar.today - 1;
      await game.open("ActPage");
    },
  },
  ActFriendList: (game) => game.open("ActFriendList", { actId: 1, chipId: 1, isAsk: true }),
  async ActInviteList(game) {
    const { world, uid } = game;
    // The index doubles as the number of games won: 30_000_002 gets 0, BOTS[0] gets 1 and BOTS[20]
    // gets 2, so the list shows invitees at different points.
    for (const [games, invitee] of [30_000_002, BOTS[0]!, BOTS[20]!].entries()) {
      world.part(Referrals).bring(uid, invitee);
      winGames(world, invitee, games);
    }
    await game.open("ActInviteList", { actId: 1 });
  },
  "ActInviteList empty": (game) => game.open("ActInviteList", { actId: 1 }),
});
