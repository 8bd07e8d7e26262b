/*
 * Handles files, downloads and uploads through the host's API for mini games. Synchronous file
 * calls turn an exception into false, an empty list or an empty string; transfers resolve to null
 * or a pair, so callers check results instead of catching. Downloads also pass through the shared
 * `downloads` lane, which decides when each may start. The helpers at the end give subclasses and
 * other modules the same ways to limit a wait, report a failure or shape an answer.
 */
import { bufferOf, inTime, randomHex } from "engine";
import { downloads } from "engine/mini/lanes";
import type { Lenient } from "engine/mini/lenient";
import { ask, errorOf } from "engine/mini/runtime";
import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { jsonParse } from "client/Scripts/Utils/util/text";
import { sleep } from "client/Scripts/Utils/util/time";
import type { ChosenMedia, Download, Pair, UploadRequest } from "../hostTypes";
import { PlatformBase } from "../PlatformBase";
import { notImplemented } from "../PlatformExtras";
import type { CommonApi } from "./api";

/**
 * Counts the first try as well.
 */
const DOWNLOAD_ATTEMPTS = 5;
/** Times the number of failures so far. */
const DOWNLOAD_PAUSE_MS = 1000;
/** One that never ends would keep others from starting. */
const LONGEST_DOWNLOAD_MS = 60_000;
/** As in the native app: it may be a video, on a slow line. */
const LONGEST_UPLOAD_MS = 300_000;
/** For what the host answers by itself, without the player. */
const PATIENCE_MS = 5000;

/**
 * Offers the album but not the camera, and asks for compressed pictures.
 */
export const FROM_ALBUM = { sizeType: ["compressed"], sourceType: ["album"] };

/** Files, downloads and uploads, which all mini-game hosts do alike. */
export abstract class MiniFiles extends PlatformBase {
  /** Begins the host's warnings in the console. */
  protected abstract readonly tag: string;

  /**
   * `api` is assigned after `super()` returns, so nothing in the base constructor may use it.
   * Fields of subclasses are set later and can.
   */
  constructor(protected readonly api: Lenient<CommonApi>) {
    super();
  }

  getUserDataPath(): string {
    return this.api.env.USER_DATA_PATH;
  }

  access(path: string): boolean {
    // The host throws for a path that it cannot reach. That is an ordinary answer to this
    // question, so it is not reported.
    return succeeds(() => this.files.accessSync(path));
  }

  /** Creates one folder; its parent must exist. */
  makeDir(path: string): boolean {
    return succeeds(() => this.files.mkdirSync(path), reported("makeDir", "创建目录失败"));
  }

  readDir(path: string): string[] {
    try {
      return this.files.readdirSync(path) ?? [];
    } catch (error) {
      reported("readDir", "读取目录失败")(error);
      return [];
    }
  }

  removeDir(path: string): boolean {
    // Removes the folder with all that it holds, and sends a failure to the remote log.
    return succeeds(() => this.files.rmdirSync(path, true), reported("removeDir", "删除目录失败"));
  }

  /**
   * Unlike `removeDir`, it takes only an empty folder unless told otherwise, gives no result, and
   * warns only in the console.
   */
  rmdirSync(path: string, recursive = false): void {
    succeeds(() => this.files.rmdirSync(path, recursive), this.warning("rmdirSync", null));
  }

  writeFile(path: string, text: string): boolean {
    // A failure leaves no trace but the false, so a caller that needs the file must look at it.
    return succeeds(() => this.files.writeFileSync(path, text, "utf-8"));
  }

  /**
   * An empty string means failure with either encoding, so a text file that is empty cannot be
   * told from one that cannot be read.
   */
  readFile(path: string): string;
  readFile(path: string, encoding: "arraybuffer"): ArrayBuffer | "";
  readFile(path: string, encoding?: "arraybuffer"): ArrayBuffer | string {
    try {
      return encoding ? this.files.readFileSync(path) : this.files.readFileSync(path, "utf-8");
    } catch (error) {
      console.warn(`readFile ${path} error`, JSON.stringify(error));
      return "";
    }
  }

  removeFile(path: string): boolean {
    return succeeds(() => this.files.unlinkSync(path));
  }

  readUserFile(path: string): string {
    // No separator is added, so the path must begin with "/".
    return this.readFile(this.getUserDataPath() + path);
  }

  writeUserFile(path: string, text: string): boolean {
    return this.writeFile(this.getUserDataPath() + path, text);
  }

