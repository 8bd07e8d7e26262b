import { component, Component, copyLook, type Node } from "engine";

const SHOWN = 3;
/** Each card that lands pushes the others down by this much. */
const STEP = 5;
/** Cards land askew, by these degrees in turn. */
const ANGLES = [-4, 5, -1, 3, -6];

/** The last cards that were played. */
@component("DiscardPile")
export class DiscardPile extends Component {
  private landed = 0;

  /** Lays down the look of a card. The node stays the caller's. */
  addCard(card: Node): void {
    const copy = copyLook(card);
    copy.place(0, 0);
    Object.assign(copy, { scale: 1, opacity: 255, zIndex: 0, angle: ANGLES[this.landed++ % ANGLES.length] });
    this.node.append(copy);
    for (const old of this.node.children.slice(0, -SHOWN)) old.destroy();
    for (const lying of this.node.children) lying.y -= STEP;
  }

  clear(): void {
    this.node.destroyChildren();
  }
}
