/*
 * Lays out a sheet of options above a cancel button, handing ActionSheet the prefab for an option
 * and an empty slot to hold the options.
 */
import { Button, Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActionSheet } from "client/Scripts/Component/ActionSheet";

const $ = wire(ActionSheet);

/**
 * The line sits flush with the lower edge: half of 128 is 64, and a 2 high line centred at -63
 * covers -64 to -62.
 */
const Option = prefab(
  Button,
  {},
  <node name="option" size={[750, 128]}>
    <Text bold fontSize={32} lineHeight={128} color={0x333333} size={[690, 128]} overflow="clamp" />
    <Picture name="line" frame="Common|Texture/line" size={[690, 2]} y={-63} />
  </node>,
);

/**
 * With no options the height is 172: 12 of top padding plus the 160 footer. Both columns fit their
 * content, so options widen the slot downwards and the sheet grows with it.
 */
export default prefab(
  ActionSheet,
  { optionPrefab: Option },
  <Picture name="ActionSheet" frame="Common|Texture/sheet" sliced size={[750, 172]}>
    <Layout kind="column" top={12} fitContent />
    <node ref={$.optionSlot} name="OptionSlot" size={[750, 0]}>
      <Layout kind="column" fitContent />
    </node>
    <node name="Footer" size={[750, 160]}>
      <TextButton name="BtnCancel" text="取消" color="grey" size={[640, 96]} y={8} click={$.close} />
    </node>
  </Picture>,
);
