/*
 * Lays out a rank result screen with a shade, a medal above the tier text and a button that leads
 * to last week's rank. The script gets its labels, sprites and nodes through the wire and two sets
 * of frames to choose from. The clips are handed over without playOnLoad, so the tree itself
 * starts none of them.
 */
import { ClipPlayer, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Glory } from "client/Common/Blocks/glory";
import { swing } from "client/Common/Blocks/loops";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { ShareButton, springUp, TapToGoOn } from "client/Common/Blocks/ranking";
import { Text } from "client/Common/Blocks/text";
import { Medal } from "../../Blocks/medal";
import { GroupRankResult } from "../../Scripts/GroupRank/GroupRankResult";

const $ = wire(GroupRankResult);
/**
 * The position in the array equals the zone number: framesOf("title") gives title_0, title_1 and
 * title_2 in that order, so the order must stay.
 */
const framesOf = (part: string) => [0, 1, 2].map((zone) => `MainAb|Texture/GroupRank/${part}_${zone}`);

/**
 * Both hold clips spread this, so they move the same node at the same pace. The path follows the
 * node names "panel" and "title" below and must change with them.
 */
const title = { of: "panel/title", seconds: 2.4 };

const clips = {
  GroupRankResultOpen: springUp(),
  GroupRankUp: springUp("GroupRankResult.onUpOpenAniEnd"),
  GroupRankDown: springUp("GroupRankResult.onDownOpenAniEnd"),
  GroupRankUpHold: swing("scale", { ...title, from: 1, to: 1.08 }),
  GroupRankDownHold: swing("angle", { ...title, from: 0, to: -5 }),
};

/**
 * The glory and the boast node with the share button are both bound to cheers, so the script
 * reaches them together.
 */
export default prefab(
  GroupRankResult,
  { titleFrames: framesOf("title"), bottomFrames: framesOf("bottom") },
  <node name="GroupRankResult" size={[750, 1334]}>
    <ClipPlayer ref={$.clips} clips={clips} />
    <Shade opacity={236} />
    <TapToGoOn click={$.closeView} />
    <node name="panel">
      <Glory ref={$.cheers} size={760} y={110} />
      <Picture name="title" size={[460, 104]} y={370} sprite={$.titleSprite} />
      <Medal medal={$.medal} scale={1.15} y={120} />
      <Text name="tier" title fontSize={60} y={-124} label={$.tierLabel} />
      <PictureButton
        name="lastWeek"
        size={[420, 76]}
        y={-220}
        sprite={$.bottomSprite}
        click={$.openLastWeekRank}
      >
        <Text text="上周排名" title fontSize={34} x={-96} />
        <Text name="rank" title fontSize={38} x={64} label={$.rankLabel} />
        <Picture frame="Common|Texture/next" size={[40, 40]} x={168} />
      </PictureButton>
      <node ref={$.cheers} name="boast" y={-350}>
        <ShareButton />
      </node>
    </node>
  </node>,
);
