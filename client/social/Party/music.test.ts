/*
 * Checks the party's music from the tap to the loudspeaker: what the server's `Jukebox` holds,
 * what the screens show and what the device is told to play. `listen` replaces the device's player
 * for songs and reports those still running, so a test can compare sound and queue at any moment.
 * The tests cover the owner, who steers, and visitors, who follow along and are refused by both
 * the client and the server when they overstep.
 */
import { expect, test, vi } from "vitest";
import { BOTS } from "server/bots";
import { Jukebox } from "server/features/music/jukebox";
import { songOf } from "server/features/music/songs";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play, type Game } from "testing";
import type { PartyMusicCtrl } from "./Scripts/Music/PartyMusicCtrl";

const [SEASIDE, LULLABY, FISH] = [songOf("seaside"), songOf("lullaby"), songOf("fishDance")];
const CARD = "PartyMusicWidget/card";

/** Answers what song the device plays: where it began, in seconds, and how loud it is. */
function listen(game: Game) {
  const host = game.engine.host();
  // Bound before the spy goes in; taken afterwards it would be the spy itself, and other sounds
  // would call it without end.
  const playSound = host.playSound.bind(host);
  const heard = new Set<{ song: string; from: number; volume: number }>();
  vi.spyOn(host, "playSound").mockImplementation((sound, options) => {
    const song = /song\/(\w+)/.exec(String(sound.source))?.[1];
    // Sounds that are not songs go on to the real host and are not recorded.
    if (!song) return playSound(sound, options);
    const track = { song, from: Math.round(options.from ?? 0), volume: options.volume };
    heard.add(track);
    // A stopped track leaves the set, while `pause` and `resume` do nothing. A song that was
    // merely paused would therefore still count as heard.
    return {
      stop: () => heard.delete(track),
      setVolume: (volume) => (track.volume = volume),
      pause() {},
      resume() {},
    };
  });
  // The array is new at each call but holds the live tracks, so a later volume change shows in one
  // taken earlier.
  return () => [...heard];
}

/**
 * The label with the song's name sits directly in its row, whose other buttons are then found
 * through the parent.
 */
const rowOf = (game: Game, { songName }: { songName: string }) => game.find(songName, { in: "list" }).parent!;
/**
 * In playing order, with the present song first.
 */
const queueOf = ({ info }: Jukebox) => info.songArray.map(({ songId }) => songId);

test("an owner switches music on, fills the queue, steers it, and hears just that", async () => {
  const game = await play();
  const heard = listen(game);
  const room = stageRoom(game.world, game.uid);
  const jukebox = room.part(Jukebox);
  await game.open("Party", { rid: room.rid });
  await game.tap("Footer/setting");
  await game.tap("音乐");
  await game.until(SEASIDE.songName);
  expect([game.shows("controls"), game.shows("songs/badge"), game.texts(CARD)]).toEqual([
    false,
    false,
    ["暂无歌曲"],
  ]);
  // The first song starts at once and the other two wait, so a single track is heard.
  for (const song of [SEASIDE, LULLABY, FISH]) await game.tap("点歌", { in: rowOf(game, song) });
  expect(heard()).toEqual([{ song: "seaside", from: 0, volume: 0.5 }]);

  await game.advance(10_000);
  await game.tap("controls/play");
  // The position is read while paused; the minute that follows must move neither the bar nor the
  // place where the song resumes.
  const paused = jukebox.info.playDurationMs!;
  await game.advance(60_000);
  expect(heard()).toEqual([]);
  const { progressBar } = game.component<PartyMusicCtrl>("PartyMusicCtrl");
  expect(progressBar.fillRange).toBeCloseTo(paused / SEASIDE.durationMs);
  await game.tap("controls/play");
  expect(heard()).toMatchObject([{ from: Math.round(paused / 1000) }]);

  await game.tap("controls/volume");
  // The drag lasts 600 ms, yet a single request may go out. Volume 100 on the server is 1 on the
  // device.
  await game.drag("slider/knob", { by: { y: 150 }, ms: 600 });
  await game.advance(300);
  expect([game.asked("tmproom.ChangeVolumeRsp"), jukebox.info.volume, heard()[0]!.volume]).toEqual([
    1, 100, 1,
  ]);
  await game.tap("volumeMask");

  await game.tap("songs/badge");
  await game.tap("top", { in: rowOf(game, FISH) });
  // Plays out what was left of the first song. The one moved to the top follows, and the finished
  // one goes to the end of the queue.
  await game.advance(SEASIDE.durationMs - paused);
  expect([queueOf(jukebox), heard()]).toMatchObject([
    ["fishDance", "lullaby", "seaside"],
    [{ song: "fishDance" }],
  ]);
  // This song is playing, so its removal also has to start the next one, which is then first in
  // the list.
  await game.tap("delete", { in: rowOf(game, FISH) });
  await game.tap("确定");
  await game.advance(500);
  expect([game.texts("queue/title"), game.texts("queue/list")]).toEqual([
    ["已点", "2"],
    [LULLABY, SEASIDE].flatMap(({ songName, singerName }) => [songName, singerName]),
  ]);

  // Two taps pass through random play to repeating one song.
  await game.tap("controls/mode");
  await game.tap("controls/mode");
  expect(game.toasts.slice(-2)).toEqual(["已切换至随机播放", "已切换至单曲循环"]);
  // After a full length the same song is heard again, whereas the tap on next below still moves
  // on.
  await game.advance(LULLABY.durationMs);
  expect(heard()).toMatchObject([{ song: "lullaby" }]);
  await game.tap("controls/next");
  expect(heard()).toMatchObject([{ song: "seaside" }]);

  room.toggleMusicWidget(false);
  await game.settle();
  // The engine's own music has its full volume back once the room's songs are off.
  expect([heard(), game.shows(CARD), game.engine.music.volume]).toEqual([[], false, 1]);
});

