/*
 * Lays out the screen that celebrates a rise in the ranking, in which the player's line changes
 * places with the one it has passed. The clips and the tree depend on each other: tracks find
 * their nodes by path, such as "panel/mine", so renaming a node means changing the clip too.
 * Positions come from the shared UPPER and LOWER.
 */
import { clip, ClipPlayer, prefab, wire } from "engine";
import { swing } from "client/Common/Blocks/loops";
import { Glory, RewardTitle } from "../../Blocks/glory";
import { Picture } from "../../Blocks/picture";
import { Shade } from "../../Blocks/popup";
import { RankLine, ShareButton, springUp, TapToGoOn } from "../../Blocks/ranking";
import { GroupRankUp } from "../../Scripts/Ranking/GroupRankUp";

const $ = wire(GroupRankUp);
const [UPPER, LOWER] = [50, -90];

/**
 * The opening clip names its callback in a string, so renaming onOpenAniEnd has to be repeated
 * here. In the overtaking both lines travel 140 between 0.1 and 0.6 seconds, in opposite
 * directions; the player's line swells to 1.14 on the way and settles at 1.06.
 */
const clips = {
  open: springUp("GroupRankUp.onOpenAniEnd"),
  /** The player's line overtakes the other one. */
  GroupRankUpOpen: clip({
    duration: 0.7,
    tracks: {
      "panel/mine": {
        y: [
          [0.1, LOWER],
          [0.6, UPPER, "backOut"],
        ],
        scale: [
          [0, 1],
          [0.3, 1.14],
          [0.7, 1.06],
        ],
      },
      "panel/passed": {
        y: [
          [0.1, UPPER],
          [0.6, LOWER, "quadOut"],
        ],
        scale: [
          [0, 1],
          [0.6, 0.94],
        ],
      },
    },
  }),
  LightLoop: swing("opacity", { seconds: 1.6, from: 120, to: 255, of: "panel/light" }),
};

/**
 * The lines start where the clip's first keys hold them, so nothing jumps when it begins. The
 * player's line comes after the passed one and is therefore drawn in front as they cross. The
 * light's opacity of 120 matches the low end of its loop.
 */
export default prefab(
  GroupRankUp,
  {},
  <node name="GroupRankUp" size={[750, 1334]}>
    <ClipPlayer ref={$.clips} clips={clips} playOnLoad />
    <Shade opacity={228} />
    <TapToGoOn click={$.leave} />
    <node name="panel">
      <Glory y={250} />
      <Picture name="light" frame="Common|Texture/glow" size={[900, 300]} y={UPPER} opacity={120} />
      <Picture name="crown" frame="Common|Texture/Ranking/crown" size={[130, 130]} y={350} />
      <RewardTitle text="排名上升" y={240} />
      <RankLine name="passed" width={620} y={UPPER} row={$.passed} nameLength={6} coins still />
      <RankLine name="mine" width={620} y={LOWER} row={$.mine} nameLength={6} coins still />
      <ShareButton y={-280} />
    </node>
  </node>,
);
