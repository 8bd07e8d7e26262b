/*
 * Breaks a text into lines that fit its label and shows a shortened form until it is tapped. The
 * lines are computed once in `setText`; a tap only flips the fold and draws them again.
 */
import { Button, component, Component, stopTweens, tween, type Label, type Node } from "engine";
import { Util } from "client/Scripts/Utils/Util";

const TURN_SECONDS = 0.2;

/** A text of which only the first lines show until it is tapped. */
@component("TextFolder")
export class TextFolder extends Component {
  label!: Label;
  arrow!: Node;
  private lines: string[] = [];
  private maxLines = 2;
  private isFolded = true;

  setText(text: string, maxLines = 2): void {
    this.lines = Util.safeStrBreak(text, this.label.node.width, this.label);
    this.maxLines = maxLines;
    this.arrow.active = this.node.need(Button).interactable = this.lines.length > maxLines;
    this.draw();
  }

  onToggleFold(): void {
    if (!this.arrow.active) return;
    this.isFolded = !this.isFolded;
    this.draw();
    // Without this, a quick second tap would leave two tweens turning the arrow against each
    // other.
    stopTweens(this.arrow);
    tween(this.arrow)
      .to(TURN_SECONDS, { angle: this.isFolded ? 0 : 180 }, { easing: "sineOut" })
      .start();
  }

  private draw(): void {
    const { lines, maxLines } = this;
    if (!this.isFolded || lines.length <= maxLines) this.label.text = lines.join("\n");
    else {
      // Spreading keeps surrogate pairs whole. A last line "abcdef" becomes "abcd...".
      const last = [...lines[maxLines - 1]!].slice(0, -2).join("");
      this.label.text = [...lines.slice(0, maxLines - 1), `${last}...`].join("\n");
    }
  }
}
