/*
 * Describes the game's animations as data: limbs hold pictures with their hinge and place, and
 * movements list poses at times in seconds. Shared builders make the recurring kinds, such as
 * bursts that swell and fade, level upgrades and skeletons of a single limb. Poses refer to limbs
 * and pictures by plain strings, so a limb's name, its picture keys, the skins and the poses have
 * to agree. A pose names just the properties that it sets at its time. The default export gathers
 * the recipes under the paths of their skeletons.
 */
import * as kit from "tools/art/kit";
import { circle, outlined, path, starPath } from "tools/art/kit/shapes";
import { hinged, type Limb, type Movement, type SkeletonRecipe, type Skeletons } from "tools/skeleton/recipe";
import { barrel, building, carriage, seatTones } from "./drawings";

const { at, glow, icon, picture, room, stack, tones, twinkle, words } = kit;

type Poses = Movement["poses"];

/**
 * Paired with `seatTones` by index, so both lists need the same order and length.
 */
const SKINS = ["Green", "Red", "Blue", "Yellow"];
const LEVELS = [1, 2, 3, 4, 5];

const ring = (color: string, width = 7) =>
  picture(100, 100, circle(50, 50, 44, "none", `stroke="${color}" stroke-width="${width}"`));
const blast = (outer: string, inner: string) =>
  picture(
    140,
    140,
    outlined(path(starPath(70, 70, 64, 38, 10), outer), 3) + path(starPath(70, 70, 40, 22, 10), inner),
  );
const puff = (color: string) =>
  picture(56, 56, outlined(circle(28, 28, 24, color), 2.5) + circle(21, 20, 8, "#fff", `fill-opacity="0.5"`));
/**
 * A movement that wants to show such a limb names one of its pictures in the pose at 0.
 */
const hiddenLimb = (pictures: kit.Art): Limb => ({ hidden: true, pictures });
/**
 * Hinged at the middle of its width and near its lower edge, so that turning and stretching work
 * from the foot of the flame.
 */
const flame = hinged(32, 58, icon("fire", 64, 2));

interface Burst {
  seconds: number;
  /** Swells from nothing to this scale, and fades. */
  size: number;
  /** So many bits fly so far. */
  bits?: [count: number, reach: number];
  /** By the name of the animation: what swells, and what flies. */
  looks: Record<string, [core: kit.Picture, bit?: kit.Picture]>;
}

/**
 * Builds one movement per look, all on the same limbs: a core and `count` bits. Pictures are keyed
 * by the look's name, which is also the movement's name and the picture that its poses ask for.
 * Without `bits` there are no flying limbs, and a look may leave out its second picture; with
 * them, every look needs one.
 */
function burst({ seconds, size, bits: [count, reach] = [0, 0], looks }: Burst): SkeletonRecipe {
  const bits = Array.from({ length: count }, (_, index) => `bit${index}`);
  const pictures = (which: number) =>
    Object.fromEntries(Object.entries(looks).map(([name, look]) => [name, look[which]!]));
  // The core reaches 90 % of its size after 40 % of the time, then grows slowly while it fades.
  // With 0.5 s and size 0.85 that is 0.765 at 0.2 s, and 0.85 at the end. The list is in time
  // order within a limb, not as a whole.
  const poses = (look: string): Poses => [
    [0, { core: { picture: look, scale: [0.2, 0.2], alpha: 1 } }],
    [seconds * 0.4, { core: { scale: [size * 0.9, size * 0.9], alpha: 1 } }],
    [seconds, { core: { scale: [size, size], alpha: 0 } }],
    ...bits.flatMap((bit, index): Poses => {
      // Spreads the bits evenly around the circle, turned by 0.3 of a step, and lets the odd ones
      // fly three quarters as far. With 6 bits and a reach of 64, bit 0 flies at 18° to about (61,
      // 20), and bit 1 at 78° for a distance of 48.
      const [angle, far] = [(2 * Math.PI * (index + 0.3)) / count, reach * (index % 2 ? 0.75 : 1)];
      return [
        [0, { [bit]: { picture: look, move: [0, 0], scale: [0.4, 0.4] } }],
        [seconds * 0.45, { [bit]: { scale: [1, 1] } }],
        [seconds, { [bit]: { move: [far * Math.cos(angle), far * Math.sin(angle)], scale: [0, 0] } }],
      ];
    }),
  ];
  return {
    limbs: {
      ...Object.fromEntries(bits.map((bit) => [bit, hiddenLimb(pictures(1))])),
      core: hiddenLimb(pictures(0)),
    },
    movements: Object.fromEntries(
      Object.keys(looks).map((look) => [look, { seconds, easing: "quadOut", poses: poses(look) }]),
    ),
  };
}

/**
 * Names count from 1 while seats count from 0: "Explode" gives Explode1 for seat 0 up to Explode4
 * for seat 3.
 */
const bySeat = (name: string, look: (tone: (typeof seatTones)[number]) => [kit.Picture, kit.Picture]) =>
  Object.fromEntries(seatTones.map((tone, index) => [`${name}${index + 1}`, look(tone)]));

