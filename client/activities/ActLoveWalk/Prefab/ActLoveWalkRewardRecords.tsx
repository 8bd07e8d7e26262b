import { prefab, wire } from "engine";
import { LogSheet } from "client/activities/TeamUp/Blocks/popups";
import { PlayerFace } from "client/activities/TeamUp/Scripts/PlayerFace";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLoveWalkRewardRecords } from "../Scripts/popups";

const $ = wire(ActLoveWalkRewardRecords);

const counts = (
  <Picture ref={$.countRow} name="counts" frame="Common|Texture/pill" sliced size={[570, 52]}>
    {[$.selfGotCount, $.cpGotCount].map((field, at) => (
      <node x={(at - 0.5) * 270}>
        <PlayerFace ref={field} longestName={5} />
        <Text label={wire(PlayerFace).nickname} bold fontSize={25} color={0xffe9a0} size={[256, 38]} />
      </node>
    ))}
  </Picture>
);

export default prefab(
  ActLoveWalkRewardRecords,
  {},
  <LogSheet
    theme="ActLoveWalk"
    title="信物明细"
    empty="暂无信物明细，请前往参与活动"
    heading={counts}
    row={{ timePattern: "MM月DD日HH:mm:ss" }}
  />,
);
