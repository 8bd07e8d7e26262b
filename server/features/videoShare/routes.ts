import { goods, grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";

const REWARD = goods.coins(100);

/** The first video of a game that a player shares in a day is rewarded. */
class VideoShares extends PerPlayer<{ shared: boolean }> {
  protected override readonly lasts = "today";

  protected create() {
    return { shared: false };
  }
}

export const routes: Routes = {
  "/user/get_tiktok_share_state": ({ world, uid }) => world.part(VideoShares).of(uid),
  "/user/tiktok_share": ({ world, uid }) => {
    const today = world.part(VideoShares).of(uid);
    if (today.shared) throw new Refusal(500, "今日已领取分享奖励");
    today.shared = true;
    grant(world, uid, REWARD);
    world.report(uid, "shared", {});
    return {};
  },
};
