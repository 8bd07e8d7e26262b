import { component, Component, stage, Widget } from "engine";

/** Screens narrower than this share of their height have a notch to keep clear of. */
const TALL = 0.5;

/** Keeps its node at the top of the screen, or `inset` lower on a tall one. */
@component("TopInset", { requires: [Widget] })
export class TopInset extends Component {
  inset = 90;

  override onLoad(): void {
    this.listen(stage.events, "resized", this.fit);
    this.fit();
  }

  private fit(): void {
    const widget = this.node.need(Widget);
    widget.top = stage.size.width / stage.size.height < TALL ? this.inset : 0;
    widget.arrange();
  }
}
