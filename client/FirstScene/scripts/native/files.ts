import { host } from "engine/host";
import { bytesOf, fromBase64, textOf, toBase64 } from "engine/portable";
import { readZip } from "../zip";
import { shell, type NativeShell } from "./shell";

/** The files of the native app. No call throws: a failure is false, an empty list or an empty text. */
export const nativeFiles = {
  /** Without a slash at its end. */
  getUserDataPath: (): string => inShell("", (app) => app.getWritablePath().replace(/\/$/, "")),
  access: (path: string): boolean => inShell(false, (app) => app.exists(path)),
  makeDir: (path: string): boolean => inShell(false, (app) => app.makeDir(path)),
  /** The full paths of the folder's entries. */
  readDir: (path: string): string[] =>
    inShell([], (app) => (JSON.parse(app.listFiles(path)) as string[] | null) ?? []),
  remove: (path: string): boolean => inShell(false, (app) => app.remove(path)),
  readFile: (path: string): string => inShell("", (app) => textOf(fromBase64(app.readFile(path) ?? ""))),
  writeFile: (path: string, text: string): boolean => nativeFiles.writeDataFile(path, bytesOf(text)),

  readDataFile(path: string): Uint8Array<ArrayBuffer> | null {
    const content = inShell(null, (app) => app.readFile(path));
    return typeof content === "string" ? fromBase64(content) : null;
  },

  /** Creates missing parent folders. True only for a file that reads back whole: a full disk may cut it short. */
  writeDataFile(path: string, bytes: Uint8Array): boolean {
    const folder = path.slice(0, path.lastIndexOf("/"));
    const content = toBase64(bytes);
    return inShell(false, (app) => {
      if (!app.exists(folder)) app.makeDir(folder);
      app.writeFile(path, content);
      return digitsOf(app.readFile(path)) === digitsOf(content);
    });
  },

  async downloadFile(url: string, path: string): Promise<[error: Error | null, done: boolean]> {
    try {
      const content = new Uint8Array(await host().loadBytes(url));
      if (!nativeFiles.writeDataFile(path, content)) throw new Error(`${path} cannot be written`);
      console.log("下载文件成功", url);
      return [null, true];
    } catch (error) {
      console.warn("下载文件失败", url, error);
      return [error as Error, false];
    }
  },

  /**
   * Writes the pictures and JSON files of an archive. A damaged archive, or one with unsafe paths, writes
   * nothing.
   */
  async unzip(archive: string, folder: string): Promise<boolean> {
    console.log("[upzip] 开始解压文件：", archive, folder);
    try {
      const content = nativeFiles.readDataFile(archive);
      if (!content) throw new Error("[upzip] 加载zip失败！");
      return [...readZip(content)]
        .filter(([path]) => /\.(png|json)/.test(path) && !path.endsWith("/"))
        .every(([path, bytes]) => nativeFiles.writeDataFile(`${folder}/${path}`, bytes));
    } catch (error) {
      console.warn("[upzip] err", error);
      return false;
    }
  },
};

/** Shells differ in line breaks and padding. */
function digitsOf(base64: string | null): string | undefined {
  return base64?.replace(/[\s=]/g, "");
}

function inShell<T>(instead: T, call: (app: NativeShell) => T): T {
  try {
    return call(shell()!);
  } catch (error) {
    console.warn("The shell's files:", error);
    return instead;
  }
}
