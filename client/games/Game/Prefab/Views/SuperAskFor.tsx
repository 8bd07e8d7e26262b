/*
 * Builds the SuperAskFor view with the shared askFor factory, its flag on.
 */
import { askFor } from "../../Blocks/askFor";

export default askFor("SuperAskFor", true);
