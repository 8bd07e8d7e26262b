/*
 * Builds the quit prompt for a player whose teammate still fights.
 */
import { quitConfirm } from "../../Blocks/quitConfirm";

export default quitConfirm("MateQuitConfirm", "队友还在战斗，\n确定要丢下Ta退出吗？");
