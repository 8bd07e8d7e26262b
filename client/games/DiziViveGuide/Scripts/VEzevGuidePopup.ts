/*
 * Gives the shared GuidePopup the two values that belong to this guide: its storage key and button
 * name.
 */
import { component } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { GuidePopup } from "client/games/RoomGame/Scripts/GuidePopup";

@component("VEzevGuidePopup")
export class VEzevGuidePopup extends GuidePopup {
  protected readonly seenKey = StorageType.VEzevModeGuidePopup;
  protected readonly buttonName = "zorod规则";
}
