import { execFileSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("../../", import.meta.url));

/** Plain Node, so that it runs before anything is installed. */
export function installPackages() {
  if (packagesFit()) return;
  console.log("Installing packages (npm ci) …");
  try {
    execFileSync("npm", ["ci", "--no-audit", "--no-fund"], { cwd: root, stdio: "inherit" });
  } catch {
    console.error("npm ci failed: see its messages above. A connection to the npm registry is needed once.");
    process.exit(1);
  }
}

/** Whether every package the lock file asks for on this machine is there in that version. */
function packagesFit() {
  const installed = `${root}node_modules/.package-lock.json`;
  if (!existsSync(installed)) return false;
  const present = JSON.parse(readFileSync(installed, "utf8")).packages;
  const wanted = JSON.parse(readFileSync(`${root}package-lock.json`, "utf8")).packages;
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  );
}
