/*
 * Plays the host's part of a video decoder, to check that `ImageComp`s with one address share it
 * and that it closes after the last of them.
 */
import { advance } from "engine/testing";
import { expect, test, vi } from "vitest";
import { Node, Sprite, stage } from "engine";
import { installHost, type VideoListener } from "engine/host";
import { plainHost } from "engine/plainHost";
import { ImageComp } from "./ImageComp";

const CLIP = "http://files.test/wave.mp4";

test("avatars with the same video share one silent decoder, which loops, rests and ends with them", async () => {
  vi.useFakeTimers();
  // These four mocks go into every decoder that is opened, so their counts cover all decoders
  // together.
  const decoder = { play: vi.fn(), pause: vi.fn(), refresh: vi.fn(), close: vi.fn() };
  const openVideo = vi.fn((_url: string, _listener: VideoListener, _silent?: boolean) => ({
    ...decoder,
    image: { source: null, width: 8, height: 8 },
  }));
  installHost({ ...plainHost, openVideo });
  const page = new Node("Canvas");
  stage.run(page);
  const avatar = () => {
    const node = new Node("avatar");
    page.append(node);
    node.add(ImageComp).render(CLIP);
    return node;
  };

  const first = avatar();
  const [, listener, silent] = openVideo.mock.calls[0]!;
  listener.ready();
  // The second avatar comes after `ready`, so it has to join a decoder that is already running.
  const second = avatar();
  await advance(50);
  expect([openVideo.mock.calls.length, silent]).toEqual([1, true]);
  expect(second.need(Sprite).frame).not.toBeNull();
  expect(second.need(Sprite).frame).toBe(first.need(Sprite).frame);

  first.destroy();
  // The avatar that opened the video is gone, yet the end of the clip must lead to another `play`
  // for the one that is left.
  listener.ended();
  await advance(50);
  expect(decoder.play).toHaveBeenCalledTimes(2);
  second.active = false;
  await advance(50);
  expect(decoder.pause).toHaveBeenCalled();
  expect(decoder.close).not.toHaveBeenCalled();

  second.destroy();
  await advance(50);
  expect(decoder.close).toHaveBeenCalledTimes(1);
  // A closed decoder is not kept: the same address opens a new one.
  avatar();
  expect(openVideo).toHaveBeenCalledTimes(2);
});
