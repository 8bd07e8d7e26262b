import { Layout, type Node, type Prefab, type ScrollView } from "engine";

/** So many fit the screen at full size. */
const FEW = 3;

/** One reward stands alone in the middle, several in the scrolling list. */
export function layOutRewards<T>(
  rewards: readonly T[],
  cell: Prefab,
  { alone, list }: { alone: Node; list: ScrollView },
  fill: (cell: Node, reward: T) => void,
): void {
  const cells = rewards.map((reward) => {
    const node = cell.create();
    fill(node, reward);
    return node;
  });
  if (cells.length > 1) centre(cells[0]!, cells.length, list);
  if (cells.length <= FEW) list.node.scale = 1;
  for (const node of cells) (cells.length > 1 ? list.content! : alone).append(node);
}

/** Centres the cells when they do not fill the list. */
function centre({ height }: Node, count: number, { node, content }: ScrollView): void {
  const layout = content!.need(Layout);
  const down = Math.ceil(count / layout.columns);
  layout.centred = true;
  layout.top = Math.max(0, (node.height - down * (height + layout.gapY) + layout.gapY) / 2);
}
