/*
 * Lists the log of notes, with its own text for an empty list.
 */
import { scoreLogPopup } from "client/activities/Activity/Blocks/listPopups";

export default scoreLogPopup({ theme: "ActNewYearMusic", title: "音符明细", empty: "这里空空如也～" });
