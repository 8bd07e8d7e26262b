/*
 * Draws the winter adventure's pictures: the poster set, the dice faces, the field inside the
 * ring, the cells and the piece.
 */
import * as kit from "tools/art/kit";
import { box, circle, path, shaded } from "tools/art/kit/shapes";

const { at, icon, picture, stack } = kit;

const cell = (color: kit.Color) => kit.panel(color, 80, 80, 22);
/**
 * Flakes step 18 to the right, from x 22 to 400 within the width of 424, and the remainder
 * scatters their heights: n = 4 gives x 94, y 56 and radius 3.
 */
const flakes = Array.from({ length: 22 }, (_, n) =>
  circle(22 + n * 18, 18 + ((n * 47) % 150), 2 + (n % 3), "#fff"),
);
const slope =
  shaded(["#5db8f0", "#d6f2ff"], (fill) => box(0, 0, 424, 315, 24, fill)) +
  flakes.join("") +
  path("M0 190Q110 150 220 186T424 176V291a24 24 0 0 1 -24 24H24a24 24 0 0 1 -24 -24Z", "#fff");

/**
 * POINTS names snow_3 and the pair card names link, so those keys must stay in step.
 */
export default {
  ...kit.poster({
    title: "冬日奇遇",
    slogan: "雪球大战 结伴赢好礼",
    sky: ["#3fb4e8", "#eafaff"],
    ground: "#1d86b8",
    color: "blue",
    horizon: "pines",
    air: "snow",
    hero: "penguin",
    ornaments: ["sled", "gloves"],
  }),
  ...kit.diceFaces(kit.tones.blue),
  "Texture/field": stack(
    picture(424, 315, slope),
    at(-150, -6, icon("evergreen-tree", 104)),
    at(150, 8, icon("snowman-without-snow", 104)),
    at(0, -8, icon("hut", 110)),
  ),
  "Texture/piece": icon("penguin", 68),
  "Texture/reward_cell": cell("white"),
  "Texture/reward_cell_active": cell("yellow"),
  "Texture/start_cell": cell("blue"),
  "Texture/start_cell_active": cell("orange"),
  "Texture/snow_3": stack(kit.room(160, 160), icon("snowflake", 132)),
  "Texture/link": icon("gloves", 92),
} satisfies kit.Art;
