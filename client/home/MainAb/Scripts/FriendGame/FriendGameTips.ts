import { component } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";

/** The rules of custom rooms. */
@component("FriendGameTips")
export class FriendGameTips extends UIView {
  onCloseTips(): void {
    this.close();
  }
}
