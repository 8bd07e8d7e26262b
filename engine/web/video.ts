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
  // Some phones ignore `preload`, and would never tell "canplay".
  element.load();

  const start = () => {
    document.addEventListener("visibilitychange", resume);
    play(element).catch((error: unknown) => listener.failed(error));
  };
  const pause = () => {
    document.removeEventListener("visibilitychange", resume);
    element.pause();
  };
  // A browser may pause a video while the tab is hidden, and leave it paused.
  const resume = () => {
    if (!document.hidden && element.paused && !element.ended) start();
  };
  return {
    image,
    play: start,
    pause,
    refresh() {
      // While the element seeks back to its start it has no picture; the texture keeps the last one.
      if (element.readyState >= element.HAVE_CURRENT_DATA) refreshTexture(image);
    },
    close() {
      pause();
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
