/*
 * Runs customer service against a test server, first through the platform's own way and then
 * through a faked Android app. It covers both directions: the game opening the service, and the
 * native side asking the game for pages, player data, event tracking and uploads. Registrations
 * outlast a test, so the order counts: `methods` is filled once the second test has registered the
 * shell, and all later tests ask through it.
 */
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { gameEvents } from "engine";
import { patiently } from "engine/testing";
import { signInAtServer } from "client/testing";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ECustomPopupEvent } from "client/FirstScene/scripts/UI/events";
import { thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { openRoutes } from "server/features";
import {
  openCustomerService,
  registerCustomerServicePages,
  registerCustomerServicePlatform,
  registerCustomerServiceShell,
} from "./CustomerService";
import type { Shell, ShellUpload } from "./shell";

const UID = 10_000_001;
const server = await signInAtServer(UID);
/**
 * Kept from the sign-in because several tests remove it from storage; `beforeEach` puts it back.
 */
const auth = StorageUtil.getItem<{ sid: string }>(StorageType.AuthInfo)!;
afterAll(() => server.close());

type Ask = Parameters<Shell["on"]>[1];
const methods = new Map<string, Ask>();
/**
 * Answers for the coming uploads, taken from the front. With none left an upload fails with code
 * 500.
 */
const uploads: ShellUpload[] = [];
const app = {
  isAndroid: true,
  openCustomerService: vi.fn<Shell["openCustomerService"]>(async () => [null, null]),
  uploadFile: vi.fn<Shell["uploadFile"]>(async () => [null, uploads.shift() ?? { code: 500 }]),
  getAppInfo: async () => [null, { appVersionName: "9.1" }] as [null, object],
  on: (name: string, ask: Ask) => void methods.set(name, ask),
  response: vi.fn<Shell["response"]>(),
};

/** What the native customer service gets for a request. */
async function ask(method: string, params: object = {}): Promise<object> {
  // Forgets earlier answers, so that the single call awaited below belongs to this request.
  app.response.mockClear();
  methods.get(`customerService${method}`)!(params, "7");
  await vi.waitFor(() => expect(app.response).toHaveBeenCalledOnce(), patiently);
  const { callback, params: answer } = app.response.mock.calls[0]![0];
  // The answer must carry the id the request came with, or the native side couldn't match the two.
  expect(callback).toBe("7");
  return answer;
}

beforeEach(() => {
  StorageUtil.setItem(StorageType.AuthInfo, auth);
  globalThis.quarrow_userInfo = { uid: UID, nickname: "阿布", avatar: "a.png" } as UserInfo;
  app.openCustomerService.mockClear();
  vi.spyOn(console, "warn").mockReturnValue();
});

test("the platform's own way is taken with a card, unless the caller is gone", async () => {
  const open = vi.fn();
  registerCustomerServicePlatform(open);
  expect(await openCustomerService({ sendMessageTitle: "退款" })).toBe(true);
  expect(open.mock.lastCall![0]).toMatchObject({ sendMessageTitle: "退款", showMessageCard: true });
  // A caller that no longer wants the service gets false, and the platform isn't opened a second
  // time.
  expect(await openCustomerService({}, () => false)).toBe(false);
  expect(open).toHaveBeenCalledOnce();
});

test("the Android app opens the address that the server names, for the player who asked", async () => {
  registerCustomerServiceShell(app as Shell);
  // The route reads this variable at each request, so assigning it later changes what the server
  // names.
  let url = "https://help.example/chat?a=1";
  openRoutes.set("/customer/get_entry", ({ fields }) => ({ url, for: fields.text("sid") }));
  const who = { title: "闪电狐客服", uid: UID, avatar: "a.png", nickname: "阿布" };
  expect(await openCustomerService()).toBe(true);
  expect(app.openCustomerService).toHaveBeenLastCalledWith({ ...who, url });

  // The app refuses once. The second try goes without the address and succeeds, so the result is
  // still true.
  app.openCustomerService.mockResolvedValueOnce(["busy", null]);
  expect(await openCustomerService()).toBe(true);
  expect(app.openCustomerService).toHaveBeenLastCalledWith(who);

  const told = vi.fn();
  gameEvents.once(ECustomPopupEvent.SHOW, told);
  // Both tries are refused, with and without the address; only now is the player told.
  app.openCustomerService.mockResolvedValueOnce(["busy", null]).mockResolvedValueOnce(["busy", null]);
  expect(await openCustomerService()).toBe(false);
  expect(told.mock.lastCall).toMatchObject([{ desc: "暂时无法联系客服，请稍后再试" }]);

  // A script is not accepted as an address, so the app opens with the player's data alone.
  url = "javascript:alert(1)";
  await openCustomerService();
  expect(app.openCustomerService).toHaveBeenLastCalledWith(who);

  app.openCustomerService.mockClear();
  const late = openCustomerService();
  // The player signs out while the request is still under way. Its result must be dropped, or the
  // service would open for somebody who has left.
  StorageUtil.removeItem(StorageType.AuthInfo);
  expect(await late).toBe(false);
  expect(app.openCustomerService).not.toHaveBeenCalled();
});

// The odd rows are edge cases: `__proto__` must not get into the parameters, a uid must not be 0,
// `%E7` alone is a broken UTF-8 sequence, and `constructor` is a name that every plain object
// inherits, so a careless lookup would find a page for it.
test.each([
  ["nubixdeeplink://shop", 0, "Store", undefined],
  ["nubixdeeplink://my_packet/?tab=%E7%A4%BC&__proto__=1", 0, "Backpack", { tab: "礼" }],
  ["nubixdeeplink://user_info?uid=12", 0, "Profile", 12],
  ["nubixdeeplink://user_info?uid=0", 400],
  ["nubixdeeplink://shop?tab=%E7", 400],
  ["nubixdeeplink://constructor", 501],
  ["https://shop", 400],
])("customer service leads to %s: %i", async (url, code, view?: string, params?: unknown) => {
  const open = vi.fn(async () => 0);
  registerCustomerServicePages(open);
  expect(await ask("RedirectTo", { url })).toMatchObject({ code });
  // A refused link must open no page at all.
  expect(open.mock.calls).toEqual(view ? [[view, params]] : []);
});

test("the app learns who the player is, and counts events of records only", async () => {
  expect(await ask("GetUserInfo")).toMatchObject({ code: 0, data: { uid: UID, login_token: auth.sid } });
  StorageUtil.removeItem(StorageType.AuthInfo);
  expect(await ask("GetUserInfo")).toMatchObject({ code: 401, data: {} });
  const track = vi.spyOn(thinkingDataUtil, "track").mockReturnValue();
  expect(await ask("EventTrack", { event_key: "rate", event_value: '{"stars":5}' })).toMatchObject({
    code: 0,
  });
  // "[1]" is valid JSON but no record, so it is refused and leaves no second call in `track`.
  expect(await ask("EventTrack", { event_key: "rate", event_value: "[1]" })).toMatchObject({ code: 400 });
  expect(track.mock.calls).toEqual([["rate", { stars: 5 }]]);
});

test("media goes to the player's folder when signed in, else by credentials that are renewed once", async () => {
  // Signed in, one upload is enough, and 204 counts as success. The path has no extension, and the
  // expected name ends in `.bin`.
  uploads.push({ code: 204 });
  expect(await ask("UploadMedia", { filePath: "/tmp/clip" })).toMatchObject({
    code: 0,
    data: { url: expect.stringMatching(/\/upload\/photo\/\d+-\w+\.bin$/) },
  });

  StorageUtil.removeItem(StorageType.AuthInfo);
  const names = ["AccessKeyId", "AccessKeySecret", "SecurityToken", "Expiration", "directory", "domain"];
  // Fills every field of the credentials with a placeholder, as the faked upload doesn't look at
  // them.
  openRoutes.set("/customer/get_upload_token", () => Object.fromEntries(names.map((name) => [name, "x"])));
  // The first credentials count as expired, so new ones are fetched and the second upload delivers
  // the address.
  uploads.push({ credentialExpired: true }, { code: 200, url: "https://cdn/clip" });
  expect(await ask("UploadMedia", { filePath: "/tmp/clip" })).toMatchObject({
    data: { url: "https://cdn/clip" },
  });
  // A second expiry ends the attempt with 500. The third answer must stay unused; it remains in
  // `uploads`, where a test added below would receive it first.
  uploads.push({ credentialExpired: true }, { credentialExpired: true }, { code: 200, url: "never" });
  expect(await ask("UploadMedia", { filePath: "/tmp/clip" })).toMatchObject({ code: 500 });
});
