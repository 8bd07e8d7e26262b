import type { Node } from "engine";

/** Shows a lantern's or a reward's cell as chosen or not chosen. */
export function markChosen(cell: Node, isChosen: boolean): void {
  cell.find("icon_select")!.active = isChosen;
  cell.find("icon_unselect")!.active = !isChosen;
}
