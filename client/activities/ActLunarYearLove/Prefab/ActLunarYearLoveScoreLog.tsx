/*
 * Sets up the shared score log popup for heart values.
 */
import { scoreLogPopup } from "client/activities/Activity/Blocks/listPopups";

export default scoreLogPopup({
  theme: "ActLunarYearLove",
  title: "心动值明细",
  empty: "这里空空如也～",
  padsDate: true,
});
