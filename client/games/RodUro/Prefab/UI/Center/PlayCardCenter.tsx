/*
 * Builds the center for playing cards, with a headline, a place for the cards and a shout.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Banner } from "../../../Blocks/parts";
import { RodUroPlayCardCenter } from "../../../Scripts/Center/RodUroPlayCardCenter";

const $ = wire(RodUroPlayCardCenter);

/**
 * The layout node is empty, as the component fills it. The shout comes last, so it lies over the
 * cards.
 */
export default prefab(
  RodUroPlayCardCenter,
  {},
  <node name="PlayCardCenter">
    <Banner ref={$.titlePanel} label={$.labTitle} />
    <node ref={$.locationLayout} name="location_layout" />
    <Picture ref={$.shout} name="shout" frame="RodUro|Texture/Card/shout" y={136} angle={5} />
  </node>,
);
