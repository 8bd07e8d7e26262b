/*
 * Popup of the short id. The script gets the panel, the id label and the button with its label, so
 * it can change them; a tap goes to onChooseShortUid.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { Preview } from "../../Blocks/preview";
import { VipUidPreview } from "../../Scripts/VipUidPreview";

const $ = wire(VipUidPreview);

/**
 * With head and foot the height of 358 makes a popup 542 high.
 */
export default prefab(
  VipUidPreview,
  {},
  <Preview title="ID靓号" description="支持设置4位数靓号，尊享炫彩样式" height={358} panel={$.panel}>
    <Text text="自主摇号，先到先得" fontSize={27} color={FAINT} y={186} />
    <Picture frame="Vip|Textures/id" sliced size={[380, 120]} y={56}>
      <Text bold fontSize={56} y={4} label={$.idLabel} />
    </Picture>
    <TextButton
      name="set"
      text="去设置"
      size={[300, 96]}
      y={-112}
      button={$.setButton}
      label={$.setLabel}
      click={$.onChooseShortUid}
    />
  </Preview>,
);
