/*
 * Empties the folder, downloads the archive and unzips it there. If unzipping fails, dropDownloads
 * makes room and it is tried once more from the same download.
 */
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { dropDownloads } from "./downloads";

/** Downloads an archive into a folder of the player's files, in place of what was there. */
export async function unpackInto(
  root: string,
  folder: string,
  url: string,
): Promise<"unpacked" | "missing" | "damaged"> {
  // Done before the download, so the old content is gone even when the answer is "missing".
  empty(root, folder);
  const download = await platform.downloadFile(url);
  if (!download || download.statusCode < 200 || download.statusCode >= 400) return "missing";
  const unpack = () => platform.unzip(download.tempFilePath, folder);
  if (await unpack()) return "unpacked";
  if (!dropDownloads()) return "damaged";
  // dropDownloads may have removed the root along with this folder, so both are made again.
  empty(root, folder);
  return (await unpack()) ? "unpacked" : "damaged";
}

function empty(root: string, folder: string): void {
  if (!platform.access(root)) platform.makeDir(root);
  if (platform.access(folder)) platform.rmdirSync(folder, true);
  platform.makeDir(folder);
}
