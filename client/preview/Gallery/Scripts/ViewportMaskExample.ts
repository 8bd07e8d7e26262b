/*
 * Scatters squares in a container and keeps a NodeMask up to date about which of them are in view.
 * The mask is asked to look again after squares are added, while an enclosing ScrollView scrolls
 * and when it is switched back on. Without such a ScrollView there is no scroll listener.
 */
import { component, Component, Graphics, Node, ScrollView, type Label } from "engine";
import { NodeMask } from "client/Scripts/Component/NodeMask";

/** Squares all around, of which only those on the screen are painted. */
@component("ViewportMaskExample")
export class ViewportMaskExample extends Component {
  viewportContainer!: Node;
  toggleLabel!: Label;
  isEnabled = true;
  private mask!: NodeMask;

  override onLoad(): void {
    this.mask = this.viewportContainer.add(NodeMask);
    this.mask.margin = { x: 50, y: 50 };
    for (let i = 0; i < 20; i++) this.addItem();
    this.forceUpdate();
    const scroller = this.node.enclosing(ScrollView);
    if (scroller) this.listen(scroller.node, "scrolling", this.scrolled);
  }

  onToggle(): void {
    this.isEnabled = !this.isEnabled;
    this.toggleLabel.text = this.isEnabled ? "禁用遮罩" : "启用遮罩";
    this.mask.enabled = this.isEnabled;
    // Scrolling is ignored while the mask is off, so its last result may be out of date by now.
    if (this.isEnabled) this.forceUpdate();
  }

  onAddItem(): void {
    this.addItem();
    this.forceUpdate();
  }

  forceUpdate(): void {
    this.mask.updateVisibility();
  }

  private scrolled(): void {
    if (this.isEnabled) this.forceUpdate();
  }

  private addItem(): void {
    const item = new Node("Item");
    const size = 50 + 100 * Math.random();
    item.resize(size, size);
    // Both coordinates fall between -500 and 500, and the square is drawn around that point.
    item.place(1000 * (Math.random() - 0.5), 1000 * (Math.random() - 0.5));
    const pen = item.add(Graphics);
    pen.fillColor = Math.floor(Math.random() * 0x1000000);
    pen.rect(-size / 2, -size / 2, size, size).fill();
    this.viewportContainer.append(item);
  }
}
