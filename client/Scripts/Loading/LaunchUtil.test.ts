/*
 * Checks what `LaunchUtil.onShow` does with a pending share and when it renews the socket
 * connection. Platform, dialogs and socket are replaced, and fake timers move both the share's age
 * and the lock. The lock is static and outlives a test, so each test starts by letting it run out.
 */
import "engine/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { Node, stage, systemEvents } from "engine";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { standIn } from "client/standIn";
import { LaunchUtil } from "./LaunchUtil";

const toast = vi.fn();
const loading = { valid: false };
const connect = vi.spyOn(zozSocket, "connect").mockResolvedValue();

standIn(platform, { setKeepScreenOn: async () => true });
standIn(uiManager, { toast });
provide("loading", loading as Services["loading"]);
// `onShow` returns early while the stage has no scene.
stage.run(new Node("Canvas"));

vi.useFakeTimers();
beforeEach(() => {
  // Past the lock of the show before.
  vi.advanceTimersByTime(2000);
  vi.clearAllMocks();
});

// The limit is 3000 ms: 2500 brings the toast and no event, 3500 the event and no toast.
test.each([
  [2500, 0],
  [3500, 1],
])("a share that took %i ms counts %i times", async (ms, times) => {
  const shared = vi.fn();
  systemEvents.once(CustomMessage.DaylyShare, shared);
  LaunchUtil.shareStartTime = Date.now();
  vi.advanceTimersByTime(ms);
  await LaunchUtil.onShow();
  expect([shared.mock.calls.length, toast.mock.calls.length]).toEqual([times, 1 - times]);
  expect(LaunchUtil.shareStartTime).toBe(0);
});

test("nothing connects while the sign-in runs, for a new player, or twice at once", async () => {
  loading.valid = true;
  await LaunchUtil.onShow();
  loading.valid = false;
  Account.setUserInfo({ uid: 1, is_tyro: true } as Parameters<typeof Account.setUserInfo>[0]);
  await LaunchUtil.onShow();
  expect(connect).not.toHaveBeenCalled();
  Account.setTyro(false);
  // The new player's call took the lock before it turned back; 2000 ms outlast its 1000.
  vi.advanceTimersByTime(2000);
  // The first call takes the lock before its first await, so the second finds it taken.
  await Promise.all([LaunchUtil.onShow(), LaunchUtil.onShow()]);
  expect(connect).toHaveBeenCalledTimes(1);
});
