import { stage, tween } from "engine";
import { createAlphaVideoNode } from "client/Scripts/Component/AlphaVideo";

/** Each frame has its colours on the left, and its opacity at half the size in the upper right. */
const RANGES = {
  rgbRange: { x: 0, y: 0, width: 0.66, height: 1 },
  alphaRange: { x: 0.66, y: 0, width: 0.34, height: 0.5 },
};
const ABOVE_ALL_VIEWS = 99999;
const FADE_SECONDS = 0.2;

/** Resolves once the video has faded, also where the host cannot play it. */
export function playFinaleVideo(url: string): Promise<void> {
  return new Promise((resolve) => {
    const fade = () =>
      tween(video)
        .to(FADE_SECONDS, { opacity: 0 })
        .call(() => video.destroy())
        .start();
    const video = createAlphaVideoNode(url, fade, RANGES);
    video.whenGone(resolve);
    video.zIndex = ABOVE_ALL_VIEWS;
    video.place(stage.size.width / 2, stage.size.height / 2);
    stage.scene?.append(video);
  });
}
