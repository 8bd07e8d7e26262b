/*
 * Shows a player's head above one line, which the script reaches as `labDes` although the node is
 * named `labRound`.
 */
import { prefab, wire } from "engine";
import { Head, Line } from "../../Blocks/center";
import { VEzevGamerPendingCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevGamerPendingCenter);

export default prefab(
  VEzevGamerPendingCenter,
  {},
  <node name="VEzevGamerPendingCenter">
    <Head y={40} />
    <Line name="labRound" fontSize={31} y={-76} label={$.labDes} />
  </node>,
);
