import { Component } from "../core/component";
import { Mark } from "../core/marks";
import { component } from "../core/registry";

export type Step =
  | { do: "move" | "line"; x: number; y: number }
  | { do: "curve"; x1: number; y1: number; x2: number; y2: number; x: number; y: number }
  | { do: "arc"; x: number; y: number; radius: number; from: number; to: number; clockwise: boolean }
  | { do: "ellipse"; x: number; y: number; radiusX: number; radiusY: number }
  | { do: "rect"; x: number; y: number; width: number; height: number; radius: number }
  | { do: "close" };

/** A path with its fill or stroke. */
export interface Shape {
  steps: readonly Step[];
  fill: boolean;
  color: number;
  /** 0 to 1 */
  alpha: number;
  lineWidth: number;
  lineCap: "butt" | "round" | "square";
  lineJoin: "miter" | "round" | "bevel";
}

/** Draws shapes in its node's coordinates. A path shows once it is filled or stroked, in the colours set then. */
@component("Graphics")
export class Graphics extends Component {
  static override readonly copied = [
    ..."fillColor fillAlpha strokeColor strokeAlpha lineWidth lineCap lineJoin shapes".split(" "),
  ];

  fillColor = 0xffffff;
  fillAlpha = 1;
  strokeColor = 0x000000;
  strokeAlpha = 1;
  lineWidth = 1;
  lineCap: Shape["lineCap"] = "butt";
  lineJoin: Shape["lineJoin"] = "miter";
  shapes: readonly Shape[] = [];

  private path: Step[] = [];
  private spent = false;

  move(x: number, y: number): this {
    return this.add({ do: "move", x, y });
  }

  line(x: number, y: number): this {
    return this.add({ do: "line", x, y });
  }

  /** Towards x, y with two control points. */
  curve(x1: number, y1: number, x2: number, y2: number, x: number, y: number): this {
    return this.add({ do: "curve", x1, y1, x2, y2, x, y });
  }

  /** Angles in degrees, counter-clockwise from the right. */
  arc(x: number, y: number, radius: number, from: number, to: number, clockwise = false): this {
    return this.add({ do: "arc", x, y, radius, from, to, clockwise });
  }

  circle(x: number, y: number, radius: number): this {
    return this.ellipse(x, y, radius, radius);
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number): this {
    return this.add({ do: "ellipse", x, y, radiusX, radiusY });
  }

  /** From its lower left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.roundRect(x, y, width, height, 0);
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    return this.add({ do: "rect", x, y, width, height, radius });
  }

  close(): this {
    return this.add({ do: "close" });
  }

  fill(): this {
    return this.finish({ fill: true, color: this.fillColor, alpha: this.fillAlpha });
  }

  stroke(): this {
    return this.finish({ fill: false, color: this.strokeColor, alpha: this.strokeAlpha });
  }

  clear(): this {
    this.shapes = [];
    this.path = [];
    this.node.mark(Mark.content);
    return this;
  }

  /** After `fill` or `stroke` the same path can get the other of them; the next step begins a new one. */
  private add(step: Step): this {
    if (this.spent) this.path = [];
    this.spent = false;
    this.path.push(step);
    return this;
  }

  private finish(ink: Pick<Shape, "fill" | "color" | "alpha">): this {
    const { lineWidth, lineCap, lineJoin } = this;
    this.spent = true;
    this.shapes = [...this.shapes, { steps: this.path, ...ink, lineWidth, lineCap, lineJoin }];
    this.node.mark(Mark.content);
    return this;
  }
}
