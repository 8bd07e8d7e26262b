import { BlockInput, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { TextButton } from "client/Common/Blocks/buttons";
import { CustomPopup } from "../scripts/UI/CustomPopup";

const $ = wire(CustomPopup);

export default prefab(
  CustomPopup,
  {},
  <node name="CustomPopup" size={[610, 520]}>
    <Picture
      ref={$.mask}
      name="mask"
      frame="FirstScene|Texture/shade"
      sliced
      size={[750, 1334]}
      opacity={178}
    />
    <Picture name="panel" frame="FirstScene|Texture/popup" sliced size={[610, 520]}>
      <BlockInput />
      <node name="title" y={186}>
        <Text title text="提示" fontSize={46} label={$.titleLabel} />
      </node>
      <Text name="desc" size={[500, 220]} y={42} fontSize={30} lineHeight={44} label={$.descLabel} />
      <TextButton
        ref={$.cancelButton}
        name="cancel"
        frame="FirstScene|Texture/button_grey"
        x={-130}
        y={-160}
        size={[208, 92]}
        text="取消"
        label={$.cancelLabel}
        click={$.onClickCancel}
      >
        <Text title fontSize={20} y={-24} label={$.cancelSubLabel} />
      </TextButton>
      <TextButton
        ref={$.confirmButton}
        name="confirm"
        frame="FirstScene|Texture/button_orange"
        x={130}
        y={-160}
        size={[208, 92]}
        text="确定"
        label={$.confirmLabel}
        click={$.onClickConfirm}
      />
    </Picture>
  </node>,
);
