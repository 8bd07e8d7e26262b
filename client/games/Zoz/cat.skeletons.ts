/*
 * Builds the skeleton of the table's cat and that of the calming hearts. A table of seven moods
 * drives the cat: each mood gives a looping idle movement, and each pair of neighbours gives a
 * change in both directions, while the explosion leads from the last mood to a dazed one. The
 * limbs start from the shared `cat()` skeleton and gain further eyes, mouths, signs and extras.
 * Poses address limbs and pictures by name, so a name in the mood table has to exist among the
 * limbs.
 */
import { headOf, icon, ink, picture, resized, words, type Picture } from "tools/art/kit";
import { box, circle, glowing, outlined, path, starPath } from "tools/art/kit/shapes";
import { cat } from "tools/skeleton/cat";
import { hinged, type LimbPose, type Movement, type Skeletons } from "tools/skeleton/recipe";

type Pose = Record<string, LimbPose>;

interface Mood {
  /**
   * Names a picture of the `eyes` limb, either one drawn below or one that comes with `cat()`.
   */
  eyes: string;
  mouth: string;
  /** What floats beside its head. */
  sign: string | null;
  /**
   * The colour given to the limbs in `FURRY`; it turns redder as the moods worsen.
   */
  tint: number;
  /**
   * The scale of the whole cat. `change` also compares it to tell the worse of two moods, so it
   * has to rise from row to row.
   */
  size: number;
  /** Degrees by which the ears are laid back. */
  ears: number;
  /** The further pictures that show, by limb. */
  extras: string[];
  /** Seconds of one breath. */
  breath: number;
  /** How far it trembles. */
  shake: number;
}

// oxfmt-ignore
const moods: Mood[] = [
  { eyes: "happy", mouth: "laugh", sign: "heart", tint: 0xffffff, size: 0.9, ears: 0, extras: [], breath: 2.4, shake: 0 },
  { eyes: "open", mouth: "oh", sign: "question", tint: 0xffffff, size: 0.94, ears: -6, extras: [], breath: 2, shake: 0 },
  { eyes: "bored", mouth: "flat", sign: "dots", tint: 0xfff0e6, size: 0.98, ears: 16, extras: [], breath: 1.6, shake: 0 },
  { eyes: "cross", mouth: "pout", sign: "vein", tint: 0xffd8cc, size: 1.02, ears: 22, extras: ["cheeks"], breath: 1.2, shake: 0 },
  { eyes: "cross", mouth: "teeth", sign: "vein", tint: 0xffb4a8, size: 1.07, ears: 28, extras: ["leftSteam", "rightSteam"], breath: 0.9, shake: 1.5 },
  { eyes: "glare", mouth: "hiss", sign: "vein", tint: 0xff8c88, size: 1.12, ears: 34, extras: ["leftSteam", "rightSteam", "bristles"], breath: 0.7, shake: 3 },
  { eyes: "blaze", mouth: "roar", sign: null, tint: 0xff6070, size: 1.18, ears: 40, extras: ["bristles", "flames", "fuse"], breath: 0.5, shake: 5 },
];

/**
 * `look` goes through this whole list, so an extra of the previous mood disappears when the new
 * mood lacks it.
 */
const EXTRAS = ["cheeks", "leftSteam", "rightSteam", "bristles", "flames", "fuse"];
/**
 * The limbs that take the tint; the eyes, the mouth and the sign keep their own colours.
 */
const FURRY = ["tail", "body", "leftPaw", "rightPaw", "leftEar", "rightEar", "head"];

const each = (limbs: string[], pose: (limb: string) => LimbPose): Pose =>
  Object.fromEntries(limbs.map((limb) => [limb, pose(limb)]));

