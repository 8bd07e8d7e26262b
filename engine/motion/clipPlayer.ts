import type { Clip } from "./clip";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { reportOnce } from "../core/report";
import { animated } from "./animated";
import { ClipRun } from "./clip";

interface Playing {
  name: string;
  run: ClipRun;
  over: (finished: boolean) => void;
}

const nothing: Clip = { duration: 0, tracks: {} };

/** Plays clips on its node and the nodes below. The node tells "clip-finished" with the clip's name. */
@component("ClipPlayer")
export class ClipPlayer extends Component {
  static override readonly copied = ["clips", "first", "playOnLoad", "speed"];

  clips: Record<string, Clip> = {};
  /** The clip to play where none is named; the first of all if empty. */
  first = "";
  playOnLoad = false;
  speed = 1;
  private playing: Playing[] = [];
  private hasPlayed = false;

  override onLoad(): void {
    if (this.playOnLoad && !this.playing.length) this.play();
  }

  override onEnable(): void {
    animated.add(this);
  }

  override onDisable(): void {
    animated.delete(this);
  }

  override onDestroy(): void {
    this.stop();
  }

  /** From its start, in place of whatever is playing. Resolves when it is over; true if it came to its end. */
  play(name = this.first || (Object.keys(this.clips)[0] ?? "")): Promise<boolean> {
    this.stop();
    return this.playAlong(name);
  }

  /** Plays the clip in addition to those that are playing. */
  playAlong(name: string): Promise<boolean> {
    if (!this.valid) return Promise.resolve(false);
    // A node that never was in a scene ends without `onDestroy`.
    if (!this.hasPlayed) this.node.whenGone(() => this.stop());
    this.hasPlayed = true;
    this.stop(name);
    const run = new ClipRun(this.find(name), this.node);
    run.show();
    return new Promise((over) => this.playing.push({ name, run, over }));
  }

  /** One clip or all; everything stays where it is. */
  stop(name?: string): void {
    const stopped = this.playing.filter((one) => name === undefined || one.name === name);
    this.playing = this.playing.filter((one) => !stopped.includes(one));
    for (const one of stopped) one.over(false);
  }

  isPlaying(name?: string): boolean {
    return this.playing.some((one) => name === undefined || one.name === name);
  }

  /** Puts everything where the clip has it at that time, without playing it. */
  show(name: string, time: number): void {
    const run = new ClipRun(this.find(name), this.node);
    run.head.time = time;
    run.show();
  }

  animate(dt: number): void {
    for (const one of [...this.playing]) {
      if (!this.playing.includes(one)) continue;
      one.run.advance(dt * this.speed);
      if (!one.run.head.over || !this.playing.includes(one)) continue;
      this.playing.splice(this.playing.indexOf(one), 1);
      one.over(true);
      this.node.emit("clip-finished", one.name);
    }
  }

  /** A missing clip is over at once: whoever waits for its end goes on. */
  private find(name: string): Clip {
    const clip = this.clips[name];
    if (!clip) reportOnce(new Error(`No clip is called "${name}"`), this.node.path);
    return clip ?? nothing;
  }
}

declare module "../core/eventTables" {
  interface NodeEvents {
    "clip-finished": [clip: string];
  }
}
