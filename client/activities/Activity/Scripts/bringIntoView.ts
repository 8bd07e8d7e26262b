import { ScrollView, type Node } from "engine";

/** Scrolls the page until the node stands in the middle of the screen: what a draw sets in motion must be seen. */
export function bringIntoView(node: Node): void {
  const scrollView = node.enclosing(ScrollView)!;
  const middleOf = ({ worldBox: { y, height } }: Node) => y + height / 2;
  const way = middleOf(scrollView.node) - middleOf(node);
  scrollView.scrollTo({ y: scrollView.offset.y + way }, 0.3);
}
