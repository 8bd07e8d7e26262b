import { deviceNow, gameEvents } from "engine";
import { dropDownloads } from "client/Scripts/AssetsManager/downloads";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** A JSON list in the player's folder; empty where the file is missing or damaged. */
export function readList<Row>(path: string): Row[] {
  try {
    const rows: unknown = JSON.parse(platform.readUserFile(path) || "[]");
    return Array.isArray(rows) ? rows.filter((row) => row && typeof row === "object") : [];
  } catch (error) {
    console.warn(`${path} cannot be read:`, error);
    return [];
  }
}

/** Creates missing parent folders. False when the list was not written. */
export function writeList(path: string, rows: readonly unknown[]): boolean {
  try {
    let folder = platform.getUserDataPath();
    for (const name of path.split("/").slice(1, -1)) {
      folder += `/${name}`;
      if (!platform.access(folder)) platform.makeDir(folder);
    }
    const write = () => platform.writeUserFile(path, JSON.stringify(rows));
    return write() || (dropDownloads() && write());
  } catch (error) {
    console.warn(`${path} cannot be written:`, error);
    return false;
  }
}

const WRITE_INTERVAL_MS = 1000;

/** Writes what changes often at most once a second, and what is still due when the app goes to the background. */
export class SeldomWriter {
  private lastTime = 0;
  private delayed: ReturnType<typeof setTimeout> | null = null;

  constructor(private readonly write: () => unknown) {
    gameEvents.on("hide", () => this.flush());
  }

  soon(): void {
    if (deviceNow() - this.lastTime > WRITE_INTERVAL_MS) this.now();
    else this.delayed ??= setTimeout(() => this.now(), WRITE_INTERVAL_MS);
  }

  /** Writes only what is due. */
  flush(): void {
    if (this.delayed) this.now();
  }

  now(): void {
    if (this.delayed) clearTimeout(this.delayed);
    this.delayed = null;
    this.lastTime = deviceNow();
    this.write();
  }
}
