/*
 * Builds the center that reveals the round's theme card, with rays behind it and a banner above.
 */
import { prefab, RichText, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CardFlipHelper } from "client/Scripts/Component/CardFlipHelper";
import { BANNER_Y, cardFrames, PALE } from "../../../Blocks/parts";
import { RodUroShowCardCenter } from "../../../Scripts/Center/RodUroShowCardCenter";

const $ = wire(RodUroShowCardCenter);

/**
 * The card starts on its back, and the flip helper sits on the same node to turn it. The faces
 * come from `cardFrames`, whose index is the card type, so that order must not change. The rays
 * come first to stay behind the card.
 */
export default prefab(
  RodUroShowCardCenter,
  { frames: cardFrames },
  <node name="ShowCardCenter">
    <Picture ref={$.light} name="light" frame="Common|Texture/rays" size={[540, 540]} y={10} />
    <Picture name="banner" frame="RodUro|Texture/banner" sliced size={[456, 112]} y={BANNER_Y - 14}>
      <node name="richTitle" y={20}>
        <RichText ref={$.richTitle} fontSize={36} />
      </node>
      <Text name="labDesc" fontSize={26} color={PALE} y={-27} label={$.labDesc} />
    </Picture>
    <Picture name="card" frame="RodUro|Texture/Card/card_back" size={[180, 252]} y={10}>
      <CardFlipHelper ref={$.cardFlipHelper} />
    </Picture>
  </node>,
);
