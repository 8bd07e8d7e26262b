import { Component, type Label } from "engine";
import type { ShownMessage } from "../messages";

export const MAX_WIDTH = 438;

/** What stands in a bubble. It gives its node the size of its content. */
export abstract class IMessageBase extends Component {
  abstract setData(message: ShownMessage): void;
}

/** On one line where it fits, else on as many as it takes. */
export function fitText(label: Label, text: string, color: number, maxWidth = MAX_WIDTH): void {
  label.node.color = color;
  label.overflow = "none";
  label.text = text;
  if (label.node.width < maxWidth) return;
  label.overflow = "grow";
  label.node.width = maxWidth;
}

/** Puts two labels below each other around height 0, their left edges at `leftOf(width)`; answers their size. */
export function stackTexts(upper: Label, lower: Label, leftOf: (width: number) => number) {
  const [above, below] = [upper.node, lower.node];
  const [width, height] = [Math.max(above.width, below.width), above.height + below.height];
  above.place(leftOf(width) + above.width / 2, below.height / 2);
  below.place(leftOf(width) + below.width / 2, -above.height / 2);
  return { width, height };
}
