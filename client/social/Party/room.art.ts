/*
 * Draws the artwork of the party room and of the form and list around it, and exports it as one
 * record from texture path to picture. Small helpers build the repeated shapes: signs cut from
 * stroke data, round glass plates, and the set of looks that a microphone or an ear button needs.
 * Most entries stack a sign or an icon on such a plate, so later arguments of a stack belong on
 * top. The list of room types yields a badge and a tile for each type, which are spread into the
 * export at its end.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, path, shaded, starPath } from "tools/art/kit/shapes";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

const { at, glyph, icon, picture, stack, tones } = kit;

const NIGHT = "#160b33";

/** Strokes in a box of 24, as the kit's signs are. */
const strokes = {
  ...kit.voiceStrokes,
  lock: "M6.5 11h11v8.5h-11ZM8.7 11V8a3.3 3.3 0 0 1 6.6 0v3",
  sofa: "M6.5 11V8.5a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2V11M4 12.5a1.7 1.7 0 0 1 3.4 0V14h9.2v-1.5a1.7 1.7 0 0 1 3.4 0V17.5H4Z",
};

/**
 * Accepts the names of the kit's voice strokes as well as the lock and the sofa added above; a
 * misspelt name fails to compile.
 */
function sign(name: keyof typeof strokes, size: number, color = "#fff"): kit.Picture {
  return kit.penSign(strokes[name], size, color);
}

/** A see-through disc, which stands on every background. */
function glass(size: number, fill = NIGHT, opacity = 0.45, rim = 0): kit.Picture {
  const edge = `stroke="#fff" stroke-opacity="0.4" stroke-width="${rim}"`;
  // The radius gives way to the rim, because a stroke lies half outside its circle. With size 136
  // and rim 4 the radius is 66, and the stroke reaches 68, just the edge of the picture. A rim of
  // 0 leaves no outline.
  return picture(
    size,
    size,
    circle(size / 2, size / 2, (size - rim) / 2, fill, `fill-opacity="${opacity}" ${edge}`),
  );
}

/**
 * The device name goes into both the texture paths and the sign, so it must be a key of the
 * strokes too. Pressing darkens the disc: the off look goes from opacity 0.45 to 0.8.
 */
function deviceLooks(device: "mic" | "ear"): kit.Art {
  const on = (fill: string) => stack(glass(72, fill, 1), sign(device, 46));
  const off = (opacity: number) =>
    stack(glass(72, NIGHT, opacity), sign(device, 46), sign("slash", 46, tones.red.light));
  return {
    [`Texture/${device}_on`]: on(tones.green.shade),
    [`Texture/${device}_on_pressed`]: on("#37801a"),
    [`Texture/${device}_off`]: off(0.45),
    [`Texture/${device}_off_pressed`]: off(0.8),
    [`Texture/${device}_disabled`]: kit.faded(0.45, kit.grey(off(0.6))),
  };
}

/** A stage at night, under two spotlights. */
function room(): kit.Picture {
  // The beam is 40 wide at the top around `x` and 380 wide at its foot around `to`. For 70 and 330
  // it runs from 50 to 90 above the picture down to 140 to 520 at height 900.
  const spot = (x: number, to: number, color: string) =>
    path(
      `M${x - 20} -20L${to - 190} 900Q${to} 980 ${to + 190} 900L${x + 20} -20Z`,
      color,
      `fill-opacity="0.07"`,
    );
  const sparks = Array.from({ length: 34 }, (_, index) => {
    // Remainders scatter the stars without random numbers, so each run draws the same picture.
    // Index 3 gives x 849 % 750 = 99, y 140 + 357 = 497 and size 10.
    const [x, y, size] = [(index * 283) % 750, 140 + ((index * 419) % 900), 4 + (index % 4) * 2];
    return path(starPath(x, y, size, size / 2.6, 4), "#ffe98a", `fill-opacity="${0.2 + (index % 3) * 0.14}"`);
  });
  // The opaque backdrop must come first, since SVG paints later shapes over earlier ones.
  const svg =
    shaded(["#5a34b0", "#3b2385", "#23154f"], (fill) => box(0, 0, 750, 1624, 0, fill)) +
    glowing("#ff7ac0", 0.35, (fill) => circle(60, 420, 420, fill)) +
    glowing("#58c8ff", 0.3, (fill) => circle(720, 760, 440, fill)) +
    spot(70, 330, "#ffd6f0") +
    spot(680, 420, "#c8f0ff") +
    sparks.join("");
  return picture(750, 1624, svg);
}

