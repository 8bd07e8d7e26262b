import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLunarYearSpecialRewardPopup } from "../Scripts/ActLunarYearSpecialRewardPopup";

export default prefab(
  ActLunarYearSpecialRewardPopup,
  {},
  <Prizes theme="ActLunarYearSpecial">
    <Picture
      ref={wire(ActLunarYearSpecialRewardPopup).iconToggle}
      name="banner"
      frame="Common|Texture/pill_green"
      sliced
      size={[520, 64]}
      y={-292}
    >
      <Text text="成功触发" title fontSize={32} color={0xfff08a} x={-146} />
      <Text text="新春特别企划活动" title fontSize={32} x={76} />
    </Picture>
  </Prizes>,
);
