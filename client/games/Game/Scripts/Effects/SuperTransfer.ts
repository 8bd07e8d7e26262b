import { component, Component } from "engine";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { Settings } from "client/FirstScene/scripts/Settings";
import { createAlphaVideoNode } from "client/Scripts/Component/AlphaVideo";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { sceneCanvas } from "../Manager/overlays";

/** Of the video's middle, from the upper edge of the screen. */
const FROM_TOP = 560;

/** The video behind a super transfer on the player. It outlasts this node and removes itself. */
@component("SuperTransfer")
export class SuperTransfer extends Component {
  override start(): void {
    if (platform.isNative)
      return void jsBridge.playAnimation({ url: Settings.superTransferVideo, x: 0, y: -360 });
    const canvas = sceneCanvas();
    const video = createAlphaVideoNode(Settings.superTransferVideo, () => video.destroy());
    video.y = canvas.height / 2 - FROM_TOP;
    canvas.append(video);
  }
}
