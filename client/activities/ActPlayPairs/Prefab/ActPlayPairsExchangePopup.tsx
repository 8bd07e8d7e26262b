/*
 * Lays out the question asked before a shop purchase: a line with the price, the reward and one
 * confirm button. The script fills the first two when the popup opens, and the button leads to its
 * onTouchExchange.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActPlayPairsExchangePopup } from "../Scripts/ActPlayPairsExchangePopup";

const $ = wire(ActPlayPairsExchangePopup);

export default prefab(
  ActPlayPairsExchangePopup,
  {},
  <PosterPopup theme="ActPlayPairs" title="积分商店" height={540}>
    <Text label={$.labTitle} bold fontSize={32} y={172} />
    <RewardCell cell={$.itemReward} size={180} named ground="Common|Texture/well" y={36} />
    <TextButton name="btn_exchange" text="确认兑换" size={[300, 92]} y={-178} click={$.onTouchExchange} />
  </PosterPopup>,
);
