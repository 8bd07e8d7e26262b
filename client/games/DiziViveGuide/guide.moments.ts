/*
 * Opens the guide and takes a picture of each page after tapping its dot.
 */
import { moments } from "testing/moments";

export default moments({
  async VEzevGuidePopup(game, picture) {
    await game.open("VEzevGuidePopup");
    for (let page = 0; page < 5; page++) {
      await game.tap("toggleLayout/dot", { nth: page });
      await picture(`page ${page + 1}`);
    }
  },
});
