import { FileType } from "client/Scripts/Service/Interface";

const known = [FileType.GIF, FileType.MP4, FileType.PNG, FileType.JPEG, FileType.M3U8];

/** The file's type by its extension; an unknown extension counts as a picture. */
export function getFileTypeByExt(name: string): FileType {
  const ending = name.slice(name.lastIndexOf(".") + 1).toLowerCase();
  return known.find((type) => type === ending) ?? FileType.PNG;
}
