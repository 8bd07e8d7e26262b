/*
 * Shows drawn shapes on a sliced panel: discs, rounded rectangles, dashed lines, a tooltip and
 * three masked photos. The root is a plain Sprite, so no demo script fills anything in later and
 * all settings stand in the tree. Each shape component sits on a node of its own, which in most
 * cases also sets the size it has to work with.
 */
import { prefab, Sprite, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { MaskPro } from "client/Scripts/Component/MaskPro";
import { Tooltip } from "client/Scripts/Component/Tooltip";
import { SpriteCircle } from "client/Scripts/DefaultTexture/SpriteCircle";
import { SpriteCircleRect } from "client/Scripts/DefaultTexture/SpriteCircleRect";
import { SpriteDashedTexture } from "client/Scripts/DefaultTexture/SpriteDashedTexture";

/** A photo behind a mask. */
function Photo({ x, radius }: { x: number; radius: readonly [number, number, number, number] }): Content {
  // Both pictures lie inside the masked node. The table is 375 by 812 against a node of 200 by
  // 150, so there is something to cut off on every side, and the star comes later in the tree. The
  // radius of 100 used below is more than half the height, 75, which tries out corners larger than
  // the node has room for.
  return (
    <node size={[200, 150]} x={x} y={-200}>
      <MaskPro radius={radius} />
      <Picture frame="Common|Texture/table" size={[375, 812]} />
      <Picture frame="Common|Texture/star" scale={2} />
    </node>
  );
}

/** Nothing here needs a picture file, apart from the photo. */
export default prefab(
  Sprite,
  { frame: "Common|Texture/panel", kind: "sliced", sizeMode: "fixed" },
  <node name="Shapes" size={[710, 640]}>
    <node name="discs" y={220}>
      <node x={-265}>
        <SpriteCircle radius={50} circleColor={0xff9f43} />
      </node>
      <node x={-180}>
        <SpriteCircle radius={12} circleColor={0xf04f4f} />
      </node>
      <node x={-30} size={[200, 60]}>
        <SpriteCircle radius={30} circleColor={0x48b0f0} />
      </node>
      <node x={210} size={[200, 120]}>
        <SpriteCircle radius={24} circleColor={0xffffff} />
        <Text text="圆角" fontSize={30} />
      </node>
    </node>
    <node name="rectangles" y={85}>
      <node x={-195} size={[240, 90]}>
        <SpriteCircleRect radius={45} circleColor={0x6fbf73} />
      </node>
      <node x={135} y={20} size={[320, 4]}>
        <SpriteDashedTexture dashedColor={0x5a3622} segmentHeight={4} gap={10} />
      </node>
      <node x={135} y={-20} size={[320, 2]}>
        <SpriteDashedTexture dashedColor={0xf04f4f} segmentLength={4} gap={6} />
      </node>
    </node>
    <node name="tooltip" size={[170, 56]} y={-35} x={-195}>
      <Tooltip fillColor={0x4a2a1c} />
      <Text text="x 99 个爱心" fontSize={28} color={0xffffff} />
    </node>
    <Photo x={-220} radius={[20, 20, 20, 20]} />
    <Photo x={0} radius={[60, 0, 60, 0]} />
    <Photo x={220} radius={[100, 100, 100, 100]} />
  </node>,
);
