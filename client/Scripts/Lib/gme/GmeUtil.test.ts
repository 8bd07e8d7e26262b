/*
 * Runs GmeUtil through overlapping entries and exits, silent engines, permissions, logs and
 * speaker reports, on fake time. `voiceForTest` gives an instance together with its controls:
 * `calls` shows what the engine was asked, and `tell` passes in an event as the engine would. Many
 * tests start a call without awaiting it, move the clock with `advance` and then look at what
 * `watch` has noted, because the outcome depends on how calls overlap.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { advance } from "engine/testing";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { standIn } from "client/standIn";
import { EventType, GmeUtil } from "./GmeUtil";
import { miniVoice } from "./gme-mini";
import { LocalVoice } from "./LocalVoice";
import { SIGNATURE, voiceForTest } from "./testing";

/**
 * One spy for the whole file, so its calls pile up from test to test until they are cleared.
 */
const log = vi.spyOn(aliLogger, "log").mockReturnValue();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** How it ended, or "waiting". */
function watch(work: Promise<void>): { result: string } {
  const watched = { result: "waiting" };
  // Handling the rejection here also keeps a cancelled entry from surfacing as an unhandled one.
  work.then(
    () => (watched.result = "done"),
    (error: Error) => (watched.result = error.message),
  );
  return watched;
}

test("the latest wish wins, and the player is in one room at a time", async () => {
  const { gme, calls } = voiceForTest();
  const early = watch(gme.enterRoom("a"));
  const entry = watch(gme.enterRoom("b"));
  // Up to where the service has been asked, but has not answered.
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
  // The entry to "a" finds a newer operation number after its waits and stops before it reaches
  // the engine. Only "b" is asked for.
  expect([early.result, entry.result, calls]).toEqual(["GME enterRoom cancelled", "waiting", ["enter b"]]);

  // The engine already has the request for "b", so that room must be left before "c" can be
  // entered.
  const next = watch(gme.enterRoom("c"));
  await advance(100);
  expect([entry.result, next.result]).toEqual(["GME enterRoom cancelled", "done"]);
  expect(calls).toEqual(["enter b", "exit b", "enter c"]);
  expect(gme).toMatchObject({ isInRoom: true, roomID: "c" });

  // Both exits and the entry to "d" wait for the same exit, so the engine is asked to leave "c"
  // only once.
  const exits = [watch(gme.exitRoom()), watch(gme.exitRoom())];
  const last = watch(gme.enterRoom("d"));
  await advance(100);
  expect([...exits, last].map(({ result }) => result)).toEqual(["done", "done", "done"]);
  expect(calls.slice(3)).toEqual(["exit c", "enter d"]);
});

test("a service that does not answer is given up after ten seconds", async () => {
  const { gme, create, tell } = voiceForTest();
  class Silent extends LocalVoice {
    override enterRoom(): void {}
    override exitRoom(): void {}
  }
  // The engine is created anew on each entry, so replacing the factory is enough to get the silent
  // one.
  create.mockImplementation((report) => new Silent(report) as never);
  const entry = watch(gme.enterRoom("a"));
  await advance(9900);
  expect(entry.result).toBe("waiting");
  await advance(200);
  expect(entry.result).toBe("GME enterRoom timeout");
  // A join that comes after the timeout finds no entry waiting for it and is ignored.
  tell({ code: "LOCAL_JOIN" });
  expect(gme.isInRoom).toBe(false);

  // The engine was asked to enter and has not reported a leave, so the exit still has to go
  // through it, and times out as well.
  const exit = watch(gme.exitRoom());
  await advance(10_100);
  expect(exit.result).toBe("GME exitRoom timeout");
  // The exit that timed out is no longer shared, so this one asks the engine again. It does so
  // before its first wait, which is why the event on the next line already finds it.
  const retried = watch(gme.exitRoom());
  tell({ code: "LOCAL_LEAVE" });
  await advance(0);
  expect([retried.result, gme.roomID]).toEqual(["done", ""]);
});

test("a host without its voice service can be signed in at", async () => {
  voiceForTest();
  const gme = new GmeUtil(() => {
    throw new Error("no such class");
  });
  // The factory's error is caught and logged here; the lack of an engine shows only when a room is
  // entered.
  gme.gmeInit();
  await expect(gme.enterRoom("a")).rejects.toThrow("GME not initialized");
});

