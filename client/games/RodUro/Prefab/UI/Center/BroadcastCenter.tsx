/*
 * Builds the center that tells how a turn came out, with face-down cards, a safe and an exploded
 * picture and a headline.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Banner, CARD } from "../../../Blocks/parts";
import { RodUroBroadcastCenter } from "../../../Scripts/Center/RodUroBroadcastCenter";
import { RodUroGameConst } from "../../../Scripts/Define/RodUroEnum";

const $ = wire(RodUroBroadcastCenter);

/**
 * There is a back for each card that can be played at once. They have no position here and lie on
 * one another until the component spreads them.
 */
export default prefab(
  RodUroBroadcastCenter,
  {},
  <node name="BroadcastCenter">
    {Array.from({ length: RodUroGameConst.MAX_SELECT_CARD_COUNT }, () => (
      <Picture ref={$.backs} name="back" frame="RodUro|Texture/Card/card_back" size={CARD} />
    ))}
    <Picture ref={$.safe} name="safe" frame="RodUro|Texture/safe" />
    <Picture ref={$.exploded} name="exploded" frame="RodUro|Texture/exploded" />
    <Banner label={$.labTitle} />
  </node>,
);
