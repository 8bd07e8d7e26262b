/*
 * Checks when the entry guard offers a repair, using fake timers and a listener that collects the
 * popups it requests. Storage is cleared before each test because a leftover repair flag would
 * change how the guard starts.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { gameEvents, storage } from "engine";
import { advance } from "engine/testing";
import { ECustomPopupEvent, type CustomPopupOptions } from "../UI/events";
import { EFixType } from "./EFixType";
import { EnterGuardMgr } from "./EnterGuardMgr";

const popups: CustomPopupOptions[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  storage.clear();
  popups.length = 0;
  // The array doubles as the listener's target, so `targetOff` can remove it afterwards.
  gameEvents.on(ECustomPopupEvent.SHOW, (options: CustomPopupOptions) => popups.push(options), popups);
});
afterEach(() => {
  gameEvents.targetOff(popups);
  vi.useRealTimers();
});

// After 18 of 30 seconds 12 remain. The 60 seconds under the popup do not count, so the second
// popup comes 12 seconds after the cancel, not 11.
test("the player's own repair popup pauses the count, the time-out's ends it", async () => {
  const guard = new EnterGuardMgr();
  guard.enterGame();
  await advance(18_000);
  guard.showFixConfirm(EFixType.USER_CLICK);
  await advance(60_000);
  popups[0]!.success!({ cancel: true });
  await advance(11_000);
  expect(popups).toHaveLength(1);
  await advance(1000);
  expect(popups).toHaveLength(2);
  popups[1]!.success!({ cancel: true });
  await advance(60_000);
  expect(popups).toHaveLength(2);
});

test("after a repair for a time-out the guard keeps still until the entry succeeds", async () => {
  storage.set("fix_game_flag", String(EFixType.TIME_OUT));
  const guard = new EnterGuardMgr();
  guard.enterGame();
  await advance(60_000);
  expect(popups).toHaveLength(0);
  guard.stopCountDown(true);
  expect(storage.get("fix_game_flag")).toBeFalsy();
});
