/*
 * Holds the vocabulary for describing a host's operations, and the table that all hosts start
 * from. `sync` and `later` pair argument shapes with optional work, while `events`, `overlay` and
 * `lacking` produce groups of entries to spread into a table. The work acts on the storage, disk
 * and listeners of the host it was made for, so tables made for one host see each other's changes.
 */
import { decodeUtf8, encodeUtf8 } from "engine/portable";
import { readZip } from "client/FirstScene/scripts/zip";
import { parentOf } from "./MemoryDisk";
import type { Shape } from "./shapes";
import type { Operation, Operations, SimulatedHost } from "./SimulatedHost";

export const USER_DATA_PATH = "hostfile://usr";
const SCREEN = { width: 375, height: 667 };

/**
 * One shape for each argument, in order; an empty list means that the operation takes none.
 */
export const sync = (takes: Shape[], work?: Operation["work"]): Operation => ({ takes, work });
/**
 * Takes a single options argument, so its one shape is wrapped in a list.
 */
export const later = (takes: Shape, work?: Operation["work"]): Operation => ({
  takes: [takes],
  callsBack: true,
  work,
});

/**
 * These are the words by which `typeOf` names a value, so they serve as shapes and can be joined
 * with "|", as `events` does for `listener`.
 */
export const [text, flag, count] = ["string", "boolean", "number"];
export const listener = "function";

/**
 * Has an effect on an existing entry only when spread after it.
 */
export function lacking(names: string): Operations {
  return Object.fromEntries(names.split(" ").map((name) => [name, null]));
}

/** `on…` and `off…` of each. Without a listener `off…` removes all. */
export function events(host: SimulatedHost, names: string, prefix = ""): Operations {
  // "Show Hide" becomes `onShow`, `offShow`, `onHide` and `offHide`. The prefix goes into the key
  // of the listeners but not into the method's name: "Error" with "video." gives `onError`, kept
  // under "video.Error".
  return Object.fromEntries(
    names.split(" ").flatMap((name) => {
      // Looked up once, when the table is made, and shared by both operations. The host has to
      // empty this set rather than replace it, or they would go on changing the old one.
      const listeners = host.listenersOf(prefix + name);
      return [
        [`on${name}`, sync([listener], (one) => void listeners.add(one))],
        [
          `off${name}`,
          sync([`${listener}|undefined`], (one) => void (one ? listeners.delete(one) : listeners.clear())),
        ],
      ];
    }),
  );
}

/**
 * Returns the work of a `create…` operation. The table is built once, so objects from repeated
 * calls share their listeners, as with two ads under "video.Close", while each gets a `style` of
 * its own.
 */
export function overlay(host: SimulatedHost, name: string, told: string) {
  const shown = sync([], async () => {});
  const operations = {
    load: shown,
    show: shown,
    hide: shown,
    destroy: sync([]),
    ...events(host, told, `${name}.`),
  };
  return () => host.strict(operations, { style: {} }, `${name}.`);
}

