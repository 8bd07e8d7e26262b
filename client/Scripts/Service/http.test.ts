/*
 * Runs real `Api` calls against a stubbed `fetch` and checks both what is posted and what the
 * caller gets back. `server` plays the backend, `sent` reads a recorded request, and `signed`
 * works out the expected signature on its own. The account stub looks at `signedIn` when it is
 * asked, so a test changes the player by assigning it before the call. Console output gathers in
 * `logged`, which the last test searches for tokens.
 */
import "engine/testing";
import { createHmac } from "node:crypto";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "./Api";

const server = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
const relaunch = vi.fn();
const logged: string[] = [];
let signedIn: ReturnType<Services["account"]["getAuthInfo"]>;

beforeEach(() => {
  vi.stubGlobal("fetch", server);
  for (const level of ["log", "error"] as const) {
    vi.spyOn(console, level).mockImplementation((...args) => void logged.push(args.map(String).join(" ")));
  }
  Enviroment.apiDomainList = ["https://one.game.com", "https://two.game.com"];
  // While this is empty the first domain of the list is used. A sign-in can replace it, so it has
  // to be emptied before each test.
  Enviroment.apiDomain = "";
  signedIn = { uid: 10000001, sid: "TOKEN-1", sid_new: "TOKEN-2" };
  provide("account", {
    getUid: () => signedIn?.uid ?? 0,
    getSid: () => signedIn?.sid ?? "",
    getUserInfo: () => ({}),
    getUserBackpackInfo: () => null,
    refreshBalancesSoon() {},
    refreshBalances: async () => true,
    getSidNew: () => signedIn?.sid_new ?? "",
    getAuthInfo: () => signedIn,
  } as Services["account"]);
  provide("platform", {
    platform_name: "preview",
    appId: "app-1",
    isIOSSystem: false,
    isOPPO: false,
    isAdPlatform: false,
    relaunch,
  } as Partial<Services["platform"]> as Services["platform"]);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // Both mocks live as long as the module; calls left over from one test would shift the index in
  // `sent` and spoil the call counts of the next.
  server.mockReset();
  relaunch.mockReset();
  logged.length = 0;
});

/**
 * A string goes out unchanged, which lets a test send plain text or broken JSON.
 */
const answer = (body: unknown, status = 200) =>
  new Response(typeof body === "string" ? body : JSON.stringify(body), { status });
/**
 * Settles only when the request's signal aborts, so the timeout under test decides when it ends.
 */
const hang = (_: string, { signal }: RequestInit) =>
  new Promise<Response>((_resolve, reject) => signal!.addEventListener("abort", reject));

/**
 * The form is parsed back from the body, so its values are strings: a number 1 is expected as "1".
 */
function sent(call = 0) {
  const [url, init] = server.mock.calls[call]!;
  return { url, headers: init.headers, form: Object.fromEntries(new URLSearchParams(init.body as string)) };
}

function signed(text: string): string {
  return createHmac("sha1", Enviroment.signSecret).update(text).digest("base64");
}

test("a request carries who asks, signed", async () => {
  server.mockResolvedValue(answer({ code: 200, data: { user_array: [] } }));
  const [error, data] = await Api.getOthersUserInfo([7, 8]);
  expect(error).toBeNull();
  expect(data).toEqual({ user_array: [] });

  const { url, headers, form } = sent();
  expect(url).toBe("https://one.game.com/user/multi_get_user_info");
  expect(headers).toMatchObject({ Authorization: "TOKEN-1" });
  // The device id is not fixed here and the signature depends on it, so both are taken out before
  // the exact comparison.
  const { sign, device_id, ...rest } = form;
  expect(rest).toEqual({
    uid_list: "7,8",
    simple_get: "1",
    uid: "10000001",
    sid_new: "TOKEN-2",
    app_platform: "preview",
    app_version: "2.3.35",
    app_os: "android",
  });
  // The signed text is the method, the path without its domain, and the fields in order of name,
  // with plain values: the comma in `7,8` is not encoded.
  expect(sign).toBe(
    signed(
      "POST&/user/multi_get_user_info&app_os=android&app_platform=preview&app_version=2.3.35" +
        `&device_id=${device_id}&sid_new=TOKEN-2&simple_get=1&uid=10000001&uid_list=7,8`,
    ),
  );
});

test("what has no value yet does not travel, null does", async () => {
  signedIn = null;
  // A response body can be read only once, so two calls need a fresh `Response` each.
  server.mockImplementation(async () => answer({ code: 200 }));
  await Api.getGiftConfig();
  await Api.checkIn(true);
  // Signed out, the stub gives uid 0 and empty tokens; these become undefined and are left out,
  // whereas null is sent as the text "null".
  expect(sent(0).headers).not.toHaveProperty("Authorization");
  expect(sent(0).form).toMatchObject({ md5_version: "null", platform: "preview" });
  for (const call of [0, 1]) expect(sent(call).form).not.toHaveProperty("sid_new");
  expect(sent(1).form).toMatchObject({ is_video: "true" });
  expect(sent(1).form).not.toHaveProperty("platform");
});

