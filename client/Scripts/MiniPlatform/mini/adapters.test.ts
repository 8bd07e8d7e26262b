/*
 * Runs the real adapters against simulated hosts and a test server. `on` builds one host and its
 * adapter; a test then scripts answers by operation name, acts through the platform, and compares
 * results with the calls that the host recorded. The first group runs for every kind in
 * `MINI_HOSTS`, the rest cover what single hosts do differently. Each host made is collected in
 * `hosts`, and after each test its faults must be empty. The server is shared by all tests and
 * closed at the end.
 */
import { zipSync } from "fflate";
import { afterAll, afterEach, describe, expect, test, vi } from "vitest";
import { advance, patiently } from "engine/testing";
import { bytesOf, Node, stage } from "engine";
import { signInAtServer } from "client/testing";
import { provide } from "client/FirstScene/scripts/services";
import { Settings } from "client/FirstScene/scripts/Settings";
import { AdType } from "client/Scripts/Service/Constant";
import { USER_DATA_PATH } from "testing/hosts/operations";
import { SimulatedHost } from "testing/hosts/SimulatedHost";
import { MINI_HOSTS, type MiniHost } from "tools/packages/deployment";
import { createAdapter } from "../adapter.mini";

const server = await signInAtServer();
const hosts: SimulatedHost[] = [];
const INVITED = { act_id: 0, inviter: 7 };
const granted = { "scope.userInfo": true, "scope.record": true, "scope.camera": true };
/**
 * Makes a scripted answer that throws, which the simulated host reports in its own form: "offline"
 * for `login` arrives as "login:fail offline".
 */
const refuse =
  (words = "") =>
  () => {
    throw new Error(words);
  };

/**
 * `prepare` runs before the adapter is created, so its scripts also cover what the adapter asks
 * while it is being built. The new platform is provided as the service for the client's other
 * code, so with several hosts in one test the latest is the one provided.
 */
function on(kind: MiniHost, prepare?: (host: SimulatedHost) => void) {
  const host = new SimulatedHost(kind);
  hosts.push(host);
  prepare?.(host);
  const platform = createAdapter(host.globals);
  provide("platform", platform);
  vi.spyOn(console, "warn").mockReturnValue();
  return { host, platform };
}

afterEach(() => {
  // Real timers come back even if a test failed halfway. `splice(0)` empties the list while
  // reading it, so a fault counts against its own test and not the next.
  vi.useRealTimers();
  expect(hosts.splice(0).flatMap(({ faults }) => faults)).toEqual([]);
});
afterAll(() => server.close());

