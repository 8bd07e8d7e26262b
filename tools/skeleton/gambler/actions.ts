/*
 * Builds the table of movements that the card players share, each a length in seconds and a list
 * of timed poses. `mood` gives the pictures, `sway`, `holds` and `tremble` spell out repeated
 * poses, and `act` puts rest poses around them. The keys of a pose are names of limbs, so they
 * must match those that `limbsOf` returns. The players' own shows are built with the same helpers.
 */
import { cat } from "../cat";
import type { LimbPose, Movement } from "../recipe";

type Pose = Record<string, LimbPose>;
type Poses = Movement["poses"];

/**
 * A pose comes on top of the limb at rest, so these change nothing: no turn, no shift, and a scale
 * of 1, not 0.
 */
const REST = { turn: 0, move: [0, 0], scale: [1, 1] } as const;

/** The pictures of an action: the face, a sign beside the head, and what the paw holds. */
export function mood(
  eyes: string,
  mouth: string,
  sign: string | null = null,
  held: string | null = null,
): Pose {
  // All four are named even when null, so a later mood also clears what an earlier one showed.
  return {
    eyes: { picture: eyes },
    mouth: { picture: mouth },
    sign: { picture: sign },
    held: { picture: held },
  };
}

/** To and fro between two poses, `count` poses in all. */
export function sway(from: number, step: number, count: number, one: Pose, other: Pose): Poses {
  // The last pose stands at `from + (count - 1) * step`: `sway(0.3, 0.2, 6, …)` runs from 0.3 to
  // 1.3. An even count ends on `other`, an odd one on `one`.
  return Array.from({ length: count }, (_, index) => [from + index * step, index % 2 ? other : one] as const);
}

/** Whatever it moves starts at rest, and goes back there unless a pose stands at its very end. */
export function act(seconds: number, face: Pose, poses: Poses): Movement {
  const restAt = (time: number) => {
    const rest: Pose = {};
    // Times are compared exactly, so a closing pose must carry the very number given as `seconds`.
    const given = poses.filter(([at]) => at === time);
    // Goes by limb and key: a pose at the end that gives only the hat's turn still lets its move
    // return to rest. Pictures, colours and alpha are not reset here.
    for (const [limb, values] of poses.flatMap(([, pose]) => Object.entries(pose)))
      for (const key of ["turn", "move", "scale"] as const)
        if (key in values && !given.some(([, pose]) => pose[limb]?.[key] !== undefined))
          rest[limb] = { ...rest[limb], [key]: REST[key] };
    return [time, rest] as const;
  };
  // The poses stay in the order given, which need not be that of time: a `holds` up to 1.35 may
  // stand before a `sway` from 0.3.
  return { seconds, poses: [[0, face], restAt(0), ...poses, restAt(seconds)] };
}

const { idle, explode } = cat().movements;
const ears = (turn: number): Pose => ({ leftEar: { turn }, rightEar: { turn: -turn } });
/**
 * A positive x moves the paws apart: `paws(60, 110)` gives -60 to the left one and 60 to the right
 * one.
 */
const paws = (x: number, y: number): Pose => ({ leftPaw: { move: [-x, y] }, rightPaw: { move: [x, y] } });
const tremble = (from: number, count: number) =>
  sway(from, 0.07, count, { body: { move: [-4, 0] } }, { body: { move: [4, 0] } });
/**
 * Equal poses at both ends keep these values still, while other limbs, or other keys of the same
 * limb, may move in between.
 */
const holds = (from: number, to: number, pose: Pose): Poses => [
  [from, pose],
  [to, pose],
];
/**
 * Ends one movement and is held through another, from 0 to 1.12, so the second can follow the
 * first without a jump of paws or ears.
 */
const withCutter: Pose = { leftPaw: { move: [-70, 90] }, rightPaw: { move: [-10, 120] }, ...ears(22) };

