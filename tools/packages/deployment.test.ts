/*
 * Checks how a settings file becomes a deployment: the host's section wins over the common part,
 * ids left at the preview's values are named, and faulty settings throw with their faults listed.
 * The faulty ones are written to a temporary file and read back, so they take the same way as real
 * settings.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { idsOfPreview, readDeployment, type MiniHost } from "./deployment";

/**
 * Not an address on this machine, so `signSecret` and `clientVersion` become required, and rows
 * that leave them out collect those faults as well.
 */
const origin = "https://game.example";

test("a host's own section is laid over the common settings", () => {
  expect(readDeployment(join(import.meta.dirname, "local.json"), "qq")).toMatchObject({
    appId: "local-qq",
    adUnits: { video: "local-video", videos: { flipCard: "local-qq-flip-card" } },
  });
});

test("a build names the ids that its host reads and that still are the preview's", () => {
  // `voiceAppId` is read by the native app but has a value of its own here; `adUnits.video` is
  // left out because that app does not read it.
  const left = idsOfPreview({ origin, voiceAppId: "1400" }, "android");
  expect(left).toContain("analytics.onlineProject");
  expect(left).not.toContain("voiceAppId");
  expect(left).not.toContain("adUnits.video");
});

// The expected text is a part of the message, so the file's path and further faults may surround
// it. Where it names several faults, their order counts as well. A third entry picks the host.
test.each<[object, string, MiniHost?]>([
  [{}, '"origin" is missing'],
  [
    { origin, downloadDomain: "https://files.example/" },
    '"signSecret" is missing; "clientVersion" is missing; "appId" is missing',
  ],
  [{ origin, adUnits: { baner: "1" } }, '"adUnits.baner" is no setting'],
  [{ origin, hosts: { wechta: {}, qq: {} } }, '"hosts.wechta" is no host; "signSecret"'],
  [{ origin, appId: 5 }, '"appId" is no string'],
  [{ origin, clientVersion: "new" }, '"clientVersion" is no version like "2.3.35"'],
  [{ origin: "game.example" }, '"origin" is no address like "https://game.example"'],
  [
    { origin: `${origin}/`, contentBaseUrl: "https://pic.example" },
    '"origin" must not end with a slash; "contentBaseUrl" must end with a slash',
  ],
  [
    { origin, online: { apiDomainList: [origin, "http://localhost.example"] } },
    '"online.apiDomainList.1" is not encrypted',
  ],
  [
    { origin, listing: { package: "party", icon: "local.json", versionCode: 1.5 } },
    '"listing.package" is no id like "com.company.game"; "listing.icon" is no square PNG file; "listing.versionCode" is no whole number',
    "oppo",
  ],
  [
    { origin, listing: { package: "com.party", icon: "../gone.png" } },
    '"listing.icon" is no square PNG file',
    "oppo",
  ],
])("%j stops the build", (settings, fault, host = "wechat") => {
  const folder = mkdtempSync(join(tmpdir(), "settings-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // The icon's path counts from this file, so `local.json` is looked for in the temporary folder,
  // where it does not exist.
  writeFileSync(join(folder, "settings.json"), JSON.stringify(settings));
  expect(() => readDeployment(join(folder, "settings.json"), host)).toThrow(fault);
});
