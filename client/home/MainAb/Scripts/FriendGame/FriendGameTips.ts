import { component } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";

/** The rules of custom rooms. */
@component("FriendGameTips")
export class FriendGameTips extends UIView {
  onCloseTips(): void {
    this.close();
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    FriendGameTips: FriendGameTips;
  }
}