/** All that a mood changes but the size. */
function look({ eyes, mouth, sign, tint, ears, extras }: Mood): Pose {
  // The ears come after the spread of `FURRY` and replace its whole entry for them, so they have
  // to repeat the colour. They turn in opposite directions: with 28, the left one turns by 28 and
  // the right one by -28.
  return {
    ...each(FURRY, () => ({ color: tint })),
    ...each(EXTRAS, (limb) => ({ picture: extras.includes(limb) ? limb : null })),
    leftEar: { color: tint, turn: ears },
    rightEar: { color: tint, turn: -ears },
    eyes: { picture: eyes },
    mouth: { picture: mouth },
    sign: { picture: sign },
  };
}

const sized = (x: number, y = x): Pose => ({ root: { scale: [x, y] } });

function idle(mood: Mood): Movement {
  const { breath, shake, size } = mood;
  // `way` is -1 at one end of a breath and 1 at the other. At 1 the body is 1.5 percent wider and
  // 2 percent lower, and the tail stands at 7 degrees; at -1 the tail stands at -15. A trembling
  // cat doesn't turn its head.
  const swing = (way: number): Pose => ({
    body: { scale: [1 + way * 0.015, 1 - way * 0.02] },
    head: { turn: shake ? 0 : way * 3 },
    tail: { turn: way * 11 - 4 },
    sign: { scale: [1 + way * 0.1, 1 + way * 0.1], turn: way * 6 },
    cheeks: { scale: [1 + way * 0.05, 1 + way * 0.08] },
    bristles: { scale: [1 + way * 0.04, 1 + way * 0.04] },
    flames: { scale: [1 - way * 0.04, 1 + way * 0.08] },
    fuse: { turn: way * 8 },
    ...each(["leftSteam", "rightSteam"], () => ({ scale: [1 + way * 0.25, 1 + way * 0.25] })),
  });
  // Eight steps put the root on alternating sides. With a breath of 0.9 and a shake of 1.5 it is
  // at -1.5 at the start and at 1.5 after 0.1125 seconds. With a shake of 0 it stays in the
  // middle.
  const tremble = Array.from({ length: 8 }, (_, step): Movement["poses"][number] => [
    (breath * step) / 8,
    { root: { move: [step % 2 ? shake : -shake, 0] } },
  ]);
  // The poses at time 0 stay separate because merging them by spread would let one replace
  // another's entry for the same limb: the swing of the head would drop its tint. The last swing
  // is listed at half the breath, and the way back is left to `returns`.
  return {
    seconds: breath,
    returns: true,
    poses: [[0, look(mood)], [0, sized(size)], [0, swing(-1)], [breath / 2, swing(1)], ...tremble],
  };
}

/** It jumps into a worse mood, and sinks into a better one. */
function change(from: Mood, to: Mood): Movement {
  // The sizes rise with the moods, so a larger size means a worse mood. On the way back the cat
  // doesn't leave the ground.
  const hop = to.size > from.size ? 46 : 0;
  // It starts at the old mood's size and ends at the new one's, the sizes that their idle
  // movements hold, so there is no jump in size at the joins. From the first mood to the second it
  // squashes to 1.008 by 0.756 before it stretches. The face and the tint switch at 0.18, at the
  // top of the hop.
  return {
    seconds: 0.32,
    poses: [
      [0, { ...look(from), root: { scale: [from.size, from.size], move: [0, 0] } }],
      [0.08, { root: { scale: [from.size * 1.12, from.size * 0.84], move: [0, 0] } }],
      [0.18, { ...look(to), root: { scale: [to.size * 0.93, to.size * 1.1], move: [0, hop] } }],
      [0.32, { root: { scale: [to.size, to.size], move: [0, 0] } }],
    ],
  };
}

/**
 * The explosion starts from the last row, so the hottest mood has to stay there.
 */
const furious = moods.at(-1)!;
/**
 * The first mood is the base because it has no extras: `look(dazed)` thereby takes away the
 * flames, the bristles and the fuse of the furious cat.
 */
