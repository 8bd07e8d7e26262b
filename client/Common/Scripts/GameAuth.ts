import { component, stage, type Node } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Auth } from "client/Scripts/Utils/Auth";
import { Util } from "client/Scripts/Utils/Util";

/** Asks for the player's name and picture. The host's own button lies over the one that agrees. */
@component("GameAuth")
export class GameAuth extends UIView {
  agreeNode!: Node;

  override start(): void {
    const { x, y, width, height } = this.agreeNode.worldBox;
    const [left, top, w, h] = [x, stage.size.height - y - height, width, height].map(Util.Unit.toPx);
    const style = { left: left!, top: top!, width: w!, height: h!, backgroundColor: "#00000000" };
    const close = () => this.close();
    Auth.createUserInfoButton(style, close, close, "agree_user_button");
  }

  override onDestroy(): void {
    Auth.clearButton("agree_user_button");
  }

  /** Does nothing: the host's own button lies above this one and takes the tap. */
  onClickConfirm(): void {}

  onClickCancel(): void {
    this.close();
  }
}
