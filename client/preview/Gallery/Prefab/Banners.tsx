/*
 * Shows two banners side by side, both wired to `banners`; 310 wide at -165 and 165, they stand 20
 * apart.
 */
import { prefab, wire } from "engine";
import { Banner } from "client/Common/Blocks/banner";
import { Picture } from "client/Common/Blocks/picture";
import { BannersDemo } from "../Scripts/BannersDemo";

export default prefab(
  BannersDemo,
  {},
  <Picture name="Banners" frame="Common|Texture/panel" sliced size={[710, 360]}>
    {[-165, 165].map((x) => (
      <Banner size={[310, 310]} x={x} swiper={wire(BannersDemo).banners} />
    ))}
  </Picture>,
);
