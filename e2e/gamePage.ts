import type { Browser, Page } from "playwright-core";
import { setTimeout as sleep } from "node:timers/promises";

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What the running page offers for looking at it from outside. */
interface Client {
  ready: boolean;
  /** In page pixels; nothing when the node is missing or hidden. */
  place(path: string): Place | null;
  stage: { frames: number };
}

export interface PageOptions {
  size?: { width: number; height: number };
  /** Device pixels for each page pixel. */
  scale?: number;
  /**
   * For tests that read no pixels, since filling them in software is most of what a browser test costs. The page
   * paints as ever, but at most 20 frames a second, and the graphics card throws the pixels away.
   */
  isBlank?: boolean;
  /** Milliseconds that any one wait may take. */
  patience?: number;
}

/** A wait ends as soon as it can, so only a test that fails takes this long. */
const PATIENCE_MS = 90_000;
/** The game takes a quicker second tap for half of a double tap, and drops it if something new has come up there. */
const TAP_PAUSE_MS = 350;

/** One open game in a browser: nodes are named by their path in the scene, as "Canvas/menu/start". */
export class GamePage {
  /** What the page complained about, in its own words. */
  readonly errors: string[] = [];
  private lastTap = 0;

  private constructor(
    readonly page: Page,
    private readonly patience: number,
  ) {}

  static async open(browser: Browser, address: string, options: PageOptions = {}): Promise<GamePage> {
    const { size = { width: 375, height: 667 }, scale = 1, isBlank, patience = PATIENCE_MS } = options;
    const page = await browser.newPage({ viewport: size, deviceScaleFactor: scale });
    const game = new GamePage(page, patience);
    page.setDefaultTimeout(patience);
    page.on("pageerror", (error) => game.complain(error.stack ?? error.message));
    page.on("console", (line) => {
      // The graphics card's refusals come as mere warnings.
      if (line.type() === "error" || line.text().includes("GL_INVALID_"))
        game.complain(`${line.text()} (${line.location().url})`);
    });
    // Files that change meanwhile must not reload the page in the middle of a picture or test.
    await page.routeWebSocket(/[?&]token=/, () => {});
    // A device that has shown the day's check-in does not lay it over the home page again.
    await page.addInitScript(() => {
      // The blank page that comes first has no storage.
      if (location.protocol !== "http:") return;
      const now = new Date();
      const today = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join("-");
      localStorage.setItem("CheckInDate", JSON.stringify(today));
    });
    await page.addInitScript(neverAbortRequests);
    if (isBlank) await page.addInitScript(stayBlank);
    await page.goto(address, { timeout: 2 * patience });
    return game;
  }

  /** Until the page says that what it was asked for stands. */
  async ready(): Promise<void> {
    const ready = () => this.page.evaluate(() => (globalThis as { client?: Client }).client?.ready === true);
    await this.until(ready, "the page to be ready");
  }

  async place(path: string): Promise<Place | null> {
    return this.page.evaluate(
      (wanted) => (globalThis as { client?: Client }).client?.place(wanted) ?? null,
      path,
    );
  }

  /** Waits for the node to be on screen and at rest, which takes more than one frame to tell. */
  async appears(path: string): Promise<Place> {
    let last: Place | null = null;
    let seen = 0;
    return this.until(async () => {
      const frames = await this.frames();
      if (frames < seen + 2) return null;
      seen = frames;
      const place = await this.place(path);
      const rests = place && last && place.x === last.x && place.y === last.y && place.width === last.width;
      last = place;
      return rests ? place : null;
    }, `${path} to appear`);
  }

  /** Like `appears`, for a node that never rests or does not stay. */
  shows(path: string): Promise<Place> {
    return this.until(() => this.place(path), `${path} to show`);
  }

  private frames(): Promise<number> {
    return this.page.evaluate(() => (globalThis as { client?: Client }).client?.stage.frames ?? 0);
  }

  async disappears(path: string): Promise<void> {
    await this.until(async () => !(await this.place(path)), `${path} to disappear`);
  }

  async tap(path: string): Promise<void> {
    const { x, y } = centre(await this.appears(path));
    await sleep(Math.max(0, this.lastTap + TAP_PAUSE_MS - performance.now()));
    await this.page.mouse.click(x, y, { delay: 40 });
    this.lastTap = performance.now();
  }

  /** By so many page pixels. */
  async drag(path: string, by: { x: number; y: number }): Promise<void> {
    const { x, y } = centre(await this.appears(path));
    const { mouse } = this.page;
    await mouse.move(x, y);
    await mouse.down();
    await mouse.move(x + by.x, y + by.y, { steps: 8 });
    await mouse.up();
  }

  screenshot(file?: string): Promise<Buffer> {
    return this.page.screenshot({ path: file });
  }

  /** As "rrggbb", at pixels of that picture. The page decodes it. */
  colorsAt(png: Buffer, points: (readonly [number, number])[]): Promise<string[]> {
    return this.page.evaluate(
      async ([data, wanted]) => {
        const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
        const pen = new OffscreenCanvas(image.width, image.height).getContext("2d")!;
        pen.drawImage(image, 0, 0);
        return wanted.map(([x, y]) =>
          [...pen.getImageData(Math.round(x), Math.round(y), 1, 1).data.slice(0, 3)]
            .map((part) => part.toString(16).padStart(2, "0"))
            .join(""),
        );
      },
      [png.toString("base64"), points] as const,
    );
  }

  /** Errors that a test provokes are taken out by a part of their text; the test fails on all others. */
  expectErrors(part: string): void {
    const others = this.errors.filter((error) => !error.includes(part));
    this.errors.splice(0, this.errors.length, ...others);
  }

  /** Once: what fails in every frame is one error. */
  private complain(error: string): void {
    if (!this.errors.includes(error)) this.errors.push(error);
  }

  async until<T>(probe: () => Promise<T>, what: string): Promise<NonNullable<T>> {
    const end = Date.now() + this.patience;
    while (Date.now() < end) {
      const found = await probe();
      if (found) return found;
      await sleep(50);
    }
    throw new Error([`Waited ${this.patience / 1000} s for ${what}`, ...this.errors].join("\n"));
  }
}

/** Runs in the page. The client gives a request five seconds, and a test's server may be busy for longer. */
function neverAbortRequests(): void {
  const { fetch } = globalThis;
  globalThis.fetch = (input, init) => fetch(input, { ...init, signal: null });
}

/** Runs in the page. */
function stayBlank(): void {
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = (callback) => window.setTimeout(() => request(callback), 1000 / 20);
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (
    this: HTMLCanvasElement,
    kind: string,
    options?: object,
  ) {
    const context: unknown = Reflect.apply(getContext, this, [kind, { ...options, antialias: false }]);
    if (context instanceof WebGL2RenderingContext) context.enable(context.RASTERIZER_DISCARD);
    return context;
  } as typeof getContext;
}

function centre({ x, y, width, height }: Place): { x: number; y: number } {
  return { x: x + width / 2, y: y + height / 2 };
}
