import { createHash } from "node:crypto";
import { MANIFEST, parseManifest } from "client/FirstScene/scripts/native/manifest";
import { GAME_PAGE } from "client/FirstScene/scripts/native/startPage";
import { settingsFrom } from "client/FirstScene/scripts/Settings";
import type { Compiled } from "./compile";
import { settingsScript, type Deployment } from "./deployment";
import type { Files } from "./mini";
import { START_PAGE } from "./startPage";

/** The pages for the native app's web view. The same files are what the update server offers. */
export function androidPackage(compiled: Compiled, deployment: Deployment): Files {
  const files: Files = new Map([...compiled].map(([path, { content }]) => [path, content]));
  const { clientVersion: version, native } = settingsFrom(deployment);
  const address = `<script>installedUpdateUrl = ${JSON.stringify(native.updateUrl)}</script>`;
  files.set(START_PAGE, withScript(String(files.get(START_PAGE)), address));
  files.set("settings.js", settingsScript(deployment));
  files.set(GAME_PAGE, withSettings(String(files.get(GAME_PAGE))));
  const assets = [...files]
    // It undoes updates that do not start, so none may change it.
    .filter(([path]) => path !== START_PAGE)
    .map(([path, content]) => [path, { md5: createHash("md5").update(content).digest("hex") }]);
  const manifest = JSON.stringify({ version, assets: Object.fromEntries(assets) });
  // What the client would refuse stops the build instead.
  parseManifest(manifest);
  return files.set(MANIFEST, manifest);
}

export function withSettings(html: string): string {
  return withScript(html, '<script src="./settings.js"></script>');
}

/** Before all others. */
function withScript(html: string, script: string): string {
  return html.replace("<script", () => `${script}\n    <script`);
}
