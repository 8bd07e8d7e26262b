/*
 * Builds the receipt on the shared panel; it uses the offer's view class, but its one button only
 * closes it.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Pack } from "../Blocks/pack";
import { ActGiftPackFirstCharge } from "../Scripts/ActGiftPackFirstCharge";

export default prefab(
  ActGiftPackFirstCharge,
  {},
  <Pack name="FirstChargePackPreview" headline="receipt">
    <TextButton
      name="close"
      text="开心收下"
      size={[340, 108]}
      y={-150}
      click={wire(ActGiftPackFirstCharge).close}
    />
  </Pack>,
);