/** What all four hosts have. */
export function common(host: SimulatedHost): Operations {
  const { storage } = host;
  // Wrapped once, so `getFileSystemManager` returns the same object at each call.
  const files = host.strict(fileOperations(host));
  const system = {
    screenWidth: SCREEN.width,
    screenHeight: SCREEN.height,
    pixelRatio: 1,
    statusBarHeight: 20,
  };
  // A key that was not stored reads as an empty string, not as undefined. `downloadFile` gives a
  // result with status 404 and no path, so callers have to look at the status. Dialogs answer at
  // once: the modal is confirmed and the action sheet yields its first item.
  return {
    ...events(
      host,
      "Show Hide Error UnhandledRejection NetworkStatusChange WindowResize AudioInterruptionEnd TouchStart TouchMove TouchEnd TouchCancel",
    ),
    ...events(host, "KeyboardInput KeyboardConfirm KeyboardComplete KeyboardHeightChange"),
    getSystemInfoSync: sync([], () => ({ ...system, platform: "ios", system: "iOS 17", appName: "Douyin" })),
    getLaunchOptionsSync: sync([], () => ({ scene: 1001, query: {} })),
    getStorageSync: sync([text], (key) => storage.get(key) ?? ""),
    setStorageSync: sync([text, text], (key, value) => void storage.set(key, value)),
    removeStorageSync: sync([text], (key) => void storage.delete(key)),
    clearStorageSync: sync([], () => storage.clear()),
    getStorageInfoSync: sync([], () => ({ keys: [...storage.keys()] })),
    getFileSystemManager: sync([], () => files),
    downloadFile: later({ url: text, header: "null", filePath: "string|undefined" }, () => ({
      statusCode: 404,
      tempFilePath: "",
    })),
    uploadFile: later({ url: text, filePath: text, name: text, formData: "object" }),
    chooseImage: later({ count, sizeType: [text], sourceType: [text] }, () => ({ tempFiles: [] })),
    createRewardedVideoAd: sync([{ adUnitId: text, multiton: flag }], overlay(host, "video", "Error Close")),
    createBannerAd: sync([{ adUnitId: text, style: "object" }], overlay(host, "banner", "Error Resize")),
    createInterstitialAd: sync([{ adUnitId: text }], overlay(host, "interstitial", "Error Close")),
    setUserCloudStorage: later({ KVDataList: [{ key: text, value: text }] }),
    getUserInteractiveStorage: later({ keyList: [text] }),
    showModal: later("object", () => ({ confirm: true })),
    showLoading: sync([{ title: text, mask: flag }]),
    hideLoading: sync([]),
    showActionSheet: later({ itemList: [text] }, () => ({ tapIndex: 0 })),
    setClipboardData: later({ data: text }),
    showKeyboard: later({
      defaultValue: text,
      maxLength: count,
      multiple: flag,
      confirmHold: flag,
      confirmType: text,
    }),
    hideKeyboard: later({}),
    getNetworkType: later({}, () => ({ networkType: "wifi" })),
    setKeepScreenOn: later({ keepScreenOn: flag }),
    vibrateShort: sync([{ type: text }]),
    vibrateLong: sync([]),
    restartMiniProgram: later({}),
  };
}

function fileOperations({ disk }: SimulatedHost): Operations {
  // `has` comes first because a folder may be asked for as well. A path that the disk lacks goes
  // on to `read`, so that the check fails just as reading it would.
  const mustExist = (path: string) => void (disk.has(path) || disk.read(path));
  // `readdirSync` cuts the folder and one slash from each path: "/a/b" in "/a" becomes "b", so the
  // folder must come without a closing slash. Without an encoding, `readFileSync` copies before it
  // takes `buffer`, as a view's buffer can be larger than the view.
  return {
    accessSync: sync([text], mustExist),
    mkdirSync: sync([text], (path) => disk.makeFolder(path)),
    readdirSync: sync([text], (folder) => disk.list(folder).map((path) => path.slice(folder.length + 1))),
    rmdirSync: sync([text, flag], (path) => disk.remove(path)),
    unlinkSync: sync([text], (path) => disk.remove(path)),
    readFileSync: sync([text, "string|undefined"], (path, encoding) =>
      encoding ? decodeUtf8(disk.read(path)) : disk.read(path).slice().buffer,
    ),
    writeFileSync: sync([text, "string|buffer", "string|undefined"], (path, content) =>
      disk.write(path, typeof content === "string" ? encodeUtf8(content) : new Uint8Array(content)),
    ),
    saveFileSync: sync([text, text], (from, to) => (disk.write(to, disk.read(from)), to)),
    unzip: later({ zipFilePath: text, targetPath: text }, ({ zipFilePath, targetPath }) => {
      // An archive may list a file without listing its folders, so these are made before the file
      // is written.
      for (const [name, content] of readZip(disk.read(zipFilePath))) {
        disk.makeFolders(parentOf(`${targetPath}/${name}`));
        // A closing slash marks a folder, such as "images/", which must not be written as a file.
        if (!name.endsWith("/")) disk.write(`${targetPath}/${name}`, content);
      }
    }),
  };
}
