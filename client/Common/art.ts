/*
 * Builds the shared pictures as one object that maps a texture path to a picture drawn by the kit.
 * Most entries are a single kit call; numbered series, the level pictures and the default table
 * are made as smaller objects first and spread into the export. With equal paths the later entry
 * wins, so the place of a spread matters once names overlap. The closing type check makes sure
 * that the values are pictures, but it can't tell whether a path is the one a screen asks for.
 */
import * as kit from "tools/art/kit";
import { levelPictures } from "./artOfLevels";
import font_left_card from "./Data/tableSkin/font_left_card.json";
import font_player_card from "./Data/tableSkin/font_player_card.json";

/**
 * The place in the list becomes the file number: red is team_bg_1 and dark is team_bg_10. Add new
 * colours at the end, since one put in the middle would give another picture to each number after
 * it. Splitting yields plain strings, so the cast silences the compiler and a misspelt colour is
 * not caught by it.
 */
const clanColors: kit.Color[] = [
  ..."red orange yellow green blue purple pink brown grey dark".split(" "),
] as kit.Color[];
/**
 * Numbered in the same way, from lion as team_icon_1 to four-leaf-clover as team_icon_10. The
 * number of a crest is independent of the number of a colour, so the two lists may differ in
 * length.
 */
const clanCrests = [
  ..."lion fox eagle dragon-face wolf rocket crown fire crossed-swords four-leaf-clover".split(" "),
];

/** Pictures that are numbered from 1. */
function numbered<T>(path: string, all: readonly T[], draw: (one: T) => kit.Picture): kit.Art {
  // The index starts at 0, hence the 1 added: the first item of "Texture/Team/team_bg_" gets the
  // path ending in 1. The drawing function is called with the item alone; handed straight to map
  // it would also receive the index, which could land in an optional parameter of a kit function.
  // An empty list gives an empty object.
  return Object.fromEntries(all.map((one, index) => [`${path}${index + 1}`, draw(one)]));
}

/**
 * Drawn once here under short names; the export puts "Texture/DefaultScene/" before each of them.
 * The two imported font descriptions go in under their own names, which the kit receives as keys.
 */
const table = kit.tableSkin(
  { cloth: "green", buttons: "orange", cards: "red" },
  { font_left_card, font_player_card },
);

/** Pictures that every screen may use. */
export default {
  "Texture/panel": kit.panel(),
  "Texture/panel_white": kit.panel("white"),
  "Texture/panel_orange": kit.panel("orange"),
  "Texture/panel_blue": kit.panel("blue"),
  "Texture/sheet": kit.tab("cream"),
  "Texture/veil": kit.veil(),
  "Texture/line": kit.shadePlate(0.14, 8, 2, 0),
  "Texture/popup": kit.framed("orange"),
  "Texture/popup_blue": kit.framed("blue"),
  "Texture/well": kit.well(),
  "Texture/input": kit.well("white"),
  "Texture/row": kit.row(),
  "Texture/row_cream": kit.row("cream"),
  "Texture/row_yellow": kit.row("yellow"),
  "Texture/shade": kit.shadePlate(),
  /** Under lines that fly over the scene, which give it their colour. */
  "Texture/danmu": kit.picture(
    60,
    54,
    `<rect width="60" height="54" rx="27" fill="#fff"/>`,
    [28, 26, 28, 26],
  ),
  /** Covers the window under a dialog. */
  "Texture/mask": kit.curtain(),
  "Texture/bubble": kit.bubble(),
  "Texture/bubble_green": kit.bubble("green"),
  "Texture/ribbon": kit.ribbon(),
  "Texture/ribbon_blue": kit.ribbon("blue"),
  "Texture/tab_on": kit.tab("orange"),
  "Texture/tab_off": kit.tab("brown"),

  "Texture/button_orange": kit.button("orange"),
  "Texture/button_green": kit.button("green"),
  "Texture/button_blue": kit.button("blue"),
  "Texture/button_red": kit.button("red"),
  "Texture/button_grey": kit.button("grey"),
  "Texture/button_orange_small": kit.button("orange", 100, 60),
  "Texture/button_green_small": kit.button("green", 100, 60),
  "Texture/button_grey_small": kit.button("grey", 100, 60),
  "Texture/disc_orange": kit.disc("orange"),
  "Texture/disc_green": kit.disc("green"),
  "Texture/disc_blue": kit.disc("blue"),
  "Texture/disc_white": kit.disc("white"),
  "Texture/close": kit.signButton("close", "red", 72),
  "Texture/back": kit.signButton("back", "orange", 80),
  "Texture/plus": kit.signButton("plus", "green", 48),
  "Texture/help": kit.signButton("question", "blue", 60),
  "Texture/next": kit.glyph("next"),

  "Texture/checkbox_on": kit.checkbox(true),
  "Texture/checkbox_off": kit.checkbox(false),
  "Texture/toggle_on": kit.toggle(true),
  "Texture/toggle_off": kit.toggle(false),
  "Texture/bar": kit.barGroove(),
  "Texture/bar_green": kit.barFill("green"),
  "Texture/bar_orange": kit.barFill("orange"),
  "Texture/bar_blue": kit.barFill("blue"),
  "Texture/knob": kit.disc("white", 52),

  "Texture/pill": kit.pill(),
  "Texture/pill_cream": kit.pill("cream"),
  "Texture/pill_green": kit.pill("green"),
  "Texture/dash": kit.picture(12, 12, `<circle cx="6" cy="6" r="6" fill="#fff"/>`, [5, 5, 5, 5]),
  "Texture/dot": kit.badge(28, 28),
  "Texture/badge": kit.badge(52, 38),
  "Texture/coin": kit.coin(),
  "Texture/diamond": kit.diamond(),
  "Texture/team_coin": kit.coin(64, "purple"),
  "Texture/star": kit.icon("star"),
  "Texture/account_app": kit.icon("mobile-phone", 56),
  "Texture/account_mini_game": kit.icon("video-game", 56),
  "Texture/lock": kit.icon("locked"),
  "Texture/bomb": kit.icon("bomb", 96),
  "Texture/gift": kit.icon("wrapped-gift", 96),
  "Texture/medal_gold": kit.medal("yellow"),
  "Texture/medal_silver": kit.medal("grey"),
  "Texture/medal_bronze": kit.medal("brown"),
  "Texture/avatar_default": kit.avatar("cat-face"),
  "Texture/avatar_ring": kit.ring(),
  "Texture/avatar_ground": kit.avatarGround(),
  ...numbered("Texture/Team/team_bg_", clanColors, kit.shield),
  ...numbered("Texture/Team/team_icon_", clanCrests, kit.crest),
  ...numbered(
    "Texture/Team/team_level_",
    Array.from({ length: 20 }, (_, i) => i + 1),
    kit.levelFlag,
  ),
  ...levelPictures,
  "Texture/TeamPowerLevel/level_0": kit.torch(0),
  "Texture/TeamPowerLevel/level_1": kit.torch(1),
  "Texture/TeamPowerLevel/level_2": kit.torch(2),
  "Texture/rays": kit.rays(),
  "Texture/glow": kit.glow(),

  /** The table that every player has. */
  ...Object.fromEntries(Object.entries(table).map(([name, one]) => [`Texture/DefaultScene/${name}`, one])),
  "Texture/Card/card_back": kit.cardBack(),
  "Texture/background": kit.sky(),
  "Texture/table": kit.table(),
} satisfies kit.Art;
