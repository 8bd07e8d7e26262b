import { DOMAdapter } from "pixi.js";
import { report } from "../core/report";
import { DESIGN, gameEvents, stage } from "../core/stage";
import { glyphsArrived } from "../draw/font";
import { installHost } from "../host";
import { installCanvases } from "../paint/canvases";
import { runFrames } from "../paint/frames";
import { Painter } from "../paint/painter";
import { figureFace, roundFace } from "../paint/text/fonts";
import { touches } from "../touch/touches";
import { FONTS, makeReadable } from "./files";
import { miniHost } from "./host";
import { listenToFingers, listenToKeyboard } from "./input";
import { downloads, reports, requests } from "./lanes";
import { ask, runtime as findRuntime, type Runtime } from "./runtime";
import { listenToInterruptions } from "./sound";
import { fitCanvas, followWindow, windowOf } from "./window";

/** Runs the stage on the screen of a mini-game host. The host is installed before this returns its promise. */
export async function startGame(): Promise<void> {
  const runtime = findRuntime();
  try {
    await openScreen(runtime);
  } catch (error) {
    const content = "这台设备无法显示游戏，请更新应用后重试";
    ask(runtime, "showModal", { title: "提示", content, showCancel: false }).catch(() => {});
    throw error;
  }
}

async function openScreen(runtime: Runtime): Promise<void> {
  const canvas = runtime.createCanvas();
  const window = windowOf(runtime);
  fitCanvas(canvas, window);
  // The renderer listens for the loss of its context.
  canvas.addEventListener ??= () => {};
  installCanvases(() => runtime.createCanvas());
  installHost(miniHost(runtime));
  doWithoutPage(runtime);
  stage.fit(window, DESIGN, true, false);
  loadTitleFonts(runtime).catch((error: unknown) => report(error, "typeface"));

  const painter = new Painter();
  await painter.start(canvas);
  painter.resize(canvas.width, canvas.height);
  stage.events.on("resized", () => painter.resize(canvas.width, canvas.height));
  followWindow(runtime, canvas, () => {
    painter.resize(canvas.width, canvas.height);
    // Resizing a canvas empties it.
    painter.paint();
  });
  listenToFingers(runtime);
  listenToKeyboard(runtime);
  listenToInterruptions();
  runtime.onShow((launch) => {
    for (const lanes of [requests, downloads, reports]) lanes.open();
    gameEvents.emit("show", launch);
  });
  runtime.onHide(() => {
    for (const lanes of [requests, downloads]) lanes.close();
    touches.cancelAll();
    gameEvents.emit("hide");
    // The last ones may still get through.
    reports.close();
  });
  runFrames(painter);
}

/** Gives the renderer the few browser services that it assumes. */
function doWithoutPage(runtime: Runtime): void {
  // It tells the two versions of WebGL apart by their classes, which hosts do not name.
  const firstVersion = { [Symbol.hasInstance]: (context: object) => !("texStorage2D" in context) };
  DOMAdapter.set({
    ...DOMAdapter.get(),
    createCanvas: (width = 1, height = 1) => Object.assign(runtime.createCanvas(), { width, height }),
    getWebGLRenderingContext: () => firstVersion as typeof WebGLRenderingContext,
  });
}

/** Titles are drawn in the plain typeface until their own has loaded, and letters that come later until then. */
async function loadTitleFonts(runtime: Runtime): Promise<void> {
  await makeReadable(FONTS.letters);
  figureFace.name = runtime.loadFont(FONTS.figures) ?? figureFace.name;
  await loadLetters(runtime, FONTS.letters);
}

let hasAllLetters = false;

/** Until then titles have only the letters of the way to the home page. */
export async function loadAllLetters(): Promise<void> {
  if (hasAllLetters) return;
  await loadLetters(findRuntime(), FONTS.allLetters).then(
    () => (hasAllLetters = true),
    (error: unknown) => report(error, "typeface"),
  );
}

async function loadLetters(runtime: Runtime, file: string): Promise<void> {
  await makeReadable(file);
  roundFace.name = runtime.loadFont(file) ?? roundFace.name;
  glyphsArrived("title");
}