  /** Tries five times. An HTTP error status counts as an answer and is not retried. */
  async downloadFile(url: string, filePath?: string): Promise<Download | null> {
    for (let failures = 1; ; failures++) {
      try {
        // A function, so that each try makes a new request, and only when its turn in the lane has
        // come.
        const download = () => ask(this.api, "downloadFile", { url, header: null, filePath });
        // The time limit begins inside the lane, so waiting for a turn does not use it up. Without
        // `await`, a rejection would leave the method instead of reaching the `catch` below.
        return await downloads.run(() => answered(download(), LONGEST_DOWNLOAD_MS));
      } catch (error) {
        // The fifth failure ends it without another pause. The four before it wait 1, 2, 3 and 4
        // seconds, 10 in all.
        if (failures === DOWNLOAD_ATTEMPTS) return null;
        console.warn(
          `${this.tag} download file error, url=${url}, path=${filePath}, retryTimes=${failures}`,
          error,
        );
        // The turn in the lane is over by now, so other downloads can run during the pause.
        await sleep(DOWNLOAD_PAUSE_MS * failures);
      }
    }
  }

  async unzip(zipFilePath: string, targetPath: string): Promise<boolean> {
    try {
      await ask(this.files, "unzip", { zipFilePath, targetPath });
      return true;
    } catch (error) {
      // Goes to the remote log; the warning below adds the two paths in the console.
      reported("unzip", "解压文件失败")(error);
      console.warn(`${this.tag} unzip file error, zipFilePath`, zipFilePath, "targetPath", targetPath, error);
      return false;
    }
  }

  async uploadFile({
    url = Enviroment.uploadDomain,
    filePath: file,
    formData = {},
  }: UploadRequest): Promise<Pair<string>> {
    // Hosts upload only files, so bytes go into a temporary one.
    const filePath = typeof file === "string" ? file : `${this.getUserDataPath()}/upload_${randomHex(8)}`;
    try {
      // Inside the `try`, so that a full disk also ends as an error in the pair.
      if (typeof file !== "string") this.files.writeFileSync(filePath, bufferOf(file));
      const upload = ask(this.api, "uploadFile", { url, filePath, name: "file", formData });
      const answer = await answered(upload, LONGEST_UPLOAD_MS);
      console.log("uploadFile result>>>", answer);
      // The host counts any HTTP answer as a success, so the status must be checked here.
      if (answer.statusCode !== 200) return [new Error("上传失败，请重试"), null];
      // The server's key wins; the one sent in the form serves when the answer has none or the
      // body is empty.
      const { key = formData["key"] } = jsonParse(answer.data || "{}", `${this.tag} uploadFile`);
      // One slash at the end of the address is cut, so that joining does not double it: "files/"
      // and "a.png" give "files/a.png".
      return [null, `${url.replace(/\/$/, "")}/${String(key)}`];
    } catch (error) {
      console.warn("uploadFile error>>>", error);
      return [errorOf(error), null];
    } finally {
      // Runs after success and failure alike, but only for the temporary file. `removeFile` does
      // not throw, so it cannot displace the result.
      if (filePath !== file) this.removeFile(filePath);
    }
  }

  override chooseImage(count = 1) {
    return chosenFiles(ask(this.api, "chooseImage", { count, ...FROM_ALBUM }));
  }

  async chooseMedia(_count?: number, _options?: object): Promise<Pair<ChosenMedia[]>> {
    // Refuses with a pair, so callers need no `catch`.
    return [new Error("不支持的API"), null];
  }

  previewMedia(_media: object): void {
    notImplemented();
  }

  /** For a `catch`: warns, and answers `instead`. */
  protected warning<T>(operation: string, instead: T): (error: unknown) => T {
    return (error) => {
      console.warn(`${this.tag} ${operation} error`, error);
      return instead;
    };
  }

  /** For a `catch`: warns, and fails all the same. */
  protected failing(operation: string): (error: unknown) => never {
    return (error) => {
      // `warning` hands back its second argument, so the error that is logged is also the one
      // thrown.
      throw this.warning(operation, error)(error);
    };
  }

  protected get files() {
    return this.api.getFileSystemManager();
  }
}

/**
 * The second argument of `then` turns a failed choice into the error of the pair, so the promise
 * does not reject for it.
 */
export function chosenFiles<File>(choice: Promise<{ tempFiles: File[] }>): Promise<Pair<File[]>> {
  return choice.then(
    ({ tempFiles }) => [null, tempFiles],
    (error: unknown) => [errorOf(error), null],
  );
}

/** Rejects where the host does not answer in time. */
export function answered<Answer>(answer: Promise<Answer>, ms = PATIENCE_MS): Promise<Answer> {
  return inTime(answer, ms, () => new Error("请求超时，请重试"));
}

/** Sends a failure to the remote log. */
export function reported(call: string, msg: string): (failure: unknown) => void {
  // Sends nothing yet: it builds the handler that does so when the failure comes.
  return (data) => aliLogger.log(LogScope.ERROR, { call, msg, data });
}

/**
 * For synchronous calls only, since a promise that rejects later would still count as success.
 * What the call returns is dropped, and without `onFailure` the error goes unseen.
 */
function succeeds(call: () => void, onFailure?: (error: unknown) => void): boolean {
  try {
    call();
    return true;
  } catch (error) {
    onFailure?.(error);
    return false;
  }
}
