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
    let folder = "";
    for (const name of path.split("/").slice(1, -1)) {
      folder += `/${name}`;
      if (!platform.access(folder)) platform.makeDir(folder);
    }
    return platform.writeUserFile(path, JSON.stringify(rows));
  } catch (error) {
    console.warn(`${path} cannot be written:`, error);
    return false;
  }
}
