/*
 * Describes a cat as a skeleton recipe: limbs with joints and SVG pictures, and three movements
 * that pose them. A coat supplies the colours from which the fur is drawn. Movements refer to
 * limbs and pictures by plain keys, so a renamed key must change on both sides. Limb places count
 * upwards from the parent's joint, while points inside a picture count downwards from its top left
 * corner.
 */
import { ink } from "../art/kit/palette";
import { circle, glowing, outlined, path, shaded, starPath } from "../art/kit/shapes";
import { picture, type Picture } from "../art/picture";
import { hinged, type LimbPose, type SkeletonRecipe } from "./recipe";

/** A cat's colours: its fur from light to dark, and the pale parts. */
export interface Coat {
  /**
   * The body is shaded with all three. The head's shading leaves out the darkest, which draws its
   * stripes instead.
   */
  fur: [light: string, body: string, shade: string];
  pale: string;
}

const ginger: Coat = { fur: ["#ffc45c", "#ff9f2e", "#e97c14"], pale: "#fff3d9" };
/**
 * Most pictures hand this width to `outlined`; the tail adds it to both sides of its stroke by
 * itself.
 */
const line = 6;
const blush = "#ff8f7a";
/** What the fur looks like after a bang. */
const soot = 0x6e5d58;

/** The cat of the house, sitting. Its joints and moods are the same in every coat. */
export function cat(coat = ginger): SkeletonRecipe {
  // The body's joint, 105, 186 in its picture, is the middle of its base, so scaling squashes the
  // body against the ground and carries the limbs that hang on it along. Pictures without `hinged`
  // turn around their middle. The hidden limbs have no picture at rest; `explode` gives them one.
  return {
    limbs: {
      flash: { at: [0, 130], hidden: true, pictures: { flash: flash() } },
      tail: { on: "body", at: [62, 30], pictures: { tail: hinged(28, 178, tail(coat)) } },
      body: { pictures: { body: hinged(105, 186, body(coat)) } },
      leftPaw: { on: "body", at: [-36, 8], pictures: { paw: paw(coat) } },
      rightPaw: { on: "body", at: [36, 8], pictures: { paw: paw(coat) } },
      leftEar: { on: "head", at: [-72, 120], pictures: { ear: hinged(50, 92, ear(coat)) } },
      rightEar: { on: "head", at: [72, 120], pictures: { ear: hinged(50, 92, mirrored(ear(coat))) } },
      head: { on: "body", at: [0, 142], pictures: { head: hinged(130, 176, head(coat)) } },
      mouth: { on: "head", at: [0, 36], pictures: { smile: smile(), laugh: laugh(), oh: oh() } },
      eyes: {
        on: "head",
        at: [0, 76],
        pictures: { open: eyes(), closed: closedEyes(), happy: happyEyes(), shock: shockedEyes() },
      },
      burst: { at: [0, 140], hidden: true, pictures: { burst: burst() } },
      leftPuff: { at: [-64, 270], hidden: true, pictures: { puff: puff() } },
      rightPuff: { at: [64, 290], hidden: true, pictures: { puff: puff() } },
    },
    movements: { idle, happy, explode },
  };
}

/**
 * Two breaths in 4 seconds: the body is lowest at 1 and 3, and the added return closes the loop at
 * 4. The later rows start at 0 again because they fill other tracks. They blink twice, for 0.12
 * and 0.1 seconds, and flick an ear in between. The ear's key at 2.3 keeps it still until then;
 * without it the ear would creep towards 14 from the start.
 */