test("a visitor joins the bots' song midway, hears it in the bubble, after a cut and a reload, and not outside", async () => {
  const game = await play();
  // Assigned again after the reload, because the first spy belongs to the host from before it.
  let heard = listen(game);
  const room = game.world
    .part(Rooms)
    .list()
    .find(({ isMusicWidgetOpen }) => isMusicWidgetOpen)!;
  const jukebox = room.part(Jukebox);
  // A function, since the first song of the queue changes during the test.
  const playing = () => ({ song: queueOf(jukebox)[0] });
  // The song runs for 12 seconds before the visitor enters, so his device must not start it from
  // the beginning.
  await game.advance(12_000);
  await game.open("Party", { rid: room.rid });
  await game.until(() => heard().length > 0);
  expect(heard()).toMatchObject([playing()]);
  expect(heard()[0]!.from).toBeGreaterThanOrEqual(12);

  // The room has silenced the home page's music, so there is none to resume.
  game.expectError(/resume bgm failed/);
  game.hide();
  await game.advance(8000);
  await game.show();
  await game.settle();
  // After the break the song goes on where the server is by now and not where the device left off;
  // 1.5 seconds of difference are allowed.
  expect(Math.abs(heard()[0]!.from * 1000 - jukebox.info.playDurationMs!)).toBeLessThan(1500);

  await game.advance(1500);
  // This mutes the song for the visitor alone: the track goes on at volume 0, and the second tap
  // brings it back.
  await game.tap("ear_open");
  expect(heard()).toMatchObject([{ volume: 0 }]);
  await game.advance(300);
  await game.tap("ear_open");
  await game.tap("icon_back");
  await game.cut();
  // The song changes while the client is cut off and shows only the bubble, so it has to learn of
  // it on reconnecting.
  jukebox.next(room.owner);
  await game.mend();
  await game.until(() => heard()[0]?.song === playing().song);
  expect(heard()).toMatchObject([{ volume: 0.5 }]);

  // Emptied so that the wait after the reload cannot be met by a song played before it.
  game.device.sounds.length = 0;
  await game.reload();
  await game.until(() => game.device.sounds.some((url) => url.includes(`song/${playing().song}`)));
  heard = listen(game);
  // The running song started before the new spy was in place, so another one is needed to be heard
  // by it.
  jukebox.next(room.owner);
  await game.until(() => heard().length > 0);
  room.leave(game.uid, "tmproom.PushKickUser");
  await game.settle();
  expect(heard()).toEqual([]);
});

