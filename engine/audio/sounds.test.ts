/*
 * Checks on fake timers that effects report their end when played through but not when stopped,
 * and that music holds one track, apart from the effects, until it is stopped or the host ends it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { host, loadRemote, music, SoundClip, sounds } from "engine";
import { advance } from "engine/testing";

beforeEach(() => void vi.useFakeTimers());

test("effects tell their end in time, those that loop or were stopped never do", async () => {
  const clip = await loadRemote("https://x/tap.mp3", SoundClip);
  const ends: string[] = [];
  const play = (name: string, loop = false) => sounds.play(clip, { loop, onEnd: () => ends.push(name) });
  play("whole");
  const loop = play("loop", true);
  sounds.stop(play("stopped"));
  // Stops 50 ms short of the clip's length; the next 100 ms pass it by 50, so "whole" has ended
  // and the loop plays on.
  await advance(clip.seconds * 1000 - 50);
  expect(ends).toEqual([]);
  await advance(100);
  expect(ends).toEqual(["whole"]);
  expect(sounds.isPlaying(loop)).toBe(true);
  play("late");
  sounds.stopAll();
  await advance(5000);
  expect(ends).toEqual(["whole"]);
  expect(sounds.isPlaying(loop)).toBe(false);
});

test("music is one track, which effects leave alone", async () => {
  const [first, second] = [await loadRemote("a.mp3", SoundClip), await loadRemote("b.mp3", SoundClip)];
  music.play(first);
  music.play(second);
  sounds.stopAll();
  expect(music.clip).toBe(second);
  // Stopping drops the track along with the clip, so `resume` finds nothing to start again.
  music.stop();
  music.resume();
  expect(music.clip).toBeNull();
});

test("music that the host gives up, as during a call, does not count as playing", async () => {
  const playSound = vi.spyOn(host(), "playSound");
  music.play(await loadRemote("https://x/a.mp3", SoundClip));
  playSound.mock.lastCall![1].onEnd();
  expect(music.clip).toBeNull();
});
