import { Component, stage, stopTweens, tween, type Node } from "engine";

const SLIDE_SECONDS = 0.2;

/** A panel that slides in over the lower edge of the screen, with all beneath it dark. */
export abstract class UiAuthorizeViewBase extends Component {
  /** The sliding panel; its anchor is at its lower edge. */
  content!: Node;
  mask!: Node;

  onShow(): void {
    const { width, height } = stage.size;
    this.mask.resize(width, height);
    this.content.y = -height / 2 - this.content.height;
    stopTweens(this.content);
    tween(this.content).by(SLIDE_SECONDS, { y: this.content.height }, { easing: "quadOut" }).start();
  }

  onHide(): void {
    stopTweens(this.content);
    tween(this.content)
      .by(SLIDE_SECONDS, { y: -this.content.height })
      .call(() => this.node.destroy())
      .start();
  }
}
