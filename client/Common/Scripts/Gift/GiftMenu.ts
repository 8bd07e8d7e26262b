import { component, Component, Label, stopTweens, tween, type Node, type Prefab } from "engine";

const SECONDS = 0.2;

/** A list that unfolds above a button. Its node is off while it is closed. */
@component("GiftMenu")
export class GiftMenu extends Component {
  list!: Node;
  /** A button with a label and a child "line". */
  rowPrefab!: Prefab;
  /** The arrow on the button that opens the list. */
  get arrow(): Node {
    return this.node.parent!.find("button/arrow")!;
  }

  open(texts: readonly string[], onPick: (index: number) => void): void {
    this.list.destroyChildren();
    for (const [index, text] of texts.entries()) {
      const row = this.rowPrefab.create();
      row.first(Label)!.text = text;
      row.find("line")!.active = index > 0;
      row.on("click", () => {
        onPick(index);
        this.close();
      });
      this.list.append(row);
    }
    this.node.active = true;
    this.unfold(1).start();
  }

  close(): void {
    this.unfold(0)
      .call(() => (this.node.active = false))
      .start();
  }

  private unfold(part: number) {
    const { arrow, list } = this;
    for (const node of [arrow, list]) stopTweens(node);
    tween(arrow)
      .to(SECONDS, { angle: 180 * part })
      .start();
    return tween(list).to(SECONDS, { opacity: 255 * part, scaleY: part });
  }
}
