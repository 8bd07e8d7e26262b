import { picture, type Picture } from "../picture";
import { path } from "./shapes";

/** Strokes in a box of 24. */
export const voiceStrokes = {
  mic: "M12 3.5a3 3 0 0 1 3 3v4.5a3 3 0 0 1-6 0V6.5a3 3 0 0 1 3-3M6 11a6 6 0 0 0 12 0M12 17v3.5",
  ear: "M4 9.5h3L11.5 5.5v13L7 14.5H4ZM15 9a4.2 4.2 0 0 1 0 6M17.8 6.3a8 8 0 0 1 0 11.4",
  slash: "M5 4.5L19 19.5",
};

/** Such a stroke, drawn with a thin round pen. */
export function penSign(stroke: string, size: number, color = "#fff"): Picture {
  const pen = `stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"`;
  return picture(size, size, `<g transform="scale(${size / 24})">${path(stroke, "none", pen)}</g>`);
}
