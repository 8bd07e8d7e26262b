/*
 * Lets a player drag and pinch a picture under a fixed frame and save the part inside it. Four
 * dark pieces dim everything around the frame, and a full-screen node takes the gestures.
 * ImageCrop holds the picture and the frame and does the saving.
 */
import { prefab, Widget, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { Gesture } from "client/Scripts/Component/Gesture";
import { WidgetCanvas } from "client/Scripts/Component/WidgetCanvas";
import { ImageCrop } from "../../Scripts/Profile/ImageCrop";

const $ = wire(ImageCrop);

/** Beyond any screen, from the frame's edges on. */
const REACH = 2000;
/**
 * Each piece is REACH wide and high, so an offset of -REACH puts its inner edge right on the
 * frame. The first two also stretch sideways, to 636 + 4000 = 4636, and the last two take the
 * frame's height. They meet without overlapping, which matters because they are half transparent
 * and would look darker where doubled.
 */
const around = [
  { left: -REACH, right: -REACH, top: -REACH },
  { left: -REACH, right: -REACH, bottom: -REACH },
  { top: 0, bottom: 0, left: -REACH },
  { top: 0, bottom: 0, right: -REACH },
];

/**
 * The picture starts at 1 by 1 with no frame and is filled through its sprite. The corners reach 6
 * past the frame on each side, hence 648 by 452. The footer comes after the gesture node, so it
 * lies on top and its buttons can be pressed.
 */
export default prefab(
  ImageCrop,
  {},
  <node name="ImageCrop" size={[750, 1334]}>
    <WidgetCanvas left={0} right={0} top={0} bottom={0} />
    <Picture name="background" frame="Secondary|Texture/Crop/night" sliced size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <Picture name="picture" size={[1, 1]} sprite={$.picture} />
    <node ref={$.cropFrame} name="frame" size={[636, 440]}>
      {around.map((edges) => (
        <Picture frame="Secondary|Texture/Crop/night" sliced size={[REACH, REACH]} opacity={180}>
          <Widget {...edges} />
        </Picture>
      ))}
      <Picture frame="Secondary|Texture/Crop/corners" sliced size={[648, 452]}>
        <Widget left={-6} right={-6} top={-6} bottom={-6} />
      </Picture>
    </node>
    <node name="gestures" size={[750, 1334]}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Gesture />
    </node>
    <Picture name="footer" frame="Common|Texture/sheet" sliced size={[766, 240]}>
      <Widget bottom={-10} />
      <Text text="拖动或双指缩放，调整图片" bold fontSize={28} y={66} />
      <TextButton name="cancel" text="取消" color="grey" size={[300, 96]} x={-166} y={-20} click={$.close} />
      <TextButton name="done" text="完成" size={[300, 96]} x={166} y={-20} click={$.onSave} />
    </Picture>
  </node>,
);
