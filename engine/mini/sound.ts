import type { HostSound, PlayingSound, SoundOptions } from "../host";
import { makeReadable } from "./files";
import { runtime } from "./runtime";

/** The host streams what it plays, so only a bundle knows how long a sound is. */
export async function loadSound(url: string, seconds = 0): Promise<HostSound> {
  await makeReadable(url);
  return { seconds, source: url };
}

export function playSound({ source }: HostSound, { loop, volume, from, onEnd }: SoundOptions): PlayingSound {
  const audio = Object.assign(runtime().createInnerAudioContext(), { src: source as string, loop, volume });
  if (from) audio.startTime = from;
  let isOver = false;
  const unlessOver =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isOver) act(...args);
    };
  // A host allows only a few audio contexts, so each is destroyed when its sound ends.
  const stop = unlessOver(() => {
    isOver = true;
    audio.destroy();
  });
  const end = unlessOver(() => {
    stop();
    onEnd();
  });
  audio.onEnded(end);
  audio.onError((failure) => {
    console.warn(`${source as string} cannot be played`, failure);
    end();
  });
  audio.play();
  return {
    stop,
    pause: unlessOver(() => audio.pause()),
    resume: unlessOver(() => audio.play()),
    setVolume: unlessOver((next: number) => void (audio.volume = next)),
  };
}