/**
 * The order matters: a badge's number is its place here plus one, so Chat is room_type_1 and
 * RodUro is room_type_4. Inserting a type in the middle would shift the badges after it.
 */
const types = [
  ["Chat", "连麦聊", "purple", "studio-microphone"],
  ["FindMate", "找队友", "pink", "revolving-hearts"],
  ["DiziVive", DisplayNames.DiziVive, "blue", "game-die"],
  ["RodUro", DisplayNames.RodUro, "orange", "scissors"],
] as const;

/** For each type of room: its badge in the list, by its number, and its tile in the form. */
const ofTypes = types.flatMap(([type, name, color, emblem], index) => [
  [
    `Texture/room_type_${index + 1}`,
    stack(
      picture(164, 44, box(0, 0, 164, 44, 22, tones[color].light)),
      at(-57, 0, icon(emblem, 32)),
      at(16, 0, kit.words(name, 26, kit.ink, 0)),
    ),
  ],
  [`Texture/type_${type}`, stack(kit.panel(color, 160, 176, 26), at(0, -26, icon(emblem, 88)))],
]);

/**
 * The ring is drawn on 176 by 192, 16 more each way than the 160 by 176 tile of a room type.
 */
const chosen = stack(
  picture(176, 192, box(6, 6, 164, 180, 28, "none", `stroke="${tones.green.body}" stroke-width="9"`)),
  at(64, -72, kit.signButton("check", "green", 46)),
);

/**
 * The keys seat_empty and empty_seat are different pictures: the first shows the sofa, the second
 * a plus on pink.
 */
export default {
  "Texture/room": room(),
  "Texture/line": picture(64, 56, box(0, 0, 64, 56, 26, NIGHT, `fill-opacity="0.7"`), [28, 27, 28, 27]),
  "Texture/owner_tag": kit.pill("orange", 72, 36),
  "Texture/bell": stack(kit.room(38, 32), at(-3, 0, icon("bell", 30, 0))),
  "Texture/share": stack(glass(64), glyph("share", 38, "#fff", 0)),
  "Texture/gift": stack(glass(72, tones.pink.body, 1), icon("wrapped-gift", 50)),
  "Texture/setting": stack(glass(72), icon("gear", 48)),
  "Texture/emoji": stack(glass(72), icon("grinning-face-with-smiling-eyes", 48)),
  "Texture/emoji_placeholder": kit.faded(0.4, kit.grey(icon("slightly-smiling-face", 88))),
  ...deviceLooks("mic"),
  ...deviceLooks("ear"),

  "Texture/bg/seat_empty": stack(glass(136, "#fff", 0.14, 4), kit.faded(0.85, sign("sofa", 76))),
  "Texture/bg/empty_seat": stack(glass(136, tones.pink.body, 0.35, 4), glyph("plus", 60, "#fff", 0)),
  "Texture/bg/seat_forbid": stack(glass(136, NIGHT, 0.45, 4), kit.faded(0.6, sign("lock", 72))),
  "Texture/bg/mic_forbid": stack(glass(48, tones.red.body, 1, 3), sign("mic", 32), sign("slash", 32)),

  "Texture/card": kit.panel("cream"),
  "Texture/people": glyph("person", 30, "#b79a82", 0),
  "Texture/enter": kit.signButton("next", "green", 56),
  "Texture/clear": stack(kit.room(64, 64), glass(40, tones.grey.body, 1), glyph("close", 26, "#fff", 0)),
  "Texture/refresh": kit.signButton("refresh", "blue", 80),
  "Texture/chosen": chosen,
  "Texture/tool_setting": stack(kit.disc("blue", 116), icon("gear", 72)),
  "Texture/tool_music": stack(kit.disc("pink", 116), icon("headphone", 72)),
  ...Object.fromEntries(ofTypes),
} satisfies kit.Art;
