/*
 * Binds the StarRow layout to ActLoveSkyRankItem as one prefab.
 */
import { prefab } from "engine";
import { StarRow } from "../Blocks/rank";
import { ActLoveSkyRankItem } from "../Scripts/ActLoveSkyRankItem";

export default prefab(ActLoveSkyRankItem, {}, <StarRow />);
