/*
 * Lists the entries of the 游玩值 log in the activity's theme.
 */
import { scoreLogPopup } from "client/activities/Activity/Blocks/listPopups";

export default scoreLogPopup({ theme: "ActNationalTravel", title: "游玩值明细" });
