import { createHash } from "node:crypto";
import { MANIFEST, parseManifest } from "client/FirstScene/scripts/native/manifest";
import { GAME_PAGE } from "client/FirstScene/scripts/native/startPage";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { Compiled } from "./compile";
import { settingsScript, type Deployment } from "./deployment";
import type { Files } from "./mini";
import { START_PAGE } from "./startPage";

/** The pages for the native app's web view. The same files are what the update server offers. */
export function androidPackage(compiled: Compiled, deployment: Deployment): Files {
  const files: Files = new Map([...compiled].map(([path, { content }]) => [path, content]));
  files.set("settings.js", settingsScript(deployment));
  files.set(GAME_PAGE, withSettings(String(files.get(GAME_PAGE))));
  const assets = [...files]
    // It undoes updates that do not start, so none may change it.
    .filter(([path]) => path !== START_PAGE)
    .map(([path, content]) => [path, { md5: createHash("md5").update(content).digest("hex") }]);
  const version = deployment.clientVersion ?? Settings.clientVersion;
  const manifest = JSON.stringify({ version, assets: Object.fromEntries(assets) });
  // What the client would refuse stops the build instead.
  parseManifest(manifest);
  return files.set(MANIFEST, manifest);
}

export function withSettings(html: string): string {
  return html.replace("<script", '<script src="./settings.js"></script>\n    <script');
}
