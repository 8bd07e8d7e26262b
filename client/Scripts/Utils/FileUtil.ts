import { FileType } from "client/Scripts/Service/Interface";

const known = [FileType.GIF, FileType.MP4, FileType.PNG, FileType.JPEG, FileType.M3U8];

/** By the text after the last dot; a picture where that says nothing. */
export function getFileTypeByExt(name: string): FileType {
  const ending = name.slice(name.lastIndexOf(".") + 1).toLowerCase();
  return known.find((type) => type === ending) ?? FileType.PNG;
}
