import { component, Component, ScrollView, ToggleGroup, type Node, type Toggle } from "engine";

/** The two halves of a poster, of which its `Switch` shows one. It stands on the poster's root. */
@component("PosterTabs")
export class PosterTabs extends Component {
  firstParts: Node[] = [];
  secondParts: Node[] = [];
  /** Each change of tab scrolls the poster back to its top. */
  returnsToTop = false;

  /** As a tap on that side of the switch would; the first is 0. */
  show(index: number): void {
    this.node.first(ToggleGroup)!.toggles[index]!.check(true, true);
  }

  onSwitch({ node }: Toggle): void {
    const isFirst = node.name === "toggle1";
    for (const part of this.firstParts) part.active = isFirst;
    for (const part of this.secondParts) part.active = !isFirst;
    if (this.returnsToTop) this.node.first(ScrollView)!.scrollToTop();
  }
}
