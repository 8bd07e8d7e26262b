/*
 * Loads an entrance animation and plays it a single time, moving the name along with it. If
 * loading fails, the node is destroyed.
 */
import { component, Component, type Label } from "engine";
import type { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import SVGAUtil from "client/Scripts/Lib/SVGASupport/SVGAUtil";

/** Plays a player's entrance animation once, with their name in the place that it reserves. */
@component("EnterEffect")
export class EnterEffect extends Component {
  svgaRender!: SVGARender;
  text!: Label;

  async setData({ svgaUrl, text }: { svgaUrl: string; text: string }): Promise<void> {
    const [error, config] = await SVGAUtil.preload(svgaUrl);
    // The node may have been destroyed while the animation was loading.
    if (!this.valid) return;
    if (error) {
      this.node.destroy();
      return;
    }
    this.node.on("svga-frame-update", (event) => {
      event.stop();
      // Runs on every frame event, but the text is written only while it is empty.
      this.text.text ||= text;
      const { x, y } = this.node.toLocal(event.data.lt);
      this.text.node.place(x, y);
    });
    this.svgaRender.init(config, { loop: 1, destroyAfterStop: true });
  }
}
