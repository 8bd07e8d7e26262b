/*
 * Sets the texts, colours and ornaments of a general poster for limited-time activities.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "限时活动",
  slogan: "完成任务 领取好礼",
  sky: ["#8f7bff", "#ffe3f1"],
  ground: "#6a55c9",
  color: "purple",
  horizon: "hills",
  air: "confetti",
  hero: "wrapped-gift",
  ornaments: ["balloon", "party-popper"],
});
