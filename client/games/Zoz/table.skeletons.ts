/*
 * Describes the table's animated parts as recipes: limbs with their pictures, skins that exchange
 * pictures, and movements given as poses at points in time. The pictures are composed from the
 * kit's shapes when the module loads, and small helpers supply the swaying, the turning over and
 * the glow that recipes share. Limbs without pictures, such as "back", "front", "time" and
 * "speed", are bare bones for other things to hang on. The default export files each recipe under
 * its Spine path.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, outlined, path, starPath } from "tools/art/kit/shapes";
import { hinged, type Movement, type SkeletonRecipe, type Skeletons } from "tools/skeleton/recipe";
import { hidden } from "./hiddenLimbs";

const { at, icon, ink, picture, resized, room, stack, tones } = kit;

/**
 * The limb reaches its other pose at half the time and `returns` brings it back, so a sway of 2
 * seconds takes one second each way. The movement thus ends where it began and can repeat without
 * a jump.
 */
function sway(limb: string, seconds: number, one: object, other: object): Movement {
  return {
    seconds,
    returns: true,
    poses: [
      [0, { [limb]: one }],
      [seconds / 2, { [limb]: other }],
    ],
  };
}

/** Whatever follows the bones "back" and "front" turns over between these two times. */
function turnOver(from: number, to: number): Movement["poses"] {
  // For 0 to 0.24 the middle is 0.12, where both sides have no width and one can take over from
  // the other unseen. The front is held at zero width until then, and the height of 1.08 lifts the
  // card a little as it turns.
  return [
    [from, { back: { scale: [1, 1] }, front: { scale: [0, 1] } }],
    [(from + to) / 2, { back: { scale: [0, 1.08] }, front: { scale: [0, 1.08] } }],
    [to, { front: { scale: [1, 1] } }],
  ];
}

const glow = (size: number, color = "#fff3a0") =>
  picture(
    size,
    size,
    glowing(color, 1, (fill) => circle(size / 2, size / 2, size / 2, fill)),
  );

/**
 * The glow is a hidden limb, so it shows in Anim_Turn_01, which names its picture, and stays away
 * in Anim_TurnOver. The poses from turnOver move "back" and "front" while the others move "root"
 * and "glow", which is why both sets can start at 0 without getting in each other's way.
 */
const card: SkeletonRecipe = {
  limbs: { ...hidden({ glow: glow(300) }), back: {}, front: {} },
  movements: {
    Anim_TurnOver: { seconds: 0.24, poses: turnOver(0, 0.24) },
    Anim_Turn_01: {
      seconds: 0.9,
      poses: [
        ...turnOver(0, 0.24),
        [0, { root: { scale: [1, 1], move: [0, 0] }, glow: { picture: "glow", scale: [0, 0] } }],
        [0.25, { root: { scale: [1.2, 1.2] }, glow: { scale: [2.4, 2.4] } }],
        [0.7, { root: { scale: [1.15, 1.15] } }],
        [0.9, { root: { scale: [0, 0] } }],
      ],
    },
  },
};

const pileCard = (color: kit.Color) =>
  kit.turned(-8, stack(room(160, 190), resized(116, kit.cardBack(color))));
/**
 * Three cards, the lowest first: they lie 18, 9 and 0 down and a third of that to the side, 6, 3
 * and 0.
 */
const pileOf = (color: kit.Color) =>
  stack(room(180, 220), ...[18, 9, 0].map((down) => at(down / 3, down, pileCard(color))));

/**
 * In Anim_DealCard the pile stays put and just "top" slides off, fading between 0.26 and 0.36. The
 * first pose restores its place, turn and alpha, so that the next deal starts from the pile again.
 * A skin has to replace both limbs, or a card of the wrong colour would leave the pile.
 */
const pile: SkeletonRecipe = {
  limbs: { pile: { pictures: { pile: pileOf("purple") } }, top: { pictures: { top: pileCard("purple") } } },
  skins: { poni: { pile: { pile: pileOf("pink") }, top: { top: pileCard("pink") } } },
  movements: {
    Anim_In: {
      seconds: 0.3,
      easing: "backOut",
      poses: [
        [0, { root: { scale: [0, 0] } }],
        [0.3, { root: { scale: [1, 1] } }],
      ],
    },
    Anim_DealCard: {
      seconds: 0.36,
      poses: [
        [0, { top: { move: [0, 0], turn: 0, alpha: 1 } }],
        [0.26, { top: { move: [36, 40], turn: -24, alpha: 1 } }],
        [0.36, { top: { alpha: 0 } }],
      ],
    },
  },
};

