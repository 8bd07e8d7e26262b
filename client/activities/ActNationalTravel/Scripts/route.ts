/** In the order of the journey. `sight` names a flat emoji. */
export const cities = [
  { name: "北京", sight: "red-paper-lantern", color: "yellow" },
  { name: "西安", sight: "amphora", color: "orange" },
  { name: "成都", sight: "panda", color: "green" },
  { name: "桂林", sight: "mountain", color: "blue" },
  { name: "上海", sight: "ferris-wheel", color: "pink" },
  { name: "三亚", sight: "palm-tree", color: "blue" },
] as const;
