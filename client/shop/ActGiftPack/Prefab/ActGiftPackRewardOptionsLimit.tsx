/*
 * Makes the reward sheet for packs of the limit kind.
 */
import { optionSheet } from "../Blocks/popups";
import { kinds } from "../Scripts/kinds";

export default optionSheet(kinds.limit);
