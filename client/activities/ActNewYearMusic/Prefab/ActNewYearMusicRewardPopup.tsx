import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActNewYearMusicRewardPopup } from "../Scripts/rewardPopups";

const $ = wire(ActNewYearMusicRewardPopup);

export default prefab(
  ActNewYearMusicRewardPopup,
  { crowdedScale: 0.9 },
  <Prizes theme="ActNewYearMusic">
    <Picture
      ref={$.iconTrigger}
      name="trigger"
      frame="Common|Texture/pill_green"
      sliced
      size={[420, 56]}
      y={-290}
    >
      <Text text="新年音乐派对成功触发" title fontSize={32} />
    </Picture>
  </Prizes>,
);
