import type { HostSound, PlayingSound, SoundOptions } from "../host";
import { report } from "../core/report";

let context: AudioContext | null = null;

/** Browsers keep a page silent until it is touched, and some silence it again while it is away. */
function output(): AudioContext {
  if (context) return context;
  const made = (context = new AudioContext());
  const wake = () => {
    if (made.state === "running" || document.hidden) return;
    made.resume().catch((error: unknown) => report(error, "sound"));
  };
  for (const touch of ["pointerdown", "pointerup", "keydown"]) addEventListener(touch, wake, true);
  document.addEventListener("visibilitychange", () => {
    if (!document.hidden) wake();
    else made.suspend().catch((error: unknown) => report(error, "sound"));
  });
  return made;
}

export async function decodeSound(bytes: ArrayBuffer): Promise<HostSound> {
  const buffer = await output().decodeAudioData(bytes);
  return { seconds: buffer.duration, source: buffer };
}

export function playSound(sound: HostSound, options: SoundOptions): PlayingSound {
  const out = output();
  // An effect from before the first touch is not worth hearing later; music begins when it can.
  if (out.state !== "running" && !options.loop) return new Unheard(sound.seconds, options);
  return new Playing(out, sound.source as AudioBuffer, options);
}

class Playing implements PlayingSound {
  private readonly volume: GainNode;
  private source: AudioBufferSourceNode | null = null;
  /** By the context's clock; while paused, how far the sound has come. */
  private begun = 0;
  private stopped = false;

  constructor(
    private readonly out: AudioContext,
    private readonly buffer: AudioBuffer,
    private readonly options: SoundOptions,
  ) {
    this.volume = out.createGain();
    this.volume.connect(out.destination);
    this.setVolume(options.volume);
    this.resume();
  }

  setVolume(volume: number): void {
    this.volume.gain.value = volume;
  }

  resume(): void {
    if (this.source || this.stopped) return;
    const source = (this.source = this.out.createBufferSource());
    source.buffer = this.buffer;
    source.loop = this.options.loop;
    source.connect(this.volume);
    source.addEventListener("ended", () => {
      // It also "ends" when it is paused or stopped.
      if (this.source !== source) return;
      this.stop();
      this.options.onEnd();
    });
    source.start(0, this.begun % this.buffer.duration);
    this.begun = this.out.currentTime - this.begun;
  }

  pause(): void {
    if (!this.source) return;
    this.begun = this.out.currentTime - this.begun;
    this.silence();
  }

  stop(): void {
    this.stopped = true;
    this.silence();
    this.volume.disconnect();
  }

  private silence(): void {
    this.source?.stop();
    this.source?.disconnect();
    this.source = null;
  }
}

/** Ends when it would have. */
class Unheard implements PlayingSound {
  private readonly timer: ReturnType<typeof setTimeout>;

  constructor(seconds: number, options: SoundOptions) {
    this.timer = setTimeout(() => options.onEnd(), seconds * 1000);
  }

  stop(): void {
    clearTimeout(this.timer);
  }
  pause(): void {}
  resume(): void {}
  setVolume(): void {}
}