/** A cat's head that looks out from behind a player's picture. */
function hood(color: kit.Color): kit.Picture {
  const { body, light } = tones[color];
  const ears = "M30 110L26 14L112 52ZM230 110L234 14L148 52Z";
  const whiskers = "M6 140L30 146M6 172L30 166M254 140L230 146M254 172L230 166";
  // The order matters: the head covers the inner ends of the whiskers, and the light insides of
  // the ears come last because the body colour would hide them.
  return picture(
    260,
    260,
    path(whiskers, "none", `stroke="${ink}" stroke-width="6" stroke-linecap="round"`) +
      outlined(path(ears, body) + circle(130, 140, 104, body), 6) +
      path("M42 76L40 34L80 52ZM218 76L220 34L180 52Z", light),
  );
}

/**
 * The hood hinges on (130, 140), the centre of the head's circle, so it rocks in place by 6
 * degrees to either side. Each skin's hood needs the same hinge, or the head would shift when the
 * skin changes.
 */
const marker: SkeletonRecipe = {
  limbs: {
    glow: { at: [0, 15], pictures: { glow: glow(380) } },
    hood: { at: [0, 15], pictures: { hood: hinged(130, 140, hood("orange")) } },
  },
  skins: { poni: { hood: { hood: hinged(130, 140, hood("pink")) } } },
  movements: { Anim_Anger: sway("hood", 0.9, { turn: -6 }, { turn: 6 }) },
};

/** Three arrows that chase each other clockwise. */
function arrows(color: string): kit.Picture {
  const shaft = path(
    "M87 145A274 274 0 0 1 395 42",
    "none",
    `stroke="${color}" stroke-width="20" stroke-linecap="round"`,
  );
  const tip = path(
    "M394 12L446 62L374 72Z",
    color,
    `stroke="${color}" stroke-width="10" stroke-linejoin="round"`,
  );
  // The same arrow is drawn at 0, 120 and 240 degrees around (310, 310), the middle of the square,
  // so the ring stays centred when it is turned.
  return picture(
    620,
    620,
    [0, 120, 240].map((turn) => `<g transform="rotate(${turn} 310 310)">${shaft}${tip}</g>`).join(""),
  );
}

/**
 * The arrows are drawn in white so that the colours of the poses can tint them; a darker picture
 * would dull the yellow and the orange. Anim_Usually changes just the alpha, and Anim_Invert also
 * swells the ring to 1.14.
 */
const ring: SkeletonRecipe = {
  limbs: { bone_Circle: { pictures: { arrows: arrows("#fff") } } },
  movements: {
    Anim_Usually: sway("bone_Circle", 2, { alpha: 0.7 }, { alpha: 0.95 }),
    Anim_SpeedUp: sway("bone_Circle", 0.6, { color: 0xffd93b }, { color: 0xff6a3d }),
    Anim_Invert: sway(
      "bone_Circle",
      0.9,
      { color: 0xffffff, scale: [1, 1] },
      { color: 0xffe14d, scale: [1.14, 1.14] },
    ),
  },
};

/**
 * Growing by the same amount all round turns one shape into nested outlines. At 17 the bulb's
 * radius is 71 and the tube is 82 high, starting at 39 instead of 56. The tube's left end stays at
 * 100, where the bulb covers it, so its width grows by 17 just once. Larger shapes must be drawn
 * first.
 */
const glassShape = (grow: number, fill: string) =>
  circle(80, 80, 54 + grow, fill) + box(100, 56 - grow, 394 + grow, 48 + grow * 2, 24 + grow, fill);

