import { readFileSync } from "node:fs";
import { settingsFrom } from "client/FirstScene/scripts/Settings";
import { isForPreview, type MiniDeployment, type MiniHost } from "./deployment";
import type { Files } from "./mini";
import { OPEN_DATA } from "./scripts";

export interface Subpackage {
  name: string;
  /** Its folder, with a slash at the end. */
  root: string;
}

/** The first version of OPPO's platform that knows subpackages. */
const OPPO_PLATFORM = 1060;

/** What a host and its own tool read about a package. */
export function configuration(host: MiniHost, deployment: MiniDeployment, subpackages: Subpackage[]): Files {
  const { appId, listing } = deployment;
  const { clientVersion: version } = settingsFrom(deployment);
  const files: Files = new Map();
  const write = (path: string, content: object) => files.set(path, `${JSON.stringify(content, null, 2)}\n`);
  if (host === "oppo") {
    const { name, package: id, versionCode, icon } = listing;
    const naming = { package: id, name, icon: "/icon.png", versionName: version, versionCode };
    const platform = { minPlatformVersion: OPPO_PLATFORM, orientation: "portrait", type: "game" };
    write("manifest.json", { ...naming, ...platform, subpackages });
    return files.set("icon.png", readFileSync(icon));
  }
  write("game.json", {
    deviceOrientation: "portrait",
    ...(host === "bytedance" ? { subPackages: subpackages } : { subpackages, openDataContext: OPEN_DATA }),
  });
  write("project.config.json", {
    appid: appId,
    projectname: listing.name,
    compileType: "game",
    setting: {
      // The scripts are ready as they are, and none may be left out.
      ...{ es6: false, minified: false, ignoreDevUnusedFiles: false, ignoreUploadUnusedFiles: false },
      // The tool refuses every server that is not registered, as the one on this machine.
      urlCheck: !isForPreview(deployment),
    },
  });
  return files;
}
