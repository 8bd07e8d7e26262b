/*
 * A bomb with a tail and flames. All three hang under `acting`, so moving that node carries them
 * together, while separate refs let the script handle the tail and the fire on their own.
 */
import { prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { VEzevRampageFly } from "../../Scripts/Anim/effects";

const $ = wire(VEzevRampageFly);

export default prefab(
  VEzevRampageFly,
  {},
  <node name="VEzevSpineRampageFly">
    <node ref={$.acting} name="acting">
      <node ref={$.tailing} name="spine_tailing">
        <Skeleton data="DiziVive|Spine/tailing" animation="animation" />
      </node>
      <node ref={$.fire} name="spine_fire" y={-10}>
        <Skeleton data="DiziVive|Spine/fire" animation="animation" />
      </node>
      <Picture name="bomb" frame="DiziVive|Texture/Game/bomb" size={[52, 52]} />
    </node>
  </node>,
);
