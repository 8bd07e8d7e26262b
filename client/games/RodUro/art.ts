/*
 * Draws the game's pictures from shapes, icons and words and exports them by texture path. Small
 * pictures are composed into larger ones with stack, where a later part lies over an earlier one,
 * and at shifts a part from its usual place. Repeated forms such as plates, switches and tags come
 * from helper functions, so a change there alters several textures together.
 */
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import * as kit from "tools/art/kit";
import { box, circle, glowing, outlined, path, paw, shaded, starPath } from "tools/art/kit/shapes";

const { at, disc, glyph, icon, ink, picture, room, stack, tones, turned, words } = kit;

/** Green baize in a wooden rim, under a lamp. */
function table(): kit.Picture {
  const [width, height, round] = [690, 650, 270];
  // A box moved in by the same amount on each side, with its corner radius reduced alike so that
  // the rims run parallel. inset(34) is 622 wide and 552 high with a radius of 236. The 30 taken
  // off the height leaves a strip at the bottom for the table's edge and shadow.
  const inset = (by: number, fill: string, more = "") =>
    box(by, by, width - by * 2, height - 30 - by * 2, round - by, fill, more);
  // Painted from back to front: shadow, edge, wood, baize, lamplight, dashed line, paw. Moving a
  // part changes what it covers.
  const svg =
    box(0, 30, width, height - 30, round, "#150a2e", `fill-opacity="0.4"`) +
    box(2, 18, width - 4, height - 30, round, ink) +
    box(7, 23, width - 14, height - 40, round, tones.brown.shade) +
    inset(2, ink) +
    shaded([tones.brown.light, tones.brown.body], (fill) => inset(7, fill)) +
    inset(30, ink) +
    shaded(["#17706b", "#1f8f7e"], (fill) => inset(34, fill)) +
    glowing("#9dffd2", 0.4, (fill) => circle(width / 2, 300, 270, fill)) +
    inset(58, "none", `stroke="#fff" stroke-opacity="0.2" stroke-width="3" stroke-dasharray="14 12"`) +
    paw(width / 2, 290, 220, "#0c4f4d", `opacity="0.2"`);
  return picture(width, height, svg);
}

/**
 * The box keeps 6 units free on each side, which leaves room for the outline.
 */
const cushion = picture(
  170,
  56,
  outlined(
    shaded([tones.red.body, tones.red.shade], (fill) => box(6, 6, 158, 44, 22, fill)),
    4,
  ),
);

/**
 * The border is 4 wide and centered on the box's edge, so it reaches 2 beyond the 68 and just fits
 * the 72 of the picture.
 */
const plate = (fill: string, edge: string) =>
  picture(72, 72, box(2, 2, 68, 68, 24, fill, `stroke="${edge}" stroke-width="4"`), [30, 30, 30, 30]);

/**
 * The burst comes first and the name last, so the name stays readable over the bomb, the scissors
 * and the card.
 */
const logo = stack(
  room(640, 320),
  at(
    0,
    -52,
    picture(
      216,
      216,
      outlined(path(starPath(108, 108, 102, 80, 14), tones.orange.body), 4) +
        circle(108, 108, 76, tones.yellow.light),
    ),
  ),
  at(8, -62, icon("bomb", 150)),
  at(170, -44, turned(70, icon("scissors", 110))),
  at(-168, -46, turned(-14, kit.resized(84, kit.cardBack("purple")))),
  at(0, 70, words(DisplayNames.RodUro, 116, "#ffd93b", 11)),
);

function soundSwitch(mark: "sound" | "music", isOn: boolean): kit.Picture {
  // The off state greys this base before the bar is laid on, so the bar stays red. Both are 68
  // across, which keeps the bar centered on the disc.
  const base = stack(disc(isOn ? "blue" : "grey", 68), at(0, -2, glyph(mark, 44)));
  const bar = outlined(path("M18 14L53 49L49 53L14 18Z", tones.red.body), 2.5);
  return isOn ? base : stack(kit.grey(base), picture(68, 68, bar));
}

/**
 * Turned by 12 degrees, the plate of 146 by 66 needs about 157 by 95, which the room of 170 by 100
 * gives it.
 */
const stamp = turned(
  -12,
  stack(
    room(170, 100),
    picture(146, 66, box(3, 3, 140, 60, 12, "#d8342bee", `stroke="#fff" stroke-width="5"`)),
    words("淘汰", 44, "#fff", 0),
  ),
);

const tag = (color: kit.Color, text: string) => stack(kit.pill(color, 76, 34), words(text, 22, "#fff", 2));

/**
 * The check with satisfies holds the entries to kit.Art but keeps the exact keys in the type.
 * Renaming a key changes the path under which the picture is exported.
 */
export default {
  "Texture/table": table(),
  "Texture/cushion": cushion,
  "Texture/spotlight": picture(
    160,
    160,
    glowing("#ffe98a", 1, (fill) => circle(80, 80, 80, fill)),
  ),
  "Texture/plate": plate("#26154cee", "#7d62c9"),
  "Texture/banner": plate("#1d1040e6", "#ffc94d"),
  "Texture/slot": picture(
    94,
    131,
    box(2, 2, 90, 127, 12, "#00000040", `stroke="#ffffff30" stroke-width="3"`),
  ),
  "Texture/ring": picture(80, 80, circle(40, 40, 35, "#ffffff22", `stroke="#fff" stroke-width="5"`)),
  "Texture/heart": icon("red-heart", 34, 1.5),
  "Texture/hand": kit.resized(24, kit.cardBack("purple")),
  "Texture/out": stamp,
  "Texture/absent": kit.pill("red", 84, 38),
  "Texture/safe": icon("grinning-cat-with-smiling-eyes", 150),
  "Texture/exploded": icon("collision", 190),
  "Texture/logo": logo,
  "Texture/start": words("游戏开始", 124, "#fff", 12),
  "Texture/vacant": stack(
    picture(
      120,
      120,
      circle(60, 60, 56, "#ffffff14", `stroke="#ffffff66" stroke-width="4" stroke-dasharray="12 9"`),
    ),
    picture(64, 64, paw(32, 32, 60, "#fff", `opacity="0.3"`)),
  ),
  "Texture/leader": tag("orange", "队长"),
  "Texture/ready": kit.pill("green", 116, 36),
  "Texture/check": glyph("check", 24),
  "Texture/audio_on": soundSwitch("sound", true),
  "Texture/audio_off": soundSwitch("sound", false),
  "Texture/bgm_on": soundSwitch("music", true),
  "Texture/bgm_off": soundSwitch("music", false),
  "Texture/rule": kit.signButton("question", "orange", 68),
  "Texture/title_over": stack(
    room(520, 260),
    at(0, -46, icon("trophy", 164)),
    at(0, 70, words("游戏结束", 96, "#ffd93b", 10)),
  ),
  "Texture/title_out": stack(
    room(520, 260),
    at(0, -46, icon("crying-cat", 164)),
    at(0, 70, words("你被淘汰了", 88, "#cfe6ff", 10)),
  ),
} satisfies kit.Art;
