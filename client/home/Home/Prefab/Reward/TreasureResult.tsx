/*
 * Lays a dark shade over the screen with the reward list on top, and leaves the rows, their layout
 * and the closing to the script.
 */
import { prefab, wire } from "engine";
import { Shade } from "client/Common/Blocks/popup";
import { RewardList } from "../../Blocks/rewards";
import { TreasureResult } from "../../Scripts/Reward/TreasureResult";
import TreasureResultItem from "./TreasureResultItem";

const $ = wire(TreasureResult);

export default prefab(
  TreasureResult,
  { itemPrefab: TreasureResultItem },
  <node size={[750, 1334]}>
    <Shade opacity={232} />
    <RewardList alone={$.alone} list={$.list} receive={$.close} />
  </node>,
);
