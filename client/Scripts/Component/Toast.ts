/*
 * Sets a text, fits the plate around it and plays one fade in and out, after which the node
 * destroys itself; a toast is used once.
 */
import { component, Component, tween, type Label, type Node } from "engine";
import { Util } from "client/Scripts/Utils/Util";

const LINE_WIDTH = 14;

/** A line of text that fades in, stays a while and fades out. */
@component("Toast")
export class Toast extends Component {
  textLabel!: Label;
  plate!: Node;
  enterTime = 0.2;
  outTime = 0.2;

  setData(text: string, seconds: number): void {
    this.textLabel.text = Util.strBreak(text, LINE_WIDTH).join("\n");
    // Read after the text is set, since the plate follows its size.
    const { width, height } = this.textLabel.node;
    this.plate.resize(width + 96, height + 40);
    this.playAnimation(seconds);
  }

  playAnimation(seconds: number): void {
    this.node.opacity = 0;
    tween(this.node)
      .to(this.enterTime, { opacity: 255 })
      .delay(Math.max(seconds - this.enterTime - this.outTime, 0))
      .to(this.outTime, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  }
}
