/*
 * Builds the AskFor view with the shared askFor factory, its flag off.
 */
import { askFor } from "../../Blocks/askFor";

export default askFor("AskFor", false);
