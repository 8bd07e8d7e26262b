/*
 * Builds the sheet where a player types what kind of teammate they want. `InputMateRequire` holds
 * the edit box, reads it on confirm, and closes the sheet on cancel.
 */
import { EditBox, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, INK, Text } from "client/Common/Blocks/text";
import { Sheet } from "../Blocks/sheet";
import { InputMateRequire } from "../Scripts/FindMate/Requirement";

const $ = wire(InputMateRequire);

const button = { size: [260, 92], y: -136 } as const;

/**
 * The edit box is 620 wide inside a 670 wide ground, which keeps the text 25 away from either end.
 * Its node carries the ink colour.
 */
export default prefab(
  InputMateRequire,
  {},
  <Sheet name="InputMateRequire" title="队友要求" height={460}>
    <Picture name="ground" frame="Common|Texture/input" sliced size={[670, 96]} y={56}>
      <node name="input" size={[620, 64]} color={INK}>
        <EditBox ref={$.input} placeholder="请输入文字" fontSize={30} maxLength={40} />
      </node>
    </Picture>
    <Text text="想找什么样的队友？最多14个字" fontSize={24} color={FAINT} y={-32} />
    <TextButton name="cancel" text="取消" color="grey" x={-150} click={$.close} {...button} />
    <TextButton name="confirm" text="确定" x={150} click={$.onConfirm} {...button} />
  </Sheet>,
);
