import type { Rect, Size } from "../core/geometry";
import { stage } from "../core/stage";
import type { SharedCanvas } from "../host";
import { refreshTexture } from "../paint/textures";
import { runtime } from "./runtime";

/**
 * The other script gets the host's touches itself. The message "viewport" tells it where on the screen its canvas
 * lies, in the host's pixels from the upper left, and with null that it is not shown.
 */
export function openSharedCanvas(size: Size): SharedCanvas {
  const context = runtime().getOpenDataContext();
  // Without that script the view stays empty.
  const image = { source: Object.assign(context?.canvas ?? runtime().createCanvas(), size), ...size };
  let told = "";
  const tell = (data: Rect | null) => {
    if (told === JSON.stringify(data)) return;
    told = JSON.stringify(data);
    context?.postMessage({ command: "viewport", data });
  };
  return {
    image,
    place({ x, y, width, height }) {
      const pixels = (units: number) => Math.round((units * stage.host.width) / stage.size.width);
      const top = stage.size.height - y - height;
      tell({ x: pixels(x), y: pixels(top), width: pixels(width), height: pixels(height) });
    },
    refresh: () => refreshTexture(image),
    close: () => tell(null),
  };
}
