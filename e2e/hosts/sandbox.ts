import { forgetNewMethods, forgetOlderMethods } from "./oldLanguage";
import { stretchDeadlines } from "./patience";

/** Taken while they are there: the simulated host needs them, and the game must not find them. */
export const { OffscreenCanvas, WebSocket, FontFace, Blob, AbortSignal, TextDecoder } = globalThis;
export const fetch = globalThis.fetch.bind(globalThis);
export const createImageBitmap = globalThis.createImageBitmap.bind(globalThis);
export const fonts = Reflect.get(globalThis, "fonts") as FontFaceSet;
export const RealFunction = Function;

const stored = new Map<string, string>();

/** What OPPO has in place of calls of its own. */
export const standardGlobals = {
  WebSocket,
  XMLHttpRequest: class extends XMLHttpRequest {
    /** Ignored, since a test's server may be busy for longer. */
    override set timeout(_ms: number) {}
  },
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => void stored.set(key, text),
    removeItem: (key: string) => void stored.delete(key),
    clear: () => stored.clear(),
    key: (index: number) => [...stored.keys()][index] ?? null,
    get length() {
      return stored.size;
    },
  },
};

const KEPT =
  `globalThis undefined NaN Infinity Object Function Array Number Boolean String Symbol BigInt Date Promise
RegExp Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError JSON Math Map Set WeakMap
WeakSet Proxy Reflect ArrayBuffer DataView Int8Array Uint8Array Uint8ClampedArray Int16Array Uint16Array Int32Array
Uint32Array Float32Array Float64Array parseInt parseFloat isNaN isFinite encodeURI decodeURI encodeURIComponent
decodeURIComponent console setTimeout clearTimeout setInterval clearInterval requestAnimationFrame
cancelAnimationFrame`.split(/\s+/);

/** Leaves what an old mini-game host has: the language of some years ago, timers and a console. */
export function leaveOnlyTheLanguage(fault: (text: string) => never): void {
  // Sockets and canvases inherit from this one too.
  const shared = EventTarget.prototype;
  for (let owner: object = globalThis; owner !== shared; owner = Object.getPrototypeOf(owner) as object) {
    for (const name of Object.getOwnPropertyNames(owner))
      if (!KEPT.includes(name)) Reflect.deleteProperty(owner, name);
  }
  forgetNewMethods();
  forgetOlderMethods();
  stretchDeadlines();

  const refuse = () => fault("Code cannot be made from text here");
  const nextFrame = requestAnimationFrame;
  Object.assign(globalThis, {
    // Some hosts do not say when it is.
    requestAnimationFrame: (work: () => void) => nextFrame(() => work()),
    addEventListener: undefined,
    removeEventListener: undefined,
    eval: refuse,
    Function: new Proxy(Function, { apply: refuse, construct: refuse }),
  });
}
