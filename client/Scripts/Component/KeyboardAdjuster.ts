import { Button, component, Component, Node, stage, tween, Widget, type EditBox, type Tween } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Unit } from "client/Scripts/Utils/util/nodes";

const MOVE_SECONDS = 0.3;

/** Lifts its node above the on-screen keyboard while a text is edited; a tap beside the keyboard closes it. */
@component("KeyboardAdjuster")
export class KeyboardAdjuster extends Component {
  /** The edit box to watch. */
  editBox: EditBox | null = null;
  /** Extra distance above the keyboard, in design units. */
  offset = 0;
  /** Keeps this node's buttons tappable during editing, as a send button must be. */
  keepsButtons = false;
  originalY = 0;
  isKeyboardShow = false;
  maskNode: Node | null = null;
  private move: Tween<Node> | null = null;

  override onLoad(): void {
    if (!this.editBox) {
      console.warn("KeyboardAdjuster: 请在Inspector中设置要监听的EditBox组件");
      return;
    }
    this.createMaskNode();
    this.listen(this.editBox.node, "editing-did-began", this.onEditBoxFocus);
    this.listen(this.editBox.node, "editing-did-ended", this.onEditBoxBlur);
    platform.onKeyboardHeightChange(this.onKeyboardHeightChange);
  }

  override onDestroy(): void {
    if (!this.editBox) return;
    platform.offKeyboardHeightChange(this.onKeyboardHeightChange);
    this.maskNode?.destroy();
  }

  onEditBoxFocus(): void {
    // While it is still moving back, `originalY` from the last time stays valid.
    if (!this.move) this.originalY = this.node.y;
    this.isKeyboardShow = true;
    if (this.maskNode) this.maskNode.active = true;
  }

  onEditBoxBlur(): void {
    this.isKeyboardShow = false;
    if (this.maskNode) this.maskNode.active = false;
    platform.hideKeyboard();
    this.moveNodeToOrigin();
  }

  readonly onKeyboardHeightChange = ({ height }: { height: number }): void => {
    if (!this.isKeyboardShow) return;
    if (height > 0) this.adjustNodePosition(Unit.toRpx(height));
    else this.moveNodeToOrigin();
  };

  onMaskClick(): void {
    this.editBox?.blur();
  }

  adjustNodePosition(keyboardHeight: number): void {
    const { node } = this;
    const widget = node.get(Widget);
    if (widget) widget.enabled = false;
    const bottom = node.worldPosition.y - node.height * node.anchorY;
    if (bottom < keyboardHeight) this.moveTo(node.y + keyboardHeight - bottom + this.offset);
  }

  moveNodeToOrigin(): void {
    this.moveTo(this.originalY, () => {
      const widget = this.node.get(Widget);
      if (widget) widget.enabled = true;
    });
  }

  /** Takes the taps of the whole page while a text is edited. */
  createMaskNode(): void {
    const { parent } = this.node;
    const { width, height } = parent ?? stage.size;
    const mask = new Node("KeyboardMask");
    mask.active = false;
    mask.resize(width, height);
    mask.add(Button).transition = "none";
    mask.on("touch-end", this.onMaskClick, this);
    parent?.append(mask, this.node.index + (this.keepsButtons ? 0 : 1));
    this.maskNode = mask;
  }

  private moveTo(y: number, done?: () => void): void {
    this.move?.stop();
    this.move = tween(this.node)
      .to(MOVE_SECONDS, { y }, { easing: "quartOut" })
      .call(() => {
        this.move = null;
        done?.();
      })
      .start();
  }
}
