/*
 * Makes the adventure value's log popup, with padded dates.
 */
import { scoreLogPopup } from "client/activities/Activity/Blocks/listPopups";

export default scoreLogPopup({
  theme: "ActWinterAdventure",
  title: "奇遇值明细",
  empty: "暂无记录",
  padsDate: true,
});
