/*
 * Describes the sign-in poster: a red sky with fireworks, roofs and envelopes.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "新春签到",
  slogan: "日日登门 天天有红包",
  sky: ["#d0222c", "#ffb862"],
  ground: "#a51d27",
  color: "red",
  horizon: "roofs",
  air: "fireworks",
  hero: "red-envelope",
  ornaments: ["red-paper-lantern", "firecracker"],
});
