/*
 * Plays the success video over the popup, with the reward sound, as soon as the popup loads. The
 * callback removes the video's node only; the popup itself stays open.
 */
import { component } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import { createAlphaVideoNode } from "client/Scripts/Component/AlphaVideo";
import { UIView } from "client/Scripts/UI2/UIView2";
import { playRewardSound } from "../announce";

/** The nine chips have become one chance. */
@component("CombineSuccessPop")
export class CombineSuccessPop extends UIView {
  override onLoad(): void {
    const video = createAlphaVideoNode(Settings.chipVideos.success, () => video.destroy());
    this.node.append(video);
    playRewardSound();
  }
}
