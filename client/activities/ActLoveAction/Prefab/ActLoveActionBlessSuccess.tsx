/*
 * Lays out the popup that follows a passed leaf: a picture, a line saying that the blessing is on
 * its way, and one button. The button calls onOpenBlessHistory, which puts the list of leaves in
 * the popup's place.
 */
import { prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActLoveActionBlessSuccess } from "../Scripts/ActLoveActionBlessSuccess";

export default prefab(
  ActLoveActionBlessSuccess,
  {},
  <PosterPopup theme="ActLoveAction" title="传递成功" height={480}>
    <Picture frame="ActLoveAction|Texture/leaf" y={90} />
    <Text text="你的祝福已随风出发，正在寻找有缘人" bold fontSize={28} y={-30} />
    <TextButton
      text="前往查看草叶"
      size={[340, 92]}
      y={-144}
      click={wire(ActLoveActionBlessSuccess).onOpenBlessHistory}
    />
  </PosterPopup>,
);
