/*
 * Builds the dialog that asks before the moon is enjoyed.
 */
import { finaleConfirm } from "client/activities/FlipGrid/Blocks/grid";

export default finaleConfirm("ActMidAutumn", "赏月提示");
