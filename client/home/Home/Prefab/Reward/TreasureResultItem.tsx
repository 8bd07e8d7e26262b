/*
 * Draws one reward as a panel of 220 by 262: the picture with its fragment mark on top, then the
 * info text, a progress bar with its count, and the name at the foot. The script fills the wired
 * parts and holds the mark as a node.
 */
import { prefab, wire } from "engine";
import { Bar } from "client/Common/Blocks/bar";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { TreasureResultItem } from "../../Scripts/Reward/TreasureResultItem";

const $ = wire(TreasureResultItem);

export default prefab(
  TreasureResultItem,
  {},
  <Picture frame="Common|Texture/panel" sliced size={[220, 262]}>
    <Picture name="picture" size={[152, 152]} y={42} sprite={$.picture} />
    <Picture ref={$.fragmentFlag} name="fragment" frame="Home|Texture/Reward/fragment" x={-62} y={104} />
    <Text name="info" label={$.info} title fontSize={38} anchor={[1, 0.5]} x={94} y={-8} />
    <Bar name="progress" bar={$.bar} fill="green" width={184} y={-48}>
      <Text name="count" label={$.barLabel} bold color={0xffffff} edge={2} fontSize={21} y={1} />
    </Bar>
    <Text name="name" label={$.nameLabel} bold fontSize={32} size={[196, 44]} y={-88} />
  </Picture>,
);
