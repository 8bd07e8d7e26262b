/*
 * One tab of the activity page: a name, a frame, a ring and a red dot. A tap does not select the
 * tab by itself. It sends the activity's id up the node tree, and the look changes when the owner
 * calls `setActive`.
 */
import { component, Component, type Label, type Node, type NodeEvent } from "engine";
import type { ActivityItem } from "client/Scripts/Service/ActRecords";

const selected = { label: 0x937fff, frame: 0xede8ff };
const unselected = { label: 0x5d5d5d, frame: 0xffffff };

@component("ActivityTab")
export class ActivityTab extends Component {
  label!: Label;
  frame!: Node;
  /** Marks the selected tab, whose pale colours alone are easy to miss. */
  ring!: Node;
  redDot!: Node;
  actId = 0;

  init({ act_id, name, red_dot_num }: ActivityItem, isSelected: boolean): void {
    this.actId = act_id;
    this.label.text = name;
    this.setRedDot(red_dot_num);
    this.setActive(isSelected);
  }

  setActive(isSelected: boolean): void {
    const look = isSelected ? selected : unselected;
    this.label.node.color = look.label;
    this.frame.color = look.frame;
    this.ring.active = isSelected;
  }

  /**
   * A missing count is taken as 0 and hides the dot.
   */
  setRedDot(count = 0): void {
    this.redDot.active = count > 0;
  }

  onTap(): void {
    this.node.dispatch("ActTabTapped", this.actId);
  }
}

declare module "engine" {
  interface NodeEvents {
    ActTabTapped: [NodeEvent<number>];
  }
}
