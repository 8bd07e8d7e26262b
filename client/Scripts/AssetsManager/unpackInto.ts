import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** Downloads an archive into a folder of the player's files, in place of what was there. */
export async function unpackInto(
  root: string,
  folder: string,
  url: string,
): Promise<"unpacked" | "missing" | "damaged"> {
  if (!platform.access(root)) platform.makeDir(root);
  if (platform.access(folder)) platform.rmdirSync(folder, true);
  platform.makeDir(folder);
  const download = await platform.downloadFile(url);
  if (!download || download.statusCode < 200 || download.statusCode >= 400) return "missing";
  return (await platform.unzip(download.tempFilePath, folder)) ? "unpacked" : "damaged";
}
