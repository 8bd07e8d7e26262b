import { fromBase64, textOf } from "engine/portable";

/**
 * The one object that the native app puts into its web view; docs/hosts.md has the whole contract. Only texts,
 * numbers and booleans cross it, and every call answers at once.
 */
export interface NativeShell {
  /** A request of the client, and the client's answer to one of the shell; both as JSON. */
  onRequest(message: string): void;
  onResponse(message: string): void;
  /** A command to the ad SDK. */
  onScript(command: string, placementId: string): void;

  /** Ends with a slash. */
  getWritablePath(): string;
  exists(path: string): boolean;
  /** Creates missing parent folders too. */
  makeDir(path: string): boolean;
  /** JSON of the entries' whole paths. */
  listFiles(folder: string): string;
  /** A file, or a folder with all that is in it. */
  remove(path: string): boolean;
  /** In Base64; null when there is no such file. */
  readFile(path: string): string | null;
  writeFile(path: string, base64: string): boolean;

  /** JSON of the folders in which the page's files are looked for before the package; at first "[]". They outlive the app. */
  getSearchPaths(): string;
  /** Holds from the next request on. */
  setSearchPaths(paths: string): void;
  /** The version in the manifest that was installed with the app. */
  getPackageVersion(): string;
  /** JSON of `top` and `bottom`: what the system's bars cover, in parts of the page's width. */
  getSafeArea(): string;
  /** Loads the start page anew, in the same process. */
  restart(): void;
}

export enum ResCode {
  Success = 200,
  Fail = 100,
  NoPermission = 101,
}

/** What the shell calls, each with the Base64 of a JSON text. */
interface MessageHandler {
  onRequest?(message: string): void;
  onResponse?(message: string): void;
}

const page = globalThis as { NativeShell?: NativeShell; MessageHandler?: MessageHandler };

/** Undefined on every other host. */
export function shell(): NativeShell | undefined {
  return page.NativeShell;
}

/** Lets the shell reach the client. A listener that is there already stays. */
export function listenToShell(name: keyof MessageHandler, listener: (message: string) => void): void {
  if (shell()) (page.MessageHandler ??= {})[name] ??= listener;
}

/** Throws for anything but the Base64 of a JSON text. */
export function decodeMessage<Message>(message: string): Message | null {
  return JSON.parse(textOf(fromBase64(message))) as Message | null;
}
