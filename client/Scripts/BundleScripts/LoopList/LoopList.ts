import { component, Component, copyNode, Node, type Size } from "engine";
import { RecycledList } from "client/Scripts/Component/List/RecycledList";
import { tell, type RowTemplate } from "client/Scripts/Component/List/RowNodes";

/** The base class of a `LoopList` row's component. */
export abstract class ShowNode<T = unknown> extends Component {
  abstract initShow(data: T): void;
}

/** The place of one element, which may be larger than the view in it. */
@component("ItemCell")
class ItemCell extends Component {
  data: unknown = null;

  get view(): Node {
    return this.node.children[0]!;
  }

  unuse(): void {
    tell(this.view, "unuse");
  }

  reuse(): void {
    tell(this.view, "reuse");
  }
}

/** Shows an array of data, each element by the `ShowNode` of its row. */
@component("LoopList", { order: -2 })
export class LoopList<T = unknown> extends RecycledList {
  data: readonly T[] = [];
  prefab: RowTemplate | null = null;
  size: Size = { width: 0, height: 0 };

  get scrollContent(): Node | null {
    return this.content;
  }

  /**
   * Elements that carry a `size` of their own get that much room, the others the given one. Rows in view whose
   * element is still the same object are not drawn again.
   */
  initData(data: readonly T[], prefab: RowTemplate, size: Size): void {
    const { width, height } = size;
    if (prefab !== this.prefab || width !== this.size.width || height !== this.size.height) {
      this.recycler.rows.template = { create: () => makeCell(prefab, size) };
    }
    this.data = data;
    this.prefab = prefab;
    this.size = { width, height };
    this.reset(data.length);
  }

  /** Call after the scroll view was moved or resized. */
  updateViewSide(): void {
    this.arrange();
  }

  /** Call after the content was moved by code, or the data have changed. */
  updateNodes(): void {
    this.resize(this.data.length);
  }

  scrollTo(index: number, seconds = 0.5): void {
    this.scrollToRow(index, seconds);
  }

  /** Slides the element's row out. In `done` the owner gives the list its data without that element. */
  slideOut(element: T, done: () => void): void {
    this.removeRow(this.data.indexOf(element), this.size.width, done);
  }

  protected render(row: Node, index: number, comes: boolean): void {
    const cell = row.need(ItemCell);
    const data = this.data[index]!;
    const { width, height } = (data as { size?: Size }).size ?? this.size;
    row.resize(width, height);
    if (!comes && cell.data === data) return;
    cell.data = data;
    cell.view.get(ShowNode)?.initShow(data);
  }
}

function makeCell(prefab: RowTemplate, { width, height }: Size): Node {
  const cell = new Node("ItemCell");
  const view = prefab instanceof Node ? copyNode(prefab) : prefab.create();
  cell.resize(width, height);
  cell.add(ItemCell);
  view.place(0, 0);
  view.active = true;
  cell.append(view);
  return cell;
}
