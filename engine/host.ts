import type { Rect, Size } from "./core/geometry";

/** A decoded picture; `source` is what the painter of this host understands. */
export interface HostImage extends Size {
  source: unknown;
}

/** A decoded sound; `source` is what this host plays. */
export interface HostSound {
  seconds: number;
  source: unknown;
}

export interface FontStyle {
  family: string;
  size: number;
  bold: boolean;
  italic: boolean;
}

export interface PlayingSound {
  stop(): void;
  setVolume(volume: number): void;
  pause(): void;
  resume(): void;
}

export interface SoundOptions {
  loop: boolean;
  volume: number;
  /** Seconds into the sound at which it begins. */
  from?: number;
  onEnd(): void;
}

export interface VideoListener {
  /** Its size is known and it can start at once. */
  ready(): void;
  ended(): void;
  failed(error: unknown): void;
}

export interface HostVideo {
  /** Shows the present frame after each `refresh`. */
  image: HostImage;
  play(): void;
  pause(): void;
  refresh(): void;
  close(): void;
}

export interface HostPage {
  /** Over that box of the world. */
  place(box: Rect): void;
  close(): void;
}

/** A canvas on which another script of the host draws. */
export interface SharedCanvas {
  /** Shows what has been drawn so far after each `refresh`. */
  image: HostImage;
  /** It is shown over that box of the world. */
  place(box: Rect): void;
  refresh(): void;
  close(): void;
}

export interface HostRequest {
  method?: "GET" | "POST";
  headers?: Record<string, string>;
  /** A form with files is for the preview adapter alone. */
  body?: string | FormData;
  /** Without a timeout the request waits indefinitely. */
  timeoutMs?: number;
  /** Goes out although the page closes, where the host can do that. */
  keepalive?: boolean;
}

export interface HostResponse {
  status: number;
  text: string;
}

export class RequestTimeout extends Error {
  constructor(url: string) {
    super(`${url} did not answer in time`);
  }
}

/** The part of a browser's socket that every host has. Frames are binary. */
export interface HostSocket {
  /** 1 while it is open. */
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onerror: ((error: unknown) => void) | null;
  onclose: ((event: { code: number; reason: string }) => void) | null;
  send(frame: Uint8Array): void;
  close(code: number, reason: string): void;
}

/** All that the engine needs from the world outside. A screen brings its own; without one, the plain host serves. */
export interface Host {
  loadImage(url: string): Promise<HostImage>;
  /** From 8-bit RGBA, rows from the top. */
  imageFromPixels(pixels: Uint8Array, size: Size): HostImage;
  /** A PNG file of `size`, with the `part` of an image drawn at `place`. All in pixels from the upper left. */
  exportImage(image: HostImage, part: Rect, place: Rect, size: Size): Promise<Uint8Array<ArrayBuffer>>;
  freeImage(image: HostImage): void;
  loadBytes(url: string): Promise<ArrayBuffer>;
  /** An address from which these bytes load while the game runs. The mini-game hosts make none. */
  objectUrl?(content: Uint8Array<ArrayBuffer>, type: string): Promise<string>;
  textWidth(text: string, font: FontStyle): number;
  /** Ready to start at once. `seconds` is for hosts that decode nothing: how long the sound is, where known. */
  loadSound(url: string, seconds?: number): Promise<HostSound>;
  playSound(sound: HostSound, options: SoundOptions): PlayingSound;
  /** Only where there is a screen. A host may keep the frames of a video that is `looped`. */
  openVideo?(url: string, listener: VideoListener, silent?: boolean, looped?: boolean): HostVideo;
  /** Only where there is a browser. */
  openPage?(url: string): HostPage;
  /** Only where the host has an open-data context. The canvas is resized, which clears it. */
  openSharedCanvas?(size: Size): SharedCanvas;
  /** Any status is an answer. Rejects when none comes: with a `RequestTimeout` when the time is up. */
  request(url: string, request?: HostRequest): Promise<HostResponse>;
  openSocket(url: string): HostSocket;
  /** How the device describes itself. */
  readonly userAgent: string;
  /** Starts the whole game anew. */
  restart(): void;
  /** Drops what was downloaded and kept, where this host keeps anything. */
  clearCache?(): Promise<void>;
  /** Text by key, synchronous; may throw. */
  storage: Pick<Storage, "getItem" | "setItem" | "removeItem" | "clear" | "key" | "length">;
}

let current: Host | null = null;

/** Called once at start, before the first scene; tests may bring their own. */
export function installHost(host: Host): void {
  current = host;
}

export function host(): Host {
  if (!current) throw new Error("No host installed: start the web page or install the plain host first");
  return current;
}
