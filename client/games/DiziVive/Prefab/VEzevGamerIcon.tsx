/*
 * Lays out a player's piece on the board: light, frame, round avatar and pointer, with a strip
 * below for the bomb the player carries. The component sets most pictures at run time, so those
 * sprites have no frame here. BCZadoScanning sits on the strip because it sweeps the sprite of its
 * own node.
 */
import { prefab, Skeleton, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { WHITE } from "../Blocks/center";
import { BCZadoScanning } from "../Scripts/Anim/effects";
import { VEzevGamerIcon } from "../Scripts/Board/VEzevGamerIcon";

const $ = wire(VEzevGamerIcon);

/**
 * The cursor is anchored at its lower edge on the piece's centre, so turning the pointer node
 * swings it round the piece. The bomb picture is also the target of playRampage's flight. The
 * double-damage skeleton shares the fire mark's position, and one can replace the other without a
 * shift.
 */
export default prefab(
  VEzevGamerIcon,
  {},
  <node name="VEzevGamerIcon">
    <Picture name="light" size={[100, 100]} sprite={$.sprLight} />
    <Picture name="frame" size={[68, 74]} y={-3} sprite={$.sprIcon} />
    <node name="avatar" size={[48, 48]}>
      <AvatarComp ref={$.avatarComp} />
      <Picture name="picture" round size={[48, 48]} sprite={wire(AvatarComp).imageSprite} />
    </node>
    <node name="pointer">
      <Picture name="cursor" size={[44, 34]} anchor={[0.5, 0]} sprite={$.iconCursor} />
    </node>
    <Picture name="rampage" size={[66, 28]} y={-38} sprite={$.sprRampage}>
      <BCZadoScanning ref={$.scanning} />
      <Picture
        ref={$.iconZado}
        name="bomb"
        frame="DiziVive|Texture/Game/bomb"
        size={[30, 30]}
        x={-24}
        y={2}
      />
      <Text name="level" bold fontSize={23} color={WHITE} x={10} y={1} label={$.labLevel} />
      <Picture ref={$.doubleDamageNode} name="fire" frame="DiziVive|Texture/Game/icon_fire" x={40} y={2} />
      <node name="spineDouble" x={40} y={2}>
        <Skeleton ref={$.spineDouble} data="DiziVive|Spine/double" />
      </node>
    </Picture>
  </node>,
);
