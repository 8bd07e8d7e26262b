/*
 * Draws the textures of the table, seats, effects and titles as vector pictures. Small builders
 * compose shapes, icons and words from the art kit, and the larger pictures are built once as
 * constants. The default export maps each texture path to its picture. Within a picture later
 * shapes cover earlier ones, so the order of the layers matters throughout.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, outlined, path, paw, shaded, starPath } from "tools/art/kit/shapes";

const { at, icon, ink, picture, resized, room, stack, tones, turned, words } = kit;

/**
 * The fill is `none`, so an open path such as the lightning stays a line; `more` adds further
 * attributes, such as an opacity.
 */
function stroke(d: string, color: string, width: number, more = ""): string {
  return path(d, "none", `stroke="${color}" stroke-width="${width}" stroke-linejoin="round" ${more}`);
}

/** The table top: only light and shade, so that it suits the cloth of every table skin. */
const felt = (() => {
  // The corner radius shrinks together with the inset, which keeps nested ovals parallel. An inset
  // of 16 gives a box of 868 by 682 with radius 324. `drop` moves the oval down without resizing
  // it.
  const oval = (inset: number, drop: number, fill: string, more = "") =>
    box(inset, inset + drop, 900 - inset * 2, 714 - inset * 2, 340 - inset, fill, more);
  const line = (color: string, width: number) => `stroke="${color}" stroke-width="${width}"`;
  // The shadow ends at 18 + 710 = 728, just inside the height of 730. The rim is three strokes on
  // nearly the same oval: ink of 30 under brown of 21 leaves 4.5 of ink showing on either side,
  // and the light stroke sits 4 higher as a highlight.
  return picture(
    900,
    730,
    oval(2, 16, "#000", `fill-opacity="0.2"`) +
      glowing("#ffffff", 0.42, (fill) => oval(16, 0, fill)) +
      oval(16, 0, "none", line(ink, 30)) +
      oval(16, 0, "none", line(tones.brown.body, 21)) +
      oval(16, -4, "none", line(tones.brown.light, 8)) +
      oval(48, 0, "none", `${line("#fff", 3)} stroke-opacity="0.25" stroke-dasharray="12 10"`),
  );
})();

/** The odds of a bomb: green to red over the 292 degrees that the pointer sweeps. */
const gauge = (() => {
  // Zero degrees points straight up and angles grow clockwise, because y grows downwards. At -146
  // degrees the point is about (38.8, 101.3), at the lower left.
  const spot = (degrees: number) =>
    `${64 + 45 * Math.sin((degrees * Math.PI) / 180)} ${64 - 45 * Math.cos((degrees * Math.PI) / 180)}`;
  // Four arcs of 73 degrees make up the 292: green runs from -146 to -73, red from 73 to 146. Each
  // stays below a half circle, so the large-arc flag is 0. A different sweep needs the step and
  // the start changed together.
  const arcs = (["green", "yellow", "orange", "red"] as const).map((color, index) =>
    stroke(`M${spot(index * 73 - 146)}A45 45 0 0 1 ${spot(index * 73 - 73)}`, tones[color].body, 15),
  );
  // The arcs cover radii 37.5 to 52.5, so a cream margin remains inside the disc of 59.
  const dial = circle(64, 64, 64, ink) + circle(64, 64, 59, tones.cream.light) + arcs.join("");
  return stack(picture(128, 128, dial), at(0, 36, icon("bomb", 34)));
})();

/**
 * Both rings share the radius 61. The groove of 17 reaches out to 69.5, just within the picture,
 * and shows 3.5 on either side of a centred ring of 10.
 */
const ring = (color: string, width: number) =>
  picture(140, 140, circle(70, 70, 61, "none", `stroke="${color}" stroke-width="${width}"`));

const tag = (text: string, color: kit.Color) => stack(kit.pill(color, 80, 36), words(text, 25, "#fff", 1.2));
/**
 * `size` changes only the disc; the mark has to be made to fit by the caller.
 */
const coin = (color: kit.Color, mark: kit.Picture, size = 44) => stack(kit.disc(color, size), mark);

/** What is owed, as pans. It sits beside the face of the seat that it is laid over. */
const owed = (count: number) =>
  stack(
    room(152, 112),
    at(-22, 4, kit.pill("red", 106, 46)),
    at(-52, 2, icon("cooking", 48)),
    at(-6, 3, words(`x${count}`, count > 9 ? 28 : 36, tones.yellow.light, 3)),
  );

/**
 * The stars share one centre and go from largest to smallest, since a larger one drawn later would
 * hide the others. The outermost leaves 8 to the edge, which gives the outline room.
 */
const burst = picture(
  320,
  320,
  outlined(path(starPath(160, 160, 152, 96, 11), tones.red.body), 5) +
    path(starPath(160, 160, 118, 74, 11), tones.orange.body) +
    path(starPath(160, 160, 80, 50, 11), tones.yellow.light),
);

/**
 * Three overlapping circles of one opaque white merge into a single cloud without seams. They stay
 * 2 clear of the left, top and right edges.
 */
const puff = picture(
  96,
  80,
  circle(28, 48, 26, "#fff") + circle(52, 32, 30, "#fff") + circle(70, 52, 24, "#fff"),
);

