/*
 * Lays out the prize popup in the sign-in theme and adds a close button at its upper right, wired
 * to the popup's own close.
 */
import { prefab, wire } from "engine";
import { Prizes } from "client/activities/Activity/Blocks/popups";
import { PictureButton } from "client/Common/Blocks/buttons";
import { ActSignInGiftRewardPopup } from "../Scripts/ActSignInGiftView";

export default prefab(
  ActSignInGiftRewardPopup,
  {},
  <Prizes theme="ActSignInGift">
    <PictureButton
      name="close"
      frame="Common|Texture/close"
      x={302}
      y={222}
      click={wire(ActSignInGiftRewardPopup).close}
    />
  </Prizes>,
);
