// node tools/_look.mjs Prefab out.png "steps js"
import { load } from "/work/main/tools/dev/load.mjs";
const { startPage } = await load("tools/dev/page.ts");
const { launchBrowser } = await load("tools/dev/browser.ts");
const { GamePage } = await load("e2e/gamePage.ts");
const browser = await launchBrowser();
const address = "http://localhost:5720/";
const [, , what, out, steps = ""] = process.argv;
const game = await GamePage.open(browser, `${address}?shot=${encodeURIComponent("Gallery|Prefab/" + what)}`, {
  scale: 1.5,
  patience: 60000,
});
const sleep = (ms) => new Promise((r) => setTimeout(r, ms));
const { mouse } = game.page;
/**
 * Drags by `y` and `x` from a point in six moves 16 ms apart, so the page sees a moving finger:
 * `fling(-120)` goes from (187, 330) to (187, 210) in steps of 20.
 */
const fling = async (y, x = 0, from = [187, 330]) => {
  await mouse.move(...from);
  await mouse.down();
  for (let i = 1; i <= 6; i++) {
    await mouse.move(from[0] + (x * i) / 6, from[1] + (y * i) / 6);
    await sleep(16);
  }
  await mouse.up();
};
let n = 0;
/**
 * Numbers the pictures from 0: `out.png` gives `out-0.png`, then `out-1.png`.
 */
const snap = async () => game.screenshot(out.replace(".png", `-${n++}.png`));
try {
  await game.ready();
  await sleep(600);
  await snap();
  // A direct eval, so the steps can use `game`, `fling`, `snap` and `sleep`, and await them.
  await eval(`(async()=>{${steps}})()`);
} catch (e) {
  console.error(e.message);
  await snap();
}
console.log(game.errors.join("\n"));
await browser.close();
process.exit();
