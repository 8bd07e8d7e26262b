/*
 * Puts components that react to touch or progress into one panel: a toggle with its state in
 * words, four rings around avatars, and a photo in a masked frame. ControlsDemo drives them
 * through the wired members.
 */
import { Mask, prefab, wire } from "engine";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Gesture } from "client/Scripts/Component/Gesture";
import { MaskPro } from "client/Scripts/Component/MaskPro";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { SpriteToggle } from "client/Scripts/Component/SpriteToggle";
import { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { ControlsDemo } from "../Scripts/ControlsDemo";

const $ = wire(ControlsDemo);

/**
 * The four rings and four avatars are wired in the same order, so equal positions belong together.
 * Each disc has radius 75 and the avatar over it is 120 wide, which leaves a rim of 15 to see. The
 * photo carries the Gesture and lies inside the frame, so whatever moves past 660 by 360 is cut
 * off.
 */
export default prefab(
  ControlsDemo,
  {},
  <Picture name="Controls" frame="Common|Texture/panel" sliced size={[710, 700]}>
    <Picture name="toggle" x={-80} y={280}>
      <SpriteToggle
        checkedSpriteFrame="Common|Texture/toggle_on"
        uncheckedSpriteFrame="Common|Texture/toggle_off"
        onToggleEvent={$.onToggle}
      />
    </Picture>
    <Text name="state" label={$.state} text="音乐已开" fontSize={28} x={70} y={280} />
    <node name="rings" y={145}>
      {[-255, -85, 85, 255].map((x) => (
        <node x={x}>
          <node size={[150, 150]}>
            <Mask inverted />
            <SpineProgressBar ref={$.rings} />
            <node>
              <SpriteCircle radius={75} circleColor={0xff9f43} />
            </node>
          </node>
          <Avatar size={120} avatar={$.avatars} />
        </node>
      ))}
    </node>
    <node name="frame" size={[660, 360]} y={-145}>
      <MaskPro />
      <Picture frame="Common|Texture/table" size={[750, 812]} />
      <Picture ref={$.photo} name="photo" frame="Common|Texture/gift" size={[190, 190]}>
        <Gesture />
      </Picture>
    </node>
  </Picture>,
);
