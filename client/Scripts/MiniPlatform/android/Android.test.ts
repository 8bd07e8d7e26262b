/*
 * Plays the game through the Android adapter against a simulated native shell and checks both
 * directions of the bridge: what the game requests, and what it does with messages that the shell
 * delivers. A test bends the shell through `methods`, which replaces what a request does, or
 * through `habits.answers`, which makes answers late, repeated, empty or absent. Waits of minutes
 * pass through `game.advance`. The shell must be a global before the game starts, and its list of
 * faults must be empty after each test.
 */
import { zipSync } from "fflate";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { bytesOf } from "engine/portable";
import { AdType } from "client/Scripts/Service/Constant";
import { stageRoom } from "server/features/party/testing";
import { tokenFor } from "server/sign";
import { play } from "testing";
import { SimulatedShell, WRITABLE } from "testing/hosts/SimulatedShell";

const UID = 10_000_001;
/**
 * Builds a shell method that rejects with these words. They can reach the player as they are, as
 * "没有网络" does below; without any, the game shows a message of its own.
 */
const refuse =
  (words = "") =>
  () =>
    Promise.reject(new Error(words));
let shell: SimulatedShell;

beforeEach(() => {
  shell = new SimulatedShell(UID);
  // Stubbing `MessageHandler` as undefined makes vitest remember the name, so `unstubAllGlobals`
  // also takes away whatever is assigned to it during a test.
  vi.stubGlobal("NativeShell", shell).stubGlobal("MessageHandler", undefined);
});

afterEach(() => {
  // Before the check, so that the globals are restored even when it fails.
  vi.unstubAllGlobals();
  expect(shell.faults).toEqual([]);
});

/** Without a page there is no manifest to read, so the game goes on with the files that it has. */
async function inApp() {
  // Anew for each start, as all other modules are.
  vi.doMock("../adapter", () => import("../adapter.android"));
  // `doMock` acts only on imports that come after it, so the game must start second.
  const game = await play();
  return { game, platform: game.services.platform };
}

test("the shell signs the player in, takes his money, and asks the client things", async () => {
  const { game, platform } = await inApp();
  expect(shell.requests[0]).toEqual({
    methodName: "login",
    params: { touristLogin: false, token: "" },
    callback: "0",
  });
  expect(game.online).toBe(true);

  const { BuyHandler } = await import("client/Scripts/Utils/BuyHandler");
  // Only the first payment is refused. After that the bare mock returns undefined, and an answer
  // without a value still counts as paid: hence `[false, true]` and a single toast.
  shell.methods["pay"] = vi.fn().mockImplementationOnce(refuse());
  const answers = [];
  for (let tries = 0; tries < 2; tries++) {
    const isPaid = BuyHandler.tryBuy(1001);
    await game.tap("支付宝");
    answers.push(await game.finish(isPaid));
    await game.closePopups();
    await game.advance(600);
  }
  expect([answers, game.toasts]).toEqual([[false, true], ["操作失败，请重试"]]);
  // The goods id was passed as a number; the adapter turns it into the string.
  expect(shell.asked("pay")[0]).toEqual({ goodsId: "1001", type: 1, token: tokenFor(UID) });

  const network = vi.fn();
  platform.onNetworkStatusChange(network);
  (await import("client/Scripts/CustomerService/inShell")).offerCustomerService();
  // Text that is not JSON must be dropped without disturbing the requests that follow.
  shell.deliver("MessageHandler.onRequest", "no message");
  shell.deliver("MessageHandler.onResponse", "no message");
  // "constructor" is a name that plain objects inherit, so a careless lookup of handlers would
  // find it. Of the four requests only the last two are answered.
  for (const name of ["constructor", "networkStatusChanged", "ping", "customerServiceGetUserInfo"])
    shell.ask(name, { status: 0 }, "7");
  await game.settle();
  expect(network.mock.calls).toEqual([[{ isConnected: false }]]);
  expect(shell.answers).toMatchObject([
    { code: 200, message: "Pong", callback: "7" },
    { params: { data: { uid: UID } } },
  ]);

  // An answer that does not grant is no error of the shell, so the adapter supplies the words
  // "Permission denied". A failed check, on the next line, reads as nothing granted.
  shell.methods["requestPermission"] = () => ({ granted: false });
  shell.methods["checkPermission"] = refuse("忙");
  await expect(platform.authorize("record")).rejects.toThrow("Permission denied");
  expect(await platform.getSetting()).toEqual({
    authSetting: { "scope.record": false, "scope.camera": false },
  });
});

