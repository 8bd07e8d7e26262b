/*
 * Makes the popup for choosing the steps of a special dice.
 */
import { stepChooser } from "client/activities/DiceBoard/Blocks/popups";

export default stepChooser("ActWinterAdventure", "请先选择步数");