/** "Lv1", and from each level to the next. */
const upgrades = (first: Poses, grow: (level: number) => Poses): Record<string, Movement> =>
  Object.fromEntries(
    LEVELS.map((level) =>
      level > 1
        ? [`Lv${level - 1}toLv${level}`, { seconds: 1.4, poses: grow(level) }]
        : ["Lv1", { seconds: 0.1, poses: first }],
    ),
  );

/**
 * The keys "1" to "5" are the levels, and the poses of the base choose a house by them. The hinge
 * (90, 166) is the middle of the building's ground line, so a squashed house stays on the ground.
 */
const houses = (seat: number) =>
  Object.fromEntries(LEVELS.map((level) => [`${level}`, hinged(90, 166, building(level, seatTones[seat]!))]));

/**
 * The limb's own pictures are those of seat 2, and each skin replaces them under the same keys.
 * `grow` gets the level that is reached: Lv2toLv3 starts with picture "2" and swaps to "3" at 0.3
 * s while the house is squashed to 0.45 of its height. It then overshoots to 1.22 and settles at
 * 0.8 s.
 */
const base: SkeletonRecipe = {
  limbs: { house: { at: [0, -72], pictures: houses(2) } },
  skins: Object.fromEntries(SKINS.map((skin, seat) => [skin, { house: houses(seat) }])),
  movements: upgrades([[0, { house: { picture: "1" } }]], (level) => [
    [0, { house: { picture: `${level - 1}`, scale: [1, 1] } }],
    [0.3, { house: { picture: `${level}`, scale: [1.15, 0.45] } }],
    [0.5, { house: { scale: [0.92, 1.22] } }],
    [0.66, { house: { scale: [1.05, 0.95] } }],
    [0.8, { house: { scale: [1, 1] } }],
  ]),
};

/**
 * Each number is both the place across and part of the limb's name, as in "spark-70", so no number
 * may appear twice.
 */
const SPARKS = [-70, -34, 4, 40, 72];
/**
 * Shaped as a skin's entry; the limb below takes its default pictures out of the same shape, which
 * keeps the key "on" alike in both.
 */
const halo = (color: string) => ({ halo: { on: glow(220, color) } });

/**
 * Uses `upgrades` as the base does, so both skeletons have the same movement names and lengths and
 * can run side by side. "Lv1" has no poses here, which leaves the light hidden. The second pose of
 * a spark keeps it at nothing until its turn: the five start to grow at 0.25, 0.35, 0.45, 0.25 and
 * 0.35 s, and they travel 110 or 150 in turns.
 */
const baseLight: SkeletonRecipe = {
  limbs: {
    halo: { ...hiddenLimb(halo("#fff6c8").halo), additive: true },
    ...Object.fromEntries(
      SPARKS.map((x) => [`spark${x}`, { ...hiddenLimb({ on: twinkle(44) }), at: [x, -50] }]),
    ),
  },
  skins: Object.fromEntries(SKINS.map((skin, seat) => [skin, halo(seatTones[seat]!.light)])),
  movements: upgrades([], () => [
    [0, { halo: { picture: "on", alpha: 0 } }],
    [0.3, { halo: { alpha: 1 } }],
    [1, { halo: { alpha: 0 } }],
    ...SPARKS.flatMap((x, index): Poses => [
      [0, { [`spark${x}`]: { picture: "on", scale: [0, 0] } }],
      [0.25 + (index % 3) * 0.1, { [`spark${x}`]: { scale: [0, 0], move: [0, 0] } }],
      [0.8, { [`spark${x}`]: { scale: [1, 1] } }],
      [1.35, { [`spark${x}`]: { scale: [0, 0], move: [0, 110 + (index % 2) * 40] } }],
    ]),
  ]),
};

/**
 * The flash hangs on the barrel and is placed from there, so it follows the barrel's turn and
 * scale. In FaShe the barrel is squeezed to 0.7 of its length first, and the flash swells as the
 * barrel springs out to 1.15. In ChuXian the barrel swings from -80 past its rest to 10 before it
 * settles at 0.
 */
const gun: SkeletonRecipe = {
  limbs: {
    flash: {
      on: "barrel",
      at: [0, 112],
      ...hiddenLimb({ on: blast(tones.orange.body, tones.yellow.light) }),
    },
    barrel: { at: [0, 44], pictures: { barrel: hinged(42, 100, barrel) } },
    carriage: { at: [0, 30], pictures: { carriage } },
  },
  movements: {
    ChuXian: {
      seconds: 0.6,
      poses: [
        [0, { root: { scale: [0.6, 0] }, barrel: { turn: -80 } }],
        [0.25, { root: { scale: [0.95, 1.15] } }],
        [0.45, { barrel: { turn: 10 } }],
        [0.6, { root: { scale: [1, 1] }, barrel: { turn: 0 } }],
      ],
    },
    FaShe: {
      seconds: 0.5,
      poses: [
        [0, { barrel: { scale: [1, 1] }, flash: { picture: "on", scale: [0, 0], alpha: 1 } }],
        [0.08, { barrel: { scale: [1.25, 0.7] }, flash: { scale: [0, 0] } }],
        [0.17, { barrel: { scale: [0.88, 1.15] }, flash: { scale: [0.8, 0.8], alpha: 1 } }],
        [0.4, { barrel: { scale: [1, 1] }, flash: { scale: [0.95, 0.95], alpha: 0 } }],
      ],
    },
  },
};

