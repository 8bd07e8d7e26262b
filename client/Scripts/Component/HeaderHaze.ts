import { clamp, component, Component, Node, ScrollView, Sprite, type SpriteFrame } from "engine";

/** Opacity (of 255) that the haze gains for each design unit scrolled. */
const GAIN = 8;
const SIZE = { width: 1200, height: 320 };
/** How far the haze reaches into the scroll view, in design units: the part of its picture that fades out. */
const REACH = 56;

/** Lays the sky's colour over the upper edge of its scroll view and what lies above, once rows have moved there. */
@component("HeaderHaze", { requires: [ScrollView] })
export class HeaderHaze extends Component {
  picture!: SpriteFrame;

  override onLoad(): void {
    const { node } = this;
    const haze = new Node("haze");
    haze.resize(SIZE.width, SIZE.height);
    haze.add(Sprite).frame = this.picture;
    haze.opacity = 0;
    node.parent!.append(haze, node.index + 1);
    this.listen(node, "scrolling", () => {
      const edge = node.y + node.box.y + node.height;
      haze.place(node.x, edge - REACH + SIZE.height / 2);
      haze.opacity = clamp(node.need(ScrollView).offset.y * GAIN, 0, 255);
    });
  }
}
