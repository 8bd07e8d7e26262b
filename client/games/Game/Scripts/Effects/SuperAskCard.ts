import { component, Component, copyNode, tween, type Node, type Point } from "engine";
import { stretchLine } from "./lines";

const SECONDS = 2;

/** Lightning from the player of a super demand to everybody who is asked. */
@component("SuperAskCard")
export class SuperAskCard extends Component {
  line!: Node;
  /** The ball at a line's end. */
  wool!: Node;
  playLayer!: Node;

  /** Takes world positions. */
  onSuperDemand(asker: Point, targets: Point[]): void {
    for (const target of targets) {
      const to = this.playLayer.toLocal(target);
      const line = this.copy(this.line);
      stretchLine(line, this.playLayer.toLocal(asker), to);
      line.scale = 0;
      tween(line)
        .to(0.3, { scale: 1 }, { easing: "quadOut" })
        .call(() => this.copy(this.wool).place(to.x, to.y))
        .start();
    }
    this.after(SECONDS, () => this.node.destroy());
  }

  private copy(template: Node): Node {
    const node = copyNode(template);
    node.active = true;
    this.playLayer.append(node);
    return node;
  }
}
