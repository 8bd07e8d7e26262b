import { Grey, type Node } from "engine";

/** A node of this name is never greyed, nor are its children. */
const COLOURFUL = "boom_zm";

/** Greys a node and its children, and restores their colours. */
export class GrayUtil {
  static setGrayEffect(node: Node | null | undefined, onlySelf = false): void {
    this.changeGrayEffect(node, true, onlySelf);
  }

  static removeGrayEffect(node: Node | null | undefined, onlySelf = false): void {
    this.changeGrayEffect(node, false, onlySelf);
  }

  static changeGrayEffect(node: Node | null | undefined, isGrey: boolean, onlySelf = false): void {
    if (!node?.valid || node.name === COLOURFUL) return;
    const grey = node.get(Grey) ?? (isGrey ? node.add(Grey) : null);
    if (grey) {
      grey.subtree = false;
      grey.enabled = isGrey;
    }
    if (!onlySelf) for (const child of node.children) this.changeGrayEffect(child, isGrey);
  }
}
