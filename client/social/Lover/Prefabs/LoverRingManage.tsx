/*
 * Binds the shared Shelf to LoverRingManage and adds nothing to its title line.
 */
import { prefab } from "engine";
import { Shelf } from "../Blocks/rings";
import { LoverRingManage } from "../Scripts/LoverRingManage";

export default prefab(
  LoverRingManage,
  { chime: "Lover|Sound/ring" },
  <Shelf name="LoverRingManage" kind={LoverRingManage} action="使用" />,
);