// A code in the answer is turned into a number, so "3" gives 3, and a body without one leaves it
// undefined. The status is tested before the body is read: `{}` with 502 gives -1, just like a
// missing connection.
test.each([
  ["a refusal", () => answer({ code: 500, msg: "金币不足" }), { code: 500, message: "金币不足" }],
  [
    "a refusal in other words",
    () => answer({ code: "3", message: "稍后再试" }),
    { code: 3, message: "稍后再试" },
  ],
  ["a text", () => answer("Bad gateway"), { code: undefined, message: "Bad gateway" }],
  ["broken JSON", () => answer('{"code": 200'), { code: undefined, message: "" }],
  ["a failed server", () => answer("{}", 502), { code: -1, reportMsg: "网络错误:/order/get_state" }],
  ["no connection", () => Promise.reject(new TypeError("offline")), { code: -1, message: "网络错误" }],
])("%s comes back as an error", async (_, reply, expected) => {
  server.mockImplementation(async () => reply());
  const [error, data] = await Api.getUserChargeState();
  expect(error).toMatchObject(expected);
  expect(data).toBeNull();
});

test("an answer is awaited for five seconds", async () => {
  // Must come before the call, or the timeout would be set on the real clock.
  vi.useFakeTimers();
  server.mockImplementation(hang);
  const pending = Api.getUserInfo();
  await vi.advanceTimersByTimeAsync(5000);
  expect(await pending).toMatchObject([
    { code: 999, message: "请求超时", reportMsg: "请求超时:/user/get_user_info" },
  ]);
});

test("a sign-in that ran out starts the app anew", async () => {
  // Stored first, so that finding null afterwards proves that the 401 removed it.
  StorageUtil.setItem(StorageType.AuthInfo, signedIn);
  server.mockResolvedValue(answer({ code: 401, msg: "登录已失效" }));
  const [error] = await Api.getUserChargeState();
  expect(error?.getCode()).toBe(401);
  expect(StorageUtil.getItem(StorageType.AuthInfo)).toBeNull();
  expect(relaunch).toHaveBeenCalledOnce();
});

test("sign-in goes on to the next server only when one does not answer in time", async () => {
  vi.useFakeTimers();
  server
    .mockImplementationOnce(hang)
    .mockResolvedValueOnce(answer({ code: 200, data: { uid: 5, sid: "TOKEN-3" } }));
  const pending = Api.login({ code: "ONE-TIME", inviter: "3" });
  await vi.advanceTimersByTimeAsync(5000);
  expect(await pending).toEqual([null, { uid: 5, sid: "TOKEN-3" }]);
  expect(Enviroment.getApiDomain()).toBe("https://two.game.com");

  const { url, form } = sent(1);
  expect(url).toBe("https://two.game.com/login/unauthorized_wx_login");
  // The domain is not part of the signed text, so the second attempt repeats the same form,
  // signature included.
  expect(form).toEqual(sent(0).form);
  const { sign, ...fields } = form;
  // Neither `uid` nor `sid_new` is listed although a player is signed in: the sign-in path leaves
  // both out.
  expect(Object.keys(fields).toSorted().join()).toBe(
    "app_os,app_platform,app_version,appid,applet_entrance,code,device_id,game_version,inviter,platform",
  );
  const text = Object.keys(fields)
    .toSorted()
    .map((name) => `&${name}=${fields[name]}`);
  expect(sign).toBe(signed(`POST&/login/unauthorized_wx_login${text.join("")}`));

  server.mockReset();
  server.mockRejectedValue(new TypeError("offline"));
  // A refused connection is -1 and not a timeout, so the loop ends at the first server and returns
  // the error instead of rejecting.
  expect(await Api.login({ code: "x" })).toMatchObject([{ code: -1 }, null]);
  expect(server).toHaveBeenCalledOnce();

  server.mockImplementation(hang);
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const hopeless = expect(Api.login({ code: "x" })).rejects.toMatchObject({ code: 999 });
  // Two servers at 5000 ms each make 10,000 ms before `login` gives up.
  await vi.advanceTimersByTimeAsync(10_000);
  await hopeless;
});

test("no log line holds a token", async () => {
  server.mockImplementation(async (url) =>
    url.endsWith("/login/unauthorized_wx_login")
      ? answer({ code: 200, data: { sid: "TOKEN-3", sid_new: "TOKEN-4" } })
      : answer({ code: 200, data: "TOKEN-5" }),
  );
  await Api.login({ code: "ONE-TIME" });
  // Here the whole `data` is the token, not a record with a token field.
  await Api.genGmeSig();
  server.mockRejectedValue(new TypeError("offline"));
  await Api.login({ code: "ONE-TIME" });
  await Api.getHomeStatus();
  // Guards against an empty pass: with nothing recorded, the search below would succeed too. An
  // answered request logs two lines, one without a connection three.
  expect(logged.length).toBeGreaterThan(6);
  expect(logged.filter((line) => /TOKEN|ONE-TIME/.test(line))).toEqual([]);
});
