import { Grey, type Node } from "engine";

/** Keeps its colours, with all below it, whatever is greyed around it. */
const COLOURFUL = "boom_zm";

/** Takes the colours out of a branch and gives them back. */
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
