import { afterEach, expect, test, vi } from "vitest";
import { patiently } from "engine/testing";
import { installHost } from "engine";
import { plainHost } from "engine/plainHost";
import { SimulatedShell, WRITABLE } from "testing/hosts/SimulatedShell";
import { HotUpdate } from "./HotUpdate";
import { MANIFEST, versionCompare } from "./manifest";

// A whole update runs in e2e/nativeApp.test.ts.

const manifest = (version: string, path = "index.html") =>
  JSON.stringify({ version, assets: { [path]: { md5: version } } });

/** An app with that package, and an update server with that manifest. */
function appOf(version: string, offered: string | null): SimulatedShell {
  const shell = new SimulatedShell(1);
  shell.installed.set(MANIFEST, manifest(version));
  vi.stubGlobal("NativeShell", shell);
  vi.spyOn(console, "warn").mockReturnValue();
  const request = async (url: string) => {
    const text = url === MANIFEST ? Buffer.from(shell.serve(`/${url}`)!).toString() : offered;
    return { status: text ? 200 : 404, text: text ?? "" };
  };
  installHost({ ...plainHost, request });
  return shell;
}

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["1.2.9", "1.2.10", -1],
  ["1.10", "1.9", 1],
  ["1.2", "1.2.0", -1],
  ["1.2.0", "1.2", 0],
])("%s against %s is %i", (a, b, order) => expect(versionCompare(a, b)).toBe(order));

test.each([
  ["a newer version", manifest("2.1"), true],
  ["the same version", manifest("2.0"), false],
  ["nothing", null, false],
  ["no manifest", "<html>", false],
  ["a path that leads upwards", manifest("2.1", "assets/../../prefs.xml"), false],
  ["a path from the root", manifest("2.1", "/etc/hosts"), false],
  ["a version that is a path", manifest("3/../.."), false],
])("a server that offers %s", async (_, offered, isWanted) => {
  appOf("2.0", offered);
  expect(await new HotUpdate().checkUpdate()).toBe(isWanted);
});

test("a second check is refused while the first one runs", async () => {
  appOf("2.0", manifest("2.1"));
  const update = new HotUpdate();
  expect(await Promise.all([update.checkUpdate(), update.checkUpdate()])).toEqual([true, false]);
});

test("downloads stay while they are newer than the app's own files, and go after that", async () => {
  const shell = appOf("2.0", null);
  const folder = `${WRITABLE}/quarrow-remote-asset/2.1`;
  shell.disk.makeFolders(folder);
  shell.disk.write(`${folder}/${MANIFEST}`, Buffer.from(manifest("2.1")));
  shell.searchPaths = [`${folder}/`];
  await new HotUpdate().checkUpdate();
  expect([shell.searchPaths.length, shell.restarts]).toEqual([1, 0]);

  shell.installed.set(MANIFEST, manifest("3.0"));
  void new HotUpdate().checkUpdate();
  await vi.waitUntil(() => shell.restarts, patiently);
  expect([shell.searchPaths, shell.disk.files.size]).toEqual([[], 0]);
});
