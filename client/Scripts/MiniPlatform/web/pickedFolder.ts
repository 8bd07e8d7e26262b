import { gameEvents } from "engine";
import { ECustomPopupEvent } from "client/FirstScene/scripts/UI/events";

const DATABASE = "web-filesystem-handle";
const STORE = "handle-store";
const KEY = "root-directory-handle";
const ACCESS = { mode: "readwrite" } as const;

/** Only some browsers have these two calls. */
interface PickedFolder extends FileSystemDirectoryHandle {
  queryPermission(access: typeof ACCESS): Promise<PermissionState>;
}
const browser = globalThis as { showDirectoryPicker?(access: typeof ACCESS): Promise<PickedFolder> };

/**
 * A folder of the developer's disk. It is picked once, and serves later page loads while the browser still grants
 * access to it. Null when the browser has no picker or the developer declines.
 */
export async function pickedFolder(): Promise<FileSystemDirectoryHandle | null> {
  try {
    if (!browser.showDirectoryPicker) throw new Error("This browser has no folder picker");
    const stored = await inStore<{ handle: PickedFolder } | undefined>("readonly", (store) => store.get(KEY));
    if ((await stored?.handle.queryPermission(ACCESS)) === "granted") return stored!.handle;
    if (!(await isWanted())) return null;
    const handle = await browser.showDirectoryPicker(ACCESS);
    await inStore("readwrite", (store) => store.put({ handle }, KEY));
    return handle;
  } catch (error) {
    console.warn("No folder was picked:", error);
    return null;
  }
}

/** Browsers open their picker only right after a tap, so a question comes first. */
function isWanted(): Promise<boolean> {
  const question = { desc: "请选择保存游戏文件的文件夹", confirmText: "选择", modal: true };
  return new Promise((resolve) =>
    gameEvents.emit(ECustomPopupEvent.SHOW, { ...question, success: ({ confirm }) => resolve(!!confirm) }),
  );
}

async function inStore<T>(mode: IDBTransactionMode, ask: (store: IDBObjectStore) => IDBRequest): Promise<T> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.addEventListener("upgradeneeded", () => opening.result.createObjectStore(STORE));
  const database = await resultOf(opening);
  try {
    return await resultOf<T>(ask(database.transaction(STORE, mode).objectStore(STORE)));
  } finally {
    database.close();
  }
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.addEventListener("success", () => resolve(request.result));
    request.addEventListener("error", () => reject(request.error));
  });
}
