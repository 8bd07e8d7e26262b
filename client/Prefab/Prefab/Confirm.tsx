/*
 * Lays out a dialog with a title, a text and two buttons over a half-transparent mask. The wire
 * hands the labels and both button nodes to Confirm, so the texts given here show until it sets
 * others, and brings the clicks back to it.
 */
import { BlockInput, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Confirm } from "client/Scripts/Component/Confirm";

const $ = wire(Confirm);

/**
 * The mask and the panel each carry a BlockInput, so that touches beside the buttons stop here.
 * The buttons are 208 wide and 260 apart, which leaves 52 between them.
 */
export default prefab(
  Confirm,
  {},
  <node name="Confirm" size={[610, 480]}>
    <Picture ref={$.mask} name="mask" frame="Common|Texture/mask" sliced size={[750, 1334]} opacity={178}>
      <BlockInput />
    </Picture>
    <Picture name="panel" frame="Common|Texture/popup" sliced size={[610, 480]}>
      <BlockInput />
      <Text name="title" title text="提示" fontSize={46} y={168} label={$.titleLabel} />
      <Text name="desc" size={[500, 190]} y={32} fontSize={32} lineHeight={48} label={$.descLabel} />
      <TextButton
        ref={$.cancelNode}
        name="cancel"
        color="grey"
        x={-130}
        y={-148}
        size={[208, 92]}
        text="取消"
        label={$.cancelLabel}
        click={$.onClickCancel}
      >
        <Text title fontSize={20} y={-26} label={$.cancelSubLabel} />
      </TextButton>
      <TextButton
        ref={$.confirmNode}
        name="confirm"
        x={130}
        y={-148}
        size={[208, 92]}
        text="确定"
        label={$.confirmLabel}
        click={$.onClickConfirm}
      />
    </Picture>
  </node>,
);
