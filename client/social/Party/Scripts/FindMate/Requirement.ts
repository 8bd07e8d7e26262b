import { Button, component, Component, type EditBox, type Label, type Node } from "engine";
import { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe, react } from "client/Scripts/Utils/observe";
import { FindMateStore, GUEST_SEAT } from "./FindMateStore";
import { SocketFindMate } from "./SocketFindMate";

/** Design units. The left margin holds the bubble's tip. */
export const BUBBLE = { textWidth: 198, left: 35, right: 26, arrow: 20, aboveAndBelow: 38 };
/** The longest requirement, in UTF-16 units. */
const LONGEST = 14;

/** The bubble beside the guest, with what the guest asks of a mate. */
@component("Requirement")
export class Requirement extends Component {
  label!: Label;
  iconArrorRight!: Node;

  override onLoad(): void {
    observe(this, this.setRequirement);
  }

  onEdit(): void {
    if (mayEdit()) uiManager.open(UI.InputMateRequire, FindMateStore.findMateInfo.condition);
  }

  private setRequirement(): void {
    const { label } = this;
    const text = label.node;
    const hasGuest = !!PartyStore.roomInfo.seatList[GUEST_SEAT]?.uid;
    label.text = hasGuest ? FindMateStore.findMateInfo.condition || "待填写要求" : "点击上麦";
    label.overflow = "none";
    label.fit();
    if (text.width > BUBBLE.textWidth) {
      label.overflow = "grow";
      text.width = BUBBLE.textWidth;
      label.fit();
    }
    // An empty bubble invites everybody to the guest's seat.
    this.node.need(Button).interactable = !hasGuest || mayEdit();
    const arrow = hasGuest && mayEdit() ? BUBBLE.arrow : 0;
    this.iconArrorRight.active = arrow > 0;
    this.iconArrorRight.x = BUBBLE.left + text.width + arrow * 0.8;
    this.node.resize(BUBBLE.left + text.width + arrow + BUBBLE.right, text.height + BUBBLE.aboveAndBelow);
  }
}

/** The sheet in which the guest writes the requirement. It closes when that cannot be changed any more. */
@component("InputMateRequire")
export class InputMateRequire extends UIView<string> {
  input!: EditBox;

  override onLoad(): void {
    react(this, mayEdit, this.close, { atOnce: false });
  }

  override init(requirement = ""): void {
    this.input.text = requirement;
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    const { text } = this.input;
    const condition = text.trim();
    if (!condition) return uiManager.toast("要求不能为空");
    if (text.length > LONGEST) return uiManager.toast("要求不能超过14个字");
    const isTaken = await FindMateStore.adopt(SocketFindMate.fillCondition({ condition }), "填写要求失败");
    if (isTaken) this.close();
  }
}

function mayEdit(): boolean {
  return FindMateStore.isGuest && FindMateStore.findMateInfo.state <= tmproom.FindMateState.FillCondition;
}
