/*
 * Draws clan shields, crests, level flags, role labels and power torches, keyed by texture path.
 */
import * as kit from "tools/art/kit";

/**
 * Order is the file number: red is 1, dark is 10. Append only, or existing numbers change their
 * colour.
 */
const clanColors: kit.Color[] = [
  ..."red orange yellow green blue purple pink brown grey dark".split(" "),
] as kit.Color[];
/**
 * The same holds here: lion is 1, four-leaf-clover is 10.
 */
const clanCrests = [
  ..."lion fox eagle dragon-face wolf rocket crown fire crossed-swords four-leaf-clover".split(" "),
];

/** Pictures that are numbered from 1. */
function numbered<T>(path: string, all: readonly T[], draw: (one: T) => kit.Picture): kit.Art {
  // Passes the item alone, so the index can't reach an optional parameter of the drawing function.
  return Object.fromEntries(all.map((one, index) => [`${path}${index + 1}`, draw(one)]));
}

const role = (name: string, color: kit.Color) =>
  kit.stack(kit.pill(color, 96, 40), kit.words(name, 25, "#fff", 2));

export default {
  ...numbered("Texture/Team/team_bg_", clanColors, kit.shield),
  ...numbered("Texture/Team/team_icon_", clanCrests, kit.crest),
  ...numbered(
    "Texture/Team/team_level_",
    Array.from({ length: 20 }, (_, i) => i + 1),
    kit.levelFlag,
  ),
  "Texture/captain": role("队长", "red"),
  "Texture/subCaptain": role("副队长", "orange"),
  "Texture/elite": role("精英", "blue"),
  "Texture/TeamPowerLevel/level_0": kit.torch(0),
  "Texture/TeamPowerLevel/level_1": kit.torch(1),
  "Texture/TeamPowerLevel/level_2": kit.torch(2),
} satisfies kit.Art;
