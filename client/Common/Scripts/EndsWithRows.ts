import { component, Component, ScrollView, Widget } from "engine";

/**
 * A panel that is as high as the rows of its list need, and at most as high as it was drawn, or as its widget lets it be.
 * Its upper edge stays. All between it and the list are stretched by widgets.
 */
@component("EndsWithRows")
export class EndsWithRows extends Component {
  /** What the list takes at least, in design units. The words in place of its rows need so much. */
  least = 330;
  private list!: ScrollView;
  private most = (): number => 0;

  override onLoad(): void {
    const { node } = this;
    const { height, parent } = node;
    const widget = node.get(Widget);
    this.list = node.all(ScrollView).find(({ vertical }) => vertical)!;
    if (widget) {
      const margins = widget.top! + widget.bottom!;
      widget.bottom = null;
      this.most = () => parent!.height - margins;
      this.listen(parent!, "resized", this.fit);
    } else this.most = () => height;
    this.listen(this.list.content!, "resized", this.fit);
    this.fit();
  }

  private fit(): void {
    let needed = Math.max(this.least, this.list.content!.height);
    for (let part = this.list.node; part !== this.node; part = part.parent!) {
      const { top, bottom } = part.need(Widget);
      needed += top! + bottom!;
    }
    this.node.height = Math.min(needed, this.most());
  }
}
