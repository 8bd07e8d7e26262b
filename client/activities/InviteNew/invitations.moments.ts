/*
 * Sets up scenes of the invitation page and its popups and takes named pictures of them. A scene
 * that needs data fills the world in `prepare`, and `run` then opens the view and moves through
 * it; the plain functions only open a popup.
 */
import { RewardType } from "client/Scripts/Service/ActReward";
import { bringNewcomers } from "server/features/referrals/testing";
import { moments } from "testing/moments";

export default moments({
  InviteNew: {
    // Four newcomers and one reported share give the page some progress to show.
    prepare(world, { uid }) {
      bringNewcomers(world, uid, 4);
      world.report(uid, "shared", {});
    },
    // The order matters: each drag goes on from where the last one ended, so "rank" is taken after
    // 930 + 1200 = 2130 units of dragging.
    async run(game, picture) {
      await game.open("InviteNew");
      await picture("bags");
      await game.drag("InviteNew/scroller", { by: { y: 930 }, ms: 3000 });
      await picture("boxes");
      await game.drag("InviteNew/scroller", { by: { y: 1200 }, ms: 3000 });
      await picture("rank");
      await game.tap("tabbar/tab1");
      await picture("officer");
      await game.drag("InviteNew/scroller", { by: { y: 700 }, ms: 3000 });
      await picture("officer's end");
    },
  },
  InviteNewExplain: (game) => game.open("InviteNewExplain"),
  InviteRankRewards: (game) => game.open("InviteRankRewards"),
  // The reward comes in as the popup's parameter, so the world needs no preparation.
  InviteRewardPreview: (game) =>
    game.open("InviteRewardPreview", { reward: { type: RewardType.AvatarBox, id: 3125, days: 7 } }),
  InviteeList: {
    prepare: (world, { uid }) => bringNewcomers(world, uid, 4),
    run: (game) => game.open("InviteeList"),
  },
});
