/*
 * Answers the popup's button by replacing the popup with the list of leaves, so closing the list
 * does not lead back to it.
 */
import { component } from "engine";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";

@component("ActLoveActionBlessSuccess")
export class ActLoveActionBlessSuccess extends UIView {
  onOpenBlessHistory(): void {
    this.replaceBy(UI.ActLoveActionBlessRecords);
  }
}
