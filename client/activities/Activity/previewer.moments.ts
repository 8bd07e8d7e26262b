/*
 * Shows the reward previewer in three states: rewards just received, one of many kinds side by
 * side, and a scene next to coins. The rewards are built with the server's own goods helpers, so
 * they have the shape the server grants.
 */
import { TaskState } from "client/Scripts/Service/Constant";
import { goods } from "server/economy/rewards";
import { moments } from "testing/moments";

export default moments({
  "ActRewardPreviewer received": (game) =>
    game.open("ActRewardPreviewer", {
      rewardArray: [goods.coins(500), goods.diamonds(30)],
      taskState: TaskState.FINISHED,
      extra: { showDecoration: true },
    }),
  "ActRewardPreviewer every kind": (game) =>
    game.open("ActRewardPreviewer", {
      rewardArray: [
        ...[goods.propCard(1, 3), goods.giftCard(2001, 5), { ...goods.avatarBox(3111, 7), new: true }],
        ...[goods.title(10902), goods.ring(2), goods.bubble(11002, 30), goods.partyAnim(12001, 3)],
      ],
    }),
  "ActRewardPreviewer scene": (game) =>
    game.open("ActRewardPreviewer", { rewardArray: [goods.scene(4002, 7), goods.coins(200)] }),
});
