/*
 * Gathers the pictures of the pass into one table from texture path to picture. `passSkin` makes
 * the default look, whose pictures are spread in under `Texture/`, and the others are made here
 * with the kit.
 */
import * as kit from "tools/art/kit";
import { box } from "tools/art/kit/shapes";
import { passSkin } from "tools/art/passSkin";

/** What a season without a skin looks like. */
const plain = passSkin({
  sky: ["#2c2470", "#a983f2"],
  ground: "#55399e",
  color: "purple",
  horizon: "clouds",
  air: "stars",
  hero: "ringed-planet",
  trim: "star",
  doors: [kit.icon("framed-picture", 160), kit.cardBack()],
});

/**
 * The spread comes first, so a picture named below it would win over one of the skin's under the
 * same path.
 */
export default {
  ...Object.fromEntries(Object.entries(plain).map(([name, picture]) => [`Texture/${name}`, picture])),
  "Texture/veil": kit.veil("white"),
  "Texture/veil_low": kit.turned(180, kit.veil("white")),
  "Texture/ground": kit.picture(16, 16, box(0, 0, 16, 16, 0, "#fff"), [4, 4, 4, 4]),
  "Texture/shine": kit.picture(606, 136, box(0, 0, 606, 136, 40, "#fff6a8")),
  "Texture/pack_30": kit.resized(300, kit.chest("blue", "yellow", kit.heap(kit.coin, 6))),
  "Texture/pack_68": kit.resized(300, kit.chest("purple", "yellow", kit.heap(kit.diamond, 6))),
};
