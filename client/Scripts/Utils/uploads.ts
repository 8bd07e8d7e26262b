import { deviceNow } from "engine";
import type { ChosenMedia } from "client/Scripts/MiniPlatform/hostTypes";
import type { UploadImgType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { ImageUtil } from "./ImageUtil";

/** For files without an ending, as those of a browser's file dialog. */
const USUAL_ENDING = { image: "png", video: "mp4" };

/** All players share the folders, so the name holds the player's id, the time and a random part. */
export function uploadOwnFile(
  dir: UploadImgType,
  file: string | Uint8Array<ArrayBuffer>,
  type: ChosenMedia["fileType"] = "image",
) {
  const ownEnding = typeof file === "string" ? /\.([a-z\d]{1,5})$/i.exec(file)?.[1] : undefined;
  const owner = (Account.getUid() ?? 0).toString(16);
  const chance = Math.random().toString(36).slice(2, 8);
  const fileName = `${owner}${deviceNow()}${chance}.${ownEnding ?? USUAL_ENDING[type]}`;
  return ImageUtil.uploadFile({ filePath: file, dir, fileName });
}
