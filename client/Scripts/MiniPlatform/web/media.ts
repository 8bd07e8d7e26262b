import type { ChosenMedia, Pair } from "../hostTypes";
import { page } from "./page";

/** Pictures and videos by the page's own file dialog. */
export async function chooseMedia(count = 1): Promise<Pair<ChosenMedia[]>> {
  const files = await page.askForFiles("image/*,video/*", count > 1);
  if (!files.length) return [new Error("No file selected"), null];
  return [null, files.slice(0, count).map(chosen)];
}

export async function chooseImage(): Promise<Pair<{ path: string; size: number }[]>> {
  const files = await page.askForFiles(".jpg,.png,.gif", false);
  if (!files.length) return [new Error("No file selected"), null];
  return [null, files.map((file) => ({ path: URL.createObjectURL(file), size: file.size }))];
}

/** The object URLs are never revoked, since an upload may follow at any time. */
function chosen(file: File): ChosenMedia {
  const address = URL.createObjectURL(file);
  const isVideo = file.type.startsWith("video/");
  return {
    tempFilePath: address,
    // The dialog makes no still of a video.
    thumbTempFilePath: isVideo ? "" : address,
    fileType: isVideo ? "video" : "image",
    size: file.size,
    duration: 0,
    width: 0,
    height: 0,
  };
}