/**
 * The limb is called "it" and the movement "animation", so the poses handed in must address "it".
 */
const single = (limb: Limb, movement: Movement): SkeletonRecipe => ({
  limbs: { it: limb },
  movements: { animation: movement },
});

/**
 * The last pose stands at half of the 0.3 s, and `returns` leaves the other half for the way back,
 * so that a repeat joins without a jump.
 */
const flicker = (part: kit.Picture) =>
  single(
    { pictures: { part } },
    {
      seconds: 0.3,
      returns: true,
      poses: [
        [0, { it: { scale: [1, 1], turn: -4 } }],
        [0.15, { it: { scale: [0.9, 1.15], turn: 4 } }],
      ],
    },
  );

/**
 * Passed on in shorthand below, so this constant's name is also the picture key in the poses; the
 * same goes for `flame`.
 */
const bindMark = stack(
  room(150, 84),
  at(0, -18, icon("revolving-hearts", 48)),
  at(0, 22, words("祸福同享", 30, "#ffc2d4")),
);

/**
 * `satisfies` checks the recipes against the type and still keeps the exact keys.
 */
export default {
  "Spine/base": base,
  "Spine/baseLight": baseLight,
  "Spine/gun": gun,
  "Spine/explode": burst({
    seconds: 0.5,
    size: 0.85,
    bits: [6, 64],
    looks: bySeat("Explode", ({ light, body }) => [blast(body, light), kit.resized(24, puff(light))]),
  }),
  "Spine/bindLight": burst({
    seconds: 0.8,
    size: 1.6,
    bits: [6, 84],
    looks: bySeat("FuHuo", ({ light }) => [ring(light), icon("sparkling-heart", 32, 1)]),
  }),
  "Spine/ripple": burst({ seconds: 0.45, size: 1.1, looks: { animation: [ring("#fff")] } }),
  "Spine/particles": burst({
    seconds: 0.6,
    size: 1,
    bits: [6, 52],
    looks: { animation: [glow(90), twinkle(24, tones.yellow.body)] },
  }),
  "Spine/smoke": burst({
    seconds: 0.9,
    size: 1.5,
    bits: [9, 130],
    looks: { animation: [blast(tones.red.body, tones.yellow.body), puff("#8a8496")] },
  }),
  "Spine/rampageStart": burst({
    seconds: 0.5,
    size: 1.1,
    bits: [6, 60],
    looks: { animation: [ring(tones.orange.body, 10), twinkle(26, tones.orange.light)] },
  }),
  "Spine/rampageEnd": burst({
    seconds: 0.4,
    size: 0.6,
    looks: { animation: [blast(tones.orange.body, "#fff")] },
  }),
  "Spine/fire": flicker(flame),
  "Spine/tailing": flicker(
    hinged(20, 0, picture(40, 110, path("M2 0H38L20 110Z", tones.orange.light, `fill-opacity="0.8"`))),
  ),
  "Spine/comeDown": single(hiddenLimb({ flame }), {
    seconds: 1.15,
    poses: [
      [0, { it: { picture: "flame", move: [0, 170], scale: [0.6, 1.3], alpha: 0 } }],
      [0.15, { it: { alpha: 1 } }],
      [0.4, { it: { move: [0, -12], scale: [0.8, 1.4] } }],
      [0.52, { it: { scale: [1.4, 0.8] } }],
      [0.8, { it: { scale: [1, 1.2] } }],
      [1.15, { it: { scale: [0.2, 0.2] } }],
    ],
  }),
  "Spine/double": single(hiddenLimb({ flame }), {
    seconds: 0.5,
    poses: [
      [0, { it: { picture: "flame", move: [0, -12], scale: [0, 0], alpha: 1 } }],
      [0.2, { it: { scale: [0.9, 1] } }],
      [0.45, { it: { scale: [0.45, 0.45], alpha: 1 } }],
      [0.5, { it: { alpha: 0 } }],
    ],
  }),
  "Spine/bindTrigger": single(hiddenLimb({ bindMark }), {
    seconds: 0.8,
    poses: [
      [0, { it: { picture: "bindMark", move: [0, -10], scale: [0.2, 0.2] } }],
      [0.16, { it: { scale: [1.1, 1.1] } }],
      [0.6, { it: { scale: [1, 1], alpha: 1 } }],
      [0.8, { it: { move: [0, 36], alpha: 0 } }],
    ],
  }),
} satisfies Skeletons;
