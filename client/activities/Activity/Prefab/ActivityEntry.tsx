/*
 * A small entry that shows a swiping banner, which begins inactive. Its rounding of 56 is half its
 * side.
 */
import { prefab, wire } from "engine";
import { Banner } from "client/Common/Blocks/banner";
import { ActivityEntry } from "../Scripts/ActivityEntry";

export default prefab(
  ActivityEntry,
  {},
  <node name="ActivityEntry" size={[112, 112]}>
    <Banner size={[112, 112]} round={56} swiper={wire(ActivityEntry).swiper} active={false} />
  </node>,
);