test("a start without a network asks, and goes on when there is one", async () => {
  vi.doMock("../adapter", () => import("../adapter.android"));
  const login = shell.methods["login"]!;
  shell.methods["login"] = refuse("没有网络");
  const game = await play({ upTo: "first" });
  for (let tries = 0; tries < 2; tries++) {
    await game.until("没有网络");
    await game.tap("Confirm/confirm");
    await game.until("重试");
    // The first retry fails again, which shows that the question can come back. Login works only
    // from the second retry on.
    if (tries) shell.methods["login"] = login;
    await game.tap("重试");
  }
  await game.until(() => game.top === "TabRoot");
});

test("answers that come late, twice, without a value or never do not keep the player out", async () => {
  shell.habits.answers = {
    login: { afterMs: 4000, times: 2 },
    getAppInfo: { times: 0 },
    checkPermission: { isEmpty: true },
  };
  const { game, platform } = await inApp();
  expect(game.online).toBe(true);
  // `getAppInfo` is never answered, so these are the adapter's fallbacks.
  expect(await game.finish(Promise.resolve(platform.getEnvInfo()))).toEqual({ isDev: false, version: "" });
});

test("an unanswered payment blocks no other, and one that succeeds late is told and counted", async () => {
  const { game } = await inApp();
  const { BuyHandler } = await import("client/Scripts/Utils/BuyHandler");
  const { Account } = await import("client/Scripts/Store/Account");
  const buy = async () => {
    await game.advance(600);
    // The promise is wrapped in an object because an async function that returned it bare would
    // wait for it, and `buy` would not end before the payment did.
    return { isPaid: BuyHandler.tryBuy(1001) };
  };
  const credited = async (afterMs: number) => {
    // Lets the late answer arrive, adds the 60 diamonds on the server's side, then gives the
    // client 30 seconds to notice. True means that its own count has caught up.
    await game.advance(afterMs);
    game.me.diamond += 60;
    await game.advance(30_000);
    return Account.getDiamond() === game.me.diamond;
  };

  shell.habits.answers["pay"] = { afterMs: 20_000 };
  const first = await buy();
  await game.tap("支付宝");
  await game.tap("支付宝");
  await game.tap("PayAlert/close");
  // Two taps make one request, and closing the chooser ends the purchase as unpaid although the
  // answer is still to come.
  expect([await game.finish(first.isPaid), shell.asked("pay").length]).toEqual([false, 1]);

  shell.habits.answers["pay"] = { times: 2 };
  const second = await buy();
  await game.tap("支付宝");
  expect([await game.finish(second.isPaid), game.toasts]).toEqual([true, []]);
  // The toast belongs to the first purchase, whose answer took 20 seconds. The second was answered
  // twice and has raised none.
  expect([await credited(5000), game.toasts]).toEqual([true, ["支付成功，商品即将到账"]]);

  // The chooser is still open when the answer comes, long after nobody expects one.
  shell.habits.answers["pay"] = { afterMs: 600_000 };
  const third = await buy();
  await game.tap("微信支付");
  // Half of the 600 seconds. By now the purchase has ended as unpaid; `credited` passes the other
  // half and the success arrives late.
  await game.advance(300_000);
  expect(await game.finish(third.isPaid)).toBe(false);
  expect([await credited(300_000), game.shows("PayAlert")]).toEqual([true, false]);
  expect(game.toasts.slice(1)).toEqual(["还没有收到结果，请稍后查看", "支付成功，商品即将到账"]);
});

test("a reward comes only from its own command, and only to the video that earned it", async () => {
  const { game } = await inApp();
  const { RewardVideo } = await import("client/Scripts/Utils/RewardVideo");
  const tell = (command: string, watched: boolean) =>
    shell.deliver("AndroidAdSdkComponent.onNative", command, String(watched));
  const first = new RewardVideo(AdType.Sign).seeVideo();
  await game.settle();
  // Another command with a value must not settle the video.
  tell("onAdLoaded", false);
  tell("onRewardAdCallback", true);
  // Comes after the first video has its result and before the second starts, so it must change
  // neither.
  tell("onRewardAdCallback", false);
  const second = new RewardVideo(AdType.Task).seeVideo();
  expect(await game.finish(first)).toBe(true);
  tell("onRewardAdCallback", false);
  expect(await game.finish(second)).toBe(false);
  expect(shell.adCommands.slice(-2).map(([command]) => command)).toEqual([
    "showRewardVideoAd",
    "showRewardVideoAd",
  ]);
});

