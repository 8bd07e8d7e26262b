/*
 * Puts one banner on a sliced panel and wires its swiper to BannersDemo, which fills it on load.
 */
import { prefab, wire } from "engine";
import { Banner } from "client/Common/Blocks/banner";
import { Picture } from "client/Common/Blocks/picture";
import { BannersDemo } from "../Scripts/BannersDemo";

export default prefab(
  BannersDemo,
  {},
  <Picture name="Banners" frame="Common|Texture/panel" sliced size={[710, 360]}>
    <Banner name="banner" size={[660, 310]} swiper={wire(BannersDemo).banner} />
  </Picture>,
);
