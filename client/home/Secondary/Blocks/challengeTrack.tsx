/*
 * Draws the contest's climbing track: six levels joined by dotted paths, with an avatar marker and
 * a score plate on each level. The positions in places drive everything, since the dots are spaced
 * between neighbouring entries and a level's round is its index plus one. Levels share the wires
 * of ChallengeTrack, while each score plate hangs beside its own Score component.
 */
import { ClipPlayer, Layout, wire, type Content, type Wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { breathe } from "client/start/Animation";
import { ChallengeTrack, Score } from "../Scripts/Challenge/ChallengeTrack";

const $ = wire(ChallengeTrack);
const $score = wire(Score);

/** The positions of the six levels, from the bottom up. */
const places = [
  [-226, -262],
  [0, -240],
  [222, -170],
  [14, -40],
  [-204, 30],
  [128, 196],
] as const;

/** Dots from each level to the next. */
function Way(): Content {
  // Dropping the first place shifts the indexes by one, so places[index] is the level before the
  // one being mapped.
  return places.slice(1).flatMap(([x, y], index) => {
    const [fromX, fromY] = places[index]!;
    // Dots stand about 28 units apart: from (-226, -262) to (0, -240) is about 227, which gives 8
    // dots. Step 0 lies on the starting level's own position, and step stops at count - 1, so no
    // dot is put on the next level.
    const count = Math.round(Math.hypot(x - fromX, y - fromY) / 28);
    return Array.from({ length: count }, (_, step) => (
      <Picture
        frame="Secondary|Texture/Challenge/step"
        x={fromX + ((x - fromX) * step) / count}
        y={fromY + ((y - fromY) * step) / count}
        opacity={170}
      />
    ));
  });
}

/**
 * The round, counted from 1, picks the ground texture, level_1 to level_6. Marker and score both
 * start inactive, so a level shows neither until a script turns them on.
 */
function Level({ round, x, y }: { round: number; x: number; y: number }): Content {
  // The top level follows the length of places, so a seventh place would move the trophy and the
  // glow there and would need a level_7 texture.
  const isLast = round === places.length;
  return (
    <node name={`Level${round}`} x={x} y={y} scale={isLast ? 1.2 : 1}>
      {isLast && <Picture frame="Common|Texture/glow" size={[300, 300]} y={70} />}
      {isLast && <Picture name="trophy" frame="Secondary|Texture/Challenge/trophy" y={96} />}
      <Picture name="ground" frame={`Secondary|Texture/Challenge/level_${round}`} />
      <Avatar size={84} x={isLast ? -76 : 0} y={78} avatar={$.markers} click={null} active={false}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </Avatar>
      <node name="Score" y={-34} active={false}>
        <Score ref={$.scores} />
        <Picture name="plate" frame="Common|Texture/pill" sliced size={[170, 44]}>
          <Layout kind="row" left={16} right={14} gapX={4} fitContent />
          <Text bold color={0xffe14d} fontSize={23} label={$score.numLabel} />
          <Picture ref={$score.coinNode} frame="Common|Texture/coin" size={[28, 28]} />
        </Picture>
        <Picture
          ref={$score.tooltipNode}
          name="max_tooltip"
          frame="Secondary|Texture/Challenge/max"
          y={-38}
        />
      </node>
    </node>
  );
}

/**
 * The caller passes its own wire and so gets hold of the ChallengeTrack component. The node name
 * "track" is part of the animation paths in ChallengeAlert and must change together with them.
 */
export function Track({ track }: { track: Wire<ChallengeTrack> }): Content {
  return (
    <node name="track">
      <ChallengeTrack ref={track} />
      <Way />
      {places.map(([x, y], index) => (
        <Level round={index + 1} x={x} y={y} />
      ))}
    </node>
  );
}
