/*
 * Explains the power torch with one card for each of its three levels and a line for the power
 * that TeamPowerLevelDesc fills in.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { Dialog } from "../../Blocks/frames";
import { TeamPowerLevelDesc } from "../../Scripts/Team/power";

const $ = wire(TeamPowerLevelDesc);
/**
 * The position is the level: index 0 goes with the texture `level_0` and stands at (0 - 1) * 196 =
 * -196, the next at 0, the last at 196. Cards of 184 leave gaps of 12. Reordering the texts would
 * pair them with the wrong torch.
 */
const ranges = ["1000以下", "1000~10000", "10000以上"];

export default prefab(
  TeamPowerLevelDesc,
  {},
  <Dialog name="TeamPowerLevelDesc" title="战力火炬" size={[660, 560]} close={$.close}>
    <Text text="战力火炬由战队上周的战力决定。" fontSize={30} y={166} />
    {ranges.map((range, tier) => (
      <Picture frame="Common|Texture/row" sliced size={[184, 230]} x={(tier - 1) * 196} y={-4}>
        <Picture frame={`Common|Texture/TeamPowerLevel/level_${tier}`} size={[108, 128]} y={28} />
        <Text text={range} bold fontSize={25} y={-74} />
      </Picture>
    ))}
    <Text bold fontSize={34} color={ACCENT} y={-184} label={$.power} />
  </Dialog>,
);
