import { component, Component, type Action, type Node } from "engine";
import { clickInterval } from "client/Scripts/Utils/decorators";

/** Two tabs; a touch anywhere on them switches to the other one. */
@component("BattlePassToggleGroup")
export class BattlePassToggleGroup extends Component {
  toggle1!: Node;
  toggle2!: Node;
  /** Called with the tab's number. */
  toggleChangeEvent: Action | null = null;
  curToggle = 1;

  override onLoad(): void {
    this.listen(this.node, "touch-end", this.onTouchGroup);
    this.setToggle(1);
  }

  @clickInterval(200)
  onTouchGroup(): void {
    this.setToggle(this.curToggle === 1 ? 2 : 1);
  }

  setToggle(tab: number): void {
    this.curToggle = tab;
    this.toggle1.active = tab === 1;
    this.toggle2.active = tab === 2;
    this.toggleChangeEvent?.run(tab);
  }
}