/** What every card player does. They look to the left, where the table is. */
export const actions: Record<string, Movement> = {
  idle01: idle!,
  chupai: act(1.2, mood("sly", "smile", null, "card"), [
    [0.1, { leftPaw: { move: [-20, 130] }, body: { turn: -5 } }],
    [0.3, { leftPaw: { move: [-130, 70] }, body: { turn: 9 }, held: { picture: null } }],
    [0.75, { leftPaw: { move: [-110, 50] }, body: { turn: 5 } }],
  ]),
  zhiyi: act(1.4, mood("stern", "oh", "alarm", "glass"), [
    [0.12, { body: { turn: -6, scale: [1.06, 0.9] } }],
    ...holds(0.3, 1.15, {
      body: { turn: 10, scale: [1.05, 1.08] },
      leftPaw: { move: [-100, 120] },
      sign: { scale: [1.2, 1.2] },
    }),
  ]),
  zhiyichenggong: act(1.6, mood("happy", "laugh", "joy"), [
    ...sway(
      0.12,
      0.24,
      6,
      { body: { scale: [1.07, 0.9], move: [0, 0] }, ...paws(60, 110) },
      { body: { scale: [0.96, 1.06], move: [0, 44] }, ...paws(104, 190) },
    ),
  ]),
  zhiyishibai: act(1.6, mood("crying", "frown"), [
    ...holds(0.3, 1.35, {
      body: { scale: [1.05, 0.88] },
      head: { move: [0, -16] },
      hat: { turn: 14 },
      ...ears(34),
    }),
    ...sway(0.3, 0.2, 6, { head: { turn: -6 } }, { head: { turn: 6 } }),
  ]),
  beizhiyichenggong: act(1.6, mood("shock", "oh", "sweat"), [
    [0.15, { body: { scale: [0.92, 1.14] }, hat: { move: [0, 70], turn: -20 }, tail: { turn: 24 } }],
    [0.45, { body: { scale: [1, 1] }, hat: { move: [0, 0], turn: -10 } }],
    ...holds(0.2, 1.35, paws(56, 150)),
    ...tremble(0.45, 13),
  ]),
  beizhiyishibai: act(1.6, mood("sly", "laugh", "joy"), [
    ...holds(0.25, 1.3, { ...paws(84, 84), head: { move: [0, 6] } }),
    ...sway(
      0.25,
      0.27,
      5,
      { body: { turn: -6 }, tail: { turn: 14 } },
      { body: { turn: 6 }, tail: { turn: -18 } },
    ),
  ]),
  jianyingxing: act(0.6, mood("shock", "frown", null, "cutter"), [[0.6, withCutter]]),
  jianyingxian_idle: act(1.12, mood("shock", "frown", "sweat", "cutter"), [
    ...holds(0, 1.12, withCutter),
    ...tremble(0.07, 15),
    ...sway(0.28, 0.28, 3, { held: { turn: 10 } }, { held: { turn: -6 } }),
    [1.12, { sign: { move: [0, -50] } }],
  ]),
  weibaozha: act(1.8, mood("closed", "oh", "relief"), [
    [0.35, { body: { scale: [0.97, 1.07] }, leftPaw: { move: [-40, 240] } }],
    [0.9, { body: { scale: [1.08, 0.88] }, leftPaw: { move: [60, 246] } }],
    [1, mood("happy", "laugh", "joy")],
  ]),
  baozha: {
    ...explode!,
    poses: [
      ...explode!.poses,
      [
        0.6,
        {
          eyes: { picture: "out" },
          hat: { move: [0, 0], turn: 0, color: 0xffffff },
          collar: { color: 0xffffff },
        },
      ],
      [0.9, { hat: { move: [10, 130], turn: -60, color: 0x8a7c78 }, collar: { color: 0x8a7c78 } }],
      [1.3, { hat: { move: [44, -16], turn: -26 } }],
    ],
  },
};