const dazed: Mood = { ...moods[0]!, eyes: "shock", mouth: "oh", sign: "stars", tint: 0x6e6a78, ears: 44 };

/** It swells, bangs, and sits there sooty. */
const explosion: Movement = {
  seconds: 2.9,
  poses: [
    [0, { ...look(furious), flash: { picture: null }, burst: { picture: null } }],
    [0, { body: { scale: [1.18, 1.18] }, leftPuff: { picture: null }, rightPuff: { picture: null } }],
    [0.14, look(furious)],
    [0.14, { body: { scale: [1.65, 1.45] } }],
    [0.15, { flash: { picture: "flash", alpha: 1, scale: [1, 1] } }],
    [0.15, { burst: { picture: "burst", alpha: 1, scale: [0.9, 0.9], turn: -20 } }],
    [0.3, look(dazed)],
    [0.3, { body: { scale: [0.95, 0.85] } }],
    [0.36, { flash: { scale: [4.5, 4.5] }, burst: { scale: [2.5, 2.5], turn: 4 } }],
    [0.7, { burst: { alpha: 1 }, flash: { alpha: 0.9 } }],
    [
      0.7,
      each(["leftPuff", "rightPuff"], () => ({ picture: "puff", alpha: 1, move: [0, -60], scale: [1, 1] })),
    ],
    [1.1, { flash: { alpha: 0 }, burst: { alpha: 0, scale: [2.9, 2.9], turn: 10 } }],
    [1.5, { head: { turn: -7 }, sign: { turn: 0 } }],
    [2.2, { head: { turn: 7 }, leftPuff: { alpha: 0, move: [-150, 90], scale: [2, 2] } }],
    [2.4, { rightPuff: { alpha: 0, move: [150, 110], scale: [2, 2] } }],
    [2.9, { head: { turn: -4 }, sign: { turn: 40 } }],
  ],
};

// ---- its pictures

const stroke = (d: string, width = 6, fill = "none") =>
  path(d, fill, `stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`);

/** Draws the left half; the right one is its mirror. */
const pair = (width: number, height: number, left: string): Picture =>
  picture(width, height, `${left}<g transform="translate(${width} 0) scale(-1 1)">${left}</g>`);

/**
 * The left eye in the 180 by 80 space of `pair`; only the colour of the white differs between the
 * moods.
 */
const slanted = (white: string) => stroke("M14 28L64 46Q58 66 37 66Q12 64 14 28Z", 5, white);
/**
 * Added last in each pair that uses it, so that it lies over the upper edge of the eye.
 */
const brow = stroke("M8 16L68 40", 11);

/**
 * These are merged over the eyes of `cat()`, which has to supply `happy`, `open` and `shock`.
 * `pair` mirrors each drawing at the middle of its 180, so a pupil at 42 appears again at 138.
 */
const eyes = {
  bored: pair(
    180,
    80,
    stroke("M16 38H60Q60 60 38 60Q16 60 16 38Z", 5, "#fff") + circle(40, 47, 9, ink) + stroke("M11 37H65", 8),
  ),
  cross: pair(180, 80, slanted("#fff") + circle(42, 51, 10, ink) + brow),
  glare: pair(180, 80, slanted("#ffe94a") + box(36, 39, 7, 24, 4, ink) + brow),
  blaze: pair(180, 80, glowing("#fff08a", 1, (fill) => circle(40, 44, 36, fill)) + slanted("#fff") + brow),
};

/**
 * Draws an open mouth about x = 60 with its upper edge at 42, whatever its size. `hiss`, 66 by 38,
 * spans 27 to 93 across and ends at 80, while `roar` ends at 96. Both pictures measure 120 by 104,
 * so the upper lip stays in place when one replaces the other.
 */
