/*
 * Builds the center where a player picks a wire of the bomb to cut. The bomb with its leads, the
 * touch areas and the smoke are separate groups, so the component can show or hide each by itself.
 * A touch passes the lead's type to `onTouchCut`.
 */
import { Button, prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BANNER_Y, PALE, WHITE } from "../../../Blocks/parts";
import { RodUroCutLeadsCenter } from "../../../Scripts/Center/RodUroCutLeadsCenter";
import { RodUroButtonAudio } from "../../../Scripts/Component/RodUroButtonAudio";
import { RodUroLeadConfig } from "../../../Scripts/Define/RodUroEnum";

const $ = wire(RodUroCutLeadsCenter);
/**
 * Shared by all three groups; moving one alone would put the touch areas or the smoke off the
 * bomb.
 */
const BOMB_Y = 16;
/** The middle of a wire on the bomb's board. */
const wireAt = (index: number) => ({ x: (index - 1) * 110, y: -55 });

/**
 * Leads and touch areas are both made from `RodUroLeadConfig` in the same order, so equal indexes
 * mean the same wire. Three entries stand at -110, 0 and 110; with another number they would be
 * off centre. The areas are 106 wide and so do not overlap.
 */
export default prefab(
  RodUroCutLeadsCenter,
  {},
  <node name="CutLeadsCenter">
    <Picture name="banner" frame="RodUro|Texture/banner" sliced size={[456, 112]} y={BANNER_Y - 14}>
      <Text name="labTitle" bold fontSize={36} size={[420, 48]} color={WHITE} y={20} label={$.labTitle} />
      <Text name="labDes" fontSize={26} color={PALE} y={-27} label={$.labDes} />
    </Picture>
    <node ref={$.zadoRoot} name="zadoRoot" y={BOMB_Y}>
      <node name="zado">
        <Skeleton ref={$.spineZado} data="RodUro|Spine/zado/Zado" animation="Idle" />
      </node>
      {RodUroLeadConfig.map(({ name }, index) => (
        <node name={name} {...wireAt(index)}>
          <Skeleton ref={$.leads} data={`RodUro|Spine/lead/${name}`} />
        </node>
      ))}
    </node>
    <node ref={$.touchRoot} name="touchs" y={BOMB_Y}>
      {RodUroLeadConfig.map(({ name, type }, index) => (
        <node ref={$.touchAreas} name={name} size={[106, 170]} {...wireAt(index)}>
          <Button click={$.onTouchCut} data={String(type)} />
          <RodUroButtonAudio />
          <Picture name="circle1" frame="RodUro|Texture/ring" size={[72, 72]} opacity={130} />
          <Picture name="circle2" frame="RodUro|Texture/ring" size={[48, 48]} />
        </node>
      ))}
    </node>
    <node name="smoke" y={BOMB_Y} active={false}>
      <Skeleton ref={$.spineSmoke} data="RodUro|Spine/smoke/Smoke" />
    </node>
  </node>,
);
