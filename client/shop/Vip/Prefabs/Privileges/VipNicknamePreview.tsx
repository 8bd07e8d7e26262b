/*
 * Popup of the coloured nicknames. Levels are wrapped into objects because LevelsPreview reads
 * vipLevel from its rows; the script gets the name labels.
 */
import { prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { LevelsPreview } from "../../Blocks/preview";
import { NICKNAME_LEVELS, VipNicknamePreview } from "../../Scripts/previews";

export default prefab(
  VipNicknamePreview,
  {},
  <LevelsPreview
    title="昵称变色"
    description="我的昵称闪耀全场"
    rows={NICKNAME_LEVELS.map((vipLevel) => ({ vipLevel }))}
    rowHeight={112}
    gives={() => <Text bold fontSize={42} x={50} label={wire(VipNicknamePreview).names} />}
  />,
);
