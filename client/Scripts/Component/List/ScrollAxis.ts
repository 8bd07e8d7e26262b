import type { Node, ScrollView } from "engine";

/** The direction in which a scroll view goes on, so that a list need not care whether that is down or right. */
export class ScrollAxis {
  readonly vertical: boolean;

  constructor(
    private readonly scrollView: ScrollView,
    private readonly content: Node,
  ) {
    this.vertical = scrollView.vertical;
    content.anchor(this.vertical ? content.anchorX : 0, this.vertical ? 1 : content.anchorY);
  }

  get offset(): number {
    const { offset } = this.scrollView;
    return this.vertical ? offset.y : offset.x;
  }

  get maxOffset(): number {
    const { maxOffset } = this.scrollView;
    return this.vertical ? maxOffset.y : maxOffset.x;
  }

  get windowLength(): number {
    const window = this.content.parent!;
    return this.vertical ? window.height : window.width;
  }

  lengthOf(node: Node): number {
    return this.vertical ? node.height * Math.abs(node.scaleY) : node.width * Math.abs(node.scaleX);
  }

  set contentLength(length: number) {
    if (this.vertical) this.content.height = length;
    else this.content.width = length;
  }

  /** Puts a child of the content so many units behind its start. */
  put(node: Node, start: number): void {
    const length = this.lengthOf(node);
    if (this.vertical) node.y = -start - length * (1 - node.anchorY);
    else node.x = start + length * node.anchorX;
  }

  /** How many units behind the content's start a child of it begins. */
  startOf(node: Node): number {
    const length = this.lengthOf(node);
    return this.vertical ? -node.y - length * (1 - node.anchorY) : node.x - length * node.anchorX;
  }

  /** Scrolls without ending a drag or a glide that is under way. */
  shift(way: number): void {
    if (this.vertical) this.content.y += way;
    else this.content.x -= way;
  }

  scrollTo(place: () => number, seconds: number): void {
    this.scrollView.scrollTo(() => (this.vertical ? { y: place() } : { x: place() }), seconds);
  }
}
