/*
 * Builds the engine's `Host` from a mini-game runtime. Bytes, sounds, sockets, text widths and
 * video come from neighbouring modules; pictures, requests, storage and restarting are adapted
 * here to the shapes that the engine expects. What a runtime may lack is decided once, when the
 * object is built: `openVideo` and `openSharedCanvas` are then absent, so callers must look before
 * they call.
 */
import type { Host, HostImage } from "../host";
import { inTime } from "../inTime";
import { newPen, putPixels } from "../paint/canvases";
import { drawPart } from "../paint/drawPart";
import { measure } from "../paint/text/fonts";
import { freeTexture, uploadSoon } from "../paint/textures";
import { fromBase64 } from "../portable";
import { loadBytes, makeReadable } from "./files";
import { openSocket, request } from "./network";
import { ask, errorOf, hasOpenData, isWechat, type Runtime } from "./runtime";
import { openSharedCanvas } from "./sharedCanvas";
import { loadSound, playSound } from "./sound";
import { standard } from "./standard";
import { openVideo } from "./video";

/** For one of the package, and for one from the web. */
const LONGEST_MS = { picture: 5000, remotePicture: 30_000 };
/** For a `then`: whether the host could do it. */
const ANSWERS = [() => true, () => false] as const;

/** Any of the mini-game hosts. */
export function miniHost(runtime: Runtime): Host {
  // The runtime may answer nothing; both texts are then empty and the user agent is just "; ".
  const { platform = "", system = "" } = runtime.getSystemInfoSync() ?? {};
  return {
    async loadImage(url) {
      await makeReadable(url);
      const source = runtime.createImage();
      const loaded = new Promise<void>((resolve, reject) => {
        source.onload = resolve;
        source.onerror = (failure) => reject(new Error(`${url} did not load: ${errorOf(failure).message}`));
        // Set last, so that a picture which loads at once still finds both handlers.
        source.src = url;
      });
      // Now and then a host tells neither.
      const limit = /^https?:/.test(url) ? LONGEST_MS.remotePicture : LONGEST_MS.picture;
      // The clock starts after `makeReadable`, so fetching a subpackage does not use up the 5
      // seconds. Running out of time rejects but does not stop the load.
      await inTime(loaded, limit, () => new Error(`${url} does not load`));
      const image: HostImage = { source, width: source.width, height: source.height };
      uploadSoon(image);
      return image;
    },

    imageFromPixels(pixels, size) {
      const pen = newPen(size);
      putPixels(pen, pixels);
      return { source: pen.canvas, ...size };
    },

    async exportImage(image, part, place, size) {
      const pen = newPen(size);
      drawPart(pen, image, part, place);
      // A data URL is a header, a comma and the base64 text; only what follows the comma is
      // decoded.
      return fromBase64(pen.canvas.toDataURL("image/png").split(",")[1]!);
    },

    freeImage: freeTexture,
    loadBytes,
    textWidth: measure,
    loadSound,
    playSound,
    ...(isWechat() && "createVideoDecoder" in runtime && { openVideo }),
    ...(hasOpenData() && { openSharedCanvas }),

    async request(url, sent = {}) {
      // The status is passed on unjudged, unlike in `loadBytes`, which throws on all but 200.
      const { statusCode, data } = await request(url, sent, "text");
      return { status: statusCode, text: data as string };
    },
    openSocket,

    // Worded like a browser's user agent, which is what callers test.
    userAgent: /ios/i.test(platform) ? `iPhone; ${system}` : `${platform}; ${system}`,

    /** On a host that cannot restart, the game exits and the player must start it again. */
    async restart() {
      for (const way of ["restartMiniProgram", "exitMiniProgram", "exitApplication"] as const) {
        // A refusal becomes `false` here instead of a rejection, so the loop goes on to the next
        // way.
        if (await ask(runtime, way, {}).then(...ANSWERS)) return;
      }
      const content = "请关闭游戏，然后重新打开";
      await ask(runtime, "showModal", { title: "提示", content, showCancel: false }).then(...ANSWERS);
    },

    storage: "getStorageSync" in runtime ? storageOf(runtime) : standard.localStorage,
  };
}

function storageOf(runtime: Runtime): Host["storage"] {
  const keys = () => runtime.getStorageInfoSync()?.keys ?? [];
  return {
    // A missing key reads as an empty text.
    getItem: (key) => (runtime.getStorageSync(key) as string | undefined) || null,
    // `lenient` lets this operation throw, so a failed write reaches the caller.
    setItem: (key, text) => runtime.setStorageSync(key, text),
    removeItem: (key) => runtime.removeStorageSync(key),
    clear: () => runtime.clearStorageSync(),
    // The keys are read anew at each call, so an index may mean another key once one is removed.
    key: (index) => keys()[index] ?? null,
    get length() {
      return keys().length;
    },
  };
}
