/*
 * Sets up the screens of the star activity to be pictured. A moment prepares its world if it needs
 * to, then opens a page or popup; some take further pictures on the way.
 */
import { Sky } from "server/features/starSky/sky";
import { stageStar } from "server/features/starSky/testing";
import type { Game } from "testing";
import { moments, type Moment } from "testing/moments";
import { rankRewards } from "./Scripts/ActLoveSkyConfig";

const PARTNER = 10_000_002;

/**
 * Stages the couple's star before the game opens the page, then hands over to the given steps.
 */
const withStar = (run: Moment["run"]): Moment => ({
  season: "qixi",
  prepare: (world, { uid }) => stageStar(world, uid, PARTNER, 35_000),
  async run(game: Game, picture) {
    await game.open("ActPage", { targetActId: 27 });
    await run(game, picture);
  },
});

export default moments({
  "ActPage ActLoveSky single": { season: "qixi", run: (game) => game.open("ActPage", { targetActId: 27 }) },
  "ActPage ActLoveSky named": withStar(async (game, picture) => {
    // The slow drag scrolls the page down to the switch between sky and rank before the first
    // picture.
    await game.drag("ActLoveSky/switch", { by: { y: 470 }, ms: 3000 });
    await picture("sky");
    await game.tap("星辰榜");
    await picture("rank", { toEnd: true });
  }),
  ActLoveSkyWide: withStar((game) => game.tap("查看星空")),
  ActLoveSkyRewardRecords: withStar((game) => game.open("ActLoveSkyRewardRecords", { act_id: 27 })),
  ActLoveSkyNameStar: {
    season: "qixi",
    // The popup needs a name that waits for the player, so the partner proposes it and nobody
    // confirms.
    async run(game) {
      stageStar(game.world, game.uid, PARTNER);
      game.world.part(Sky).propose(PARTNER, "小甜星", false);
      await game.open("ActLoveSkyNameStar");
    },
  },
  ActLoveSkyNameStarTip: (game) => game.open("ActLoveSkyNameStarTip"),
  ActLoveSkyShineStarTip: (game) => game.open("ActLoveSkyShineStarTip"),
  ActLoveSkyRule: (game) => game.open("ActLoveSkyRule"),
  // One rank's rewards are enough to show the layout.
  ActLoveSkyRewardPreview: (game) =>
    game.open("ActLoveSkyRewardPreview", { rewardArray: rankRewards.slice(0, 1) }),
});
