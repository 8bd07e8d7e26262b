/*
 * Finds a Chromium or Chrome and, where it can, installs what is missing. `installChromium` builds
 * its list from `findChromium` and the font check, and tries apt-get first. If that is impossible
 * or fails, a missing browser ends the process, while a missing font only brings a warning.
 */
import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];
export const HELP = `Set CHROME to the path of a Chromium or Chrome, or install one:
  Debian, Ubuntu:  sudo apt-get install chromium fonts-noto-cjk
  macOS:           brew install --cask chromium`;

/** @returns {string | undefined} */
export function findChromium() {
  // Taken as it stands and before any search, so it overrides a browser on the PATH.
  if (process.env.CHROME) return process.env.CHROME;
  const folders = (process.env.PATH ?? "").split(delimiter);
  const mac = "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome";
  // Folders outrank names: with a PATH of /a:/b, /a/chrome wins over /b/chromium. The macOS
  // application comes last.
  return [...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))), mac].find(existsSync);
}

/** Installs a browser and a Chinese font where apt-get can be used; otherwise says what to install. */
export function installChromium() {
  const missing = [
    ...(findChromium() ? [] : ["chromium"]),
    ...(process.platform !== "linux" || hasChineseFont() ? [] : ["fonts-noto-cjk"]),
  ];
  if (!missing.length) return;
  // Installing needs root, whose user id is 0. Windows has no `getuid`, hence the optional call.
  const debian = existsSync("/usr/bin/apt-get") && process.getuid?.() === 0;
  if (debian) {
    console.log(`Installing ${missing.join(" and ")} (apt-get) …`);
    const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
    /** @type {import("node:child_process").ExecFileSyncOptions} */
    const options = { stdio: ["ignore", "ignore", "inherit"], env };
    try {
      execFileSync("apt-get", ["update", "-qq"], options);
      execFileSync("apt-get", ["install", "-y", "-qq", "--no-install-recommends", ...missing], options);
      return;
    } catch {
      // The message below tells what to do by hand.
    }
  }
  if (missing.includes("chromium")) {
    console.error(`The browser tests need a Chromium. ${HELP}`);
    process.exit(1);
  }
  console.warn("No Chinese font found: pictures of the game will show boxes. Install fonts-noto-cjk.");
}

function hasChineseFont() {
  try {
    // Without a matching font `fc-list` prints nothing, so the output decides. If the command is
    // missing, the call throws and counts as no font.
    return execFileSync("fc-list", [":lang=zh", "family"], { encoding: "utf8" }).trim() !== "";
  } catch {
    return false;
  }
}
