import { prefab, wire } from "engine";
import { themed } from "client/activities/Activity/Blocks/poster";
import { RewardPreview } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActLunarYearLoveBoxPreview } from "../Scripts/SignBox";

const theme = "ActLunarYearLove";

export default prefab(
  ActLunarYearLoveBoxPreview,
  {},
  <node name="ActLunarYearLoveBoxPreview">
    <RewardPreview ribbon={themed(theme, "ribbon")} button={themed(theme, "button")} />
    <Text
      label={wire(ActLunarYearLoveBoxPreview).thresholdLabel}
      title
      fontSize={32}
      color={0xffe9a0}
      y={-146}
    />
  </node>,
);
