import { chromium, type Browser } from "playwright-core";
import { findChromium, HELP } from "./chromium.mjs";

export async function launchBrowser(moreArgs: string[] = []): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath) throw new Error(`No Chromium found. ${HELP}`);
  // WebGL has to work without a graphics card, sound without a first touch.
  const args = [
    "--use-angle=swiftshader",
    "--enable-unsafe-swiftshader",
    "--ignore-gpu-blocklist",
    "--autoplay-policy=no-user-gesture-required",
    ...moreArgs,
  ];
  return chromium.launch({ executablePath, args });
}
