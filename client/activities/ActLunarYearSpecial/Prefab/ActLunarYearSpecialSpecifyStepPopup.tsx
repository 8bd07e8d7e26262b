/*
 * Builds the step chooser, with its toast for a missing choice.
 */
import { stepChooser } from "client/activities/DiceBoard/Blocks/popups";

export default stepChooser("ActLunarYearSpecial", "请先选择步数~");
