/** One for each tier. `sight` names a flat emoji. */
export const marks = [
  { name: "一见钟情", sight: "heart-with-arrow" },
  { name: "两情相悦", sight: "two-hearts" },
  { name: "三生有幸", sight: "rose" },
  { name: "情深似海", sight: "love-letter" },
  { name: "天长地久", sight: "ring" },
] as const;
