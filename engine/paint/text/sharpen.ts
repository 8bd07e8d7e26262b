import type { Node } from "../../core/node";
import { frameQueue } from "../../core/frameQueue";
import { Mark } from "../../core/marks";
import { stage } from "../../core/stage";

export interface Sharp {
  readonly node: Node;
  /** The scale at which the letters are drawn, on top of the screen's density. */
  scale: number;
}

/** Frames between two looks at the scales of all texts, while anything changes its scale at all. */
const PAUSE = 12;
/** A change of scale below this is too small to see. */
const CLOSE = 0.03;

/**
 * Texts on scaled nodes are drawn anew, at their real size on screen, once their scale has come to rest: in
 * the midst of an animation it would cost too much.
 */
class Sharpener {
  private readonly texts = new Map<Sharp, number>();
  private seen = -1;
  private restless = false;

  constructor() {
    stage.events.on("frame-end", this.onFrame, this);
  }

  add(text: Sharp): void {
    this.texts.set(text, 0);
    this.restless = true;
  }

  delete(text: Sharp): void {
    this.texts.delete(text);
  }

  private onFrame(): void {
    if (stage.frames % PAUSE || (!this.restless && this.seen === frameQueue.scalings)) return;
    this.seen = frameQueue.scalings;
    this.restless = false;
    for (const [text, before] of this.texts) {
      if (!text.node.live) continue;
      const scale = scaleOnScreen(text.node);
      this.texts.set(text, scale);
      if (Math.abs(scale - text.scale) <= CLOSE * text.scale) continue;
      if (scale !== before) this.restless = true;
      else if (scale > 0) {
        text.scale = scale;
        text.node.mark(Mark.content);
      }
    }
  }
}

export function scaleOnScreen(node: Node): number {
  const { a, b, c, d } = node.worldMatrix;
  return Math.max(Math.hypot(a, b), Math.hypot(c, d));
}

export const sharpen = new Sharpener();
