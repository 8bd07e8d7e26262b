/*
 * Builds the pictures for the end of a game and for replays, keyed by texture path. The replay
 * ring's dashes repeat every 74 on a circumference of about 295, so four of them close the circle
 * almost evenly.
 */
import * as kit from "tools/art/kit";
import { foxHead } from "tools/art/kit/heads";
import { circle } from "tools/art/kit/shapes";

/**
 * The room comes first, giving both emblems the same 420 by 280 frame; later layers cover earlier
 * ones.
 */
const emblem = (...layers: kit.Picture[]) => kit.stack(kit.room(420, 280), ...layers);

/** The death screen, and the controls of a replay. */
export default {
  "Texture/Ending/blown_up": emblem(
    kit.at(0, 0, kit.icon("collision", 280)),
    kit.at(0, 24, kit.turned(-8, kit.resized(220, foxHead(["shock", "oh"])))),
    kit.at(150, -70, kit.turned(16, kit.icon("dizzy", 76))),
  ),
  "Texture/Ending/mate_alive": emblem(
    kit.at(-110, 20, kit.faded(0.9, kit.turned(-10, kit.icon("ghost", 160)))),
    kit.at(60, 20, kit.resized(230, foxHead(["open", "laugh"]))),
    kit.at(165, -70, kit.icon("fire", 84)),
  ),
  "Texture/Ending/clan": kit.stack(kit.shield("purple"), kit.resized(70, kit.crest("lion"))),
  "Texture/Replay/ring": kit.picture(
    104,
    104,
    circle(
      52,
      52,
      47,
      "none",
      `stroke="#ffe873" stroke-width="7" stroke-linecap="round" stroke-dasharray="52 22"`,
    ),
  ),
} satisfies kit.Art;
