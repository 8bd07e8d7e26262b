/*
 * Stands in for a browser where there is none: files and web addresses are really read, while
 * pictures have only a size and sounds only a length. A played sound is a timer that calls `onEnd`
 * when its time is up, so code that waits for a sound still goes on. Storage is a map in memory,
 * shared by the whole process and gone with it.
 */
import { WebSocket } from "ws";
import type { Host, HostSocket } from "./host";
import { fetchRequest } from "./fetchRequest";
import { blankPng } from "./blankPng";
import { plainTextWidth } from "./draw/font";
import { elapsedMs } from "./portable";

/** The size assumed for a remote picture, since this host decodes none. */
const UNKNOWN_SIZE = { width: 100, height: 100 };
const UNKNOWN_SECONDS = 1;

const texts = new Map<string, string>();

/** The host without a screen: everything but pixels and noise, with sounds that end in time. */
export const plainHost: Host = {
  loadImage: async () => ({ source: null, ...UNKNOWN_SIZE }),
  imageFromPixels: (_pixels, size) => ({ source: null, ...size }),
  exportImage: (_image, _part, _place, size) => blankPng(size),
  freeImage() {},

  async loadBytes(url) {
    if (/^(https?|data|blob):/.test(url)) {
      const response = await fetch(url);
      if (!response.ok) throw new Error(`${url} answers ${response.status}`);
      return response.arrayBuffer();
    }
    const { readFile } = await import("node:fs/promises");
    const { buffer, byteOffset, byteLength } = await readFile(fileOf(url));
    // Node may hand out a small file as a view into a larger shared buffer, so only the file's own
    // bytes are copied out.
    return buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer;
  },

  objectUrl: async (content, type) => URL.createObjectURL(new Blob([content], { type })),

  textWidth: plainTextWidth,

  loadSound: async (_url, seconds = UNKNOWN_SECONDS) => ({ source: null, seconds }),

  playSound({ seconds }, { loop, onEnd }) {
    let left = seconds * 1000;
    let begun = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const pause = () => {
      // Only a running timer has used up time, so a second pause takes nothing off: one second
      // paused after 400 ms leaves 600 for `resume`.
      if (timer) left -= elapsedMs() - begun;
      clearTimeout(timer);
      timer = undefined;
    };
    const resume = () => {
      // A loop gets no timer and so never ends by itself; a second timer would call `onEnd` twice.
      if (loop || timer) return;
      begun = elapsedMs();
      timer = setTimeout(onEnd, left);
    };
    resume();
    return { stop: pause, pause, resume, setVolume() {} };
  },

  request: fetchRequest,
  openSocket: (url) => Object.assign(new WebSocket(url), { binaryType: "arraybuffer" }) as HostSocket,
  userAgent: "",
  restart() {},

  storage: {
    get length() {
      return texts.size;
    },
    key: (index) => [...texts.keys()][index] ?? null,
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, String(text)),
    removeItem: (key) => void texts.delete(key),
    clear: () => texts.clear(),
  },
};

/** The development server's addresses count from the project's folder, or name a file outside of it. */
export function fileOf(url: string): string {
  const path = decodeURIComponent(url.replace(/[?#].*$/, ""));
  return path.startsWith("/@fs/") ? path.slice("/@fs".length) : `${process.cwd()}${path}`;
}
