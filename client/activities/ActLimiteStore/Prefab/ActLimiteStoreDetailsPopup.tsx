/*
 * Shows a log sheet whose title the script replaces on opening, since the same popup serves the
 * draws and the coins.
 */
import { prefab, wire } from "engine";
import { LogSheet } from "client/activities/Activity/Blocks/listPopups";
import { ActLimiteStoreDetailsPopup } from "../Scripts/popups";

export default prefab(
  ActLimiteStoreDetailsPopup,
  {},
  <LogSheet
    theme="ActLimiteStore"
    title="返场币明细"
    titleLabel={wire(ActLimiteStoreDetailsPopup).title}
    empty="这里空空如也～"
    hasSummary
  />,
);
