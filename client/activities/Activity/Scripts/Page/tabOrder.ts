/** Sorts by the ids that the home page has stored. An id that is not stored takes the number of items as its place. */
export function inTabOrder<Item extends { act_id: number }>(items: readonly Item[], stored: unknown): Item[] {
  const order: unknown[] = Array.isArray(stored) ? stored : [];
  const keyOf = ({ act_id }: Item) => (order.includes(act_id) ? order.indexOf(act_id) : items.length);
  return items.toSorted((a, b) => keyOf(a) - keyOf(b));
}
