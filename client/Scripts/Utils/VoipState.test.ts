/*
 * Runs the room names, the stored device choice and the app's hooks against the one shared voip
 * object. Importing VoipSteps matters for its side effect: it registers the handlers that runHooks
 * sets off, and without it nothing would be loaded, stored, disconnected or shut. Time is faked,
 * so connecting takes place only while advance runs.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { storage } from "engine";
import { advance } from "engine/testing";
import { aliLogger } from "client/FirstScene/scripts/AliLogger";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { runHooks } from "client/Scripts/hooks";
import { voiceForTest } from "client/Scripts/Lib/gme/testing";
import { gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { DeviceState, voip, type VoiceWishes } from "./Voip2";
import { genVoipRid, getVoipSceneFromVoipRid, VoipScene, VoipStore, voipState } from "./VoipState";
import "./VoipSteps";

const { On, Off } = DeviceState;
const { Party, Game } = VoipScene;
vi.spyOn(aliLogger, "log").mockReturnValue();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("rooms of the two environments and of the two scenes never meet", () => {
  const rids = [false, true].flatMap((dev) => {
    Enviroment.dev = dev;
    return [genVoipRid(7, Party), genVoipRid(7, Game)];
  });
  // The flag is global, so it goes back before the later tests make their rids. The scenes below
  // are thus read from dev rids while the environment is prod: the rid alone decides.
  Enviroment.dev = false;
  expect(rids).toEqual(["prod_party_7", "prod_game_7", "dev_party_7", "dev_game_7"]);
  expect(rids.map(getVoipSceneFromVoipRid)).toEqual([Party, Game, Party, Game]);
});

test("the next run starts with the player's choice, not with a ban", () => {
  voiceForTest();
  runHooks("started");
  // A second start loads again and hands voip the same record function, which must not disturb
  // what is stored.
  runHooks("started");
  const rid = genVoipRid(7, Party);
  voip.joinRoom(rid, On, Off);
  // A ban also reaches the store's listener, but that one writes isMicOn and ignores
  // isMicDisabled, so the microphone stays stored as On.
  voip.micDisabled(rid);

  // A new store knows only the defaults until it loads, so this reads what really went into
  // storage. Game was never joined and keeps microphone off, speaker on.
  const nextRun = new VoipStore();
  nextRun.loadFromStorage();
  expect([nextRun.get(Party), nextRun.get(Game)]).toEqual([
    { mic: On, ear: Off },
    { mic: Off, ear: On },
  ]);
  // Unreadable storage brings back the defaults in the store that loads it; voipState keeps its
  // own map in memory.
  storage.set(StorageType.VoIPState, "{broken");
  nextRun.loadFromStorage();
  expect(nextRun.get(Party)).toEqual({ mic: Off, ear: On });
  expect(voipState.get(Party)).toEqual({ mic: On, ear: Off });
});

test("voice goes and comes back with the app, and ends with the sign-in", async () => {
  voiceForTest();
  gmeUtil.gmeInit();
  let state!: VoiceWishes;
  voip.onStateChange((now) => (state = now));
  const rid = genVoipRid(7, Party);
  voip.joinRoom(rid, On, On);
  voip.micEnable(rid);
  await advance(1100);
  expect(voip.isConnected(rid)).toBe(true);

  // Gives, a good second after the app is shown: connected, microphone banned, speaker disabled.
  const show = async (voiceAllowed: boolean) => {
    runHooks("appShown", voiceAllowed);
    await advance(1100);
    return [voip.isConnected(rid), state.isMicDisabled, state.isEarDisabled];
  };
  runHooks("appHidden");
  expect(state.isMicOn).toBe(false);
  // The ban comes while the app is hidden. It has to outlast both the refused and the allowed
  // return, until micEnable lifts it.
  voip.micDisabled(rid);
  expect(await show(false)).toEqual([false, true, true]);
  expect(await show(true)).toEqual([true, true, false]);
  voip.micEnable(rid);
  expect(await show(true)).toEqual([true, false, false]);

  runHooks("signedOut");
  await advance(100);
  expect([gmeUtil.isInRoom, voip.getCurrentRid()]).toEqual([false, null]);
});
