/*
 * Lays two large reward cells on the same spot, one with the ground for prizes and one with the
 * ground for shop goods. The script activates exactly one of them on opening, so they do not
 * overlap on screen.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { RewardCell } from "client/Common/Blocks/rewards";
import { ActLimiteStorePreviewRewardPopup } from "../Scripts/popups";

const $ = wire(ActLimiteStorePreviewRewardPopup);

export default prefab(
  ActLimiteStorePreviewRewardPopup,
  {},
  <PosterPopup theme="ActLimiteStore" title="奖励预览" height={540}>
    <RewardCell cell={$.item1} size={230} ground="Common|Texture/well" named y={74} />
    <RewardCell cell={$.item2} size={230} ground="Common|Texture/row" named y={74} />
    <TextButton text="我知道了" size={[300, 92]} y={-178} click={$.close} />
  </PosterPopup>,
);
