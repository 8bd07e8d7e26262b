/*
 * Makes sure the packages are installed, then runs the checks.
 */
import { installPackages } from "./dev/install.mjs";
import { check, stop } from "./dev/steps.mjs";

installPackages();
if (!(await check())) stop("see the messages above. `npm run format` puts the format right.");
