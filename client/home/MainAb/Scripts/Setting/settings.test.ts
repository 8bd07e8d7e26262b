/*
 * Plays the settings page in a simulated game: its switches, the binding of a phone, the host's
 * buttons, the real name, customer service and the change of account or server. Host features are
 * replaced by fakes that record their calls or the order of steps. The checks then compare the
 * screen with the server's world and the device's storage.
 */
import { expect, test, vi } from "vitest";
import type { HostSettings } from "client/Scripts/MiniPlatform/hostTypes";
import { Captchas } from "server/features/settings/captchas";
import { LiveStatus } from "server/features/settings/liveStatus";
import { play, type TestGame } from "testing";

const PHONE = "13800001234";

test("switches take effect and last; a refused one goes back", async () => {
  const game = await play();
  await game.open("Setting");
  for (const name of ["music", "shake", "gameState"]) await game.tap(`${name}/switch`);
  // The music must really have stopped and the server must know the new state; moved switches
  // alone would not prove it.
  expect([game.engine.music.clip, game.world.part(LiveStatus).of(game.uid).isHidden]).toEqual([null, true]);

  // Only what was stored outlives the reload, so the later check also covers the two switches that
  // are not tapped again.
  await game.reload();
  await game.open("Setting");
  // The game state is off by now. The refused tap tries to turn it on, so it must end at off, the
  // last `false` below.
  game.faults.plan("/user_api/set_game_state_visible", { refuse: { code: 500, msg: "太挤了" } });
  await game.tap("gameState/switch");
  expect(game.toasts.at(-1)).toBe("太挤了");
  expect(["voice", "music", "shake", "gameState"].map((name) => game.shows(`${name}/on`))).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("a phone is bound with the code that was sent to it", async () => {
  const hostButton = { show: vi.fn(), hide: vi.fn(), destroy: vi.fn() };
  const game = await play({ host: { isWeChat: true, createGameClubButton: () => hostButton } });
  await game.open("Setting");
  // The host's button is made 0.1 seconds after the page loads; before that there is nothing whose
  // `hide` could be counted.
  await game.advance(200);
  await game.tap("绑定手机号");
  expect(hostButton.hide).toHaveBeenCalledOnce();
  // One number is a digit short, the other has eleven characters but a dot among them. Neither may
  // lead to a request.
  for (const wrong of ["1380000123", "1380000.234"]) {
    await game.type("BindPhoneAlert/phone", wrong);
    await game.tap("获取验证码");
    expect([game.toasts.at(-1), game.asked("/login/get_captcha")]).toEqual(["请输入正确的手机号", 0]);
  }
  await game.type("BindPhoneAlert/phone", PHONE);
  await game.tap("获取验证码");
  // A tap during the countdown must do nothing, which the single request counted below confirms.
  await game.tap(/重新获取\d+s/);
  await game.until("获取验证码", { within: 61_000 });
  expect(game.asked("/login/get_captcha")).toBe(1);

  await game.type("BindPhoneAlert/captcha", "0000");
  await game.tap("保存");
  expect(game.toasts.at(-1)).toBe("验证码错误");
  await game.type("BindPhoneAlert/captcha", game.world.part(Captchas).codeOf(PHONE)!);
  await game.tap("保存");
  expect([game.top, game.shows("138****1234"), game.me.privacy_info?.bind_phone]).toEqual([
    "Setting",
    true,
    PHONE,
  ]);
  await game.tap("Setting/close");
  // Shown once when it was laid over the page and once on the return from the dialog, then
  // destroyed with the page.
  expect([hostButton.show.mock.calls.length, hostButton.destroy.mock.calls.length]).toEqual([2, 1]);
});

test("on QQ the host decides who may add the player, and its button keeps clear of dialogs", async () => {
  let isShown = false;
  const button = { show: () => (isShown = true), hide: () => (isShown = false), destroy: vi.fn() };
  const allows = (isAllowed: boolean): HostSettings => ({ authSetting: { "setting.addFriend": isAllowed } });
  const openSetting = vi.fn(async () => allows(true));
  const game = await play();
  const host = {
    isQQ: true,
    getSetting: async () => allows(true),
    openSetting,
    createAddFriendButton: () => button,
  };
  // Defining the properties replaces even accessors without a setter, where a plain assignment
  // would fail.
  Object.defineProperties(game.services.platform, Object.getOwnPropertyDescriptors(host));
  await game.open("Setting");
  await game.until(() => isShown);
  expect([game.shows("addFriend/on"), game.shows("游戏圈")]).toEqual([true, false]);
  // The tap moves the switch, the page moves it back, and the host's answer decides: still on
  // after the first visit, off after the second.
  await game.tap("addFriend/switch");
  expect(game.shows("addFriend/on"), "the player changed nothing on the host's page").toBe(true);
  openSetting.mockResolvedValue(allows(false));
  await game.tap("addFriend/switch");
  expect(game.shows("addFriend/on")).toBe(false);

  // The page hides the button for these two in different ways, directly for the phone and through
  // `hideFor` for the privacy text. Both must bring it back.
  for (const [entry, wayOut] of [
    ["绑定手机号", "BindPhoneAlert/close"],
    ["隐私政策", "Privacy/close"],
  ] as const) {
    await game.tap(entry);
    expect(isShown, entry).toBe(false);
    await game.tap(wayOut);
    expect(isShown, entry).toBe(true);
  }
  await game.tap("Setting/close");
  expect(button.destroy).toHaveBeenCalledOnce();
});

test("a real name is given once, and customer service learns who asks", async () => {
  const openCustomerService = vi.fn();
  const game = await play({
    host: { openCustomerService },
    // Verification is cleared before the game starts, as a verified player would get only a toast
    // instead of the dialog.
    prepare: (world, { uid }) =>
      Object.assign(world.players.get(uid).privacy_info, { is_verified: false, verify_name: "" }),
  });
  await game.open("Setting");
  await game.tap("Setting/realName");
  // Closing the dialog rejects its promise. The page must take that quietly and still show no
  // verified name.
  await game.tap("CertificationAlert/close");
  expect(game.shows(/已实名/)).toBe(false);
  await game.tap("Setting/realName");
  await game.type("姓名：/box", "王小狐");
  await game.type("身份证号：/box", "110101199003071234");
  await game.tap("认证");
  await game.tap("Confirm/confirm");
  // The line now carries the name, and tapping it again must not open the dialog a second time.
  await game.tap("已实名（王小狐）");
  expect([game.toasts.at(-1), game.shows("CertificationAlert")]).toEqual(["您已经实名认证过了~", false]);

  await game.tap("联系客服");
  expect(openCustomerService.mock.calls).toMatchObject([[{ user: { uid: game.uid } }]]);
});

test.each([
  { where: "a browser", isNative: false, before: [] },
  { where: "the native shell", isNative: true, before: ["logoutCustomerService", "exitRoom"] },
])("switching the account in $where forgets the login before it restarts", async ({ isNative, before }) => {
  const steps: string[] = [];
  // Storage is read at the very moment of the restart, so a login removed too late would be
  // recorded as "restart as before".
  const relaunch = () =>
    void steps.push(game.device.storage.has("AuthInfo") ? "restart as before" : "restart");
  const game: TestGame = await play({ host: { relaunch } });
  const { jsBridge } = await import("client/FirstScene/scripts/JsBridge");
  const { voip } = await import("client/Scripts/Utils/Voip2");
  vi.spyOn(jsBridge, "request").mockImplementation(async (method) => (steps.push(method), [null, null]));
  vi.spyOn(voip, "exitRoom").mockImplementation(async () => void steps.push("exitRoom"));
  await game.open("Setting");
  // Changed only after the page has opened, so the start of the game is the same in both cases.
  Object.defineProperty(game.services.platform, "isNative", { value: isNative });
  await game.tap("切换账号");
  expect(steps).toEqual([...before, "restart"]);
});

// The taps are the same for both accounts; only the answer about their powers decides whether the
// row appears.
test.each([
  [10_000_001, false],
  [10_000_099, true],
])("three taps on the version offer the other servers to %i: %s", async (uid, isOffered) => {
  const game = await play({ uid });
  await game.open("Setting");
  await game.tap("Setting/version", { times: 3 });
  expect(game.shows(/切换到/)).toBe(isOffered);
  if (!isOffered) return;
  await game.tap("切换到测试服");
  // The choice is stored as the text "true" and the login is dropped, but the change waits for a
  // restart, as the toast says.
  expect([
    game.toasts.at(-1),
    game.device.storage.get("isDevelop"),
    game.device.storage.has("AuthInfo"),
  ]).toEqual(["请重启游戏", "true", false]);
});

test("after two quick taps that are both refused, the switch stands as before", async () => {
  const game = await play();
  await game.open("Setting");
  // With a delay of one second the second tap falls while the first request is still open. The
  // 2,500 ms below cover both refusals, even one after the other.
  game.faults.plan("/user_api/set_game_state_visible", { refuse: { code: 500, msg: "忙" }, delay: 1000 });
  await game.tap("gameState/switch", { times: 2 });
  await game.advance(2500);
  expect(game.shows("gameState/on")).toBe(true);
});
