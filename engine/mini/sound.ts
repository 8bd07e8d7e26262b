import type { HostSound, PlayingSound, SoundOptions } from "../host";
import { makeReadable } from "./files";
import { AT_ONCE } from "./lanes";
import { runtime } from "./runtime";

interface Playing {
  isMusic: boolean;
  /** The host has stopped it, and does not start it again by itself. */
  interrupted(): void;
  end(): void;
}

/** Oldest first. */
const playing = new Set<Playing>();

/** The host streams what it plays, so only a bundle knows how long a sound is. */
export async function loadSound(url: string, seconds = 0): Promise<HostSound> {
  await makeReadable(url);
  return { seconds, source: url };
}

export function playSound({ source }: HostSound, { loop, volume, from, onEnd }: SoundOptions): PlayingSound {
  makeRoom();
  const audio = runtime().createInnerAudioContext();
  let [isOver, isPaused] = [false, false];
  const unlessOver =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isOver) act(...args);
    };
  // A host allows only a few audio contexts, so each is destroyed when its sound ends.
  const stop = unlessOver(() => {
    isOver = true;
    playing.delete(self);
    audio?.destroy();
  });
  const end = unlessOver(() => {
    stop();
    onEnd();
  });
  const play = unlessOver(() => {
    isPaused = false;
    audio?.play();
  });
  const interrupted = () => {
    if (!loop) end();
    else if (!isPaused) play();
  };
  const self: Playing = { isMusic: loop, interrupted, end };
  playing.add(self);
  if (audio) {
    Object.assign(audio, { src: source as string, loop, volume, ...(from && { startTime: from }) });
    audio.onEnded(end);
    audio.onError((failure) => {
      console.warn(`${source as string} cannot be played`, failure);
      end();
    });
    play();
  } else if (!loop) setTimeout(end);
  return {
    stop,
    pause: unlessOver(() => {
      isPaused = true;
      audio?.pause();
    }),
    resume: play,
    setVolume: unlessOver((next: number) => void (audio && (audio.volume = next))),
  };
}

/** After a call or an alarm nothing plays on by itself. */
export function listenToInterruptions(): void {
  runtime().onAudioInterruptionEnd(() => {
    for (const sound of [...playing]) sound.interrupted();
  });
}

/** One more than the host allows would be silent, so the oldest effect gives way. */
function makeRoom(): void {
  if (playing.size < AT_ONCE) return;
  const oldestFirst = [...playing];
  (oldestFirst.find(({ isMusic }) => !isMusic) ?? oldestFirst[0]!).end();
}
