import type { HostImage, HostVideo, VideoListener } from "../host";
import { refreshTexture } from "../paint/textures";

/** Plays in an element that is on no page: the painter takes its frames. */
export function openVideo(url: string, listener: VideoListener, silent = false): HostVideo {
  const element = document.createElement("video");
  const image: HostImage = { source: element, width: 0, height: 0 };
  element.crossOrigin = "anonymous";
  element.playsInline = true;
  element.muted = silent;
  element.preload = "auto";
  element.addEventListener(
    "canplay",
    () => {
      image.width = element.width = element.videoWidth;
      image.height = element.height = element.videoHeight;
      listener.ready();
    },
    { once: true },
  );
  element.addEventListener("ended", () => listener.ended());
  element.addEventListener("error", () => {
    if (element.src) listener.failed(new Error(element.error?.message || "it cannot be played"));
  });
  element.src = url;
  return {
    image,
    play: () => void play(element).catch((error: unknown) => listener.failed(error)),
    pause: () => element.pause(),
    refresh: () => refreshTexture(image),
    close() {
      element.pause();
      element.removeAttribute("src");
      element.load();
    },
  };
}

/** Before the first touch a page may only play without sound. */
async function play(element: HTMLVideoElement): Promise<void> {
  try {
    await element.play();
  } catch (error) {
    const reason = (error as DOMException).name;
    // Paused or closed before it could start.
    if (reason === "AbortError") return;
    if (reason !== "NotAllowedError" || element.muted) throw error;
    element.muted = true;
    await element.play();
  }
}
