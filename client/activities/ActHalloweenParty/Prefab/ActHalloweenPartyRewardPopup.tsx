import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { ActHalloweenPartyRewardPopup } from "../Scripts/ActHalloweenPartyRewardPopup";

export default prefab(
  ActHalloweenPartyRewardPopup,
  {},
  <Prizes theme="ActHalloweenParty">
    <Picture
      ref={wire(ActHalloweenPartyRewardPopup).iconStar}
      frame="ActHalloweenParty|Texture/star"
      y={130}
    />
    <PictureButton
      name="close"
      frame="Common|Texture/close"
      x={302}
      y={222}
      click={wire(ActHalloweenPartyRewardPopup).close}
    />
  </Prizes>,
);
