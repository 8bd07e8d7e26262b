import { expect, test, vi } from "vitest";
import { Captchas } from "server/features/settings/captchas";
import { LiveStatus } from "server/features/settings/liveStatus";
import { play } from "testing";

const PHONE = "13800001234";

test("switches take effect and last; a refused one goes back", async () => {
  const game = await play();
  await game.open("Setting");
  for (const name of ["music", "shake", "gameState"]) await game.tap(`${name}/switch`);
  expect([game.engine.music.clip, game.world.part(LiveStatus).of(game.uid).isHidden]).toEqual([null, true]);

  await game.reload();
  await game.open("Setting");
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
  await game.advance(200);
  await game.tap("绑定手机号");
  expect(hostButton.hide).toHaveBeenCalledOnce();
  for (const wrong of ["1380000123", "1380000.234"]) {
    await game.type("BindPhoneAlert/phone", wrong);
    await game.tap("获取验证码");
    expect([game.toasts.at(-1), game.asked("/login/get_captcha")]).toEqual(["请输入正确的手机号", 0]);
  }
  await game.type("BindPhoneAlert/phone", PHONE);
  await game.tap("获取验证码");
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
  expect([hostButton.show.mock.calls.length, hostButton.destroy.mock.calls.length]).toEqual([2, 1]);
});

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
  expect([
    game.toasts.at(-1),
    game.device.storage.get("isDevelop"),
    game.device.storage.has("AuthInfo"),
  ]).toEqual(["请重启游戏", "true", false]);
});
