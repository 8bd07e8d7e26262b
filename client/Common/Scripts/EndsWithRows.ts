import { component, Component, ScrollView, Widget } from "engine";

/**
 * A panel that is as high as the rows of the list that it shows need, and at most as high as it was drawn, or as its
 * widget lets it be. Its upper edge stays. All between it and the list are stretched by widgets.
 */
@component("EndsWithRows")
export class EndsWithRows extends Component {
  /** What a list takes at least, in design units. The words in place of its rows need so much. */
  least = 330;
  private lists: ScrollView[] = [];
  private most = (): number => 0;
  private needed = Infinity;

  override onLoad(): void {
    const { node } = this;
    const { height, parent } = node;
    const widget = node.get(Widget);
    if (widget) {
      const margins = widget.top! + widget.bottom!;
      widget.bottom = null;
      this.most = () => parent!.height - margins;
      this.listen(parent!, "resized", this.fit);
    } else this.most = () => height;
    this.lists = node.all(ScrollView).filter(({ vertical }) => vertical);
    for (const list of this.lists) {
      this.listen(list.content!, "resized", this.fit);
      // Words take the place of the rows, or something else that of the list.
      this.listen(list.node.parent!, "child-changed", this.fit);
    }
  }

  override onEnable(): void {
    this.fit();
  }

  private fit(): void {
    const list = this.lists.find(({ node }) => node.live);
    if (!list) this.needed = Infinity;
    else if (isKnown(list)) this.needed = this.needOf(list);
    this.node.height = Math.min(this.needed, this.most());
    this.node.get(Widget)?.arrange();
  }

  private needOf(list: ScrollView): number {
    let needed = Math.max(this.least, list.content!.height);
    for (let part = list.node; part !== this.node; part = part.parent!) {
      const { top, bottom } = part.need(Widget);
      needed += top! + bottom!;
    }
    return needed;
  }
}

/** Neither rows nor the words in their place: they are still on their way, and the panel stays as it is. */
function isKnown({ node, content }: ScrollView): boolean {
  const tip = node.parent!.find("empty");
  return !tip || tip.active || content!.children.some(({ active }) => active);
}
