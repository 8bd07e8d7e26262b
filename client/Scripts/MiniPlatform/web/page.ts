import { BrowserDisk, type Disk } from "./BrowserDisk";

/** All that the preview adapter asks of the browser's page. Tests without a browser put their own in its place. */
export const page = {
  /** The page's address without its query. */
  address: (): string => location.origin + location.pathname,
  query: (): Record<string, string> => Object.fromEntries(new URLSearchParams(globalThis.location?.search)),

  /** The height of the device's home bar, as a fraction of the page's width. */
  homeBar(): number {
    const height = getComputedStyle(document.documentElement).getPropertyValue("--home-bar");
    return (Number.parseFloat(height) || 0) / innerWidth;
  },

  onError(listener: (error: unknown) => void): void {
    window.onerror = (message) => listener(message);
    window.onunhandledrejection = ({ reason }) => listener(reason);
  },

  /** Replaces the listener of `onError` for rejections. */
  onUnhandledRejection(listener: (event: { reason: unknown }) => void): void {
    window.onunhandledrejection = listener;
  },

  onNetworkChange(listener: (isConnected: boolean) => void): void {
    addEventListener("online", () => listener(true));
    addEventListener("offline", () => listener(false));
  },

  vibrate: (ms: number): void => void navigator.vibrate?.(ms),
  confirm: (question: string): boolean => confirm(question),
  copy: (text: string): Promise<void> => navigator.clipboard.writeText(text),
  openDisk: (folderName: () => string): Disk => new BrowserDisk(rootFolder, folderName),

  /** Answers an empty list when the dialog is cancelled. */
  askForFiles(accept: string, multiple: boolean): Promise<File[]> {
    const input = Object.assign(document.createElement("input"), { type: "file", accept, multiple });
    // Outside the document the input may be collected as garbage before its dialog has answered.
    document.body.append(Object.assign(input, { hidden: true }));
    return new Promise<File[]>((resolve) => {
      input.addEventListener("change", () => resolve([...(input.files ?? [])]));
      input.addEventListener("cancel", () => resolve([]));
      input.click();
    }).finally(() => input.remove());
  },
};

/** The browser's private files, or with "?folder" in the address a folder that the developer picks. */
async function rootFolder(): Promise<FileSystemDirectoryHandle> {
  const picked = "folder" in page.query() ? await (await import("./pickedFolder")).pickedFolder() : null;
  return picked ?? navigator.storage.getDirectory();
}
