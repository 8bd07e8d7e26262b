import { BrowserDisk, type Disk } from "./BrowserDisk";

/** All that the preview adapter asks of the browser's page. Tests without a browser put their own in its place. */
export const page = {
  /** Without the query. */
  address: (): string => location.origin + location.pathname,
  query: (): Record<string, string> => Object.fromEntries(new URLSearchParams(globalThis.location?.search)),

  /** How high the device's home bar is, as a part of the page's width. */
  homeBar(): number {
    const height = getComputedStyle(document.documentElement).getPropertyValue("--home-bar");
    return (Number.parseFloat(height) || 0) / innerWidth;
  },

  onError(listener: (error: unknown) => void): void {
    window.onerror = (message) => listener(message);
    window.onunhandledrejection = ({ reason }) => listener(reason);
  },

  onNetworkChange(listener: (isConnected: boolean) => void): void {
    addEventListener("online", () => listener(true));
    addEventListener("offline", () => listener(false));
  },

  vibrate: (ms: number): void => void navigator.vibrate?.(ms),
  confirm: (question: string): boolean => confirm(question),
  copy: (text: string): Promise<void> => navigator.clipboard.writeText(text),
  openDisk: (folderName: () => string): Disk => new BrowserDisk(folderName),

  /** None when the player changes his mind. */
  askForFiles(accept: string, multiple: boolean): Promise<File[]> {
    const input = Object.assign(document.createElement("input"), { type: "file", accept, multiple });
    return new Promise((resolve) => {
      input.addEventListener("change", () => resolve([...(input.files ?? [])]));
      input.addEventListener("cancel", () => resolve([]));
      input.click();
    });
  },
};
