import type { HostSound, PlayingSound, SoundOptions } from "../host";
import { report } from "../core/report";

/** Sounds are decoded long before anything may be heard, and without waking the device's sound. */
const decoder = new OfflineAudioContext(1, 1, 44_100);

let context: AudioContext | null = null;
/** Music that was started before the first touch. */
const waiting = new Set<Playing>();

/** Browsers keep a page silent until it is touched, and some silence it again while it is away. */
function wake(): void {
  if (document.hidden) return;
  context ??= new AudioContext();
  if (context.state !== "running") context.resume().catch((error: unknown) => report(error, "sound"));
  for (const music of waiting) music.connect(context);
  waiting.clear();
}

for (const touch of ["pointerdown", "pointerup", "keydown"]) addEventListener(touch, wake, true);
document.addEventListener("visibilitychange", () => {
  if (!context) return;
  if (document.hidden) context.suspend().catch((error: unknown) => report(error, "sound"));
  else wake();
});

/** Seconds of silence with which a bundle's MP3 begins: 1105 samples of the codec, at 22,050 a second. */
const MP3_LEAD = 1105 / 22_050;

/** `seconds` is the true length of a bundle's sound. */
export async function decodeSound(bytes: ArrayBuffer, seconds?: number): Promise<HostSound> {
  const whole = await decoder.decodeAudioData(bytes);
  const buffer = seconds ? unpadded(whole, seconds) : whole;
  return { seconds: buffer.duration, source: buffer };
}

/** The codec's silence at both ends would delay a click, and leave a gap in music that repeats. */
function unpadded(whole: AudioBuffer, seconds: number): AudioBuffer {
  const { sampleRate } = whole;
  const length = Math.round(seconds * sampleRate);
  const first = Math.max(0, Math.min(Math.round(MP3_LEAD * sampleRate), whole.length - length));
  const buffer = new AudioBuffer({ length, sampleRate });
  buffer.copyToChannel(whole.getChannelData(0).subarray(first, first + length), 0);
  return buffer;
}

export function playSound(sound: HostSound, options: SoundOptions): PlayingSound {
  // An effect from before the first touch, or from a hidden page, is not worth hearing later. Music begins when it can.
  if ((!context || document.hidden) && !options.loop) return new Unheard(sound.seconds, options);
  return new Playing(sound.source as AudioBuffer, options);
}

class Playing implements PlayingSound {
  private out: AudioContext | null = null;
  private volume: GainNode | null = null;
  private source: AudioBufferSourceNode | null = null;
  private loudness: number;
  /** By the context's clock; while paused, how far the sound has come. */
  private begun: number;
  private state: "playing" | "paused" | "stopped" = "playing";

  constructor(
    private readonly buffer: AudioBuffer,
    private readonly options: SoundOptions,
  ) {
    this.loudness = options.volume;
    this.begun = options.from ?? 0;
    if (context) this.connect(context);
    else waiting.add(this);
  }

  connect(out: AudioContext): void {
    this.out = out;
    this.volume = out.createGain();
    this.volume.connect(out.destination);
    this.setVolume(this.loudness);
    if (this.state === "playing") this.begin();
  }

  setVolume(volume: number): void {
    this.loudness = volume;
    if (this.volume) this.volume.gain.value = volume;
  }

  resume(): void {
    if (this.state !== "paused") return;
    this.state = "playing";
    this.begin();
  }

  pause(): void {
    if (this.state !== "playing") return;
    this.state = "paused";
    if (this.out) this.begun = this.out.currentTime - this.begun;
    this.silence();
  }

  stop(): void {
    this.state = "stopped";
    waiting.delete(this);
    this.silence();
    this.volume?.disconnect();
  }

  private begin(): void {
    if (!this.out || !this.volume) return;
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

  private silence(): void {
    this.source?.stop();
    this.source?.disconnect();
    this.source = null;
  }
}

/** A silent stand-in that ends after the sound's duration. */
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
