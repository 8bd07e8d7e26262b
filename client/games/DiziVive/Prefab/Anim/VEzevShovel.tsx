/*
 * A shovel strikes the ground and throws up four clods of earth. Two clips on separate players
 * make up the movement, and `VEzevShovel` holds both players, which have to start together to stay
 * in step.
 */
import { clip, ClipPlayer, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { VEzevShovel } from "../../Scripts/Anim/effects";

const $ = wire(VEzevShovel);

/** Where each clod of earth flies. */
const CLODS = [
  [-56, 26],
  [-34, 54],
  [-66, -4],
  [4, 46],
] as const;

/**
 * The blade comes down at 0.167 seconds, then tips back until 0.5 and fades out by 0.9.
 */
const dig = clip({
  duration: 0.9,
  tracks: {
    "": {
      x: [
        [0, 56],
        [0.167, 0, "quadIn"],
        [0.5, -14],
      ],
      y: [
        [0, 70],
        [0.167, 6, "quadIn"],
        [0.5, 34, "quadOut"],
      ],
      angle: [
        [0, -30],
        [0.167, -40],
        [0.5, -100, "backOut"],
      ],
      opacity: [
        [0, 0],
        [0.08, 255],
        [0.7, 255],
        [0.9, 0],
      ],
    },
  },
});

/**
 * The clods start at 0.16, just as the blade lands. Track names must match the node names below:
 * `clod0` flies from (0, 0) to (-56, 26) and shrinks to nothing.
 */
const scatter = clip({
  duration: 0.8,
  tracks: Object.fromEntries(
    CLODS.map(([x, y], index) => [
      `clod${index}`,
      {
        x: [
          [0.16, 0],
          [0.8, x, "quadOut"],
        ],
        y: [
          [0.16, 0],
          [0.8, y, "quadOut"],
        ],
        scale: [
          [0.16, 0],
          [0.3, 0.8],
          [0.8, 0],
        ],
      },
    ]),
  ),
});

export default prefab(
  VEzevShovel,
  {},
  <node name="VEzevShovel">
    <node name="dust" x={-10} y={10}>
      <ClipPlayer ref={$.dust} clips={{ scatter }} />
      {CLODS.map((_, index) => (
        <Picture name={`clod${index}`} frame="DiziVive|Texture/Game/dust" />
      ))}
    </node>
    <Picture name="shovel" frame="DiziVive|Texture/Game/shovel" anchor={[0.5, 0.1]}>
      <ClipPlayer ref={$.shovel} clips={{ dig }} />
    </Picture>
  </node>,
);
