/*
 * Builds the offer on the shared panel, with a buy button and a close button. The label comes from
 * the same YUAN that onBuy charges, so the two agree.
 */
import { prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Pack } from "../Blocks/pack";
import { ActGiftPackFirstCharge, YUAN } from "../Scripts/ActGiftPackFirstCharge";

const $ = wire(ActGiftPackFirstCharge);

export default prefab(
  ActGiftPackFirstCharge,
  {},
  <Pack name="FirstChargePack" headline="offer">
    <TextButton name="buy" text={`${YUAN}元`} size={[340, 108]} fontSize={52} y={-150} click={$.onBuy} />
    <PictureButton name="close" frame="Common|Texture/close" x={326} y={244} click={$.close} />
  </Pack>,
);
