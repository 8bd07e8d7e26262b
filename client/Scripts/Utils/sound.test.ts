/*
 * Checks how effects and music behave when requests overlap, are stopped midway or meet a changed
 * setting. The host's two sound functions are spied on, so the tests can tell loading from
 * playing, and `heard` names the current track. All tests share one account and one player, which
 * are reset before each.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { gameEvents, host, music } from "engine";
import "engine/testing";
import { Account } from "client/Scripts/Store/Account";
import { AudioName, EAudioBgmName, RodUroAudioList, VEzevAudioName } from "./AudioName";
import { AudioUtil } from "./AudioUtil";
import { BgmMgr } from "./BgmMgr";

const { MainBgm, GameBgm, RodUroBgm } = EAudioBgmName;
/**
 * The spies still call through, so sounds really load and play on the testing host.
 */
const fetched = vi.spyOn(host(), "loadSound");
const played = vi.spyOn(host(), "playSound");
const fileOf = (url: string) => url.split("/").at(-1);
const heard = () => fileOf(music.clip?.address ?? "");

function set(setting: { isOpenVoice?: boolean; isOpenMusic?: boolean }): void {
  Account.setUserSetting({ ...Account.getUserSetting(), ...setting });
}

// The counts are cleared last, so that nothing the reset sets off is counted.
beforeEach(() => {
  set({ isOpenVoice: true, isOpenMusic: true });
  AudioUtil.stopAllAudio();
  BgmMgr.stopBgm();
  fetched.mockClear();
  played.mockClear();
});

test("an effect is heard while sound is on or the caller insists, unless it is stopped on its way", async () => {
  await AudioUtil.playAudio(AudioName.Click);
  expect(played).toHaveBeenCalledTimes(1);
  // Not awaited, so that the stop comes while the sound is on its way.
  const late = AudioUtil.playAudio(AudioName.Fail);
  AudioUtil.stopAudio(AudioName.Fail);
  await late;
  const silenced = AudioUtil.playAudio(AudioName.Skip);
  set({ isOpenVoice: false });
  await silenced;
  await AudioUtil.playAudio(AudioName.Click);
  // Still 1: the stopped, the silenced and the refused effect have added nothing.
  expect(played).toHaveBeenCalledTimes(1);
  await AudioUtil.playAudio(AudioName.Click, false, false, true);
  expect(played).toHaveBeenCalledTimes(2);
});

test("games keep their sounds in memory, each its own", async () => {
  await Promise.all([AudioUtil.preloadAudio(VEzevAudioName), AudioUtil.preloadAudio(RodUroAudioList)]);
  // Both lists have a `deal_card`. Releasing one must cost only that one a new load.
  AudioUtil.releaseAudioAssets(RodUroAudioList);
  fetched.mockClear();
  await AudioUtil.playAudio(VEzevAudioName.deal_card);
  expect(fetched).not.toHaveBeenCalled();
  await AudioUtil.playAudio(RodUroAudioList.deal_card);
  expect(fetched).toHaveBeenCalledOnce();
});

test("the track asked for last plays, however long the others take", async () => {
  await BgmMgr.playBgm(MainBgm);
  await BgmMgr.playBgm(MainBgm);
  expect([heard(), played.mock.calls.length]).toEqual(["main_bgm.mp3", 1]);
  await Promise.all([BgmMgr.playBgm(RodUroBgm), BgmMgr.playBgm(GameBgm)]);
  expect(heard()).toBe("game_bgm.mp3");
  await Promise.all([BgmMgr.playBgm(RodUroBgm), BgmMgr.playBgm(GameBgm)]);
  // One start for the main track and one for the game's: the overtaken track never started, and
  // asking again for the current one did not restart it.
  expect([heard(), played.mock.calls.length]).toEqual(["game_bgm.mp3", 2]);
});

test("music stops by its name, also while it loads, and comes back only when its setting allows", async () => {
  BgmMgr.register();
  await BgmMgr.playBgm(GameBgm);
  BgmMgr.stopBgm(MainBgm);
  BgmMgr.stopPartyBgm();
  expect(heard()).toBe("game_bgm.mp3");
  const loading = BgmMgr.playBgm(MainBgm);
  BgmMgr.stopBgm();
  await loading;
  expect(music.clip).toBeNull();

  await BgmMgr.playBgm(GameBgm);
  // Stops the player directly and not through `BgmMgr`, which still has a track to bring back.
  music.stop();
  set({ isOpenMusic: false });
  gameEvents.emit("show");
  await BgmMgr.playBgm(MainBgm);
  expect(music.clip).toBeNull();
  set({ isOpenMusic: true });
  gameEvents.emit("show");
  // The track refused while music was off has not taken the place of the earlier one.
  expect(heard()).toBe("game_bgm.mp3");
});