test("a visitor may search and keep favourites, order only from a seat, and steer nothing", async () => {
  const game = await play();
  const room = stageRoom(game.world, BOTS[0]!);
  room.toggleMusicWidget(true);
  const jukebox = room.part(Jukebox);
  // `queueOf` gives a list of its own, so removing songs does not disturb the loop.
  for (const songId of queueOf(jukebox)) jukebox.remove(room.owner, songId);
  jukebox.choose(room.owner, SEASIDE.songId);
  await game.open("Party", { rid: room.rid });
  await game.tap(CARD);

  await game.tap("点歌", { in: rowOf(game, FISH) });
  // The label of an ordered song doubles as its delete button, and this song was ordered by the
  // owner.
  await game.tap("已点", { in: rowOf(game, SEASIDE) });
  expect(game.toasts.slice(-2)).toEqual(["仅麦上用户可点歌", "非房主仅可删除自己点的歌"]);
  for (const control of ["play", "next", "volume", "mode"]) await game.tap(`controls/${control}`);
  expect(game.toasts.slice(-4)).toEqual(Array(4).fill("仅房主可操作"));
  room.sit(game.uid, 1);
  await game.tap("点歌", { in: rowOf(game, FISH) });
  // Standing up takes away the right to order, not the right to remove one's own song.
  room.stand(game.uid);
  await game.tap("已点", { in: rowOf(game, FISH) });
  await game.tap("确定");
  // One answer for two attempts: the client turned the first one down without asking the server.
  expect([queueOf(jukebox), game.asked("tmproom.RemoveSongRsp")]).toEqual([["seaside"], 1]);

  for (const song of [SEASIDE, FISH]) await game.tap("fav", { in: rowOf(game, song) });
  // The answer to the first search comes 2 seconds late, after that of the second, and must not
  // replace the newer result.
  game.faults.plan("tmproom.SearchSongRsp", { delay: 2000, times: 1 });
  await game.type("songs/search", "小");
  await game.type("songs/search", "月亮");
  await game.advance(2500);
  expect(game.texts("songs/list")).toEqual([LULLABY.songName, LULLABY.singerName, "点歌"]);
  await game.tap("收藏");
  // Taking the heart away removes the row from the open favourites at once.
  await game.tap("fav", { in: rowOf(game, FISH) });
  expect(game.texts("songs/list")).toEqual([SEASIDE.songName, SEASIDE.singerName, "已点"]);

  // Bob sends the requests without any screen, so these refusals come from the server itself.
  const bob = await game.other(10_000_002);
  bob.rid = room.rid;
  await bob.ask("tmproom.EnterRoomReq", {});
  await expect(bob.ask("tmproom.NextSongReq", {})).rejects.toThrow("只有房主");
  await expect(bob.ask("tmproom.ChooseSongReq", { songId: "rain" })).rejects.toThrow("仅麦上");
  await expect(bob.ask("tmproom.RemoveSongReq", { songId: "seaside" })).rejects.toThrow("自己点的歌");
});

test("what another owner plays is heard and shown, and a song without a length keeps its bar empty", async () => {
  const game = await play();
  const heard = listen(game);
  const bob = await game.other(10_000_002);
  const room = stageRoom(game.world, bob.uid);
  bob.rid = room.rid;
  await game.open("Party", { rid: room.rid });
  await bob.ask("tmproom.OpenMusicWidgetReq", { isOpen: true });
  for (const { songId } of [SEASIDE, FISH]) await bob.ask("tmproom.ChooseSongReq", { songId });
  await game.tap(CARD);
  expect(heard()).toMatchObject([{ song: "seaside" }]);
  await bob.ask("tmproom.NextSongReq", {});
  // 20 on the server becomes 0.2 on the device.
  await bob.ask("tmproom.ChangeVolumeReq", { volume: 20 });
  await game.settle();
  expect([heard(), game.texts("controls")[0]]).toMatchObject([
    [{ song: "fishDance", volume: 0.2 }],
    FISH.songName,
  ]);
  await bob.ask("tmproom.PauseSongReq", { isPause: true });
  await game.settle();
  expect(heard()).toEqual([]);

  const { progressBar } = game.component<PartyMusicCtrl>("PartyMusicCtrl");
  const { info } = room.part(Jukebox);
  // Five seconds played of a song with length 0 must not divide by zero and give 0; of a song of 1
  // second they would give 5, and the bar stops at 1.
  for (const [durationMs, share] of [
    [0, 0],
    [1000, 1],
  ] as const) {
    const musicWidget = {
      ...info,
      isPause: false,
      playDurationMs: 5000,
      curSong: { ...LULLABY, durationMs },
    };
    // Pushed straight to the clients, so the server's own queue need not hold a song with such a
    // length.
    room.push("tmproom.PushNextSong", { musicWidget });
    await game.settle();
    expect([game.texts("controls")[0], progressBar.fillRange]).toEqual([LULLABY.songName, share]);
  }
});

test("the songs close when the owner switches the music off", async () => {
  const game = await play();
  const room = stageRoom(game.world, BOTS[0]!);
  room.toggleMusicWidget(true);
  await game.open("Party", { rid: room.rid });
  await game.open("PartyMusic");
  // The page of songs lies over the room at this point, and it has to go without a tap by the
  // visitor.
  room.toggleMusicWidget(false);
  await game.settle();
  expect(game.top).toBe("Party");
});
