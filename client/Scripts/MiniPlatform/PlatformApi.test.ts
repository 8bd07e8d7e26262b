/*
 * Checks how the browser's adapter finds its player, which token it uses and how it reports a
 * failure. The tests share one server and one `platform`, so what one of them changes is still
 * there for the next.
 */
import { afterAll, expect, test, vi } from "vitest";
import { signInAtServer } from "client/testing";
import { services } from "client/FirstScene/scripts/services";
import { Settings } from "client/FirstScene/scripts/Settings";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";

const server = await signInAtServer(10_000_001);
afterAll(() => server.close());

test("The browser signs in as the player of its address, whoever was there before", async () => {
  vi.stubGlobal("location", { search: "?uid=10000007&tid=3" });
  // Imported only after the address is stubbed, since loading the module creates the adapter.
  const { platform } = await import("./PlatformApi");
  expect(services.platform).toBe(platform);
  vi.spyOn(console, "warn").mockReturnValue();

  const [error, record] = await platform.login({ act_id: 0, inviter: 0 });
  expect(error).toBeNull();
  Account.setAuthInfo(record!);
  const [, user] = await Api.getUserInfo();
  expect(user?.uid).toBe(10_000_007);

  // Each link is followed once.
  platform.launchOptions!.query["tid"] = 0;
  // The setter ignores null, so the crossed-out 0 stays and the 3 of the address does not come
  // back.
  Object.assign(platform, { launchOptions: null });
  expect(platform.launchOptions?.query["tid"]).toBe(0);
});

test("A test account signs in with its own token beside the server's; any other player with the server's alone", async () => {
  const { platform } = await import("./PlatformApi");
  const recordOf = async (uid: number) => {
    vi.stubGlobal("location", { search: `?uid=${uid}` });
    return (await platform.login({ act_id: 0, inviter: 0 }))[1]!;
  };
  Settings.preview.MockAccount[10_000_008] = "TOKEN";
  // One after the other, because both sign-ins replace the same global address.
  const [listed, other] = [await recordOf(10_000_008), await recordOf(10_000_009)];
  expect([listed.sid, other.sid]).toEqual(["TOKEN", other.sid_new]);
});

test("A refused sign-in says which step failed", async () => {
  const { platform } = await import("./PlatformApi");
  server.faults.plan("/user_api/test_generate_sid", { refuse: { code: 500, msg: "维护中" } });
  const [error] = await platform.login({ act_id: 0, inviter: 0 });
  expect(error).toMatchObject({ message: "维护中", code: 500, stage: "api.testGenerateSid" });
});
