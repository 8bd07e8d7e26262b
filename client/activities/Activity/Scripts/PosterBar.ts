import { component, Component, stopTweens, tween, type Label, type Node, type ScrollView } from "engine";
import { ActView } from "./ActView";

/** The bar shows from this offset on, in design units: the headline's title is then leaving the screen. */
const SHOWN_FROM = 240;
const FADE_SECONDS = 0.15;

/** Gives a scrolled poster a title bar, so that its rows pass under the bar and not under a bare back button. */
@component("PosterBar")
export class PosterBar extends Component {
  scroller!: Node;
  bar!: Node;
  title!: Label;

  override onLoad(): void {
    this.listen(this.scroller, "scrolling", this.onScrolled);
  }

  private onScrolled({ offset }: Pick<ScrollView, "offset">): void {
    const { bar } = this;
    const isShown = offset.y >= SHOWN_FROM;
    if (isShown === bar.active) return;
    bar.active = isShown;
    if (!isShown) return;
    this.title.text = this.node.get(ActView)?.actData.name ?? "";
    stopTweens(bar);
    tween(bar).set({ opacity: 0 }).to(FADE_SECONDS, { opacity: 255 }).start();
  }
}