test("a party room's voice runs in the shell", async () => {
  const { game } = await inApp();
  const { gmeUtil } = await import("client/Scripts/Lib/gme/GmeUtil");
  const { rid } = stageRoom(game.world, UID);
  await game.open("Party", { rid });
  await game.until(() => gmeUtil.isInRoom);
  expect(shell.asked("gmeEnterRoom")).toMatchObject([
    { roomId: `prod_party_${rid}`, openId: String(UID), roomType: 1 },
  ]);
  await game.finish(gmeUtil.exitRoom());
  expect([gmeUtil.isInRoom, shell.asked("gmeExitRoom").length]).toEqual([false, 1]);

  await game.finish(gmeUtil.enterRoom("other"));
  // The shell falls silent on leaving. Entering the third room must work all the same, even if
  // `exitRoom` rejects.
  shell.habits.answers = { gmeEnableMic: { times: 0 }, gmeExitRoom: { times: 0 } };
  gmeUtil.enableMic(true);
  await game.finish(gmeUtil.exitRoom().catch(() => undefined));
  await game.advance(10_000);
  await game.finish(gmeUtil.enterRoom("third"));
  expect(gmeUtil.isInRoom).toBe(true);

  shell.habits.answers = {};
  shell.methods["gmeEnterRoom"] = refuse("房间已满");
  expect(await game.finish(gmeUtil.enterRoom("other").catch(String))).toBe("Error: 房间已满");
});

test("an archive is unpacked whole or not at all", async () => {
  const { game, platform } = await inApp();
  const unzip = (entries: Record<string, Uint8Array>, damage = false) => {
    // Level 0 stores the bytes uncompressed, so the damage below hits the content itself.
    const archive = zipSync(entries, { level: 0 });
    // A local zip header has 30 bytes and the name "a.json" 6, so index 36 is the first byte of
    // the content. With one bit flipped it no longer matches its checksum.
    if (damage) archive[36]! ^= 1;
    shell.disk.write(`${WRITABLE}/a.zip`, archive);
    return platform.unzip(`${WRITABLE}/a.zip`, `${WRITABLE}/skin`);
  };
  const content = bytesOf("闪电狐");
  // A path that climbs out of the folder, an absolute path and a damaged entry. The first archive
  // also holds a good file, which must not be left behind.
  const refused = [
    await unzip({ "a.json": content, "../b.json": content }),
    await unzip({ "/b.json": content }),
    await unzip({ "a.json": content }, true),
  ];
  expect([refused, platform.access(`${WRITABLE}/skin`)]).toEqual([[false, false, false], false]);
  expect([
    await unzip({}),
    await unzip({ "sub/": new Uint8Array(), "sub/a.json": content, "run.js": content }),
  ]).toEqual([true, true]);
  // "run.js" is left out without failing the archive: only `sub` is there.
  expect([platform.readDir(`${WRITABLE}/skin`), platform.readUserFile("/skin/sub/a.json")]).toEqual([
    [`${WRITABLE}/skin/sub`],
    "闪电狐",
  ]);
  // `sub/a.json` is already a file and cannot serve as a folder.
  expect(await unzip({ "sub/a.json/b.json": content })).toBe(false);

  const download = (path: string) =>
    game.finish(platform.downloadFile(`http://localhost:5173/files/${path}`));
  expect([await download("avatar/fox.png"), await download("nothing")]).toEqual([
    { statusCode: 200, tempFilePath: `${WRITABLE}/temp_download/fox.png` },
    null,
  ]);
});

test("web pages get their values encoded", async () => {
  const { game } = await inApp();
  const show = vi.spyOn(game.services.uiUtil, "showWebView");
  const { WebUtil } = await import("client/Scripts/Utils/WebUtil");
  // Put into the address unencoded, this value would add a second `uid` and lose its "#".
  WebUtil.goReport("7&uid=8#");
  WebUtil.goContactUs("充值&退款");
  const [report, contact] = show.mock.calls.map(([url]) => new URL(url).searchParams);
  expect(Object.fromEntries(report!)).toEqual({ uid: String(UID), sid: tokenFor(UID), target: "7&uid=8#" });
  expect(JSON.parse(contact!.get("data")!)).toMatchObject({ uid: UID, title: "充值&退款" });
});
