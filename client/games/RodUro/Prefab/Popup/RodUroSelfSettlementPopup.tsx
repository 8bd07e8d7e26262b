/*
 * Builds the popup for a single player's own result, with one row.
 */
import { prefab } from "engine";
import { Settlement } from "../../Blocks/settlement";
import { RodUroSelfSettlementPopup } from "../../Scripts/Popup/settlement";

export default prefab(
  RodUroSelfSettlementPopup,
  {},
  <Settlement title="RodUro|Texture/title_out" rows={1} />,
);