describe.each(MINI_HOSTS)("%s", (kind) => {
  test("is recognised, and signs in by the host's code; a failed host login never reaches the server", async () => {
    const { host, platform } = on(kind);
    expect(platform.platform_name.toLowerCase().replace("_", "")).toBe(kind);
    const [, record] = await platform.login(INVITED);
    expect(record?.uid).toBe(server.world.players.byLoginCode(`code-of-${kind}`));

    const strike = vi.spyOn(server.faults, "strike");
    // Three refusals, enough for WeChat's and QQ's three attempts. The other hosts use up one.
    host.script("login", refuse("offline"), refuse("offline"), refuse("offline"));
    // Some hosts reject and others resolve with an error in the pair; the catch brings both into
    // the same form.
    const [error] = await platform.login(INVITED).catch((thrown: Error) => [thrown]);
    expect(error?.message).toBe("login:fail offline");
    // One successful login comes first, then three failed attempts or a single one: 4 or 2 calls.
    // The empty list shows that no request got as far as the server.
    expect([host.asked("login").length, strike.mock.calls]).toEqual([platform.isTencent ? 4 : 2, []]);
    strike.mockRestore();
  });

  test("gives up what is never answered", async () => {
    const { host, platform } = on(kind);
    vi.useFakeTimers();
    const never = () => new Promise(() => {});
    host.script("login", never, never, never);
    for (const name of ["uploadFile", "checkIsSupportMidasPayment"]) host.script(name, never);
    const login = platform.login(INVITED).catch((thrown: Error) => [thrown]);
    const others = [
      platform.uploadFile({ url: "https://store", filePath: "picture.png" }),
      platform.checkPaymentSupport?.() ?? [true],
    ];
    // Five simulated minutes outlast every limit involved, WeChat's three attempts of 6 s each
    // included.
    await advance(300_000);
    expect((await login)[0]).toMatchObject({ message: "登录超时，请重试" });
    expect((await Promise.all(others)).map(([failure]) => !!failure)).toEqual([true, true]);
  });

  test("keeps files, unpacks archives, and answers failures with values", async () => {
    const { host, platform } = on(kind);
    const [folder, archive] = [`${USER_DATA_PATH}/skin`, `${USER_DATA_PATH}/skin.zip`];
    host.disk.write(archive, zipSync({ "config.json": bytesOf("狐") }));
    // Asked before the folder exists, to show that missing paths give false, an empty list or
    // empty text rather than an exception.
    const before = [platform.access(folder), platform.readDir(folder), platform.readUserFile("/skin/a")];
    expect([...before, platform.writeUserFile("/skin/a", "")]).toEqual([false, [], "", false]);
    expect([platform.makeDir(folder), await platform.unzip(archive, folder)]).toEqual([true, true]);
    expect([platform.readDir(folder), platform.readUserFile("/skin/config.json")]).toEqual([
      ["config.json"],
      "狐",
    ]);
    // With the archive removed, unpacking must answer false; likewise the second removal of the
    // folder.
    expect([platform.removeFile(archive), await platform.unzip(archive, folder)]).toEqual([true, false]);
    expect([platform.removeDir(folder), platform.removeDir(folder)]).toEqual([true, false]);
  });

  test("uploads bytes as a file that is gone afterwards", async () => {
    const { host, platform } = on(kind);
    const stored = ({ filePath }: { filePath: string }) => ({
      statusCode: 200,
      data: JSON.stringify({ key: `photo/${host.disk.read(filePath).join("")}.png` }),
    });
    host.script("uploadFile", stored, () => ({ statusCode: 500, data: "" }));
    const upload = () =>
      platform.uploadFile({ url: "https://store", filePath: Uint8Array.of(0, 4, 2).subarray(1) });
    // `subarray(1)` is a view of 4 and 2 on a buffer that also holds 0. Writing the whole buffer
    // would give the key "042" instead of "42".
    expect(await upload()).toEqual([null, "https://store/photo/42.png"]);
    // Here the host's call succeeds and the status 500 alone makes it a failure. The size checked
    // next shows that the temporary file is gone after both uploads.
    expect(await upload()).toEqual([new Error("上传失败，请重试"), null]);
    expect(host.disk.files.size).toBe(0);
  });

  test("tells an uncaught error with the place that it comes from", () => {
    const { host, platform } = on(kind);
    const told = vi.fn();
    platform.onError(told);
    // The three shapes an error can have: with a stack, without one, and plain text.
    for (const error of [{ message: "no hand", stack: "at game.js:3:7" }, { message: "no card" }, "no seat"])
      host.emit("Error", error);
    expect(told.mock.calls).toEqual([["no hand\nat game.js:3:7"], ["no card"], ["no seat"]]);
  });

  test("asks the player, and takes a failure for a no", async () => {
    const { host, platform } = on(kind);
    const askAll = () =>
      Promise.all([platform.showModal({}), platform.showActionSheet(["a"]), platform.setKeepScreenOn(true)]);
    expect(await askAll()).toEqual([true, 0, true]);
    for (const name of ["showModal", "showActionSheet", "setKeepScreenOn", "getSetting", "qq.getSetting"])
      host.script(name, refuse());
    expect(await askAll()).toEqual([false, -1, false]);
    // OPPO's settings are fixed in the adapter, so the scripted refusal does not touch them.
    // Elsewhere a refusal reads as nothing granted.
    expect(await platform.getSetting()).toEqual({
      authSetting: kind === "oppo" ? granted : {},
    });

    const typing = platform.inputText({ maxLength: 20 });
    // The text may be sent only once the adapter is listening, or the event would be lost.
    // Afterwards the count of 0 shows that the listener was taken off.
    await vi.waitUntil(() => host.listenersOf("KeyboardConfirm").size, patiently);
    host.emit("KeyboardConfirm", { value: "你好" });
    expect([await typing, host.listenersOf("KeyboardConfirm").size]).toEqual([[null, "你好"], 0]);
    expect(host.asked("showKeyboard")).toMatchObject([{ maxLength: 20, confirmType: "done" }]);

    host.script("createRewardedVideoAd", refuse());
    const video = () => platform.createRewardedVideoAd(platform.getAdUnitId(AdType.Task));
    // The refusal is used up by the first call, so the second gets its ad: one failure must not be
    // remembered.
    expect([!!video(), !!video()]).toEqual([false, true]);
  });
});

