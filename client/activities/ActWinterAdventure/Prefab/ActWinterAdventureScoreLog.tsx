import { scoreLogPopup } from "client/activities/Activity/Blocks/popups";

export default scoreLogPopup("ActWinterAdventure", "奇遇值明细", "暂无记录");
