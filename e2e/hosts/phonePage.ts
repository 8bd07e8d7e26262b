import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import type { GameServer } from "server/index";
import { writeFolder } from "tools/packages/index";
import type { MiniPackage } from "tools/packages/mini";
import type { MiniHost } from "tools/packages/deployment";
import type { GamePage } from "../gamePage";
import { archivesOf } from "./archives";
import { scriptOf } from "./scriptOf";
import type { Launch } from "./MiniPackage";
import type { Phone } from "./worker";

const PAGE = `<!doctype html><link rel="icon" href="data:,"><body style="margin:0">
<canvas style="display:block;width:100vw;height:100vh"></canvas><script src="/phone.js"></script>`;

/** Writes the page of a phone, in which packages run, into the folder that a server shows. */
export async function writePhonePage(folder: string): Promise<void> {
  await writeFile(join(folder, "index.html"), PAGE);
  for (const name of ["phone", "worker"]) await writeFile(join(folder, `${name}.js`), await scriptOf(name));
}

/** Puts a package where its host would download it. Answers the archives. */
export async function publish(
  { releases }: GameServer,
  kind: MiniHost,
  { files, remote }: MiniPackage,
): Promise<Map<string, Uint8Array>> {
  const archives = archivesOf(kind, files);
  await writeFolder(join(releases, kind), archives);
  await writeFolder(join(releases, `${kind}-remote`), remote);
  return archives;
}

/** Starts a published package on the page. Answers how to ask its host. */
export async function launch({ page }: GamePage, origin: string, device: Omit<Launch, "address">) {
  const start: Launch = { address: `${origin}/files/release/${device.kind}/`, ...device };
  await page.evaluate(`launch(${JSON.stringify(start)})`);
  return <Name extends keyof Phone>(name: Name, ...args: Parameters<Phone[Name]>) =>
    page.evaluate(`ask(...${JSON.stringify([name, ...args])})`) as Promise<ReturnType<Phone[Name]>>;
}
