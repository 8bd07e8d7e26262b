/*
 * Shows a web page in an iframe, which the caller positions in stage units.
 */
import { stage } from "../core/stage";
import type { HostPage } from "../host";

/** In a frame above the game's canvas. */
export function openPage(src: string): HostPage {
  const frame = Object.assign(document.createElement("iframe"), { src });
  document.body.append(frame);
  return {
    place({ x, y, width, height }) {
      const screen = document.querySelector("canvas")!.getBoundingClientRect();
      const unit = screen.width / stage.size.width;
      // The stage's y runs upwards: with a unit of 2, a `y` of 10 and a height of 30 put the top
      // edge 80 pixels above the canvas's bottom.
      const [left, top] = [screen.left + x * unit, screen.bottom - (y + height) * unit];
      frame.style.cssText = `position:fixed;border:0;left:${left}px;top:${top}px;width:${width * unit}px;height:${height * unit}px`;
    },
    close: () => frame.remove(),
  };
}