// After four failures the fifth attempt gets the 404 answer and returns it; after five nothing is
// left to try and the result is null.
test.each([
  [4, { statusCode: 404 }],
  [5, null],
])("a download that fails %i times answers %o after ten seconds", async (failures, answer) => {
  vi.useFakeTimers();
  const { host, platform } = on("oppo");
  host.script("downloadFile", ...Array.from({ length: failures }, () => refuse()), () => ({
    statusCode: 404,
  }));
  const download = platform.downloadFile("https://store/skin.zip");
  // One millisecond before the tenth second four attempts have been made. The fifth comes with the
  // last millisecond.
  await vi.advanceTimersByTimeAsync(9999);
  expect(host.asked("downloadFile")).toHaveLength(4);
  await vi.advanceTimersByTimeAsync(1);
  expect(await download).toEqual(answer);
});

test("only WeChat takes money, with the offer's id and without the game's own fields", async () => {
  const order = { mode: "game", env: 0, currencyType: "CNY", platform: "android", buyQuantity: 60 };
  const pay = ({ platform }: ReturnType<typeof on>) =>
    platform.requestPayment({ ...order, goodsId: 1, uid: 2 });
  const wechat = on("wechat");
  expect(await pay(wechat)).toEqual([null, {}]);
  expect(wechat.host.asked("requestMidasPayment")).toEqual([{ ...order, offerId: Settings.paymentOfferId }]);
  wechat.host.script("requestMidasPayment", refuse("cancel"));
  // `toEqual` passes over undefined fields, so `errCode` and `errno`, which the host did not send,
  // need no mention.
  expect(await pay(wechat)).toEqual([{ errMsg: "requestMidasPayment:fail cancel" }, null]);
  expect([await pay(on("bytedance")), await pay(on("oppo"))]).toEqual([
    ["Method not implemented.", null],
    ["Oppo not supported IAP", null],
  ]);
});

test("WeChat's log takes records, and one that it refuses stops nothing", () => {
  const { host, platform } = on("wechat");
  const { realtimeLogger: log } = platform;
  log.error("load scene error", "Home", new Error("offline"));
  log.tag!("Voip").info({ rid: "7" });
  // The refused record still shows among the calls, and `log.log` must return without throwing.
  host.script("gameLog.log", refuse("full"));
  log.log("上传成功");
  expect(host.calls.filter(([name]) => name.startsWith("gameLog."))).toEqual([
    ["gameLog.log", { level: "error", key: "game", value: "load scene error Home offline" }],
    ["gameLog.tag", "Voip"],
    ["gameLog.tag.info", '{"rid":"7"}'],
    ["gameLog.log", { level: "info", key: "game", value: "上传成功" }],
  ]);
});

test("what callers test for is there only where the host has it", () => {
  const offered = MINI_HOSTS.map((kind) => {
    const { platform } = on(kind);
    return [platform.requirePrivacyAuthorize, platform.addRecentColorSign, platform.createInvitePanel].map(
      Boolean,
    );
  });
  // Columns are the privacy request, the colour sign and the invite panel; rows follow the order
  // of `MINI_HOSTS`.
  expect(offered).toEqual([
    [true, false, false],
    [false, true, false],
    [false, false, true],
    [false, false, false],
  ]);
});

test("invisible host buttons lie over their nodes, and QQ's own calls go to QQ", async () => {
  // A window of 375 for a stage of 750 makes two units to a pixel. The node's left edge at 300 -
  // 100 = 200 becomes 100, and its top edge, 1334 - 1084 = 250 below the stage's, becomes 125.
  stage.fit({ width: 375, height: 667 }, { width: 750, height: 1334 }, true, false);
  const node = new Node();
  node.resize(200, 100);
  node.place(300, 1034);
  const { host, platform } = on("qq");
  platform.createGameClubButton!(node);
  platform.createAddFriendButton!(node);
  const over = [{ style: { left: 100, top: 125, width: 100, height: 50 } }];
  expect([host.asked("createGameClubButton"), host.asked("qq.createAddFriendButton")]).toMatchObject([
    over,
    over,
  ]);
  await Promise.all([platform.subscribeAppMsg(), platform.authorize("addFriend", "setting")]);
  // Strict equality also rejects a `tmplIds` that is present but undefined.
  expect(host.calls.slice(-2)).toStrictEqual([
    ["qq.subscribeAppMsg", { subscribe: true }],
    ["qq.authorize", { scope: "setting.addFriend" }],
  ]);
});