function gaping(width: number, height: number): Picture {
  const [left, right, top, low] = [60 - width / 2, 60 + width / 2, 42, 42 + height];
  // A fang begins 1 above the upper edge and points 17 down, overlapping the lip's line.
  const fang = (x: number) => path(`M${x - 7} ${top - 1}h14l-7 17Z`, "#fff");
  const maw = `M${left} ${top}Q60 ${top - 6} ${right} ${top}Q${right + 4} ${low} 60 ${low}Q${left - 4} ${low} ${left} ${top}Z`;
  const tongue = `<ellipse cx="60" cy="${low - 10}" rx="${width / 4}" ry="8" fill="#ff8f7a"/>`;
  // The maw is filled, so it has to come before the tongue and the fangs.
  return picture(120, 104, stroke(maw, 5, "#7a1f24") + tongue + fang(left + 13) + fang(right - 13));
}

/**
 * Mouths for the moods from the third on; `laugh` and `oh` come with `cat()`.
 */
const mouths = {
  flat: picture(70, 40, stroke("M20 24H50", 6)),
  pout: picture(70, 44, stroke("M17 32Q35 12 53 32", 6)),
  teeth: picture(
    100,
    64,
    stroke("M16 26Q50 18 84 26Q94 52 80 52Q50 46 20 52Q6 52 16 26Z", 5, "#fff") +
      stroke("M13 38Q50 33 87 38M33 24V49M50 23V48M67 24V49", 3),
  ),
  hiss: gaping(66, 38),
  roar: gaping(92, 54),
};

/**
 * The mirrored half makes the cloud symmetrical, so one picture serves both sides of the head.
 */
const steam = pair(90, 80, outlined(circle(28, 44, 20, "#fff") + circle(45, 32, 24, "#fff"), 4, "#b9c4cf"));
const dots = picture(
  110,
  70,
  outlined(box(6, 6, 98, 54, 27, "#fff"), 5) + [32, 55, 78].map((x) => circle(x, 33, 7, ink)).join(""),
);
const tongues =
  "M230 420C90 420 20 340 34 230C50 256 62 262 72 262C50 190 70 130 104 84C108 124 122 146 140 156C140 90 180 40 232 8C228 64 262 96 296 140C318 120 330 96 334 68C386 130 398 200 386 262C402 256 416 240 426 220C444 340 370 420 230 420Z";
/**
 * The yellow flames are the same outline at 0.85. The shift by 35 and 62 brings its middle from
 * 230 to 230.5 and its foot from 420 to 419, so both share an axis and a base.
 */
const flames = picture(
  460,
  430,
  outlined(path(tongues, "#ff7a2e"), 5, "#c93a30") +
    path(tongues, "#ffd93b", `transform="translate(35 62) scale(0.85)"`),
);
/**
 * The cord begins at (40, 104), the point that `limbs` passes to `hinged`, so the fuse swings
 * about its foot.
 */
const fuse = picture(
  110,
  110,
  stroke("M40 104Q34 66 66 44", 10) +
    outlined(path(starPath(72, 38, 30, 13, 8), "#ffe94a"), 3) +
    circle(72, 38, 9, "#fff"),
);

/**
 * The limbs taken out by name are put back one by one in `limbs`, with the extras between them;
 * `house` keeps the rest, from which the paws, the mouth and the eyes are read.
 */
const { flash, tail, body, leftEar, rightEar, head, burst, leftPuff, rightPuff, ...house } = cat().limbs;
/**
 * Makes a limb that starts hidden and has one picture of its own name. `look` depends on that,
 * since it shows an extra by using the limb's name as the picture's.
 */
const extra = (name: string, on: string, at: [number, number], part: Picture) => ({
  [name]: { on, at, hidden: true, pictures: { [name]: part } },
});

/**
 * Object keys keep their order, and this is the order in which the skeleton receives its limbs:
 * flames and bristles before the body, the fuse before the head, the cheeks after it. A new limb
 * therefore needs its proper place, not just the end.
 */
