import type { Rect } from "../core/geometry";
import type { HostImage } from "../host";

/** Draws the `part` of an image at `place`, both in pixels from the upper left. */
export function drawPart(
  pen: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D,
  image: HostImage,
  part: Rect,
  place: Rect,
): void {
  const corners = ({ x, y, width, height }: Rect) => [x, y, width, height] as const;
  pen.imageSmoothingQuality = "high";
  pen.drawImage(image.source as CanvasImageSource, ...corners(part), ...corners(place));
}
