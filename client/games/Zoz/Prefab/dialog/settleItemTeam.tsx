/*
 * The two-player ranking row, with `SettleRankItem` as its root component.
 */
import { prefab } from "engine";
import { SettleRow } from "../../Blocks/settleRow";
import { SettleRankItem } from "../../Scripts/settle/SettleRankItem";

export default prefab(SettleRankItem, {}, <SettleRow players={2} />);
