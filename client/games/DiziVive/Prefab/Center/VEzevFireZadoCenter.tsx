/*
 * Fires a bomb from a gun and names the result below it.
 */
import { prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { BindTag, GOLD, Line } from "../../Blocks/center";
import { VEzevFireZadoCenter } from "../../Scripts/Center/VEzevFireZadoCenter";

const $ = wire(VEzevFireZadoCenter);

/**
 * The bomb and the explosion start hidden until the script shows them. `spineGun` refers to the
 * skeleton itself, but `spineExplode` to the node around it, so the script switches the whole
 * node.
 */
export default prefab(
  VEzevFireZadoCenter,
  {},
  <node name="VEzevFireZadoCenter">
    <node name="gun" y={-42}>
      <Skeleton ref={$.spineGun} data="DiziVive|Spine/gun" />
    </node>
    <node ref={$.labPanel} name="labPanel">
      <BindTag ref={$.labBind} x={-100} />
      <Line name="labDes1" text="炸弹落地为" y={-84} />
      <Line name="labDes2" fontSize={30} color={GOLD} y={-126} label={$.labDes2} />
    </node>
    <Picture ref={$.iconZado} name="iconZado" frame="DiziVive|Texture/Game/bomb" active={false} />
    <node ref={$.spineExplode} name="spineExplode" active={false}>
      <Skeleton data="DiziVive|Spine/explode" />
    </node>
  </node>,
);
