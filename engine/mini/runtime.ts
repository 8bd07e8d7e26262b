import { lenient, type Lenient } from "./lenient";

// What the engine expects of a mini-game host: one global object, and no page.

/** An operation that answers by calling back. */
export type Call<Options, Answer = unknown> = (
  options: Options & { success?(answer: Answer): void; fail?(failure: unknown): void },
) => unknown;

/** Adds or removes a listener. */
export type Told<Event = void> = (listener: (event: Event) => void) => void;

export interface FileManager {
  /** Throws when there is none. */
  accessSync(path: string): void;
  mkdirSync(path: string): void;
  /** Some hosts answer nothing. */
  readdirSync(path: string): string[] | undefined;
  rmdirSync(path: string, recursive: boolean): void;
  readFileSync(path: string): ArrayBuffer;
  readFileSync(path: string, encoding: "utf-8"): string;
  writeFileSync(path: string, content: string | ArrayBuffer, encoding?: "utf-8"): void;
  unlinkSync(path: string): void;
  saveFileSync(tempPath: string, path: string): string;
  unzip: Call<{ zipFilePath: string; targetPath: string }>;
}

export interface MiniImage {
  src: string;
  width: number;
  height: number;
  onload: (() => void) | null;
  onerror: ((failure: unknown) => void) | null;
}

export interface MiniSocket {
  onOpen: Told;
  onMessage: Told<{ data: unknown }>;
  onError: Told<unknown>;
  onClose: Told<{ code: number; reason: string }>;
  send(frame: { data: ArrayBuffer }): void;
  close(why: { code: number; reason: string }): void;
}

export interface MiniAudio {
  src: string;
  loop: boolean;
  volume: number;
  /** In seconds. */
  startTime: number;
  play(): void;
  pause(): void;
  destroy(): void;
  onEnded: Told;
  onError: Told<unknown>;
}

export interface VideoFrame {
  width: number;
  height: number;
  /** RGBA, 4 bytes a pixel. */
  data: ArrayBuffer;
  close?(): void;
}

export interface VideoDecoder {
  /** The duration is in milliseconds. */
  on(event: "start", listener: (video: { duration: number }) => void): void;
  on(event: "frame", listener: (frame: VideoFrame) => void): void;
  on(event: "ended", listener: () => void): void;
  start(options: {
    source: string;
    mode: number;
    abortAudio: boolean;
    videoDataType?: number;
  }): Promise<unknown> | void;
  stop(): void;
  remove(): void;
}

/** In the host's pixels, from the upper left. */
export type Touches = { changedTouches: { identifier: number; clientX: number; clientY: number }[] };

/** All that the engine calls of a host. */
interface RuntimeApi {
  getSystemInfoSync(): {
    screenWidth: number;
    screenHeight: number;
    /** The part of the screen that the game has, where that may differ. */
    windowWidth?: number;
    windowHeight?: number;
    pixelRatio: number;
    platform: string;
    system: string;
  };
  /** The first one is the screen. */
  createCanvas(): HTMLCanvasElement;
  createImage(): MiniImage;
  /** Answers the name of its family, or null. */
  loadFont(path: string): string | null;
  createInnerAudioContext(): MiniAudio;
  /** After a call or an alarm. */
  onAudioInterruptionEnd: Told;
  createVideoDecoder(options: { type: string }): VideoDecoder;
  getOpenDataContext(): { postMessage(message: object): void; canvas: { width: number; height: number } };
  getFileSystemManager(): FileManager;
  loadSubpackage(options: {
    name: string;
    success(): void;
    fail(failure: unknown): void;
  }): { onProgressUpdate?: Told<unknown> } | undefined;
  request: Call<
    {
      url: string;
      method: string;
      header?: object;
      data?: string;
      dataType: string;
      responseType: "text" | "arraybuffer";
      timeout?: number;
    },
    { statusCode: number; data: unknown }
  >;
  connectSocket(options: { url: string }): MiniSocket;

  getStorageSync(key: string): unknown;
  setStorageSync(key: string, text: string): void;
  removeStorageSync(key: string): void;
  clearStorageSync(): void;
  getStorageInfoSync(): { keys: string[] };

  onTouchStart: Told<Touches>;
  onTouchMove: Told<Touches>;
  onTouchEnd: Told<Touches>;
  onTouchCancel: Told<Touches>;
  showKeyboard: Call<{
    defaultValue: string;
    maxLength: number;
    multiple: boolean;
    confirmHold: boolean;
    confirmType: string;
  }>;
  hideKeyboard: Call<object>;
  onKeyboardInput: Told<{ value: string }>;
  onKeyboardConfirm: Told<{ value: string }>;
  onKeyboardComplete: Told<{ value: string }>;

  onShow: Told<{ scene: number; query: Record<string, string> }>;
  onHide: Told;
  onWindowResize: Told;
  showModal: Call<{ title: string; content: string; showCancel: boolean; confirmText?: string }>;
  restartMiniProgram: Call<object>;
  exitMiniProgram: Call<object>;
  exitApplication: Call<object>;
  openCustomerServiceConversation(options: object): void;
}

export type Runtime = Lenient<RuntimeApi>;

const globals = globalThis as { tt?: RuntimeApi; wx?: RuntimeApi; qq?: object; qg?: RuntimeApi };

export function runtime(): Runtime {
  const found = globals.tt ?? globals.wx ?? globals.qg;
  if (!found) throw new Error("This package runs in a mini-game host only");
  return lenient(found);
}

/** True on WeChat itself, not on the hosts that also define a `wx` object. */
export function isWechat(): boolean {
  return !!globals.wx && !globals.qq && !globals.tt;
}

/** WeChat and QQ, where the game shows the player's friends. */
export function hasOpenData(): boolean {
  return !!globals.wx && !globals.tt;
}

/** Whether the host has set a global flag. */
export function hostFlag(name: "isIOSHighPerformanceMode" | "isIOSHighPerformanceModePlus"): boolean {
  return !!Reflect.get(globalThis, name);
}

type Sent<Operation> = Operation extends (options: infer Options) => unknown ? Options : never;
type Answered<Operation> = Sent<Operation> extends { success?(answer: infer Answer): void } ? Answer : never;

/**
 * An operation as a promise. It rejects with the host's failure, and where the host throws or lacks it. An answer without
 * a record reads as an empty one.
 */
export function ask<Api, Name extends keyof Api & string>(
  api: Api,
  name: Name,
  options: NoInfer<Sent<Api[Name]> & object>,
): Promise<Answered<Api[Name]>> {
  return new Promise((resolve, fail) => {
    const success = (answer: unknown) => resolve((answer ?? {}) as Answered<Api[Name]>);
    (api[name] as (options: object) => void)({ ...options, success, fail });
  });
}

/** Hosts fail with a record, or with nothing at all. */
export function errorOf(failure: unknown): Error {
  if (failure instanceof Error) return failure;
  return new Error((failure as { errMsg?: string } | undefined)?.errMsg || "fail");
}