const idle: SkeletonRecipe["movements"][string] = {
  seconds: 4,
  returns: true,
  poses: [
    [0, { body: { scale: [1, 1] }, head: { turn: -2, move: [0, 0] }, tail: { turn: -12 } }],
    [1, { body: { scale: [1.02, 0.975] }, head: { move: [0, -2] }, tail: { turn: 7 } }],
    [2, { body: { scale: [1, 1] }, head: { turn: 3, move: [0, 0] }, tail: { turn: -12 } }],
    [3, { body: { scale: [1.02, 0.975] }, head: { move: [0, -2] }, tail: { turn: 7 } }],
    [0, { eyes: { picture: "open" }, leftEar: { turn: 0 } }],
    [2.3, { eyes: { picture: "closed" }, leftEar: { turn: 0 } }],
    [2.42, { eyes: { picture: "open" }, leftEar: { turn: 14 } }],
    [2.56, { eyes: { picture: "closed" }, leftEar: { turn: 0 } }],
    [2.66, { eyes: { picture: "open" } }],
  ],
};

/**
 * Two hops in a second, with the left paw thrown out in the first and the right paw in the second.
 * The right paw's key at 0.5 holds it in place through the first hop. Both paws hang on the body,
 * so their moves come on top of its 34 upwards.
 */
const happy: SkeletonRecipe["movements"][string] = {
  seconds: 1,
  returns: true,
  poses: [
    [0, { eyes: { picture: "happy" }, mouth: { picture: "laugh" }, tail: { turn: -18 }, head: { turn: -5 } }],
    [
      0,
      { body: { scale: [1.06, 0.9], move: [0, 0] }, leftPaw: { move: [0, 0] }, rightPaw: { move: [0, 0] } },
    ],
    [0.25, { body: { scale: [0.96, 1.06], move: [0, 34] }, tail: { turn: 6 }, leftPaw: { move: [-8, 14] } }],
    [0.5, { body: { scale: [1.06, 0.9], move: [0, 0] }, tail: { turn: -18 }, head: { turn: 5 } }],
    [0.5, { leftPaw: { move: [0, 0] }, rightPaw: { move: [0, 0] } }],
    [0.75, { body: { scale: [0.96, 1.06], move: [0, 34] }, tail: { turn: 6 }, rightPaw: { move: [8, 14] } }],
  ],
};

/**
 * The limbs that are tinted together. Each name must be a limb of the recipe, or the build refuses
 * the movement.
 */
const furry = ["tail", "body", "leftPaw", "rightPaw", "leftEar", "rightEar", "head"];
const allFurry = (pose: LimbPose) => Object.fromEntries(furry.map((limb) => [limb, pose]));

/**
 * Shakes and swells until 0.58, then bursts at 0.6, where the event fires as flash and burst get
 * their pictures. The fur reaches soot at 0.62 and has no later colour key, so it stays dark to
 * the end. There is no `returns`, since the last pose is meant to differ from the first. The
 * burst's key of alpha 1 at 0.95 delays its fading, which then takes 0.2 seconds.
 */
const explode: SkeletonRecipe["movements"][string] = {
  seconds: 2,
  events: [[0.6, "bang"]],
  poses: [
    [0, { body: { scale: [1, 1] }, head: { turn: 0 }, eyes: { picture: "shock" }, mouth: { picture: "oh" } }],
    [0, allFurry({ color: 0xffffff })],
    [0.15, { head: { turn: -4 } }],
    [0.3, { head: { turn: 4 } }],
    [0.45, { head: { turn: -5 } }],
    [0.58, { body: { scale: [1.24, 1.14] }, head: { turn: 3 } }],
    [0.58, allFurry({ color: 0xff9a8a })],
    [0.62, allFurry({ color: soot })],
    [0, { flash: { picture: null }, burst: { picture: null } }],
    [0.6, { flash: { picture: "flash", alpha: 0.6, scale: [0.3, 0.3] } }],
    [0.6, { burst: { picture: "burst", alpha: 1, scale: [0.3, 0.3], turn: -20 } }],
    [0.8, { flash: { alpha: 1, scale: [1.5, 1.5] }, burst: { scale: [1.15, 1.15], turn: 6 } }],
    [0.8, { body: { scale: [0.86, 0.8] } }],
    [0.95, { burst: { alpha: 1 } }],
    [1, { body: { scale: [1.04, 1.02] }, head: { turn: 0 }, leftEar: { turn: 26 }, rightEar: { turn: -26 } }],
    [1.15, { flash: { alpha: 0, picture: null }, burst: { alpha: 0, scale: [1.35, 1.35], picture: null } }],
    [1.15, { body: { scale: [1, 0.97] } }],
    [0, { leftPuff: { picture: null }, rightPuff: { picture: null } }],
    [0.9, { leftPuff: { picture: "puff", alpha: 0, move: [0, -30], scale: [0.5, 0.5] } }],
    [0.9, { rightPuff: { picture: "puff", alpha: 0, move: [0, -40], scale: [0.4, 0.4] } }],
    [1.2, { leftPuff: { alpha: 0.95 }, rightPuff: { alpha: 0.95 } }],
    [2, { leftPuff: { alpha: 0, move: [-24, 90], scale: [1.2, 1.2] } }],
    [2, { rightPuff: { alpha: 0, move: [26, 110], scale: [1.1, 1.1] } }],
    [2, { tail: { turn: -10 }, head: { turn: -4 } }],
  ],
};

