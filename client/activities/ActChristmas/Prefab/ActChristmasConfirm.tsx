/*
 * Makes the finale's confirmation dialog with the Christmas theme and title.
 */
import { finaleConfirm } from "client/activities/FlipGrid/Blocks/grid";

export default finaleConfirm("ActChristmas", "圣诞提示");
