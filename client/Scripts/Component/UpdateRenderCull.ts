import { component, Component, overlaps, stage, type Node, type Rect } from "engine";

/** Switches its node off while that lies outside an area, which is measured once. */
@component("UpdateRenderCull")
export class UpdateRenderCull extends Component {
  /** Its box is the area; the screen where there is none. */
  observe: Node | null = null;
  private area: Rect | null = null;

  override onEnable(): void {
    this.onCullUpdate();
  }

  updateViewSide(): void {
    this.area = this.observe ? this.observe.worldBox : { x: 0, y: 0, ...stage.size };
  }

  checkInView(): boolean {
    if (!this.area) this.updateViewSide();
    return overlaps(this.node.worldBox, this.area!);
  }

  onCullUpdate(): void {
    this.node.active = this.checkInView();
  }
}
