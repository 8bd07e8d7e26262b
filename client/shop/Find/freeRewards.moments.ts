/*
 * Brings the reward and invitation views into the states to be pictured. An entry is either a
 * function that opens its view, or an object whose `prepare` sets up the server world for its
 * `run`. Entries that need several pictures call `picture` with a name at each stage.
 */
import { MoneyTaskStatus } from "client/Scripts/Service/Constant";
import { LEVEL_REWARDS } from "client/Scripts/Service/freeRewards";
import { BOTS } from "server/bots";
import { Bounties } from "server/features/freeRewards/bountyRoutes";
import { LevelClaims } from "server/features/freeRewards/levelRoutes";
import { Referrals } from "server/features/referrals/referrals";
import { moments } from "testing/moments";

export default moments({
  async FlipCard(game, picture) {
    await game.open("FlipCard");
    // Time is moved on here and after the tap, so that the picture shows the cards after they have
    // moved.
    await game.advance(3000);
    await picture("dealt");
    await game.tap("Card_2");
    await game.advance(3000);
    await picture("won");
  },
  async MoneyReward(game, picture) {
    await game.open("MoneyReward");
    await picture("offered");
    // The second task is completed on the server only after the first picture, so that one still
    // shows it open.
    game.world.part(Bounties).tasksOf(game.uid)[1]!.status = MoneyTaskStatus.Completed;
    await game.tap("coinTask/action");
    await picture("taken");
  },
  LevelReward: (game) => game.open("LevelReward"),
  LevelRewardAlert: (game) => game.open("LevelRewardAlert", LEVEL_REWARDS[5]!.reward),
  LevelRewardFinishAlert: {
    prepare(world, { uid }) {
      // Every level is claimed beforehand, which is the state this alert is about.
      for (const { level } of LEVEL_REWARDS) world.part(LevelClaims).add(uid, level);
    },
    run: (game) => game.open("LevelRewardFinishAlert"),
  },
  InviteFriendPage: { run: (game) => game.open("InviteFriendPage"), toEnd: true },
  InviteRewardAlert: (game) => game.open("InviteRewardAlert"),
  InviteFriendRule: (game) => game.open("InviteFriendRule"),
  "InviteFriend older": (game) => game.open("InviteFriend"),
  async "InviteFriend with the host's friends"(game) {
    // Must come before the view opens, so that it finds the changed platform.
    Object.defineProperty(game.services.platform, "isTencent", { value: true });
    await game.open("InviteFriend");
  },
  MyInviteListAlert: {
    prepare(world, { uid }) {
      const referrals = world.part(Referrals);
      // Five bots are brought in first. Of these, 11 and 12 have then played a game, 14 has been
      // reminded, and 10 and 13 stay as they came, so the list shows different states.
      for (const bot of BOTS.slice(10, 15)) referrals.bring(uid, bot);
      for (const bot of BOTS.slice(11, 13)) referrals.countGame(bot);
      referrals.remind(uid, BOTS[14]!);
    },
    run: (game) => game.open("MyInviteListAlert", 52),
  },
});
