import type { SoundClip } from "../assets/files";
import { reportOnce } from "../core/report";
import { host, type PlayingSound } from "../host";

export interface EffectOptions {
  loop?: boolean;
  /** 0 to 1 */
  volume?: number;
  /** Called when the sound has played to its end, not when it is stopped. */
  onEnd?: () => void;
}

/** Plays sound effects, any number at once. */
class Sounds {
  private readonly playing = new Map<number, PlayingSound>();
  private lastId = 0;

  /** Answers the id to stop it by. */
  play(clip: SoundClip, { loop = false, volume = 1, onEnd }: EffectOptions = {}): number {
    const id = ++this.lastId;
    if (!clip.sound) {
      reportOnce(new Error(`Played after it was released: ${clip.address}`), "sounds");
      return id;
    }
    const ended = () => {
      if (this.playing.delete(id)) onEnd?.();
    };
    this.playing.set(id, host().playSound(clip.sound, { loop, volume, onEnd: ended }));
    return id;
  }

  isPlaying(id: number): boolean {
    return this.playing.has(id);
  }

  setVolume(id: number, volume: number): void {
    this.playing.get(id)?.setVolume(volume);
  }

  stop(id: number): void {
    const sound = this.playing.get(id);
    this.playing.delete(id);
    sound?.stop();
  }

  stopAll(): void {
    for (const id of [...this.playing.keys()]) this.stop(id);
  }
}

/** Plays one track at a time, over and over. */
export class Music {
  /** What plays or is paused. */
  clip: SoundClip | null = null;
  private track: PlayingSound | null = null;
  private volume_ = 1;

  /** Replaces the current track; the same clip starts again. `from` is in seconds. */
  play(clip: SoundClip, from = 0): void {
    this.stop();
    if (!clip.sound) return;
    this.clip = clip;
    // Only a host that cannot play it ends a track. It may begin anew then.
    const onEnd = () => this.stop();
    this.track = host().playSound(clip.sound, { loop: true, volume: this.volume_, from, onEnd });
  }

  pause(): void {
    this.track?.pause();
  }

  resume(): void {
    this.track?.resume();
  }

  stop(): void {
    this.track?.stop();
    this.track = null;
    this.clip = null;
  }

  get volume(): number {
    return this.volume_;
  }

  set volume(value: number) {
    this.volume_ = value;
    this.track?.setVolume(value);
  }
}

export const sounds = new Sounds();
/** The track in the background. */
export const music = new Music();
