import { installChromium } from "./dev/chromium.mjs";
import { installPackages, root } from "./dev/install.mjs";
import { printFirstDownload } from "./dev/size.mjs";
import { check, step, stop } from "./dev/steps.mjs";

installPackages();
installChromium();
if (!(await check())) stop("see the messages above. `npm run format` puts the format right.");
if (!(await step("production build", ["vite", "build"]))) stop("the page does not build");
printFirstDownload();
const tests = ["vitest", "run", ...process.argv.slice(2)];
if (!(await step("unit and browser tests", tests, { live: true, env: { PAGE: `${root}dist` } }))) {
  stop("tests failed");
}
