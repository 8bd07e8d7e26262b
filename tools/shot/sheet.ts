import type { Browser } from "playwright-core";
import type { Size } from "engine";

export interface Photo {
  title: string;
  size: Size;
  png: Buffer;
  /** Its moment failed or logged errors. */
  faulty: boolean;
}

/** More pictures than this on one sheet make their texts too small to read. */
const COLUMNS = 4;
export const PER_SHEET = 2 * COLUMNS;
/** Pixels of a sheet for each logical pixel of a screen. */
export const SHEET_SCALE = 1.2;

/** One PNG file of the photos side by side, each under its title. */
export async function makeSheet(browser: Browser, photos: Photo[]): Promise<Buffer> {
  const figures = photos.map(({ title, size, png, faulty }) => {
    const caption = title.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);
    return `<figure style="width: ${size.width}px">
      <figcaption style="color: ${faulty ? "#ff7b72" : "#fff"}">${faulty ? "FAILED " : ""}${caption}</figcaption>
      <img width="${size.width}" src="data:image/png;base64,${png.toString("base64")}">
    </figure>`;
  });
  const page = await browser.newPage({ deviceScaleFactor: SHEET_SCALE });
  await page.setContent(`<style>
    * { margin: 0 }
    main { display: inline-grid; grid-template-columns: repeat(${Math.min(COLUMNS, photos.length)}, auto);
      gap: 5px 10px; padding: 5px 10px 10px; background: #22262b }
    figcaption { font: bold 16px/25px sans-serif; white-space: nowrap; overflow: hidden }
    img { display: block }
  </style><main>${figures.join("")}</main>`);
  const sheet = await page.locator("main").screenshot();
  await page.close();
  return sheet;
}
