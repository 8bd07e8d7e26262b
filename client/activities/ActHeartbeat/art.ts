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
  "Texture/icon_heart2": kit.icon("red-heart", 30),
} satisfies kit.Art;
