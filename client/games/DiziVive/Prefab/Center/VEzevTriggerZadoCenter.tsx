/*
 * Builds the centre panel that lists bombs and asks whether to dismantle them, over a warning
 * picture that blinks from the moment it loads. BombList receives the heading, one row layout and
 * the buttons. The panel's own component is reached through $, while the fields of a row belong to
 * VEzevZadoRow and are wired inside Row.
 */
import { clip, ClipPlayer, prefab, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { BombList, FIELD, GOLD, Line, WHITE } from "../../Blocks/center";
import { VEzevTriggerZadoCenter, VEzevZadoRow } from "../../Scripts/Center/bombLists";

const $ = wire(VEzevTriggerZadoCenter);

/**
 * The empty track name addresses the node that carries the player. Opacity goes 60, 255, 60, and
 * because the last key equals the first, the loop restarts without a jump.
 */
const blink = clip({
  duration: 0.8,
  loop: true,
  tracks: {
    "": {
      opacity: [
        [0, 60],
        [0.4, 255],
        [0.8, 60],
      ],
    },
  },
});

/**
 * One list row, drawn larger and scaled down: 410 by 56 at 0.76 is about 312 by 43, which matches
 * the height of 43 given to BombList. Positions inside are in unscaled units, so a change of scale
 * needs a new row height too.
 */
function Row(): Content {
  const $row = wire(VEzevZadoRow);
  return (
    <Picture frame="Party|Texture/line" sliced size={[410, 56]} scale={0.76}>
      <Text
        name="lab_nickname"
        bold
        align="left"
        fontSize={31}
        color={WHITE}
        size={[158, 40]}
        x={-114}
        label={$row.labNickname}
      />
      <Picture ref={$row.iconFrame} name="zado" frame="DiziVive|Texture/Game/plate" size={[104, 36]} x={18}>
        <Picture name="bomb" frame="DiziVive|Texture/Game/bomb" size={[40, 40]} x={-34} y={2} />
        <Text name="lab_level" bold color={WHITE} edge={2} fontSize={29} x={16} label={$row.labLevel} />
      </Picture>
      <Picture
        ref={$row.iconDoubleDamage}
        name="icon_doubleDamage"
        frame="DiziVive|Texture/Game/icon_fire"
        size={[36, 36]}
        x={86}
      />
      <Text
        name="lab_coin"
        bold
        align="right"
        fontSize={30}
        color={GOLD}
        size={[92, 40]}
        x={146}
        label={$row.labCoin}
      />
    </Picture>
  );
}

/**
 * The buttons have a node of their own, so the component can address the pair through buttons or
 * the confirm button alone through btnConfirm. At x -78 and 78 with a width of 146 they leave a
 * gap of 10.
 */
export default prefab(
  VEzevTriggerZadoCenter,
  {},
  <node name="VEzevTriggerZadoCenter">
    <Picture ref={$.warnAnim} name="warnAnim" frame="DiziVive|Texture/Game/warning" sliced size={[340, 340]}>
      <ClipPlayer clips={{ blink }} playOnLoad />
    </Picture>
    <BombList
      heading={
        <Line name="labTitle" lines={2} fontSize={26} color={GOLD} size={[280, 76]} label={$.labDes} />
      }
      row={<Row />}
      height={43}
    >
      <node ref={$.buttons} name="buttons" size={[FIELD, 76]}>
        <TextButton
          name="btnCancel"
          text="不拆除"
          frame="Common|Texture/button_orange_small"
          size={[146, 64]}
          fontSize={27}
          x={-78}
          y={-5}
          click={$.onTouchCancel}
        />
        <TextButton
          ref={$.btnConfirm}
          name="btnConfirm"
          text="拆除"
          frame="Common|Texture/button_green_small"
          size={[146, 64]}
          fontSize={27}
          x={78}
          y={-5}
          click={$.onTouchConfirm}
        />
      </node>
    </BombList>
  </node>,
);
