/**
 * What browsers have built in and other hosts lack, in forms that run everywhere. Whatever needs the outside world
 * is the host's business instead.
 */

/** Of the page that runs the game; null where there is no page. Known before any host is installed. */
export const pageOrigin: string | null = globalThis.location?.origin ?? null;

/** Milliseconds from some moment on. Nobody sets this clock, but on some devices it stands still while they sleep. */
export function elapsedMs(): number {
  return globalThis.performance.now();
}

/** When `elapsedMs` was 0, by what the device's clock said at the first look. */
let began = 0;
let clock: unknown;

/**
 * Milliseconds since the epoch, for intervals, ids and logs. It starts by the device's clock, which may be days off, and
 * runs on evenly when that one is set. What the server tells of time is compared with its own.
 */
export function deviceNow(): number {
  const { now } = globalThis.performance;
  // Tests put a clock of their own in its place, with another start.
  if (now !== clock) began = Date.now() - elapsedMs();
  clock = now;
  return Math.round(began + elapsedMs());
}

/** The device has slept for so many milliseconds that `elapsedMs` does not know of. */
export function noteSleep(ms: number): void {
  began += ms;
}

/** From UTF-8. Without a decoder of the host's, bytes that are no text throw. */
export function textOf(data: ArrayBuffer | Uint8Array): string {
  return globalThis.TextDecoder ? new TextDecoder().decode(data) : decodeUtf8(data);
}

export function decodeUtf8(data: ArrayBuffer | Uint8Array): string {
  return decodeURIComponent(Array.from(new Uint8Array(data), (byte) => `%${hex(byte)}`).join(""));
}

/** As UTF-8. */
export function bytesOf(text: string): Uint8Array<ArrayBuffer> {
  return globalThis.TextEncoder ? new TextEncoder().encode(text) : encodeUtf8(text);
}

export function encodeUtf8(text: string): Uint8Array<ArrayBuffer> {
  const parts = encodeURIComponent(text).match(/%..|./g) ?? [];
  return Uint8Array.from(parts, (part) =>
    part[1] ? Number.parseInt(part.slice(1), 16) : part.charCodeAt(0),
  );
}

/** A buffer that holds these bytes and no others: mini-game hosts take no views. */
export function bufferOf(bytes: Uint8Array): ArrayBuffer {
  return new Uint8Array(bytes).buffer;
}

const DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

export function toBase64(bytes: Uint8Array): string {
  let text = "";
  for (let at = 0; at < bytes.length; at += 3) {
    const [a = 0, b = 0, c = 0] = bytes.subarray(at, at + 3);
    const group = (a << 16) | (b << 8) | c;
    const digits = [18, 12, 6, 0].map((shift) => DIGITS[(group >> shift) & 63]);
    text += digits.slice(0, bytes.length - at + 1).join("");
  }
  return text.padEnd(Math.ceil(text.length / 4) * 4, "=");
}

/** Skips what is no digit, such as line breaks and padding. */
export function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  const digits = text.replace(/[^A-Za-z0-9+/]/g, "");
  return Uint8Array.from({ length: Math.floor((digits.length * 3) / 4) }, (_, index) => {
    const at = Math.floor((index * 8) / 6);
    const pair = (DIGITS.indexOf(digits[at]!) << 6) | DIGITS.indexOf(digits[at + 1]!);
    return pair >> (4 - ((index * 8) % 6));
  });
}

/** The address that `url` stands for in a file at `base`. */
export function resolveUrl(url: string, base: string): string {
  if (/^[a-z][a-z\d+.-]*:/i.test(url)) return url;
  const [, scheme = "", server = "", path = ""] = /^([^:/]+:)?(\/\/[^/?#]*)?([^?#]*)/.exec(base)!;
  if (url.startsWith("//")) return scheme + url;
  const names = url.startsWith("/") ? [] : path.split("/").slice(1, -1);
  for (const name of url.replace(/^\//, "").split("/")) {
    if (name === "..") names.pop();
    else if (name !== ".") names.push(name);
  }
  return `${scheme}${server}/${names.join("/")}`;
}

/** A deep copy of what JSON can hold. */
export function copyOf<T extends object>(data: T): T {
  return JSON.parse(JSON.stringify(data)) as T;
}

/** `base` with what `over` says instead. Records are merged name by name; lists are replaced whole. */
export function overlaid<T extends object>(base: T, over: object): T {
  const merged = { ...base } as Record<string, unknown>;
  for (const [name, value] of Object.entries(over)) {
    const below = merged[name];
    merged[name] = isRecord(below) && isRecord(value) ? overlaid(below, value) : value;
  }
  return merged as T;
}

function isRecord(value: unknown): value is object {
  return !!value && typeof value === "object" && !Array.isArray(value);
}

/** For ids that must differ from each other; no secret. */
export function randomHex(bytes: number): string {
  return Array.from({ length: bytes }, () => hex(Math.floor(Math.random() * 256))).join("");
}

function hex(byte: number): string {
  return byte.toString(16).padStart(2, "0");
}
