import { mkdir, readFile, rm, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { root } from "../bundles/cache";
import { kB } from "../bundles/splitting";
import { buildForProduction } from "../dev/production";
import { androidPackage, withSettings } from "./android";
import { compile } from "./compile";
import { readDeployment, settingsScript, type HostName } from "./deployment";
import { LIMITS, miniPackage, type Files } from "./mini";

export { HOSTS } from "./deployment";

/** For the local server at its usual port. */
export const LOCAL = join(root, "tools/packages/local.json");

export async function buildPackage(host: HostName, settings?: string): Promise<void> {
  if (host === "web") return buildPreview(settings);
  const deployment = readDeployment(settings ?? LOCAL, host);
  const folder = join(root, "release", host);
  if (host === "android") {
    await writeFolder(folder, androidPackage(await compile("android"), deployment));
    return console.log(`release/${host}`);
  }
  const { files, remote, sizes } = miniPackage(await compile("mini"), host, deployment);
  await Promise.all([writeFolder(folder, files), writeFolder(`${folder}-remote`, remote)]);
  console.log(
    `release/${host}: main package ${kB(sizes.main)} of ${kB(LIMITS.main)}, in all ${kB(sizes.all)} of ${kB(LIMITS.all)}`,
  );
  if (remote.size) console.log(`release/${host}-remote: ${remote.size} files for the download domain`);
}

/** Replaces the folder's contents with these files. */
export async function writeFolder(folder: string, files: Files): Promise<void> {
  await rm(folder, { recursive: true, force: true });
  for (const [path, content] of files) {
    await mkdir(dirname(join(folder, path)), { recursive: true });
    await writeFile(join(folder, path), content);
  }
}

/** Without a settings file the preview talks to the server that serves it. */
async function buildPreview(settings?: string): Promise<void> {
  const deployment = settings && readDeployment(settings, "web");
  await buildForProduction();
  if (!deployment) return;
  const page = join(root, "dist/index.html");
  await writeFile(join(root, "dist/settings.js"), settingsScript(deployment));
  await writeFile(page, withSettings(await readFile(page, "utf8")));
}
