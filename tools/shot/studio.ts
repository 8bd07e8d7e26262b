import type { Browser } from "playwright-core";
import type { Size } from "engine";
import { GamePage } from "../../e2e/gamePage";
import { MAKE_DO } from "./makeDo";
import type { Camera, Extras } from "./page/main";
import type { Photo } from "./sheet";
import type { Snapshot } from "./snapshot";
import type { Subject } from "./subjects";

declare const camera: Camera;

/** Real time for one moment, on a machine that is busy with other things. */
const PATIENCE_MS = 180_000;

export interface Outcome {
  photos: Photo[];
  errors: string[];
  warnings: string[];
}

/** One page of the browser. It is loaded anew for each moment, and with it the client and the game server. */
export class Studio {
  private isUsed = false;
  private readonly warnings = new Set<string>();
  private onPicture: (label: string) => Promise<void> = async () => {};

  private constructor(
    private readonly game: GamePage,
    private readonly snapshot: Snapshot,
  ) {}

  static async open(browser: Browser, snapshot: Snapshot, scale: number): Promise<Studio> {
    const studio = new Studio(await GamePage.open(browser, "about:blank", { scale }), snapshot);
    studio.game.page.setDefaultTimeout(PATIENCE_MS);
    studio.game.page.on("console", (line) => {
      if (line.type() === "warning" && !line.text().includes("GL Driver"))
        studio.warnings.add(tidy(line.text()));
    });
    await studio.game.page.exposeFunction("shutter", (label: string) => studio.onPicture(label));
    await studio.game.page.goto(snapshot.address);
    return studio;
  }

  async catalogue(files: string[]): Promise<Subject[]> {
    try {
      return await this.game.page.evaluate((wanted) => camera.catalogue(wanted), files);
    } catch (error) {
      throw new Error([tidy(error), ...this.takeErrors()].join("\n  "), { cause: error });
    }
  }

  /** A moment that fails still gives a picture of where it stopped. */
  async take(subject: Subject, size: Size, extras: Extras): Promise<Outcome> {
    const { page } = this.game;
    const photos: Photo[] = [];
    const errors: string[] = [];
    this.onPicture = async (label) => {
      const title = `${subject.name} ${label}`.trim();
      photos.push({ title, size, png: await this.game.screenshot(), faulty: false });
    };
    try {
      if (this.isUsed) await page.goto(this.snapshot.address);
      this.isUsed = true;
      await page.setViewportSize(size);
      await inTime(page.evaluate(([wanted, more]) => camera.take(wanted, more), [subject, extras] as const));
    } catch (error) {
      errors.push(tidy(error));
    }
    for (const error of this.takeErrors()) {
      // It may belong to another feature. A moment that needs the script fails by itself.
      if (/^\/\S+\.tsx?: /.test(error)) this.warnings.add(`${MAKE_DO} without ${error}`);
      else errors.push(error);
    }
    const last = photos.at(-1);
    if (last) last.faulty = errors.length > 0;
    const warnings = [...this.warnings];
    this.warnings.clear();
    return { photos, errors, warnings };
  }

  close(): Promise<void> {
    return this.game.page.close();
  }

  /** What the page has logged and the files it did not get, since the last call. */
  takeErrors(): string[] {
    const logged = this.game.errors.splice(0);
    return logged.map((error) => tidy(this.snapshot.explain(error)));
  }
}

function inTime(work: Promise<void>): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`No end after ${PATIENCE_MS / 1000} s`)), PATIENCE_MS);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function tidy(error: unknown): string {
  const text = error instanceof Error ? error.message : String(error);
  return text
    .replace("page.evaluate: ", "")
    .replace(/http:\/\/localhost:\d+\//g, "")
    .split("\n")
    .filter((line) => !/^\s+at .*(UtilityScript|<anonymous>:|tools\/shot|\.cache\/)/.test(line))
    .join("\n");
}
