/*
 * Checks Voip against the service that voiceForTest supplies, comparing the wishes it publishes
 * with the service calls that follow. Fake timers carry each join past its one-second probation.
 * The cases cover queueing, disabled devices, lost or refused rooms, and an exit during a join.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { advance } from "engine/testing";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { voiceForTest } from "client/Scripts/Lib/gme/testing";
import { DeviceState, Voip, type VoiceWishes } from "./Voip2";

const { On, Off } = DeviceState;
vi.spyOn(aliLogger, "log").mockReturnValue();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function setUp() {
  const service = voiceForTest();
  const voip = new Voip(service.gme);
  // Assigned at once, since onStateChange calls back on subscribing; the getter returned below
  // reads the latest value.
  let state!: VoiceWishes;
  voip.onStateChange((now) => (state = now));
  return { ...service, voip, state: () => state };
}

test("wishes show at once, the service follows in order, and only the newest room is heeded", async () => {
  const { voip, calls, state } = setUp();
  voip.joinRoom("a", On, On);
  expect(state()).toMatchObject({ rid: "a", isMicOn: true, isEarOn: true });
  // Processing starts in a microtask, so nothing has reached the service yet.
  expect(calls).toEqual([]);
  await advance(1100);
  expect(calls).toEqual(["enter a", "mic true", "ear true"]);
  expect(voip.isConnected("a")).toBe(true);

  calls.length = 0;
  voip.joinRoom("b", On, On);
  // Room b is still on probation here, so joining c discards its waiting microphone and speaker
  // steps.
  await advance(500);
  voip.joinRoom("c", Off, On);
  await advance(2000);
  expect(calls).toEqual(["exit a", "enter b", "exit b", "enter c", "mic false", "ear true"]);

  calls.length = 0;
  // These name b while c is open, so all four are skipped. `call` supplies the receiver that
  // exitRoom and toggleEar would otherwise lose.
  for (const say of [voip.exitRoom, voip.micOn, voip.micDisabled, voip.toggleEar]) say.call(voip, "b");
  await advance(100);
  expect([calls, state(), voip.isConnected("c")]).toMatchObject([
    [],
    { rid: "c", isMicDisabled: false },
    true,
  ]);
  voip.exitRoom("c");
  await advance(100);
  expect([calls, state().rid, voip.isConnected("c")]).toEqual([["exit c"], null, false]);
});

test("what was disabled comes back as the player had chosen it", async () => {
  const { voip, calls, tell, state } = setUp();
  voip.joinRoom("a", On, On);
  voip.micDisabled("a");
  voip.earDisabled("a");
  await advance(1100);
  calls.length = 0;
  // A newcomer makes Voip mute the disabled speaker again.
  tell({ code: "REMOTE_USER_JOIN" });
  await advance(0);
  expect(calls).toEqual(["ear false"]);
  voip.micEnable("a");
  voip.earEnable("a");
  await advance(0);
  // MIC_ON is carried out after the ban is lifted, hence true; the enable actions themselves make
  // no service call.
  expect(calls).toEqual(["ear false", "mic true", "ear true"]);
  expect(state()).toEqual({
    rid: "a",
    isMicOn: true,
    isMicDisabled: false,
    isEarOn: true,
    isEarDisabled: false,
  });
});

test("a lost room is entered again on request, a refused one shows both devices disabled", async () => {
  const { voip, calls, tell, state, authSetting, authorize } = setUp();
  voip.joinRoom("a", Off, On);
  await advance(1100);
  tell({ code: "KICKED_OUT" });
  expect(voip.isConnected("a")).toBe(false);
  voip.reconnect();
  await advance(1100);
  expect(voip.isConnected("a")).toBe(true);

  voip.disconnect();
  await advance(100);
  expect([calls.at(-1), state().rid]).toEqual(["exit a", "a"]);
  authSetting["scope.record"] = false;
  authorize.mockRejectedValue(new Error("no"));
  voip.reconnect();
  await advance(1100);
  // The refusal overlays both disabled flags, while the player's speaker choice stays on.
  expect(state()).toMatchObject({ isMicDisabled: true, isEarDisabled: true, isEarOn: true });
  expect(voip.isConnected("a")).toBe(false);
});

test("a room that the player leaves as it opens is left, also when the app comes back meanwhile", async () => {
  const { voip, calls } = setUp();
  voip.joinRoom("a", On, On);
  await advance(500);
  voip.exitRoom("a");
  // The exit has already cleared the wanted room, so reconnect returns without a join that would
  // discard the waiting exit.
  voip.reconnect();
  await advance(1000);
  expect(calls).toEqual(["enter a", "exit a"]);
});
