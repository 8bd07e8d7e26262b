/*
 * Draws the pictures of one activity's bundle: a poster set with hearts and clouds, and four icons
 * keyed by texture path. The poster is spread first, so an icon with the same key would replace
 * the poster's picture.
 */
import * as kit from "tools/art/kit";

export default {
  ...kit.poster({
    title: "心动天梯",
    slogan: "心为你动 携手登上云端",
    sky: ["#ff6f91", "#ffd9e4"],
    ground: "#c93a6b",
    color: "pink",
    horizon: "clouds",
    air: "bubbles",
    hero: "beating-heart",
    ornaments: ["ladder", "ring"],
  }),
  "Texture/icon_heart": kit.icon("beating-heart", 160),
  "Texture/icon_countdown": kit.stack(
    kit.room(160, 160),
    kit.disc("pink", 140),
    kit.at(0, -4, kit.icon("smiling-cat-with-heart-eyes", 100)),
    kit.at(-50, -48, kit.icon("stopwatch", 58)),
  ),
  "Texture/together": kit.stack(
    kit.room(170, 140),
    kit.at(0, 16, kit.icon("video-game", 124)),
    kit.at(40, -38, kit.icon("two-hearts", 64)),
  ),
  "Texture/icon_heart2": kit.icon("red-heart", 30),
} satisfies kit.Art;
