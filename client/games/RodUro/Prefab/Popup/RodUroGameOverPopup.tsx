/*
 * Builds the popup for the whole game's results, with four rows.
 */
import { prefab } from "engine";
import { Settlement } from "../../Blocks/settlement";
import { RodUroGameOverPopup } from "../../Scripts/Popup/settlement";

export default prefab(RodUroGameOverPopup, {}, <Settlement title="RodUro|Texture/title_over" rows={4} />);
