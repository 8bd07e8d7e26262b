import { component, Component, type Label } from "engine";

const LARGE = 52;
const SMALL = 38;
const PLAIN = 28;

/** The red dot for news, with or without their number. */
@component("RedDot")
export class RedDot extends Component {
  label!: Label;

  show(count = 0): void {
    this.node.active = true;
    this.label.text = count ? String(Math.min(count, 99)) : "";
    const height = count ? SMALL : PLAIN;
    this.node.resize(count > 9 ? LARGE : height, height);
  }

  hide(): void {
    this.node.active = false;
  }
}
