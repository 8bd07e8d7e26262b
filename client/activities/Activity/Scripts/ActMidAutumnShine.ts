import { component, Component, type ClipPlayer, type Node } from "engine";

/** The glow of a cell whose reward can be claimed. */
@component("ActMidAutumnShine")
export class ActMidAutumnShine extends Component {
  animNodes: Node[] = [];
  anim!: ClipPlayer;

  shine(on: boolean): void {
    for (const node of this.animNodes) node.active = on;
    if (on) this.anim.play();
    else this.anim.stop();
  }
}
