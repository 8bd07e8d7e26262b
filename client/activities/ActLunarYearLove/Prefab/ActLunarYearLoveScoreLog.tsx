import { scoreLogPopup } from "client/activities/Activity/Blocks/popups";

export default scoreLogPopup("ActLunarYearLove", "心动值明细", "这里空空如也～");
