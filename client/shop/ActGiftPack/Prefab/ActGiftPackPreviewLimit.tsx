/*
 * Makes the receipt for packs of the limit kind.
 */
import { receipt } from "../Blocks/popups";
import { kinds } from "../Scripts/kinds";

export default receipt(kinds.limit);
