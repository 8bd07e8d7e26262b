/*
 * Draws the home scene: turning rays, the cat and a speech bubble that breathes. The animations
 * start by themselves; HomeScene just writes the greeting.
 */
import { Canvas, ClipPlayer, prefab, Skeleton, wire } from "engine";
import { breathe, turn } from "client/Animation";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { HomeScene } from "./Scripts/HomeScene";

const $ = wire(HomeScene);

/**
 * Siblings are drawn in this order, so the rays must stay between background and cat. The
 * background is 1624 high on a canvas of 1334, which leaves 145 spare at either end for taller
 * screens.
 */
export default prefab(
  HomeScene,
  {},
  <node name="Canvas" size={[750, 1334]}>
    <Canvas />
    <Picture name="background" frame="Common|Texture/background" size={[750, 1624]} />
    <Picture name="rays" frame="Common|Texture/rays" size={[1200, 1200]} y={-60} opacity={150}>
      <ClipPlayer clips={{ turn }} playOnLoad />
    </Picture>
    <node name="cat" y={-230} scale={1.5}>
      <Skeleton data="Common|Spine/cat" animation="idle" />
    </node>
    <Picture name="greeting" frame="Common|Texture/bubble" sliced size={[470, 130]} y={330}>
      <ClipPlayer clips={{ breathe }} playOnLoad />
      <Text size={[410, 60]} y={8} fontSize={36} label={$.greeting} />
    </Picture>
  </node>,
);
