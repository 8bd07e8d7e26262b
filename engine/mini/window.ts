import type { Size } from "../core/geometry";
import { stage } from "../core/stage";
import type { Runtime } from "./runtime";

/** Milliseconds after the start at which the window is measured again: some hosts begin while the phone still turns. */
const AFTERTHOUGHTS = [500, 2000];
const USUAL = { width: 375, height: 667 };

interface Window extends Size {
  pixelRatio: number;
}

/** The game has the window, which may be a part of the screen. */
export function windowOf(runtime: Runtime): Window {
  const { windowWidth, windowHeight, screenWidth, screenHeight, pixelRatio } =
    runtime.getSystemInfoSync() ?? {};
  return {
    width: windowWidth || screenWidth || USUAL.width,
    height: windowHeight || screenHeight || USUAL.height,
    pixelRatio: pixelRatio || 1,
  };
}

/** Gives the canvas the resolution of the window. */
export function fitCanvas(canvas: Size, { width, height, pixelRatio }: Window): void {
  canvas.width = Math.round(width * pixelRatio);
  canvas.height = Math.round(height * pixelRatio);
}

/** Follows a phone that is unfolded or turned, and a window that is drawn larger. `repaint` fills the new canvas. */
export function followWindow(runtime: Runtime, canvas: Size, repaint: () => void): void {
  const follow = () => {
    const window = windowOf(runtime);
    if (window.width === stage.host.width && window.height === stage.host.height) return;
    fitCanvas(canvas, window);
    stage.resizeHost(window);
    repaint();
  };
  runtime.onWindowResize(follow);
  runtime.onShow(follow);
  for (const ms of AFTERTHOUGHTS) setTimeout(follow, ms);
}
