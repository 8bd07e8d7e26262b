/*
 * Makes the shelf for packs of the limit kind.
 */
import { shelf } from "../Blocks/shelf";
import { kinds } from "../Scripts/kinds";

export default shelf(kinds.limit);
