/*
 * Lays out a bomb lying on a grid: light, plate, bomb, level and a fire mark, plus a hidden +1
 * text. The scanning component is on the plate, so its band of light crosses only that picture.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { WHITE } from "../Blocks/center";
import { BCZadoScanning } from "../Scripts/Anim/effects";
import { VEzevGridZado } from "../Scripts/Board/VEzevGridZado";

const $ = wire(VEzevGridZado);

/**
 * The fire mark has no x here. playDoubleDamage reads this node's position before it calls
 * setDoubleDamage(true), so the mark must already be in place by then.
 */
export default prefab(
  VEzevGridZado,
  {},
  <node name="VEzevGridZado">
    <Picture name="light" size={[86, 32]} sprite={$.sprLight} />
    <Picture ref={$.sprBg} name="plate" frame="DiziVive|Texture/Game/plate">
      <BCZadoScanning ref={$.scanning} />
    </Picture>
    <Picture ref={$.iconZado} name="bomb" frame="DiziVive|Texture/Game/bomb" size={[28, 28]} x={-26} y={2} />
    <Text name="level" bold fontSize={23} color={WHITE} edge={2} x={11} y={1} label={$.labLevel} />
    <Picture ref={$.sprDoubleDamage} name="fire" frame="DiziVive|Texture/Game/icon_fire" y={2} />
    <Text ref={$.labAdd} name="add" text="+1" title fontSize={34} edgeColor={WHITE} active={false} />
  </node>,
);
