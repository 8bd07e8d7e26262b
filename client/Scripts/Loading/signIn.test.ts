/*
 * Runs `signIn` against a server in the same process, with a host whose permission query stays
 * unanswered. The login record comes from the earlier `signInAtServer`, and the test passes once
 * the player's record has arrived.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { standIn } from "client/standIn";
import { signInAtServer } from "client/testing";
import { provide, services, type Services } from "client/FirstScene/scripts/services";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import type { GameServer } from "server/index";
import { signIn } from "./signIn";

const UID = 10_000_001;
let server: GameServer;

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  server = await signInAtServer(UID);
  // `signIn` fetches the `UIUtil` instance at once but calls it only after a failed login, so an
  // empty object is enough.
  provide("uiUtil", {} as Services["uiUtil"]);
});
afterAll(() => server.close());

function provideHost(host: object): void {
  // The given methods come last in the spread and override those of the present host.
  standIn(platform, { ...services.platform, ...host });
}

test("a host that never tells its permissions does not keep the player out", async () => {
  const signedIn = Account.getAuthInfo();
  vi.spyOn(ConfigStore, "updateConfigInfo").mockResolvedValue();
  // The promise of `getSetting` never settles. If `signIn` awaited `identify`, this test would run
  // into its time limit.
  provideHost({ login: async () => [null, signedIn], getSetting: () => new Promise(() => {}) });
  await signIn();
  expect(Account.getUserInfo().uid).toBe(UID);
});
