/*
 * Lays out a player's base from two skeletons, the building and its light, with a level badge on
 * top. The badge has no picture here, and the component gets its sprite and label through the
 * wire.
 */
import { prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { VEzevGameBase } from "../Scripts/Board/VEzevGameBase";

const $ = wire(VEzevGameBase);

export default prefab(
  VEzevGameBase,
  {},
  <node name="VEzevGameBase">
    <node name="building">
      <Skeleton ref={$.spineBase} data="DiziVive|Spine/base" />
    </node>
    <node name="light">
      <Skeleton ref={$.spineLight} data="DiziVive|Spine/baseLight" />
    </node>
    <Picture name="badge" size={[64, 64]} sprite={$.sprIcon}>
      <Text name="level" bold color={0xffffff} fontSize={42} y={2} label={$.labLevel} />
    </Picture>
  </node>,
);
