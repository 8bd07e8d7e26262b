/*
 * Builds the party's reward popup from the shared prize block and two mirrored stars. They get no
 * x here, because the script's init sets it from the number of rewards.
 */
import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { Picture } from "client/Common/Blocks/picture";
import { ActHalloweenPartyRewardPopup } from "../Scripts/ActHalloweenPartyRewardPopup";

const $ = wire(ActHalloweenPartyRewardPopup);
const star = "ActHalloweenParty|Texture/star";

export default prefab(
  ActHalloweenPartyRewardPopup,
  {},
  <Prizes theme="ActHalloweenParty" hasClose>
    <Picture ref={$.iconStar} frame={star} scale={0.8} angle={14} y={146} />
    <Picture ref={$.starOpposite} frame={star} scale={0.8} angle={-14} y={146} />
  </Prizes>,
);
