/*
 * Draws the poster, the card back, the two banners and the nine mooncakes of the mid-autumn
 * activity. One table of fillings and colours drives all the cakes, and each cake yields both a
 * card front and an icon. The banners come from one function that is told whether the moon is
 * full.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, outlined, path, shaded, starPath } from "tools/art/kit/shapes";

const { at, icon, picture, stack, words } = kit;

/** The filling, the crust and its shade. */
const mooncakes = [
  ["莲蓉", "#f2b04e", "#cf8428"],
  ["豆沙", "#c9744a", "#98492c"],
  ["酥皮", "#ffe9b8", "#e3bd72"],
  ["五仁", "#d99a4e", "#a86a2a"],
  ["火腿", "#f08a62", "#c45a3a"],
  ["鲜肉", "#f7c98b", "#d6964e"],
  ["鲜花", "#ffb3cb", "#e57fa2"],
  ["冰皮", "#c4f0dc", "#7cc9ac"],
  ["流心", "#ffd93b", "#eda911"],
] as const;

/**
 * The cake is drawn twice, first in the shade colour and then 9 higher in the crust colour, so
 * that a dark edge shows below like the side of a thick cake.
 */
function mooncake([filling, crust, shade]: (typeof mooncakes)[number]): kit.Picture {
  // Twelve small circles sit 30 degrees apart around a disc. Their centres are about 27 apart and
  // each is 34 wide, so they overlap into a closed, scalloped rim. At y 85 the lowest point is 85
  // + 52 + 17 = 154, still within the picture of 160.
  const fluted = (y: number, fill: string) =>
    circle(80, y, 56, fill) +
    Array.from({ length: 12 }, (_, n) =>
      circle(80 + 52 * Math.cos((n * Math.PI) / 6), y + 52 * Math.sin((n * Math.PI) / 6), 17, fill),
    ).join("");
  // The ring is centred at y 76 like the upper layer, and has to move with it.
  const stamp = circle(80, 76, 49, "none", `stroke="${shade}" stroke-width="5"`);
  const cake = picture(160, 160, outlined(fluted(85, shade) + fluted(76, crust), 4) + stamp);
  return stack(cake, at(0, -4, words(filling, 37, "#fffdf4", 3.5)));
}

/**
 * The full moon brings a brighter sky, a stronger glow, a rabbit in front and a mooncake at the
 * side. Otherwise there is a crescent with a cloud, and the rabbit waits at the side.
 */
function night(isFull: boolean): kit.Picture {
  // The remainder scatters the stars without chance: their heights are 34, 71, 38, 75, 42 and 79,
  // the same each time the banner is drawn.
  const stars = [60, 130, 215, 440, 520, 590].map((x, n) =>
    path(starPath(x, 34 + ((n * 37) % 70), 9, 4), "#fff4c2"),
  );
  // Later shapes cover earlier ones, so the sky comes first, then the glow and the moon; the stars
  // are added after all three.
  const sky =
    shaded(["#1d2260", isFull ? "#8a5fc4" : "#4a4aa3"], (fill) => box(0, 0, 640, 230, 26, fill)) +
    glowing("#fff6c8", isFull ? 0.9 : 0.4, (fill) => circle(320, 115, 115, fill)) +
    (isFull
      ? circle(320, 108, 86, "#fff4c2")
      : path("M330 30a78 78 0 1 0 62 112a70 70 0 0 1 -62 -112Z", "#fff4c2"));
  return stack(
    picture(640, 230, sky + stars.join("")),
    isFull ? at(0, 36, icon("rabbit", 130)) : at(70, 58, icon("cloud", 110, 0)),
    at(-170, 52, icon(isFull ? "moon-cake" : "rabbit", 104)),
    at(190, 52, icon("teapot", 96)),
    at(-268, -30, icon("red-paper-lantern", 76)),
    at(272, -30, icon("red-paper-lantern", 76)),
  );
}

/**
 * The number in a mooncake's texture name is its place in the table plus one. The view looks icons
 * up by chip id, so the table must keep the order of the mooncake names there. A card front holds
 * the cake reduced to 132 on a panel of 160, while the icon is the cake at full size.
 */
export default {
  ...kit.poster({
    title: "中秋团圆夜",
    slogan: "兔邀赏明月",
    sky: ["#171c55", "#6d55b8"],
    ground: "#2c2a72",
    color: "purple",
    horizon: "roofs",
    air: "stars",
    light: "moon",
    hero: "rabbit",
    ornaments: ["moon-cake", "red-paper-lantern"],
  }),
  "Texture/card_back": stack(
    kit.panel("purple", 160, 160, 26),
    picture(160, 160, circle(80, 76, 52, "#fff4c2", `fill-opacity="0.35"`)),
    at(0, -4, icon("rabbit-face", 80)),
  ),
  "Texture/pic_1": night(false),
  "Texture/pic_2": night(true),
  ...Object.fromEntries(
    mooncakes.flatMap((cake, n) => [
      [
        `Texture/MoonCake/${n + 1}`,
        stack(kit.panel("yellow", 160, 160, 26), at(0, -3, kit.resized(132, mooncake(cake)))),
      ],
      [`Texture/MoonCake/Icon/${n + 1}`, mooncake(cake)],
    ]),
  ),
} satisfies kit.Art;
