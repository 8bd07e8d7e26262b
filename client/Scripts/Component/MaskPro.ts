/*
 * Cuts a node's content to a rectangle, an ellipse, a picture or a rectangle with four separate
 * corner radii. Every change of type, radius or node size runs through `_updateGraphics`, which
 * picks the engine's shape and, for the rounded type only, builds a path from the node's box.
 */
import { clamp, component, Mask, type Rect, type Step } from "engine";

/** Top left, top right, bottom right, bottom left. */
type Radii = [number, number, number, number];

/**
 * The indexes follow the order of `Radii`, which `roundedRect` also relies on when it unpacks the
 * four values.
 */
const corners = { topLeft: 0, topRight: 1, bottomRight: 2, bottomLeft: 3 } as const;
/** The mask shape for each type. A rounded mask counts as a rectangle for touches. */
const shapes = ["rectangle", "ellipse", "picture", "rectangle"] as const;

/** A mask with round corners, unless `type` names another: `<MaskPro radius={[20, 20, 0, 0]} />`. */
@component("MaskPro")
export class MaskPro extends Mask {
  /**
   * The numbers are indexes into `shapes`, so both must keep the same order.
   */
  static readonly Type = { RECT: 0, ELLIPSE: 1, IMAGE_STENCIL: 2, ROUNDED_RECT: 3 } as const;
  static override readonly copied = ["type", "radius", "picture", "inverted"];

  private _type: 0 | 1 | 2 | 3 = MaskPro.Type.ROUNDED_RECT;
  private _radius: Readonly<Radii> = [20, 20, 20, 20];

  get type(): 0 | 1 | 2 | 3 {
    return this._type;
  }
  set type(value: 0 | 1 | 2 | 3) {
    this._type = value;
    this._updateGraphics();
  }

  get radius(): Readonly<Radii> {
    return this._radius;
  }
  /**
   * Only an assignment redraws the mask; the array is read-only because a change inside it would
   * go unnoticed.
   */
  set radius(value: Readonly<Radii>) {
    this._radius = value;
    this._updateGraphics();
  }

  override onEnable(): void {
    // The path is built from the box's measures, so it would keep the old outline after a resize.
    this.whileEnabled.listen(this.node, "resized", this._updateGraphics);
    this._updateGraphics();
  }

  setCornerRadius(name: keyof typeof corners, radius: number): void {
    if (this._type !== MaskPro.Type.ROUNDED_RECT || !(name in corners)) return;
    // `with` copies the array, and the setter then redraws. A negative radius becomes 0.
    this.radius = this._radius.with(corners[name], Math.max(0, radius)) as Radii;
  }

  setAllCornerRadius(radius: number): void {
    if (this._type === MaskPro.Type.ROUNDED_RECT) this.radius = [radius, radius, radius, radius];
  }

  _updateGraphics(): void {
    const isRounded = this._type === MaskPro.Type.ROUNDED_RECT;
    this.shape = shapes[this._type];
    this.drawing = isRounded ? roundedRect(this.node.box, this._radius) : null;
  }
}

function roundedRect({ x, y, width, height }: Rect, radii: Readonly<Radii>): Step[] {
  // Half the shorter side is the limit, so neighbouring corners cannot overlap: in a box of 100 by
  // 30, a radius of 20 is drawn as 15. The stored radius stays 20 and returns when the box grows.
  const most = Math.min(width, height) / 2;
  const [topLeft, topRight, bottomRight, bottomLeft] = radii.map((radius) => clamp(radius, 0, most)) as Radii;
  const [right, top] = [x + width, y + height];
  return [
    { do: "move", x, y: top - topLeft },
    ...corner(x + topLeft, top - topLeft, topLeft, 180),
    ...corner(right - topRight, top - topRight, topRight, 90),
    ...corner(right - bottomRight, y + bottomRight, bottomRight, 0),
    ...corner(x + bottomLeft, y + bottomLeft, bottomLeft, -90),
    { do: "close" },
  ];
}

/** A quarter turn clockwise about its middle. */
function corner(x: number, y: number, radius: number, from: number): Step[] {
  // Without a radius the middle of the turn is the corner itself, so a line to it gives a sharp
  // corner.
  if (!radius) return [{ do: "line", x, y }];
  return [{ do: "arc", x, y, radius, from, to: from - 90, clockwise: true }];
}
