/** What changed on a node since it was last painted. */
export const Mark = {
  place: 1,
  size: 2,
  look: 4,
  children: 8,
  content: 16,
  all: 31,
} as const;
