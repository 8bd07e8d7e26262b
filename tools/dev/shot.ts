/*
 * Takes pictures of scenes, prefabs or the gallery in a browser and writes them to files. `shot`
 * reads the arguments, gets the page server's address and a browser side by side, then opens a
 * page per name, taps, waits and saves. The server is reused if it answers and started otherwise;
 * it outlives the command, while the browser is closed even when a picture fails.
 */
import { spawn } from "node:child_process";
import { createHash } from "node:crypto";
import { mkdirSync } from "node:fs";
import { dirname } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import { parseArgs } from "node:util";
import { GamePage } from "../../e2e/gamePage";
import { launchBrowser } from "./browser";
import { root } from "./install.mjs";

const HELP = `npm run shot -- <Bundle/path of a scene or prefab, or "gallery"> …
  --params '{"a":1}'   given to the prefab
  --size 390x844       in logical pixels (375x667)
  --tap <node path>    tapped before the picture is taken; may be given several times
  --wait 500           milliseconds before the picture is taken
  --out file.png       (shots/<name>.png)`;

export async function shot(args: string[]): Promise<void> {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      params: { type: "string" },
      size: { type: "string", default: "375x667" },
      tap: { type: "string", multiple: true, default: [] },
      wait: { type: "string", default: "0" },
      out: { type: "string" },
    },
  });
  // `390x844` gives 390 and 844. A missing side becomes 0 and an unreadable one NaN, and both lead
  // to the help text below.
  const [width = 0, height = 0] = values.size.split("x").map(Number);
  if (!positionals.length || !width || !height) {
    console.error(HELP);
    process.exitCode = 1;
    return;
  }
  const [address, browser] = await Promise.all([warmPage(), launchBrowser()]);
  try {
    await Promise.all(positionals.map(take));
  } finally {
    await browser.close();
  }

  async function take(what: string): Promise<void> {
    // The first slash parts the bundle from the path, so `Home/ui/Card` is asked for as
    // `Home|ui/Card`.
    const shot = what.includes("|") ? what : what.replace("/", "|");
    const query = new URLSearchParams(what === "gallery" ? { gallery: "" } : { shot });
    if (values.params) query.set("params", values.params);
    const game = await GamePage.open(browser, `${address}?${query}`, { size: { width, height }, scale: 2 });
    // `--out` counts for a single picture, since several would overwrite one another there.
    // Without it, `Home/ui/Card` goes to `shots/Card.png`.
    const file = (positionals.length === 1 && values.out) || `shots/${what.split(/[/|]/).at(-1)}.png`;
    try {
      await game.ready();
      for (const path of values.tap) await game.tap(path);
      await sleep(Number(values.wait));
    } catch (error) {
      // A failed start or tap does not end the run: the exit code records it, and the picture
      // below still shows how far the page came.
      process.exitCode = 1;
      console.error((error as Error).message);
    }
    mkdirSync(dirname(file), { recursive: true });
    await game.screenshot(file);
    console.log([file, ...game.errors].join("\n  "));
  }
}

/** The first call leaves a server running for the next ones; every checkout has its own port. */
async function warmPage(): Promise<string> {
  // Two bytes of the hash, say 4660, give port 24660. The same folder leads to the same port,
  // which is how a later call finds the running server.
  const port = 20_000 + (createHash("md5").update(root).digest().readUInt16BE() % 10_000);
  const address = `http://localhost:${port}/`;
  if (await answers(address)) return address;
  const options = ["--port", String(port), "--exact", "--idle", "20"];
  // Detached, without shared streams and unreferenced, so that this process can end while the
  // server runs on.
  spawn(process.execPath, [`${root}tools/start.mjs`, ...options], {
    detached: true,
    stdio: "ignore",
  }).unref();
  for (let tries = 0; tries < 200; tries++) {
    await sleep(100);
    if (await answers(address)) return address;
  }
  throw new Error(`The page server does not start: see node tools/start.mjs ${options.join(" ")}`);
}

async function answers(address: string): Promise<boolean> {
  // A response with an error status counts as an answer, too, since `fetch` rejects only when no
  // response comes.
  return fetch(address, { method: "HEAD" }).then(
    () => true,
    () => false,
  );
}
