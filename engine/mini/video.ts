import type { HostImage, HostVideo, VideoListener } from "../host";
import { newPen, putPixels } from "../paint/canvases";
import { refreshTexture } from "../paint/textures";
import { Reel } from "./reel";
import { errorOf, hostFlag, runtime, type VideoFrame } from "./runtime";

/**
 * Shows the newest frame that the host's decoder has delivered, without sound. The decoder cannot pause: it stops,
 * and `play` begins from the start. A looped video is decoded once, and from then on shown from memory.
 */
export function openVideo(
  source: string,
  listener: VideoListener,
  _silent = true,
  looped = false,
): HostVideo {
  const decoder = runtime().createVideoDecoder({ type: "wemedia" });
  const image: HostImage = { source: null, width: 0, height: 0 };
  let pen: CanvasRenderingContext2D | null = null;
  let held: VideoFrame | null = null;
  let isDecoding = false;
  const reel = looped ? new Reel() : null;

  const hold = (frame: VideoFrame | null) => {
    held?.close?.();
    held = frame;
  };
  const play = async () => {
    if (isDecoding || reel?.isRunning) return;
    isDecoding = true;
    reel?.clear();
    const kind = hostFlag("isIOSHighPerformanceModePlus") ? { videoDataType: 2 } : {};
    try {
      await decoder.start({ source, mode: 1, abortAudio: true, ...kind });
    } catch (failure) {
      isDecoding = false;
      listener.failed(errorOf(failure));
    }
  };
  const pause = () => {
    if (isDecoding) decoder.stop();
    isDecoding = false;
  };

  decoder.on("start", ({ duration }) => reel && (reel.durationMs = duration));
  decoder.on("frame", (frame) => {
    if (isDecoding) reel?.add(frame);
    hold(frame);
    if (pen) return;
    pen = newPen({ width: frame.width, height: frame.height });
    putPixels(pen, new Uint8Array(frame.data));
    Object.assign(image, { source: pen.canvas, width: frame.width, height: frame.height });
    listener.ready();
  });
  decoder.on("ended", () => {
    if (isDecoding) reel?.run();
    isDecoding = false;
    listener.ended();
  });
  // Decoding starts at once, since the size is known only from the first frame.
  play();

  return {
    image,
    play,
    pause,
    refresh() {
      const pixels = held ? new Uint8Array(held.data) : reel?.next();
      if (!pixels || !pen) return;
      putPixels(pen, pixels);
      hold(null);
      refreshTexture(image);
    },
    close() {
      pause();
      hold(null);
      reel?.clear();
      decoder.remove();
    },
  };
}
