/*
 * Lays out the effect shown on entering: an SVGA animation on the root node with a name label
 * drawn over it, both wired to EnterEffect.
 */
import { prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { EnterEffect } from "client/Scripts/Component/EnterEffect";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";

const $ = wire(EnterEffect);

export default prefab(
  EnterEffect,
  {},
  <node name="EnterEffect" size={[700, 150]}>
    <SVGARender ref={$.svgaRender} />
    <Text name="name" label={$.text} title fontSize={32} lineHeight={44} anchor={[0, 1]} />
  </node>,
);
