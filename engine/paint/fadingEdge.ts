import type { ScrollView } from "../controls/scrollView";
import type { SoftEdge, Surface } from "./surface";

/** The upper edge of a list whose rows fade out there. A list that stands at its beginning shows them whole. */
export class FadingEdge implements SoftEdge {
  constructor(
    readonly list: ScrollView,
    private readonly surface: Surface,
  ) {}

  between(): [none: number, all: number] | null {
    const reach = Math.min(this.list.offset.y, this.list.fade);
    if (reach <= 0) return null;
    const { d, ty } = this.surface.groupTransform;
    const { box } = this.list.node;
    const top = box.y + box.height;
    return [ty + d * top, ty + d * (top - reach)];
  }
}
