import { load } from "./dev/load.mjs";

// The page in e2e/bench puts the rows of its result into `window.bench` when it is done.
const { startPage } = await load("tools/dev/page.ts");
const { launchBrowser } = await load("tools/dev/browser.ts");
const address = await startPage();
const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
/** @param {Error} error */
const fail = (error) => {
  console.error(error.message);
  process.exit(1);
};
page.on("pageerror", fail);
await page.goto(`${address}e2e/bench/index.html`).catch(fail);
const result = await page.waitForFunction("window.bench", null, { timeout: 180_000 }).catch(fail);
console.table(await result.jsonValue());
await browser.close();
process.exit();
