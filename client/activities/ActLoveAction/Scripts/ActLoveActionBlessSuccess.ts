import { component } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

@component("ActLoveActionBlessSuccess")
export class ActLoveActionBlessSuccess extends UIView {
  onOpenBlessHistory(): void {
    uiManager.replace(UI.ActLoveActionBlessRecords);
  }
}
