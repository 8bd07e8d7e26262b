/*
 * Builds the quit prompt warning that autoplay takes over the hand.
 */
import { quitConfirm } from "../../Blocks/quitConfirm";

export default quitConfirm("QuitConfirm", "游戏还没有结束，中途退出将由系统托管，确定要退出吗？");
