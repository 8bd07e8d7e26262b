/*
 * Draws the bomb, its wires and the smoke of the explosion out of simple shapes, and describes how
 * they move. Each skeleton is a set of limbs with pictures, and movements made of timed poses that
 * set a limb's place, size, colour or picture. The wires come from the game's own
 * RodUroLeadConfig, so their names and movements match what the game plays. The default export
 * ties each recipe to its asset path.
 */
import * as kit from "tools/art/kit";
import { box, circle, glowing, outlined, path, shaded, starPath } from "tools/art/kit/shapes";
import { hinged, type Movement, type SkeletonRecipe, type Skeletons } from "tools/skeleton/recipe";
import { RodUroLeadConfig } from "./Scripts/Define/RodUroEnum";

const { icon, ink, picture, stack, tones, words } = kit;

/** Three sticks, above the board that the wires run across. */
function casing(): kit.Picture {
  const { light, body, shade } = tones.red;
  // Each stick is 38 high and starts where the one above ends: 8, 46, 84.
  const sticks = [8, 46, 84].map((y) =>
    outlined(
      shaded([light, body, shade], (fill) => box(8, y, 354, 38, 19, fill)),
      4,
    ),
  );
  const straps = [52, 292].map((x) => outlined(box(x, 4, 26, 122, 6, tones.dark.body), 3));
  const board = outlined(box(16, 110, 338, 190, 26, "#5a6480"), 5) + box(28, 130, 314, 158, 18, "#2b3048");
  // Three columns of two sockets, an upper and a lower one for each wire to run between.
  const sockets = [75, 185, 295].flatMap((x) =>
    [142, 276].map((y) => outlined(box(x - 20, y - 10, 40, 20, 7, "#cfd6e6"), 3)),
  );
  // Later shapes cover earlier ones: the sticks lie over the board's upper edge, and the straps
  // over the sticks.
  return picture(370, 308, board + sticks.join("") + straps.join("") + sockets.join(""));
}

const display = (text: string, color: string) =>
  stack(
    picture(170, 90, outlined(box(5, 5, 160, 80, 16, "#cfd6e6"), 4) + box(14, 14, 142, 62, 10, "#1a1420")),
    words(text, 48, color, 0),
  );

/**
 * A disc of light that fades, used for the bomb's alarm and for the flash of the explosion.
 */
const light = (color: string) =>
  picture(
    200,
    200,
    glowing(color, 1, (fill) => circle(100, 100, 100, fill)),
  );

/**
 * At rest the display is lit for 0.6 s and dim for 0.4 s. In the explosion the digits 3, 2, 1 come
 * at 0, 0.4 and 0.8 s, each starting at 1.35 times its size and back to normal 0.02 s before the
 * next. Meanwhile the red light grows behind the casing until 1.2 s. The smoke is a skeleton of
 * its own.
 */
const bomb: SkeletonRecipe = {
  limbs: {
    alarm: { hidden: true, pictures: { alarm: light("#ff3b1f") } },
    casing: { pictures: { casing: casing() } },
    display: {
      at: [0, 88],
      pictures: {
        lit: display("? ? ?", "#7dff6b"),
        dim: display("? ? ?", "#2f7a34"),
        ...Object.fromEntries(["3", "2", "1"].map((count) => [count, display(`00:0${count}`, "#ff5040")])),
      },
    },
  },
  movements: {
    Idle: {
      seconds: 1,
      poses: [
        [0, { display: { picture: "lit" } }],
        [0.6, { display: { picture: "dim" } }],
      ],
    },
    Explode: {
      seconds: 1.2,
      poses: [
        [0, { alarm: { picture: "alarm", alpha: 0.3, scale: [2, 2] }, casing: { color: 0xffffff } }],
        ...["3", "2", "1"].flatMap((count, index): Movement["poses"] => [
          [index * 0.4, { display: { picture: count, scale: [1.35, 1.35] } }],
          [index * 0.4 + 0.38, { display: { scale: [1, 1] } }],
        ]),
        [1.2, { alarm: { alpha: 1, scale: [4, 4] }, casing: { color: 0xff9a80 } }],
      ],
    },
  },
};