/** A thermometer that lies on its side; the liquid and the number hang on the bone "glass". */
const gauge: SkeletonRecipe = {
  limbs: {
    Bone_Fire: { at: [-180, 60], pictures: { fire: icon("fire", 170) } },
    bone_Smoke: { at: [250, 46], pictures: { smoke: icon("dashing-away", 84) } },
    glass: {
      pictures: {
        glass: picture(
          520,
          160,
          glassShape(17, ink) + glassShape(11, "#fffdf4") + glassShape(3, ink) + glassShape(0, "#6b5248"),
        ),
      },
    },
  },
  movements: {
    Anim_Kong: sway("glass", 2, { move: [0, 0] }, { move: [0, 3] }),
    Anim_Anger: {
      seconds: 0.24,
      returns: true,
      poses: [
        [0, { glass: { turn: -1.2 }, bone_Smoke: { move: [0, 0] }, Bone_Fire: { scale: [1, 1] } }],
        [0.12, { glass: { turn: 1.2 }, bone_Smoke: { move: [12, 8] }, Bone_Fire: { scale: [0.95, 1.12] } }],
      ],
    },
  },
};

const dial = (color: kit.Color) => picture(250, 88, kit.panel(color, 250, 88, 42).svg);
/**
 * "time" and "speed" are bones at the same spot, and Anim_Time makes just "speed" beat. That
 * movement also names the plate's red picture, which Anim_Kong leaves alone.
 */
const clock: SkeletonRecipe = {
  limbs: {
    plate: { pictures: { calm: dial("cream"), hurried: dial("red") } },
    bell: { at: [-104, 6], pictures: { bell: icon("alarm-clock", 100) } },
    time: { at: [34, 3] },
    speed: { at: [34, 3] },
  },
  movements: {
    Anim_Kong: sway("bell", 2, { turn: -3 }, { turn: 3 }),
    Anim_Time: {
      seconds: 0.75,
      returns: true,
      poses: [
        [0, { plate: { picture: "hurried" }, bell: { turn: -12 }, speed: { scale: [1, 1] } }],
        [0.37, { bell: { turn: 12 }, speed: { scale: [1.1, 1.1] } }],
      ],
    },
  },
};

/**
 * The bang's second pose at 0.18 holds it at no size until the paw has come down; without it the
 * star would grow from the very start. In the same way the pose at 0.7 holds both at full alpha,
 * so that the fading takes only the last 0.2 seconds.
 */
const strike: SkeletonRecipe = {
  limbs: {
    bang: {
      pictures: { bang: picture(300, 300, outlined(path(starPath(150, 150, 140, 84, 10), "#ffd93b"), 6)) },
    },
    paw: { pictures: { paw: icon("paw-prints", 220) } },
  },
  movements: {
    Anim_Out: {
      seconds: 0.9,
      poses: [
        [0, { paw: { scale: [2.6, 2.6], alpha: 0, turn: 30 }, bang: { scale: [0, 0] } }],
        [0.18, { paw: { scale: [0.8, 0.8], alpha: 1, turn: 0 }, bang: { scale: [0, 0] } }],
        [0.32, { paw: { scale: [0.9, 0.9] }, bang: { scale: [1.1, 1.1] } }],
        [0.7, { paw: { alpha: 1 }, bang: { alpha: 1 } }],
        [0.9, { paw: { alpha: 0 }, bang: { alpha: 0, scale: [1.3, 1.3] } }],
      ],
    },
  },
};

/**
 * Both limbs are hidden and each movement names one picture, so the arrow and the finger don't
 * appear together. The finger's place is repeated at 0.25 to keep it still while it fades in; it
 * then slides by 330 and fades out.
 */
const pointers: SkeletonRecipe = {
  limbs: hidden({
    arrow: kit.signButton("down", "yellow", 84),
    finger: icon("backhand-index-pointing-up", 170),
  }),
  movements: {
    Anim_Arrow: sway("arrow", 0.7, { picture: "arrow", move: [0, 0] }, { move: [0, 22] }),
    Anim_Finger: {
      seconds: 1.4,
      poses: [
        [0, { finger: { picture: "finger", move: [0, 0], alpha: 0 } }],
        [0.25, { finger: { move: [0, 0], alpha: 1 } }],
        [1.1, { finger: { move: [0, 330], alpha: 1 } }],
        [1.4, { finger: { alpha: 0 } }],
      ],
    },
  },
};

/**
 * `satisfies` checks the recipes against the type and still leaves the exact paths in the type of
 * the export.
 */
export default {
  "Spine/card": card,
  "Spine/pile": pile,
  "Spine/marker": marker,
  "Spine/ring": ring,
  "Spine/gauge": gauge,
  "Spine/clock": clock,
  "Spine/strike": strike,
  "Spine/pointers": pointers,
} satisfies Skeletons;
