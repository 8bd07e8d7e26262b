/*
 * Draws the activity's textures as a map from texture path to art: the poster, the cursor, the two
 * boxes in their states and the marks both lit and grey. The paths have to match the names that
 * the scripts build.
 */
import * as kit from "tools/art/kit";
import { marks } from "./Scripts/marks";

const { at, icon, room, stack } = kit;

/** A box on the bar, in its three states. */
function box(row: number, name: string): kit.Art {
  // The three states share this drawing and differ only in fading and in what lies on top.
  const gift = stack(room(124, 124), icon(name, 104));
  return {
    [`Texture/sign_task_disabled_${row}`]: stack(gift, at(38, 36, icon("locked", 44))),
    [`Texture/sign_task_receive_${row}`]: stack(
      gift,
      at(0, 42, stack(kit.pill("green", 104, 38), kit.words("可领取", 23))),
    ),
    [`Texture/sign_task_received_${row}`]: stack(
      kit.faded(0.55, gift),
      at(34, 34, kit.signButton("check", "green", 52)),
    ),
  };
}

export default {
  ...kit.poster({
    title: "心动印记",
    slogan: "新春遇上情人节 点亮五枚印记",
    sky: ["#d81f3c", "#ffb27a"],
    ground: "#a31432",
    color: "red",
    horizon: "roofs",
    air: "petals",
    hero: "heart-with-ribbon",
    ornaments: ["red-paper-lantern", "rose"],
  }),
  "Texture/icon_heart": icon("sparkling-heart", 160),
  "Texture/cursor": kit.turned(-90, kit.glyph("back", 40, "#f5604a")),
  ...box(1, "red-envelope"),
  ...box(2, "wrapped-gift"),
  ...Object.fromEntries(
    marks.flatMap(({ sight }, index) => {
      // Marks count from 0, boxes from 1. The grey mark is made from the lit one, so their shapes
      // agree.
      const mark = stack(kit.disc("pink", 104), at(0, -3, icon(sight, 70)));
      return [
        [`Texture/mark_${index}`, mark],
        [`Texture/mark_dark_${index}`, kit.grey(mark)],
      ];
    }),
  ),
} satisfies kit.Art;