test("a menu button that is not there yet is asked for again, and moves with the window", () => {
  stage.fit({ width: 375, height: 667 }, { width: 750, height: 1334 }, true, false);
  const { host, platform } = on("wechat");
  const button = { top: 24, bottom: 56, left: 281, right: 368, width: 87, height: 32 };
  const nothing = { top: 0, bottom: 0, left: 0, right: 0, width: 0, height: 0 };
  const moved = { ...button, left: 500, right: 587 };
  host.script(
    "getMenuButtonBoundingClientRect",
    () => nothing,
    () => button,
    () => moved,
  );
  // The rectangle of zeros is not accepted, and the first reading gives a substitute ending at
  // 365. The second asks again and gets 368, which the third reuses. Only the resize makes the
  // adapter ask once more and find 587.
  const places = [platform.menuButton, platform.menuButton, platform.menuButton].map(({ right }) => right);
  stage.resizeHost({ width: 600, height: 667 });
  expect([...places, platform.menuButton.right]).toEqual([365, 368, 368, 587]);
});

test("an agreement gets the company's new names, each once", () => {
  Object.assign(Settings.company, {
    oldName: "深圳狐狸",
    newName: "广州新狐狸",
    oldShortName: "狐狸",
    newShortName: "新狐狸",
  });
  // The new names contain the old short one. Replacing one name after the other would touch the
  // fresh text again and give "广州新新狐狸".
  expect(on("wechat").platform.agreementCompanyEntityReplace("深圳狐狸（下称狐狸）")).toBe(
    "广州新狐狸（下称新狐狸）",
  );
});

test("outside Douyin a ByteDance player may stay anonymous, and nothing is reported", async () => {
  // Scripted through `prepare`, so that the app's name is in place before the adapter is created.
  const { host, platform } = on("bytedance", (one) =>
    one.script("getSystemInfoSync", () => ({ appName: "Toutiao" })),
  );
  host.script("login", () => ({ anonymousCode: "anybody" }));
  const [, record] = await platform.login(INVITED);
  platform.reportAnalytics("multi_game_start", {});
  expect(record?.uid).toBe(server.world.players.byLoginCode("anybody"));
  expect([host.asked("login"), host.asked("reportAnalytics")]).toEqual([[{ force: false }], []]);
});

test("Douyin's panel counts an invitation once, however often it was opened", () => {
  const { host, platform } = on("bytedance");
  const invited = vi.fn();
  for (const title of ["来玩", "快来"]) platform.createInvitePanel!({ gid: 5, title }, invited);
  // Two panels were opened and two successes arrive, with a failure before and a close between
  // them. Still the callback may run just once.
  for (const state of ["inviteFail", "inviteSuccess", "close", "inviteSuccess"])
    host.emit("InviteStateChange", { state });
  expect(invited).toHaveBeenCalledOnce();
});

test("ByteDance's audio engine serves as a voice chat", async () => {
  const { host, platform } = on("bytedance");
  const muteConfig = { muteEarphone: false, muteMicrophone: false };
  const heard: unknown[] = [];
  platform.onVoIPChatSpeakersChanged(({ openIdList }) => heard.push(openIdList));
  platform.onVoIPChatInterrupted(() => heard.push("lost"));
  host.script("joinChannel", refuse("busy"));
  const join = () => platform.joinVoIPChat({ groupId: "prod_5", muteConfig });
  // The scripted refusal meets only the first join, which answers with its message; the second
  // goes through.
  expect([await join(), await join()]).toEqual([["joinChannel:fail busy"], [""]]);

  for (const uid of ["ann", "bob"]) host.emit("userJoined", { uid });
  for (const [uid, volume] of [
    ["ann", 25],
    ["me", 90],
    ["bob", 26],
  ])
    host.emit("audioVolumeIndication", { uid, volume });
  host.emit("connectionLost");
  // A volume of 25 does not count as speaking and 26 does. The player's own "me", loud as it is,
  // appears in neither list.
  expect(heard).toEqual([[], ["bob"], "lost"]);

  await platform.updateVoIPChatMuteConfig(muteConfig);
  await platform.updateVoIPChatMuteConfig(muteConfig);
  host.script("muteAllRemoteAudioStream", refuse());
  const [error] = await platform.updateVoIPChatMuteConfig({ muteEarphone: true, muteMicrophone: true });
  // The volume 100 was sent once although the same config was applied twice. In the last update
  // the refused call for the others' sound is reported, and the microphone is still turned down to
  // 0.
  expect([!!error, host.asked("adjustRecordingSignalVolume")]).toEqual([true, [100, 0]]);
});