test("the signature is in no log, whoever repeats it", async () => {
  const { gme, tell } = voiceForTest();
  log.mockClear();
  const entry = watch(gme.enterRoom("a"));
  // Lets the join complete first, so that the error event can no longer reject the entry.
  await advance(10);
  tell({ code: "ERROR", data: { message: `bad ${SIGNATURE}` } });
  gme.reportLog("Voip2", "joinFailed", { error: new Error(`bad ${SIGNATURE}`) });
  expect(entry.result).toBe("done");
  const lines = log.mock.calls.flatMap(([, record]) => JSON.stringify(record));
  expect(lines.filter((line) => line.includes("bad [redacted]"))).toHaveLength(2);
  // The log lines are JSON, so the signature is looked for as JSON would write it, without the
  // surrounding quotes.
  expect(lines.join()).not.toContain(JSON.stringify(SIGNATURE).slice(1, -1));
});

test("what is missing is asked for, with one explanation on a device", async () => {
  const { gme, authSetting, authorize, confirm } = voiceForTest();
  const refused = vi.fn();
  gme.on(EventType.PERMISSION_CHANGE, refused);
  authSetting["scope.camera"] = false;
  // Only the first request is refused; the second attempt below succeeds without a second
  // explanation.
  authorize.mockRejectedValueOnce(new Error("no"));
  await expect(gme.enterRoom("a")).rejects.toEqual({ error: "no_permission" });
  expect(refused.mock.calls).toEqual([[false]]);
  expect(await gme.checkAndReqPermission()).toBe(true);
  expect(authorize.mock.calls).toEqual([["camera"], ["camera"]]);
  expect(confirm).toHaveBeenCalledOnce();
});

test("the join callback runs once, and only for a room that lasts a second", async () => {
  const { gme } = voiceForTest();
  const joined: string[] = [];
  gme.joinRoomCallback = () => joined.push(gme.roomID);
  // "a" is left after 900 ms, so its timer finds a newer operation. "b" lasts beyond the second
  // and uses up the callback, which leaves none for "c".
  for (const [rid, stay] of Object.entries({ a: 900, b: 1100, c: 1100 })) {
    gme.enterRoom(rid);
    await advance(stay);
  }
  expect(joined).toEqual(["b"]);
});

test("over the mini-game script the speaker flag is inverted, and a change of network loses the room", async () => {
  const { gme, create, authSetting } = voiceForTest();
  const enableSpeaker = vi.fn();
  class GME {
    enableSpeaker = enableSpeaker;
    private tell = (_event: object) => {};
    setTMGDelegate = (handler: (event: object) => void) => (this.tell = handler);
    enterRoom = () => setTimeout(() => this.tell({ code: "LOCAL_JOIN" }));
  }
  create.mockImplementation(miniVoice({ GME: GME as never }) as never);
  const listeners = new Set<(status: { isConnected: boolean }) => void>();
  // GmeUtil listens for network changes only where `isTencent` is set, and it subscribes in
  // `gmeInit`, so this has to come before that call.
  standIn(platform, {
    isTencent: true,
    getSetting: async () => ({ authSetting }),
    offNetworkStatusChange() {},
    onNetworkStatusChange: (listener) => void listeners.add(listener),
  });
  gme.gmeInit();
  gme.enterRoom("a");
  await advance(100);
  gme.enableSpeaker(true);
  expect([gme.isInRoom, enableSpeaker.mock.calls]).toEqual([true, [[false]]]);

  const lost = vi.fn();
  gme.on(EventType.ROOM_DISCONNECTED, lost);
  // Being connected makes no difference: the change itself ends the room.
  for (const listener of listeners) listener({ isConnected: true });
  expect([gme.isInRoom, lost.mock.calls]).toMatchObject([false, [[{ code: "NETWORK_CHANGED" }]]]);
});

test("one speaker a second is marked", async () => {
  const { gme, tell } = voiceForTest();
  const uploadSpeakerChange = vi.spyOn(SocketParty, "uploadSpeakerChange").mockResolvedValue({} as never);
  gme.enterRoom("a");
  await advance(100);
  const speak = (userVolumes: Record<string, number>) =>
    tell({ code: "REMOTE_AUDIO_VOLUME_UPDATE", data: { userVolumes } });
  // 7 is silent and skipped, 8 is reported, and 9 falls within the same second and is dropped. So
  // is the 50 at 900 ms; the 60 at 1000 ms goes out.
  speak({ 7: 0, 8: 30, 9: 40 });
  await advance(900);
  speak({ 9: 50 });
  await advance(100);
  // An event may also name a single speaker in `userID` and `volume`; the uid is reported as a
  // number either way.
  tell({ code: "REMOTE_AUDIO_VOLUME_UPDATE", data: { userID: "9", volume: 60 } });
  expect(uploadSpeakerChange.mock.calls).toEqual([
    [{ speakerUid: 8, volume: 30 }],
    [{ speakerUid: 9, volume: 60 }],
  ]);
});
