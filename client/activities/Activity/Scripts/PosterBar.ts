import { component, Component, stopTweens, tween, type Label, type Node } from "engine";
import { ActView } from "./ActView";

const FADE_SECONDS = 0.15;

/** Gives a scrolled poster a title bar, so that its rows pass under the bar and not under a bare back button. */
@component("PosterBar")
export class PosterBar extends Component {
  scroller!: Node;
  /** The headline's title. Once it is as high as the bar, the bar shows. */
  headlineTitle!: Node;
  bar!: Node;
  title!: Label;

  override onLoad(): void {
    this.listen(this.scroller, "scrolling", this.onScrolled);
  }

  private onScrolled(): void {
    const { bar } = this;
    const { y, height } = this.headlineTitle.worldBox;
    const isShown = y + height > bar.worldBox.y;
    if (isShown === bar.active) return;
    bar.active = isShown;
    if (!isShown) return;
    this.title.text = this.node.get(ActView)?.actData.name ?? "";
    stopTweens(bar);
    tween(bar).set({ opacity: 0 }).to(FADE_SECONDS, { opacity: 255 }).start();
  }
}
