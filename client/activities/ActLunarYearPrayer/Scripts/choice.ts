import type { Node } from "engine";

/** For the cells of a choice of lanterns or rewards. */
export function markChosen(cell: Node, isChosen: boolean): void {
  cell.find("icon_select")!.active = isChosen;
  cell.find("icon_unselect")!.active = !isChosen;
}