/** Two halves between the sockets, which meet in the middle until the cutter comes. */
function wire({ name, idle, cut }: (typeof RodUroLeadConfig)[number]): SkeletonRecipe {
  // An open line without a filling; the width decides whether it is the outline, the body or the
  // shine.
  const stroke = (color: string, width: number, d: string) =>
    path(d, "none", `stroke="${color}" stroke-width="${width}"`);
  // Three strokes on the same path: 23 wide in dark, 15 in the wire's colour, 4 in its light tone.
  // The dark one is left showing as a rim of 4 on both sides.
  const half = (d: string) =>
    picture(
      70,
      70,
      stroke("#15101f", 23, d) + stroke(tones[name].body, 15, d) + stroke(tones[name].light, 4, d),
    );
  const spark = picture(90, 90, path(starPath(45, 45, 44, 14, 8), "#fff3a0") + circle(45, 45, 12, "#fff"));
  // The halves hang from points at 60 and -60 and are 61 and 62 long, so they overlap slightly in
  // the middle and look like one wire. In the cut the scissors arrive by 0.16 s and close at 0.22
  // s. At that same moment the spark appears and the halves get their starting pose, from which
  // they curl back to two thirds of their length by 0.4 s. They stay behind in grey once spark and
  // scissors have faded. The movement names come from the config.
  return {
    limbs: {
      upper: { at: [0, 60], pictures: { upper: hinged(35, 4, half("M35 4C35 24 60 34 35 65")) } },
      lower: { at: [0, -60], pictures: { lower: hinged(35, 66, half("M35 66C35 46 10 36 36 4")) } },
      spark: { hidden: true, pictures: { spark } },
      cutter: { hidden: true, pictures: { cutter: kit.turned(-90, icon("scissors", 110)) } },
    },
    movements: {
      [idle]: {
        seconds: 1.6,
        returns: true,
        poses: [
          [0, { root: { scale: [1, 1] } }],
          [0.8, { root: { scale: [1.15, 1] } }],
        ],
      },
      [cut]: {
        seconds: 0.6,
        poses: [
          [
            0,
            {
              cutter: { picture: "cutter", move: [-90, 0], alpha: 1, scale: [1, 1.15] },
              spark: { picture: null },
            },
          ],
          [0.16, { cutter: { move: [-26, 0], scale: [1, 1.15] } }],
          [0.22, { cutter: { scale: [1, 0.6] }, spark: { picture: "spark", alpha: 1, scale: [0.4, 0.4] } }],
          [
            0.22,
            {
              upper: { turn: 0, scale: [1, 1], color: 0xffffff },
              lower: { turn: 0, scale: [1, 1], color: 0xffffff },
            },
          ],
          [
            0.4,
            {
              upper: { turn: 30, scale: [1, 0.66] },
              lower: { turn: 30, scale: [1, 0.66] },
              cutter: { alpha: 1 },
            },
          ],
          [0.55, { spark: { alpha: 0, scale: [1.6, 1.6] }, cutter: { alpha: 0 } }],
          [0.55, { upper: { color: 0xa0a0a0 }, lower: { color: 0xa0a0a0 } }],
        ],
      },
    },
  };
}

function smoke(): SkeletonRecipe {
  // The size changes the radius but not the centres. At 0.72 a ball of 34 shrinks to about 24.5,
  // so the lighter cloud lies inside the darker one and leaves a shaded border.
  const balls = (color: string, size: number) =>
    [
      [50, 78, 34],
      [86, 56, 42],
      [122, 80, 32],
      [84, 90, 34],
    ]
      .map(([x, y, r]) => circle(x!, y!, r! * size, color))
      .join("");
  const cloud = picture(170, 136, outlined(balls("#8d8490", 1), 5, ink) + balls("#b9b1ba", 0.72));
  // Two twelve-pointed stars with the same centre, the yellow one smaller, so that an orange edge
  // remains.
  const flames =
    outlined(path(starPath(190, 190, 180, 112, 12), "#ff6a2a"), 6) +
    path(starPath(190, 190, 138, 88, 12), "#ffd93b");
  const blast = stack(picture(380, 380, flames), words("砰!", 120));
  // Eight puffs, 45 degrees apart. The added 0.3 turns the ring a little, so no puff flies exactly
  // level or upright.
  const puffs = Array.from({ length: 8 }, (_, index) => ({
    limb: `puff${index}`,
    turn: (index * Math.PI) / 4 + 0.3,
  }));
  // One pose for all eight puffs at a given distance. The height is taken times 0.8, which makes
  // the ring flatter than a circle: at distance 30 the first puff moves by about 28.7 and 7.1.
  const all = (distance: number, size: number, alpha: number) =>
    Object.fromEntries(
      puffs.map(({ limb, turn }) => [
        limb,
        {
          move: [Math.cos(turn) * distance, Math.sin(turn) * distance * 0.8] as const,
          scale: [size, size] as const,
          alpha,
        },
      ]),
    );
  // The flash is at its widest at 0.18 s and gone at 0.6 s, and the word fades by 0.9 s. The puffs
  // go from 30 to 190 in the first 0.6 s and only 50 further until they vanish at 1.2 s, so the
  // burst is quick and the smoke lingers.
  return {
    limbs: {
      flash: { pictures: { flash: light("#fff0a0") } },
      ...Object.fromEntries(puffs.map(({ limb }) => [limb, { pictures: { cloud } }])),
      blast: { pictures: { blast } },
    },
    movements: {
      Smoke: {
        seconds: 1.2,
        easing: "quadOut",
        poses: [
          [
            0,
            {
              flash: { scale: [2, 2], alpha: 1 },
              blast: { scale: [0.4, 0.4], turn: -14, alpha: 1 },
              ...all(30, 0.4, 1),
            },
          ],
          [0.18, { flash: { scale: [6, 6], alpha: 1 }, blast: { scale: [1.2, 1.2], turn: 5 } }],
          [0.6, { flash: { alpha: 0 }, blast: { scale: [1.1, 1.1], alpha: 1 }, ...all(190, 1.1, 1) }],
          [0.9, { blast: { scale: [1.35, 1.35], alpha: 0 } }],
          [1.2, all(240, 1.3, 0)],
        ],
      },
    },
  };
}

/**
 * A new row in RodUroLeadConfig gets its wire here without further code, provided that `tones`
 * knows its name, since the colours are looked up by it.
 */
export default {
  "Spine/zado/Zado": bomb,
  ...Object.fromEntries(RodUroLeadConfig.map((lead) => [`Spine/lead/${lead.name}`, wire(lead)])),
  "Spine/smoke/Smoke": smoke(),
} satisfies Skeletons;
