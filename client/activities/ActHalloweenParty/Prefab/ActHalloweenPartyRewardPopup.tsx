import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { Picture } from "client/Common/Blocks/picture";
import { ActHalloweenPartyRewardPopup } from "../Scripts/ActHalloweenPartyRewardPopup";

export default prefab(
  ActHalloweenPartyRewardPopup,
  {},
  <Prizes theme="ActHalloweenParty" hasClose>
    <Picture
      ref={wire(ActHalloweenPartyRewardPopup).iconStar}
      frame="ActHalloweenParty|Texture/star"
      y={130}
    />
  </Prizes>,
);
