import { spawn } from "node:child_process";
import { statSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { setTimeout as sleep } from "node:timers/promises";
import { hashOf } from "../bundles/cache";
import { listFiles } from "../bundles/files";
import { root } from "../dev/install.mjs";

interface Served {
  status: number;
  type: string;
  body: string | Uint8Array;
}

/**
 * The sources as they were when this run first asked for each: a file that is saved meanwhile changes nothing
 * under the camera, and the browser may keep all of them from one moment to the next.
 */
export class Snapshot {
  /** Why files could not be served, by their paths. */
  private readonly failures = new Map<string, string>();
  private readonly files = new Map<string, Promise<Served>>();
  private readonly http = createServer(async ({ url = "/" }, response) => {
    const { status, type, body } = await this.file(url);
    const headers = {
      "Content-Type": type,
      "Cache-Control": status === 200 ? "max-age=86400, immutable" : "no-store",
    };
    response.writeHead(status, headers).end(body);
  });

  private constructor(private readonly port: number) {}

  static async open(): Promise<Snapshot> {
    const snapshot = new Snapshot(await sourcePort());
    await startSources(snapshot.port);
    await new Promise<void>((resolve) => snapshot.http.listen(0, "127.0.0.1", resolve));
    return snapshot;
  }

  get address(): string {
    return `http://localhost:${(this.http.address() as AddressInfo).port}/`;
  }

  /** The browser only says that a file did not come: this says why. */
  explain(error: string): string {
    const url = /^Failed to load resource.*\(http:\/\/[^/]+(.*)\)$/.exec(error)?.[1] ?? "";
    return this.failures.has(url) ? `${url}: ${this.failures.get(url)}` : error;
  }

  close(): void {
    this.http.closeAllConnections();
    this.http.close();
  }

  private async file(url: string): Promise<Served> {
    if (!this.files.has(url)) this.files.set(url, this.fetch(url));
    const served = await this.files.get(url)!;
    if (served.status >= 400) {
      // It may be mended by the time the next moment asks.
      this.files.delete(url);
      this.failures.set(url, String(served.body));
    }
    return served;
  }

  private async fetch(url: string): Promise<Served> {
    try {
      const response = await fetch(`http://127.0.0.1:${this.port}${url}`, {
        headers: { Accept: url === "/" ? "text/html" : "application/octet-stream" },
      });
      const { status } = response;
      const type = response.headers.get("Content-Type") ?? "text/plain";
      if (status >= 400) return { status, type, body: await response.text() };
      if (url === "/") return { status, type, body: (await response.text()).replace(GAME, CAMERA) };
      if (type.includes("javascript")) return { status, type, body: forCamera(url, await response.text()) };
      return { status, type, body: new Uint8Array(await response.arrayBuffer()) };
    } catch (error) {
      return { status: 502, type: "text/plain", body: String(error) };
    }
  }
}

const GAME = /\/client\/main\.ts[^"]*/;
const CAMERA = "/tools/shot/page/main.ts";

function forCamera(url: string, script: string): string {
  // A module that was saved gets a stamp in its address, and would run a second time under that.
  const plain = script
    .replace(/\n\/\/# sourceMappingURL=.*/, "")
    .replace(/\?t=\d{13}&/g, "?")
    .replace(/[?&]t=\d{13}/g, "");
  if (url.includes("/deps/") || url.startsWith("/@vite/") || url.startsWith("/tools/shot/")) return plain;
  // The page's clock stands still while a script is on its way.
  return plain.replace(/(?<![.\w])import\(/g, "camera.import(");
}

/** The source server's port, derived from the checkout and the version of the tools that the server runs on. */
async function sourcePort(): Promise<number> {
  const tools = await listFiles(`${root}tools/bundles`);
  const files = [
    ...tools,
    ...["tools/shot/sourceServer.ts", "tools/shot/makeDo.ts", "vite.config.ts", "package-lock.json"].map(
      (file) => root + file,
    ),
  ];
  const versions = files
    .filter((file) => !file.endsWith(".test.ts"))
    .map((file) => [file, statSync(file).mtimeMs]);
  return 20_000 + (Number.parseInt(hashOf(versions).slice(0, 8), 16) % 10_000);
}

/** The first call leaves the source server running for the next ones. */
async function startSources(port: number): Promise<void> {
  const answers = () =>
    fetch(`http://127.0.0.1:${port}/`, { method: "HEAD" }).then(
      () => true,
      () => false,
    );
  if (await answers()) return;
  const command = ["tools/shot.mjs", "--serve", String(port)];
  spawn(process.execPath, command, { cwd: root, detached: true, stdio: "ignore" }).unref();
  for (let tries = 0; tries < 300; tries++) {
    await sleep(100);
    if (await answers()) return;
  }
  throw new Error(`The source server does not start: see node ${command.join(" ")}`);
}
