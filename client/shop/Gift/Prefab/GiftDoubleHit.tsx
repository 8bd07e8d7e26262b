/*
 * Lays out the round button that repeats a gift. Its click goes to onHit, and the empty ring node
 * lends its Graphics to progressBar. Colour and line width are set here, while the script draws
 * the arc.
 */
import { Graphics, prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { GiftDoubleHit } from "../Scripts/GiftDoubleHit";

const $ = wire(GiftDoubleHit);

// Clear of the panel's send button, so that a double tap there sends one gift.
export default prefab(
  GiftDoubleHit,
  {},
  <node name="GiftDoubleHit" size={[140, 140]}>
    <WidgetCanvas right={30} bottom={170} />
    <PictureButton name="again" frame="Gift|Texture/halo" click={$.onHit}>
      <Picture frame="Gift|Texture/again" />
      <node name="ring">
        <Graphics ref={$.progressBar} strokeColor={0xffd93b} lineWidth={10} lineCap="round" />
      </node>
    </PictureButton>
  </node>,
);
