/*
 * Takes a picture of each guide page, tapping its dot and letting the turn finish first.
 */
import { moments } from "testing/moments";

export default moments({
  async RodUroGuidePopup(game, picture) {
    await game.open("RodUroGuidePopup");
    for (const [nth, page] of ["goal", "subject", "challenge", "bomb"].entries()) {
      await game.tap("toggleLayout/dot", { nth });
      await game.advance(600);
      await picture(page);
    }
  },
});
