import { component } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";

/** The rules of custom rooms. */
@component("FriendGameTips")
export class FriendGameTips extends UIView {
  override onEnable(): void {
    Util.adaptScene(this.node);
  }

  onCloseTips(): void {
    this.close();
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    FriendGameTips: FriendGameTips;
  }
}