// ---- its pictures

function lined(width: number, height: number, svg: string, more = ""): Picture {
  // What comes in `more` is laid over the outlined shape and gets no outline of its own.
  return picture(width, height, outlined(svg, line) + more);
}

function body({ fur, pale }: Coat): Picture {
  const shape =
    "M105 10C160 10 196 84 196 130C196 170 160 186 105 186C50 186 14 170 14 130C14 84 50 10 105 10Z";
  const belly = path(
    "M105 84C136 84 152 112 152 138C152 164 134 176 105 176C76 176 58 164 58 138C58 112 74 84 105 84Z",
    pale,
  );
  return lined(
    210,
    196,
    shaded([fur[0], fur[1], fur[2]], (fill) => path(shape, fill)),
    belly,
  );
}

function tail({ fur, pale }: Coat): Picture {
  // It starts at 28, 178, the joint that `cat` gives the tail; move both together.
  const curve = "M28 178C96 176 124 138 104 100C90 74 92 50 112 36";
  const stroke = (color: string, width: number, d = curve) =>
    `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
  const tip = stroke(pale, 32, "M96 70C97 56 102 44 112 36");
  // The ink stroke is 32 + 2 * 6 = 44 wide, so 6 of it show on either side of the fur. It must
  // come first, or it would cover the fur.
  return picture(150, 206, stroke(ink, 32 + line * 2) + stroke(fur[1], 32) + tip);
}

function paw({ fur }: Coat): Picture {
  const toes = [30, 46].map(
    (x) => `<path d="M${x} 34v12" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`,
  );
  return lined(76, 60, `<ellipse cx="38" cy="30" rx="30" ry="22" fill="${fur[0]}"/>`, toes.join(""));
}

function ear({ fur }: Coat): Picture {
  const outer = "M14 92C8 56 12 26 24 14C32 8 74 44 90 78L70 100Z";
  const inner = path("M30 78C26 56 28 42 32 36C40 38 58 56 66 72Z", blush);
  return lined(104, 108, path(outer, fur[1]), inner);
}

/**
 * A point at x lands at width - x: in an ear 104 wide, 14 becomes 90. A joint already on the part
 * would be copied unchanged, so `hinged` goes around the result.
 */
export function mirrored(part: Picture): Picture {
  return { ...part, svg: `<g transform="translate(${part.width} 0) scale(-1 1)">${part.svg}</g>` };
}

function head({ fur, pale }: Coat): Picture {
  const shape =
    "M130 12C202 12 248 56 248 112C248 162 204 190 130 190C56 190 12 162 12 112C12 56 58 12 130 12Z";
  const stripes = ["M130 16v30", "M104 18l5 22", "M156 18l-5 22"].map(
    (d) => `<path d="${d}" stroke="${fur[2]}" stroke-width="11" stroke-linecap="round"/>`,
  );
  // Eyes and mouth are limbs of their own. With the joint at y 176, the mouth's 36 upwards puts
  // its middle at 140, on this muzzle, and the eyes' 76 puts theirs at 100.
  const muzzle = `<ellipse cx="130" cy="146" rx="54" ry="35" fill="${pale}"/>`;
  const cheeks = [48, 212].map(
    (x) => `<ellipse cx="${x}" cy="134" rx="19" ry="12" fill="${blush}" opacity="0.6"/>`,
  );
  const nose = path("M119 121Q130 115 141 121Q138 133 130 134Q122 133 119 121Z", ink);
  const face = stripes.join("") + muzzle + cheeks.join("") + nose;
  return lined(
    260,
    202,
    shaded([fur[0], fur[1], fur[1]], (fill) => path(shape, fill)),
    face,
  );
}

const drawn = (d: string, width = 6, fill = "none") =>
  `<path d="${d}" fill="${fill}" stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

function smile(): Picture {
  return picture(70, 40, drawn("M15 16Q25 30 35 16Q45 30 55 16", 5));
}

function laugh(): Picture {
  const tongue = `<ellipse cx="35" cy="31" rx="10" ry="6" fill="${blush}"/>`;
  return picture(70, 44, drawn("M15 12Q35 18 55 12Q54 38 35 38Q16 38 15 12Z", 5, "#8c2f2a") + tongue);
}

function oh(): Picture {
  return picture(
    70,
    40,
    `<ellipse cx="35" cy="22" rx="10" ry="12" fill="#8c2f2a" stroke="${ink}" stroke-width="5"/>`,
  );
}

/**
 * Both lie 52 from 90, the middle of a picture 180 wide. The four eye pictures share that size, so
 * they swap without a jump.
 */
const eyeAt = [38, 142];

function eyes(): Picture {
  // The highlights are shifted the same way in both eyes, not mirrored, so the light seems to come
  // from one side.
  const eye = (x: number) =>
    `<ellipse cx="${x}" cy="35" rx="16" ry="21" fill="${ink}"/>` +
    circle(x + 5, 26, 7, "#fff") +
    circle(x - 6, 44, 3.5, "#fff");
  return picture(180, 70, eyeAt.map(eye).join(""));
}

function closedEyes(): Picture {
  // The control point lies below the ends, so the lid sags: from 36 it dips to 42. Happy eyes put
  // it above and arch instead.
  return picture(180, 70, eyeAt.map((x) => drawn(`M${x - 17} 36Q${x} 48 ${x + 17} 36`, 7)).join(""));
}

function happyEyes(): Picture {
  return picture(180, 70, eyeAt.map((x) => drawn(`M${x - 17} 44Q${x} 14 ${x + 17} 44`, 8)).join(""));
}

function shockedEyes(): Picture {
  const eye = (x: number) =>
    `${circle(x, 35, 23, "#fff", `stroke="${ink}" stroke-width="6"`)}${circle(x, 35, 7, ink)}`;
  return picture(180, 70, eyeAt.map(eye).join(""));
}

function burst(): Picture {
  const flames = path(starPath(190, 190, 178, 108, 11), "#ff7a2e");
  // Smaller stars on the same centre, 190, 190, must follow the larger ones to stay visible.
  const inner =
    path(starPath(190, 190, 136, 84, 11), "#ffd93b") + path(starPath(190, 190, 88, 54, 11), "#fffdf4");
  return lined(380, 380, flames, inner);
}

function flash(): Picture {
  return picture(
    400,
    400,
    glowing("#fff0a0", 1, (fill) => circle(200, 200, 200, fill)),
  );
}

function puff(): Picture {
  return lined(110, 90, cloud("#d9d2cb"), cloud("#f1ece6", 0.7));
}

function cloud(color: string, size = 1): string {
  const balls = [
    [34, 52, 22],
    [58, 38, 26],
    [80, 54, 20],
    [56, 58, 22],
  ] as const;
  // Scales around 55, 48 instead of the corner, so that the smaller cloud stays within the larger.
  // At 0.7, the ball at 34, 52 with radius 22 moves to 40.3, 50.8 with radius 15.4.
  const place = `translate(55 48) scale(${size}) translate(-55 -48)`;
  return `<g transform="${place}">${balls.map(([x, y, r]) => circle(x, y, r, color)).join("")}</g>`;
}
