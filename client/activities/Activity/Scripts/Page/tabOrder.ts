/** By the ids that the home page has stored. One that it does not know sorts as if it stood at the list's length. */
export function inTabOrder<Item extends { act_id: number }>(items: readonly Item[], stored: unknown): Item[] {
  const order: unknown[] = Array.isArray(stored) ? stored : [];
  const keyOf = ({ act_id }: Item) => (order.includes(act_id) ? order.indexOf(act_id) : items.length);
  return items.toSorted((a, b) => keyOf(a) - keyOf(b));
}
