/*
 * Shows coins piling up in six stacks, with a text below. One table, `STACKS`, yields both the
 * coin nodes and their animation tracks, so the two cannot drift apart.
 */
import { clip, ClipPlayer, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { BindTag, Emblem, Line } from "../../Blocks/center";
import { VEzevDealCoinCenter } from "../../Scripts/Center/VEzevDealCoinCenter";

const $ = wire(VEzevDealCoinCenter);

/** From the back to the front: number, place, and how many coins. */
const STACKS = [
  [3, 0, 16, 9],
  [4, 58, 4, 6],
  [1, -58, 4, 5],
  [2, 4, -18, 3],
  [5, -62, -32, 1],
  [6, 68, -30, 1],
] as const;
/**
 * How far each coin lies above the one below it.
 */
const THICKNESS = 11;

const heights = (count: number) => Array.from({ length: count }, (_, height) => height);
/**
 * Used for both nodes and tracks. The third coin of group 4 is `Group4_03`.
 */
const pieceName = (group: number, height: number) => `Group${group}_0${height + 1}`;

/** Each coin falls onto the one before. */
function fall(height: number) {
  // The ninth coin of a stack has height 8: it appears at 0.58 seconds, 70 above its place, and
  // lands at y 88 at 0.74, well within the clip's 1.1.
  const [from, y] = [0.02 + height * 0.07, height * THICKNESS];
  return {
    x: [[0, 0]],
    scale: [[0, 1]],
    y: [
      [from, y + 70],
      [from + 0.16, y, "quadIn"],
    ],
    opacity: [
      [from, 0],
      [from + 0.06, 255],
    ],
  } as const;
}

/**
 * Paths start at `animRoot`, so each one names the group before the coin.
 */
const pileUp = clip({
  duration: 1.1,
  tracks: Object.fromEntries(
    STACKS.flatMap(([group, , , count]) =>
      heights(count).map((height) => [`Group${group}/${pieceName(group, height)}`, fall(height)]),
    ),
  ),
});

export default prefab(
  VEzevDealCoinCenter,
  {},
  <node name="VEzevDealCoinCenter">
    <Emblem y={40} />
    <BindTag ref={$.labBind} />
    <Line name="labDes" lines={2} fontSize={27} size={[270, 72]} y={-104} label={$.labDes} />
    <node name="animRoot">
      <ClipPlayer ref={$.animRoot} clips={{ pileUp }} />
      {STACKS.map(([group, x, y, count]) => (
        <node ref={$.stacks} name={`Group${group}`} x={x} y={y}>
          {heights(count).map((height) => (
            <Picture name={pieceName(group, height)} frame="DiziVive|Texture/Game/coin_flat" />
          ))}
        </node>
      ))}
    </node>
  </node>,
);
