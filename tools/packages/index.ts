/*
 * Builds the release for one host and writes it below `release/`, or builds the web preview into
 * `dist`. Every host but the web takes the same path: read the deployment, compile with source
 * maps, hand both to the host's packer, write the result. The packers return their files by path,
 * and the maps go to a sibling folder so that they stay out of the package.
 */
import { mkdir, readFile, rm, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { root } from "../bundles/cache";
import { kB } from "../bundles/splitting";
import { buildForProduction } from "../dev/production";
import { androidPackage, withSettings } from "./android";
import { compile, mapsOf } from "./compile";
import { idsOfPreview, isForPreview, readDeployment, settingsScript, type HostName } from "./deployment";
import { LIMITS, miniPackage, type Files } from "./mini";

export { HOSTS } from "./deployment";

/** For the local server at its usual port. */
export const LOCAL = join(root, "tools/packages/local.json");

export async function buildPackage(host: HostName, settings?: string): Promise<void> {
  if (host === "web") return buildPreview(settings);
  // Only these hosts fall back to the local settings; the web preview does without any.
  const deployment = readDeployment(settings ?? LOCAL, host);
  const folder = join(root, "release", host);
  if (host === "android") {
    const compiled = await compile("android", { withMaps: true });
    await writeFolder(folder, androidPackage(compiled, deployment));
    await writeFolder(`${folder}-maps`, mapsOf(compiled));
    console.log(`release/${host}`);
  } else {
    const compiled = await compile("mini", { withMaps: true });
    // This throws when a limit is exceeded, before the folders of an earlier release are touched.
    const { files, remote, maps, sizes } = miniPackage(compiled, host, deployment);
    await writeFolder(folder, files);
    // Called even with nothing in it: an empty map still removes the folder, so no remote files of
    // an earlier build stay behind.
    await writeFolder(`${folder}-remote`, remote);
    await writeFolder(`${folder}-maps`, maps);
    console.log(
      `release/${host}: main package ${kB(sizes.main)} of ${kB(LIMITS.main)}, in all ${kB(sizes.all)} of ${kB(LIMITS.all)}`,
    );
    if (remote.size) console.log(`release/${host}-remote: ${remote.size} files for the download domain`);
  }
  const left = idsOfPreview(deployment, host);
  if (isForPreview(deployment)) console.log("For this machine only, not to be published");
  else if (left.length) console.log(`Still with the preview's values: ${left.join(", ")}`);
}

/** Replaces the folder's contents with these files. */
export async function writeFolder(folder: string, files: Files): Promise<void> {
  // Without this, files that are no longer built would remain. `force` covers the first build,
  // when there is no folder yet.
  await rm(folder, { recursive: true, force: true });
  for (const [path, content] of files) {
    await mkdir(dirname(join(folder, path)), { recursive: true });
    await writeFile(join(folder, path), content);
  }
}

/** Without a settings file the preview talks to the server that serves it. */
async function buildPreview(settings?: string): Promise<void> {
  const deployment = settings && readDeployment(settings, "web");
  // Has to come first: the steps below add to its output and rewrite its page.
  await buildForProduction();
  if (!deployment) return;
  const page = join(root, "dist/index.html");
  await writeFile(join(root, "dist/settings.js"), settingsScript(deployment));
  await writeFile(page, withSettings(await readFile(page, "utf8")));
}
