/*
 * Gives a simulated host its drawing, pictures, fonts, sound timing and network, built on what a
 * worker offers. `deviceOf` returns a table of operations, each declared with the arguments it
 * takes, and the small factories below it make the objects that some of them hand to the game.
 * Pictures and sounds tell an http address from a path, and paths are read from the loaded
 * package. The package comes as a function that is called at each use, so it need not exist when
 * the table is built.
 */
import { later, sync, USER_DATA_PATH } from "testing/hosts/operations";
import type { Operations, SimulatedHost } from "testing/hosts/SimulatedHost";
import type { MiniPackage } from "./MiniPackage";
import { openDataContext } from "./openData";
import { Blob, createImageBitmap, fetch, FontFace, fonts, OffscreenCanvas, WebSocket } from "./sandbox";

/**
 * Every sound that does not loop ends after this time, whatever its file holds, since nothing is
 * decoded or played.
 */
const SOUND_MS = 300;
const isRemote = (url: string) => /^https?:/.test(url);

/** What a simulated host does with a real screen and a real network. `oldGraphics` leaves only WebGL 1. */
export function deviceOf(
  host: SimulatedHost,
  game: () => MiniPackage,
  screen: OffscreenCanvas,
  oldGraphics: boolean,
): Operations {
  // The first `createCanvas` takes the screen out of this list. Later calls find the list empty
  // and get a new canvas of 1 by 1, which the caller has to size.
  const canvases = [screen];
  const bytesAt = async (url: string) =>
    isRemote(url) ? (await fetch(url)).arrayBuffer() : game().read(url);
  const sent = {
    url: "string",
    method: "string",
    header: "object",
    data: "string|undefined",
    timeout: "number|undefined",
  };
  let friends: object | undefined;
  // Started at the first request and then kept, so the friends' script runs once however often the
  // game asks for its context.
  const startFriends = () => (friends ??= openDataContext(host, game().text("openData/index.js")));
  return {
    ...(["wechat", "qq"].includes(host.kind) && { getOpenDataContext: sync([], startFriends) }),
    loadSubpackage: later({ name: "string" }, ({ name }) => game().loadSubpackage(name)),
    createCanvas: sync([], () => asHostCanvas(canvases.shift() ?? new OffscreenCanvas(1, 1), oldGraphics)),
    createImage: sync([], () => newImage(bytesAt)),
    loadFont: sync(["string"], (path: string) => {
      // Numbered by the fonts already in the set: with two there, the next is `font2`. Names stay
      // distinct as long as no font is taken out.
      const family = `font${fonts.size}`;
      fonts.add(new FontFace(family, game().read(path)));
      return family;
    }),
    createInnerAudioContext: sync([], () => newAudio(host, (src) => isRemote(src) || game().read(src))),
    request: later({ ...sent, dataType: "string", responseType: "string" }, async (options) => {
      const { url, method, header: headers, data: body, responseType } = options;
      // The time limit is ignored, since a test's server may be busy for longer.
      const response = await fetch(url, { method, headers, body });
      // `fetch` resolves for a 404 or 500 too, so the game gets these as a status code. Only a
      // request that gets no answer rejects.
      return {
        statusCode: response.status,
        data: await (responseType === "text" ? response.text() : response.arrayBuffer()),
      };
    }),
    downloadFile: later(
      { url: "string", header: "null", filePath: "string|undefined" },
      async ({ url, filePath }) => {
        const response = await fetch(url);
        const tempFilePath = filePath ?? `${USER_DATA_PATH}/download${host.calls.length}`;
        host.disk.write(tempFilePath, new Uint8Array(await response.arrayBuffer()));
        return { statusCode: response.status, tempFilePath };
      },
    ),
    connectSocket: sync([{ url: "string" }], ({ url }) => newSocket(host, url)),
  };
}

function asHostCanvas(canvas: OffscreenCanvas, oldGraphics: boolean): OffscreenCanvas {
  // Taken before the canvas gets its own `getContext` below, which would otherwise call itself
  // without end. It is bound because it is called without its canvas.
  const getContext = canvas.getContext.bind(canvas);
  return Object.assign(canvas, {
    addEventListener: undefined,
    getContext: (kind: "2d", settings?: object) =>
      oldGraphics && /webgl2/.test(kind) ? null : getContext(kind, settings),
  });
}

/** A canvas with the members of a host's image: a worker has nothing else that can be both filled and drawn. */
function newImage(bytesAt: (url: string) => Promise<BlobPart>): object {
  const image = new OffscreenCanvas(1, 1) as OffscreenCanvas & {
    onload?(): void;
    onerror?(failure: object): void;
  };
  const load = async (url: string) => {
    const bitmap = await createImageBitmap(new Blob([await bytesAt(url)]));
    // The size must be set before drawing, since setting a canvas's width or height clears it.
    Object.assign(image, { width: bitmap.width, height: bitmap.height });
    image.getContext("2d", { willReadFrequently: true })!.drawImage(bitmap, 0, 0);
  };
  return Object.defineProperty(image, "src", {
    // The handlers are looked up when loading ends, so the game may set them after `src`. An error
    // thrown inside `onload` does not reach `onerror`, because both are passed to the same `then`.
    set(url: string) {
      load(url).then(
        () => image.onload?.(),
        (error: Error) => image.onerror?.({ errMsg: error.message }),
      );
    },
  });
}

/**
 * An image whose loading always fails. The failure comes in a later task, so `onerror` may be set
 * just after `src`, but it must be set by then.
 */
export function lostPicture(): object {
  const fail = (image: { onerror(failure: object): void }) => image.onerror({ errMsg: "load fail" });
  return Object.defineProperty({} as never, "src", {
    set() {
      setTimeout(fail, 0, this);
    },
  });
}

/**
 * A path that the package lacks is noticed at `play`, not when `src` is set, and a remote address
 * is accepted without being fetched. Pausing cancels the pending end, and the next `play` starts
 * the full time again.
 */
function newAudio(host: SimulatedHost, open: (src: string) => unknown): object {
  let onEnded: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = sync([], () => clearTimeout(timer));
  const play = sync([], () => {
    open(audio.src);
    if (!audio.loop) timer = setTimeout(() => onEnded?.(), SOUND_MS);
  });
  const listeners = { onEnded: sync(["function"], (one) => (onEnded = one)), onError: sync(["function"]) };
  const fields = { src: "", loop: false, volume: 1 };
  const audio = host.strict(
    { play, pause: stop, destroy: stop, ...listeners },
    fields,
    "audio.",
  ) as typeof fields;
  return audio;
}

function newSocket(host: SimulatedHost, url: string): object {
  // Without this, binary messages would arrive as blobs, which can only be read asynchronously.
  const socket = Object.assign(new WebSocket(url), { binaryType: "arraybuffer" });
  // Listeners add up here, whereas a second `onEnded` on a sound replaces the first.
  const on = (event: string) => sync(["function"], (listener) => socket.addEventListener(event, listener));
  return host.strict(
    {
      onOpen: on("open"),
      onMessage: on("message"),
      onError: on("error"),
      onClose: on("close"),
      send: sync([{ data: "buffer" }], ({ data }) => socket.send(data)),
      close: sync([{ code: "number", reason: "string" }], ({ code, reason }) => socket.close(code, reason)),
    },
    {},
    "socket.",
  );
}
