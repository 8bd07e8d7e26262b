/*
 * Lays out the drawn shapes and small components side by side on one page: discs, rounded and
 * dashed rectangles, a tooltip, a toggle, masked photos, progress rings and a picture for
 * gestures. The shapes take their measure from the node that carries them or from their own props.
 * ShapesDemo gets the back tap, the toggle event, the state label, the rings and the photo through
 * wires.
 */
import { Mask, prefab, Skeleton, wire, type Content } from "engine";
import { Page } from "client/Common/Blocks/page";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Gesture } from "client/Scripts/Component/Gesture";
import { MaskPro } from "client/Scripts/Component/MaskPro";
import { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { SpriteToggle } from "client/Scripts/Component/SpriteToggle";
import { Tooltip } from "client/Scripts/Component/Tooltip";
import { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { SpriteCircleRect } from "client/Scripts/DefaultTexture/SpriteCircleRect";
import { SpriteDashedTexture } from "client/Scripts/DefaultTexture/SpriteDashedTexture";
import { ShapesDemo } from "../Scripts/ShapesDemo";

/**
 * The same wire may be used on several nodes: the four rings below all go to $.rings.
 */
const $ = wire(ShapesDemo);

/** A photo behind a mask. */
function Photo({ x, radius }: { x: number; radius: readonly [number, number, number, number] }): Content {
  // The mask belongs to the 200 by 150 node and the pictures are its children. The table, 375 by
  // 812, is far larger than that box, so the mask is what gives the photo its outline.
  return (
    <node size={[200, 150]} x={x} y={70}>
      <MaskPro radius={radius} />
      <Picture frame="Common|Texture/table" size={[375, 812]} />
      <Picture frame="Common|Texture/star" scale={2} />
    </node>
  );
}

/**
 * In a sized node the radius decides the look: 30 is half of a height of 60 and leaves round ends,
 * while 24 on a height of 120 just rounds the corners. The ring centres lie 170 apart and the
 * rings are 150 wide, which leaves 20 between neighbours. Inside a ring the cat's skeleton is
 * wired to the spineNode of SpineProgressBar, not to ShapesDemo. The last frame uses MaskPro
 * without a radius and crops a table larger than its 640 by 330.
 */
export default prefab(
  ShapesDemo,
  {},
  <Page name="Shapes" title="图形" back={$.back}>
    <Picture name="panel" frame="Common|Texture/panel" sliced size={[700, 1180]}>
      <node name="discs" y={480}>
        <node x={-250}>
          <SpriteCircle radius={50} circleColor={0xff9f43} />
        </node>
        <node x={-160}>
          <SpriteCircle radius={12} circleColor={0xf04f4f} />
        </node>
        <node x={-20} size={[200, 60]}>
          <SpriteCircle radius={30} circleColor={0x48b0f0} />
        </node>
        <node x={210} size={[200, 120]}>
          <SpriteCircle radius={24} circleColor={0xffffff} />
          <Text text="圆角" fontSize={30} />
        </node>
      </node>
      <node name="rectangles" y={330}>
        <node x={-190} size={[240, 90]}>
          <SpriteCircleRect radius={45} circleColor={0x6fbf73} />
        </node>
        <node x={130} y={20} size={[320, 4]}>
          <SpriteDashedTexture dashedColor={0x5a3622} segmentHeight={4} gap={10} />
        </node>
        <node x={130} y={-20} size={[320, 2]}>
          <SpriteDashedTexture dashedColor={0xf04f4f} segmentLength={4} gap={6} />
        </node>
      </node>
      <node name="tooltip" size={[170, 56]} y={210} x={-150}>
        <Tooltip fillColor={0x4a2a1c} />
        <Text text="x 99 个爱心" fontSize={28} color={0xffffff} />
      </node>
      <Picture name="toggle" x={80} y={210}>
        <SpriteToggle
          checkedSpriteFrame="Common|Texture/toggle_on"
          uncheckedSpriteFrame="Common|Texture/toggle_off"
          onToggleEvent={$.onToggle}
        />
      </Picture>
      <Text label={$.state} text="音乐已开" fontSize={28} x={220} y={210} />
      <Photo x={-220} radius={[20, 20, 20, 20]} />
      <Photo x={0} radius={[60, 0, 60, 0]} />
      <Photo x={220} radius={[100, 100, 100, 100]} />
      <node name="rings" y={-110}>
        {[-255, -85, 85, 255].map((x) => (
          <node x={x} size={[150, 150]}>
            <Mask inverted />
            <SpineProgressBar ref={$.rings} />
            <node y={-70} scale={0.45}>
              <Skeleton ref={wire(SpineProgressBar).spineNode} data="Common|Spine/cat" animation="idle" />
            </node>
          </node>
        ))}
      </node>
      <node name="frame" size={[640, 330]} y={-390}>
        <MaskPro />
        <Picture frame="Common|Texture/table" size={[750, 812]} />
        <Picture ref={$.photo} name="photo" frame="Common|Texture/gift" size={[190, 190]}>
          <Gesture />
        </Picture>
      </node>
    </Picture>
  </Page>,
);