/** The fox's arm, reaching down from above the screen with its pad open. */
const arm = picture(
  300,
  700,
  outlined(box(60, -20, 180, 520, 0, "#ff8a2a") + circle(150, 545, 142, "#ff8a2a"), 6) +
    box(200, 0, 40, 400, 0, "#e2601c", `fill-opacity="0.5"`) +
    outlined(box(44, 384, 212, 40, 20, tones.green.body), 5) +
    box(60, 390, 180, 9, 4, tones.green.light) +
    circle(150, 552, 126, "#fffaf0") +
    `<g transform="rotate(180 150 556)">${paw(150, 556, 200, tones.pink.body)}</g>`,
  [0, 10, 0, 330],
);

/**
 * The zigzag runs from 672 up to 0, the full height of its picture, and is not closed. It is
 * stroked three times, 30, 14 and 5 wide, each narrower line on top, to give a glow with a white
 * core. Its x stays within 28 and 70, so even the widest stroke fits into 100.
 */
const bolt = "M50 672L26 560L70 470L28 370L74 270L30 170L66 84L50 0";

/**
 * The words are shifted by 8 from the centre of the ribbon; the width is passed in because the
 * texts differ in length.
 */
const headline = (text: string, color: kit.Color, width: number) =>
  stack(kit.ribbon(color, width, 104), at(0, -8, words(text, 48)));

const notice = (text: string) => stack(kit.shadePlate(0.55, 460, 84), words(text, 36));

/**
 * The spread adds `owed_1` to `owed_11`, as `i` starts at 0; from 10 on the count is set at 28
 * instead of 36 to fit its second digit. A higher count has no picture here. `satisfies` checks
 * the entries against `kit.Art` while keeping their exact keys.
 */
export default {
  "Texture/Table/felt": felt,
  "Texture/Table/gauge": gauge,
  "Texture/Table/pointer": picture(
    24,
    96,
    outlined(path("M12 6L17 48H7Z", tones.red.body) + circle(12, 48, 7, tones.red.body), 3),
  ),
  "Texture/Table/marker": picture(36, 26, outlined(path("M4 3H32L18 21Z", tones.red.body), 3)),
  "Texture/Table/marker_plate": kit.pill("red", 80, 44),
  "Texture/Table/counter": coin("blue", icon("abacus", 38), 60),
  "Texture/Table/no_cards": notice("手牌已经用光啦"),
  "Texture/Table/no_cards_dead": notice("你已出局，观战中"),

  "Texture/Seat/ring_groove": ring(ink, 17),
  "Texture/Seat/ring": ring("#fff", 10),
  "Texture/Table/clock": stack(
    room(150, 84),
    at(10, 0, kit.pill("cream", 130, 62)),
    at(-36, 0, icon("alarm-clock", 76)),
  ),
  "Texture/Seat/clock": coin("yellow", room(1, 1), 50),
  "Texture/Seat/arrow": picture(
    72,
    76,
    outlined(
      shaded([tones.yellow.light, tones.orange.body], (fill) => path("M36 6L66 40H49V70H23V40H6Z", fill)),
      4,
    ),
  ),
  "Texture/Seat/left": tag("离开", "grey"),
  "Texture/Seat/auto": tag("托管", "blue"),
  "Texture/Seat/mate": tag("队友", "green"),
  "Texture/Seat/team_1": tag("红队", "red"),
  "Texture/Seat/team_2": tag("紫队", "purple"),
  "Texture/Seat/mic": coin("green", icon("studio-microphone", 28)),
  "Texture/Seat/look": coin("white", icon("eyes", 36), 52),
  "Texture/Seat/super": coin("purple", icon("crown", 30)),
  "Texture/Seat/super_used": kit.grey(coin("grey", icon("crown", 30))),
  "Texture/Seat/pick_1": coin("orange", words("1", 48), 72),
  "Texture/Seat/pick_2": coin("blue", words("2", 48), 72),
  "Texture/Seat/out": turned(-14, stack(room(110, 70), words("出局", 40))),
  ...Object.fromEntries(Array.from({ length: 11 }, (_, i) => [`Texture/Seat/owed_${i + 1}`, owed(i + 1)])),

  "Texture/Effect/burst": burst,
  "Texture/Effect/bang": turned(-8, stack(room(220, 140), words("轰!", 104))),
  "Texture/Effect/puff": puff,
  "Texture/Effect/spot": picture(
    64,
    64,
    glowing("#ffffff", 1, (fill) => circle(32, 32, 32, fill)),
  ),
  "Texture/Effect/spark": picture(48, 48, path(starPath(24, 24, 24, 7, 4), "#fff")),
  "Texture/Effect/bolt": picture(
    100,
    672,
    stroke(bolt, tones.purple.body, 30, `stroke-opacity="0.6"`) +
      stroke(bolt, tones.yellow.body, 14) +
      stroke(bolt, "#fff", 5),
  ),
  "Texture/Effect/bomb": icon("bomb", 320),
  "Texture/Effect/ball": icon("crystal-ball", 440),
  "Texture/Effect/fox_shocked": kit.foxHead(["shock", "oh"]),
  "Texture/Effect/fox_happy": kit.foxHead(["happy", "laugh"]),
  "Texture/Effect/arm": arm,

  "Texture/Title/TurnSelf": stack(
    room(560, 220),
    at(0, -48, resized(150, kit.foxHead(["happy", "laugh"]))),
    at(0, 52, headline("轮到你了", "orange", 460)),
  ),
  "Texture/Title/mate_put_back": headline("队友把炸弹放在了", "blue", 600),
  "Texture/Title/mate_saved_you": headline("队友帮你拆除了炸弹", "green", 640),
  "Texture/Title/you_put_back": headline("你把炸弹放在了", "orange", 560),
} satisfies kit.Art;
