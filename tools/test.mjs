/*
 * Installs packages and Chromium, then checks, builds and tests in that order, handing a failed
 * step to `stop` with its message.
 */
import { installChromium } from "./dev/chromium.mjs";
import { installPackages, root } from "./dev/install.mjs";
import { load } from "./dev/load.mjs";
import { check, step, stop } from "./dev/steps.mjs";

installPackages();
installChromium();
if (!(await check())) stop("see the messages above. `npm run format` puts the format right.");
if (!(await step("production build", ["vite", "build"]))) stop("the page does not build");
const { checkDownload } = await load("tools/dev/size.ts");
await checkDownload().catch((/** @type {Error} */ error) => stop(error.message));
const tests = ["vitest", "run", ...process.argv.slice(2)];
// PAGE points the tests at `dist`, so the production build has to come before them.
if (!(await step("unit and browser tests", tests, { live: true, env: { PAGE: `${root}dist` } }))) {
  stop("tests failed");
}
