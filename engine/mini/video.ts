import type { HostImage, HostVideo, VideoListener } from "../host";
import { newPen, putPixels } from "../paint/canvases";
import { refreshTexture } from "../paint/textures";
import { errorOf, hostFlag, runtime, type VideoFrame } from "./runtime";

/**
 * Shows the newest frame that the host's decoder has delivered, without sound. The decoder cannot pause: it stops,
 * and `play` begins from the start.
 */
export function openVideo(source: string, listener: VideoListener): HostVideo {
  const decoder = runtime().createVideoDecoder!({ type: "wemedia" });
  const image: HostImage = { source: null, width: 0, height: 0 };
  let pen: CanvasRenderingContext2D | null = null;
  let held: VideoFrame | null = null;
  let isDecoding = false;

  const hold = (frame: VideoFrame | null) => {
    held?.close?.();
    held = frame;
  };
  const play = async () => {
    if (isDecoding) return;
    isDecoding = true;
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

  decoder.on("frame", (frame) => {
    hold(frame);
    if (pen) return;
    pen = newPen({ width: frame.width, height: frame.height });
    putPixels(pen, new Uint8Array(frame.data));
    Object.assign(image, { source: pen.canvas, width: frame.width, height: frame.height });
    listener.ready();
  });
  decoder.on("ended", () => {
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
      if (!held || !pen) return;
      putPixels(pen, new Uint8Array(held.data));
      hold(null);
      refreshTexture(image);
    },
    close() {
      pause();
      hold(null);
      decoder.remove();
    },
  };
}
