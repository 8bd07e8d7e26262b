/*
 * Builds the rank medal with its animations for rising and falling, its stars and a looping shine.
 * The `RankMedal` component receives the tier pictures and the two mask shapes as properties, and
 * reaches the nodes and clip players through the wires in `$`. The clips find their targets by
 * node name, so names and track keys must change together.
 */
import {
  clip,
  ClipPlayer,
  Mask,
  Particles,
  Skeleton,
  sparkles,
  wire,
  type Content,
  type NodeProps,
  type Wire,
} from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RankMedal } from "../Scripts/GroupRank/RankMedal";

const $ = wire(RankMedal);
/**
 * Picture, shine window and root share this size, and the star and gleam offsets are worked out
 * for it.
 */
const SIZE = [300, 300] as const;

/**
 * The position in the list is the tier: entry 3 is `medal_3`. Keep the order and leave no gaps.
 */
const medalFrames = [0, 1, 2, 3, 4, 5, 6].map((tier) => `MainAb|Texture/GroupRank/medal_${tier}`);

/**
 * Each clip calls `RankMedal.qiehuan` at the moment when the medal is least visible. Going up,
 * that is 0.4 s, when it has shrunk to 0.2 after a full turn; going down, 0.6 s, when its opacity
 * is 0 and it has dropped by 60. If you move those keys, move the event with them.
 */
const turns = {
  RankMedalUp: clip({
    duration: 1,
    tracks: {
      medal: {
        scale: [
          [0, 1],
          [0.4, 0.2, "quadIn"],
          [1, 1, "backOut"],
        ],
        angle: [
          [0, 0],
          [0.4, -360, "quadIn"],
        ],
      },
    },
    events: [[0.4, "RankMedal.qiehuan"]],
  }),
  RankMedalDown: clip({
    duration: 1.1,
    tracks: {
      medal: {
        angle: [
          [0, 0],
          [0.1, 8],
          [0.2, -8],
          [0.3, 8],
          [0.4, 0],
        ],
        y: [
          [0.3, 0],
          [0.6, -60, "quadIn"],
          [1.1, 0, "quadOut"],
        ],
        opacity: [
          [0.3, 255],
          [0.6, 0],
          [1.1, 255],
        ],
      },
    },
    events: [[0.6, "RankMedal.qiehuan"]],
  }),
};

/**
 * The path starts at the `effect` node, which holds the player. The gleam crosses in 0.9 s and
 * then rests at 190 for the other 2.1 s, which makes the pause between two passes.
 */
const MedalEffect = clip({
  duration: 3,
  loop: true,
  tracks: {
    "window/gleam": {
      x: [
        [0, -190],
        [0.9, 190],
      ],
    },
  },
});

/** 300 × 300 at scale 1. */
export function Medal({ medal, ...node }: Omit<NodeProps, "size"> & { medal: Wire<RankMedal> }): Content {
  // `size` is left out of the properties because the parts inside don't adapt to it; use `scale`
  // instead, where 0.52 gives 156. `levelUp`, `stars` and `effect` start inactive and wait for the
  // component to show them. The three spark nodes bind to one wire, `particleNodes`.
  return (
    <node name="RankMedal" size={SIZE} {...node}>
      <RankMedal
        ref={medal}
        medalFrames={medalFrames}
        circleMaskSpriteFrame="MainAb|Texture/GroupRank/circle"
        hexMaskSpriteFrame="MainAb|Texture/GroupRank/hexagon"
      />
      <ClipPlayer ref={$.animation} clips={turns} />
      <node name="levelUp" active={false}>
        <Skeleton ref={$.levelUpAni} data="MainAb|Spine/levelUp" />
      </node>
      <node name="medal">
        <Picture name="picture" size={SIZE} sprite={$.medalBg} />
        <Picture
          ref={$.starContainer}
          name="stars"
          frame="Common|Texture/star"
          size={[60, 60]}
          x={-36}
          y={-148}
          active={false}
        >
          <Text title fontSize={48} anchor={[0, 0.5]} x={34} label={$.starNumber} />
        </Picture>
      </node>
      <node name="effect" active={false}>
        <ClipPlayer ref={$.medalEffect} clips={{ MedalEffect }} />
        <node name="window" size={SIZE}>
          <Mask ref={$.effectMask} shape="picture" picture="MainAb|Texture/GroupRank/circle" />
          <Picture name="gleam" frame="MainAb|Texture/GroupRank/gleam" size={[90, 300]} x={-190} />
        </node>
        {[0, -110, 110].map((x) => (
          <node ref={$.particleNodes} name="sparks" size={[160, 240]} x={x}>
            <Particles frame="MainAb|Texture/GroupRank/spark" style={{ ...sparkles, rate: 4 }} />
          </node>
        ))}
      </node>
    </node>
  );
}
