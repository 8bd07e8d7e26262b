/*
 * Puts the shared Nest on a page of its own, with LoverHome at the root and the banner pictures as
 * its properties.
 */
import { prefab, wire } from "engine";
import { Page } from "client/Common/Blocks/page";
import { BACKGROUND, banners, Nest } from "../Blocks/nest";
import { LoverHome } from "../Scripts/LoverHome";

export default prefab(
  LoverHome,
  banners,
  <Page name="LoverHome" title="小窝" back={wire(LoverHome).back} background={BACKGROUND}>
    <Nest />
  </Page>,
);
