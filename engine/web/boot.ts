import type { Size } from "../core/geometry";
import { DESIGN, gameEvents, stage } from "../core/stage";
import { installHost } from "../host";
import { openContext } from "../paint/context";
import { runFrames } from "../paint/frames";
import { Painter } from "../paint/painter";
import { webHost } from "./host";
import { listen } from "./input";
import "./strips";
import { startTextInput } from "./text/input";

/** The host width that the game is told, whatever size its frame has on the page. */
const HOST_WIDTH = 375;

interface GameOptions {
  canvas: HTMLCanvasElement;
}

/** Runs the stage on a canvas of the page, which decides by its style how large it is. */
export async function startGame(options: GameOptions): Promise<Painter> {
  const painter = await openScreen(options);
  runFrames(painter);
  return painter;
}

/** Puts the stage on the canvas and lets it stand still: frames and painting are the caller's. */
export async function openScreen({ canvas }: GameOptions): Promise<Painter> {
  installHost(webHost);
  const painter = new Painter();
  fitCanvas(canvas);
  if (!openContext(canvas)) {
    tellInstead(canvas, "这个浏览器无法显示游戏：它不支持 WebGL 2。\n请更新浏览器，或在设置中打开图形加速。");
    throw new Error("The browser has no WebGL 2");
  }
  await painter.start(canvas);
  stage.fit(hostSize(canvas), DESIGN, true, false);
  painter.resize(canvas.width, canvas.height);
  new ResizeObserver(() => {
    if (!fitCanvas(canvas)) return;
    stage.resizeHost(hostSize(canvas));
    painter.resize(canvas.width, canvas.height);
    // Resizing a canvas empties it.
    painter.paint();
  }).observe(canvas);
  // Scenes bring their own way of fitting the design size.
  stage.events.on("resized", () => painter.resize(canvas.width, canvas.height));
  document.addEventListener("visibilitychange", () => gameEvents.emit(document.hidden ? "hide" : "show"));
  listen(canvas);
  startTextInput(canvas);
  return painter;
}

function tellInstead(canvas: HTMLCanvasElement, text: string): void {
  const notice = document.createElement("p");
  notice.textContent = text;
  notice.style.cssText = "padding: 40% 2em; font: 17px/1.7 sans-serif; color: #5a3416; white-space: pre-line";
  canvas.replaceWith(notice);
}

/** Gives the canvas the device's resolution. True if its size has changed. */
function fitCanvas(canvas: HTMLCanvasElement): boolean {
  const { width, height } = canvas.getBoundingClientRect();
  const across = Math.max(1, Math.round(width * devicePixelRatio));
  const down = Math.max(1, Math.round(height * devicePixelRatio));
  if (canvas.width === across && canvas.height === down) return false;
  canvas.width = across;
  canvas.height = down;
  return true;
}

function hostSize({ width, height }: HTMLCanvasElement): Size {
  return { width: HOST_WIDTH, height: (HOST_WIDTH * height) / width };
}
