/*
 * Puts a counter into the themed reward preview of a locked box. Its label is bound to the popup's
 * script, which writes the needed heart value there when it opens.
 */
import { prefab, wire } from "engine";
import { ThemedRewardPreview } from "client/activities/Activity/Blocks/popups";
import { Counter } from "client/activities/Activity/Blocks/poster";
import { ActLunarYearLoveBoxPreview } from "../Scripts/SignBox";

export default prefab(
  ActLunarYearLoveBoxPreview,
  {},
  <ThemedRewardPreview theme="ActLunarYearLove">
    <Counter label={wire(ActLunarYearLoveBoxPreview).thresholdLabel} width={540} y={-124} />
  </ThemedRewardPreview>,
);