const limbs = {
  flash: flash!,
  ...extra("flames", "body", [0, 0], hinged(270, 470, resized(540, flames))),
  ...extra(
    "bristles",
    "body",
    [0, 168],
    picture(380, 380, outlined(path(starPath(190, 190, 178, 132, 18), "#d8431f"), 6)),
  ),
  ...{ tail: tail!, body: body!, leftPaw: house["leftPaw"]!, rightPaw: house["rightPaw"]! },
  ...extra("fuse", "head", [0, 158], hinged(40, 104, fuse)),
  ...{ leftEar: leftEar!, rightEar: rightEar!, head: head! },
  ...extra(
    "cheeks",
    "head",
    [0, 36],
    pair(270, 90, circle(44, 45, 36, "#ff7a5c") + stroke("M38 10A36 36 0 0 0 54 80")),
  ),
  mouth: { ...house["mouth"], pictures: { ...house["mouth"]!.pictures, ...mouths } },
  eyes: { ...house["eyes"], pictures: { ...house["eyes"]!.pictures, ...eyes } },
  ...extra("leftSteam", "head", [-168, 112], steam),
  ...extra("rightSteam", "head", [168, 112], steam),
  sign: {
    on: "head",
    at: [142, 180] as const,
    hidden: true,
    pictures: {
      heart: icon("red-heart", 60),
      question: words("?", 92, "#ffd93b", 6),
      dots,
      vein: icon("anger-symbol", 80, 0),
      stars: icon("dizzy", 84, 0),
    },
  },
  ...{ burst: burst!, leftPuff: leftPuff!, rightPuff: rightPuff! },
};

/**
 * Seven moods give six steps and twelve movements. `slice(1)` shifts the index by one, so at index
 * 0 `worse` is the second mood and `moods[index]` the first, which gives `Anim_01to02` and, for
 * the way back, `Anim_Un_01to02`.
 */
const steps = moods.slice(1).flatMap((worse, index) => {
  // The fixed 0 suits up to nine moods; a tenth would make `09to010`.
  const name = `0${index + 1}to0${index + 2}`;
  return [
    [`Anim_${name}`, change(moods[index]!, worse)],
    [`Anim_Un_${name}`, change(worse, moods[index]!)],
  ];
});

/**
 * All hearts start at a height of 200 except the middle one, whose place is overridden with 300,
 * so the three form an arch.
 */
const heart = (x: number) => ({
  at: [x, 200] as const,
  pictures: { heart: resized(70, icon("green-heart")) },
});
/**
 * These have to match the limb keys of `Spine/calming`, because `each` makes the poses from them.
 */
const HEARTS = ["left", "middle", "right"];

/** The cat's head, `size` wide, with the eyes and mouth of those names. */
export const catHead = (eyes: string, mouth: string, size: number): Picture =>
  resized(size, headOf(limbs, [eyes, mouth]));

/**
 * The names count the moods from 1, so the idle movements run from `Anim_Loop_01` to
 * `Anim_Loop_07`. The hearts rise by 130 while they grow from 0.5 to 1.4, and they end at an alpha
 * of 0.4, not at 0.
 */
export default {
  "Spine/cat": {
    limbs,
    movements: {
      ...Object.fromEntries(moods.map((mood, index) => [`Anim_Loop_0${index + 1}`, idle(mood)])),
      ...Object.fromEntries(steps),
      Anim_Spawn: explosion,
    },
  },
  "Spine/calming": {
    limbs: { left: heart(-170), middle: { ...heart(0), at: [0, 300] }, right: heart(170) },
    movements: {
      animation: {
        seconds: 0.64,
        easing: "quadOut",
        poses: [
          [0, each(HEARTS, () => ({ move: [0, 0], scale: [0.5, 0.5], alpha: 1 }))],
          [0.64, each(HEARTS, () => ({ move: [0, 130], scale: [1.4, 1.4], alpha: 0.4 }))],
        ],
      },
    },
  },
} satisfies Skeletons;
