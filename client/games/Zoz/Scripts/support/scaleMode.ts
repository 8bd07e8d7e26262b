import type { Size } from "engine";

/** How a picture is fitted to a box. Only `Fill` changes its proportions. */
export enum ScaleMode {
  /** The picture keeps its own size. */
  None,
  Fill,
  /** The largest size within the box. */
  ShowAll,
  /** The smallest size that covers the box. */
  Cover,
  FixedWidth,
  FixedHeight,
}

export function fittedSize(mode: ScaleMode, picture: Size, box: Size): Size {
  if (mode === ScaleMode.Fill) return box;
  const [byWidth, byHeight] = [box.width / picture.width, box.height / picture.height];
  const scale = {
    [ScaleMode.None]: 1,
    [ScaleMode.ShowAll]: Math.min(byWidth, byHeight),
    [ScaleMode.Cover]: Math.max(byWidth, byHeight),
    [ScaleMode.FixedWidth]: byWidth,
    [ScaleMode.FixedHeight]: byHeight,
  }[mode];
  return { width: picture.width * scale, height: picture.height * scale };
}
