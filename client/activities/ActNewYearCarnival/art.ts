/*
 * Describes the New Year poster: a dark blue sky with fireworks over a city.
 */
import * as kit from "tools/art/kit";

export default kit.poster({
  title: "跨年狂欢",
  slogan: "倒数每一天 惊喜不重样",
  sky: ["#141d52", "#4f6fd0"],
  ground: "#232f73",
  color: "red",
  horizon: "city",
  air: "fireworks",
  hero: "bottle-with-popping-cork",
  ornaments: ["clinking-glasses", "alarm-clock"],
});
