/** Who plays together: the first party, and of the others those who have waited longest and still find a place. */
export function together<Party>(
  first: Party,
  waiting: Iterable<Party>,
  places: number,
  sizeOf: (party: Party) => number,
): Party[] {
  const table = [first];
  let free = places - sizeOf(first);
  for (const party of waiting) {
    if (party === first || sizeOf(party) > free) continue;
    table.push(party);
    free -= sizeOf(party);
  }
  return table;
}
