/*
 * Sets up the scenes in which the chip activity's screens are pictured.
 */
import { holdChips } from "server/features/chips/testing";
import { moments } from "testing/moments";

export default moments({
  "ActPage ActCollectChip": {
    season: "may",
    async run(game, picture) {
      // Every cat has a count of at least 1, as combining needs all nine.
      holdChips(game.world, game.uid, [3, 2, 1, 2, 2, 4, 1, 2, 2]).combine();
      await game.open("ActPage", { targetActId: 18 });
      await picture("board");
      await game.tap("lottery/draw", { settle: false });
      // The tap did not wait for the draw to settle, so the clock is moved on by hand.
      await game.advance(4450);
      await picture("wheel", { toEnd: true });
    },
  },
  ActChipAskOrGive: {
    season: "may",
    async run(game) {
      // The second count belongs to chip 2 and matches the 3 passed to the popup.
      holdChips(game.world, game.uid, [0, 3]);
      await game.open("ActChipAskOrGive", { actId: 18, chipId: 2, count: 3 });
    },
  },
  ActChipCombineSuccess: (game) => game.open("ActChipCombineSuccess"),
  ActChipRule: (game) => game.open("ActChipRule"),
});
