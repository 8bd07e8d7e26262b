import type { Address } from "../../assets/asset";
import type { BoneFollower } from "./boneFollower";
import type { SkeletonEvent } from "./format";
import { SkeletonFiles } from "../../assets/files";
import { multiply } from "../../core/geometry";
import { component } from "../../core/registry";
import { report, reportOnce } from "../../core/report";
import { Pieces, type Piece } from "../../draw/pieces";
import { animated } from "../animated";
import { multiplyColors } from "../colors";
import { givenAsset } from "../given";
import { Bone, placeBones, Slot } from "./bones";
import { Pose } from "./pose";
import { SkeletonData } from "./skeletonData";
import { Playing, Track } from "./track";

export interface PlayOptions {
  loop?: boolean;
  /** Higher tracks override lower ones for the bones and slots that they animate. */
  track?: number;
  /** Seconds to fade over from what the track plays now. */
  mix?: number;
}

/**
 * Plays the animations of a skeleton, its origin on the node's anchor point. The node tells
 * "animation-complete" with name and track, in every round of a loop, and "animation-event" with the event's
 * name, its data and the animation's name.
 */
@component("Skeleton")
export class Skeleton extends Pieces {
  static override readonly copied = ["data", "skin", "animation", "loop", "speed", "mix"];

  skin = "default";
  loop = true;
  /** Negative plays backwards. */
  speed = 1;
  /** Seconds that one animation takes to fade into the next where `play` does not say. */
  mix = 0;
  pieces: readonly Piece[] = [];
  /** Nodes that go with a bone; they enter and leave by themselves. */
  readonly followers = new Set<BoneFollower>();

  private files: SkeletonFiles | null = null;
  private parsed: SkeletonData | null = null;
  private bones: Bone[] = [];
  private slots: Slot[] = [];
  private readonly tracks: Track[] = [];
  private first = "";
  private firstDue = false;

  get data(): SkeletonFiles | null {
    return this.files;
  }
  /** Another skeleton starts at rest, with the component's own `animation`. */
  set data(value: SkeletonFiles | Address | null) {
    const files = givenAsset(SkeletonFiles, value);
    if (files === this.files) return;
    if (this.files) this.clear();
    this.files = files;
    this.parsed = files && parse(files);
    this.bones = this.parsed?.bones.map((bone) => new Bone(bone)) ?? [];
    this.slots = this.parsed?.slots.map((slot) => new Slot(slot)) ?? [];
    this.firstDue = this.first !== "";
    if (this.running) this.show();
  }

  /** What plays from the beginning, in a loop if `loop` says so. */
  get animation(): string {
    return this.first;
  }
  set animation(name: string) {
    this.first = name;
    this.firstDue = name !== "";
  }

  /** In the order of the skeleton's file. */
  get animations(): string[] {
    return [...(this.parsed?.animations.keys() ?? [])];
  }

  /** Seconds that an animation takes at speed 1; 0 for one that does not exist. */
  duration(name: string): number {
    return this.parsed?.animations.get(name)?.duration ?? 0;
  }

  bone(name: string): Bone | null {
    return this.bones.find((bone) => bone.name === name) ?? null;
  }

  slot(name: string): Slot | null {
    return this.slots.find((slot) => slot.name === name) ?? null;
  }

  override onEnable(): void {
    animated.add(this);
    this.show();
  }

  override onDisable(): void {
    animated.delete(this);
  }

  override onDestroy(): void {
    this.clear();
  }

  /**
   * In place of what the track plays. Resolves with true when it first comes to its end, with false when it is
   * stopped before. An animation that does not exist ends on the next frame.
   */
  play(name: string, options: PlayOptions = {}): Promise<boolean> {
    if (!options.track) this.firstDue = false;
    const playing = this.make(name, options);
    this.track(options.track).play(playing);
    return playing.ended;
  }

  /** After what the track plays now: at its end, or at the end of its round. */
  queue(name: string, options: PlayOptions = {}): Promise<boolean> {
    const playing = this.make(name, options);
    this.track(options.track).queue(playing);
    return playing.ended;
  }

  /** Stands on the last frame of an animation, in place of what the track plays. No event is told. */
  showEnd(name: string, track = 0): void {
    if (!track) this.firstDue = false;
    this.track(track).showEnd(name);
    this.show();
  }

  /** Stops one track or all: what they moved is at rest again. */
  clear(track?: number): void {
    if (!track) this.firstDue = false;
    for (const one of track === undefined ? this.tracks : [this.track(track)]) one.clear();
  }

  animate(dt: number): void {
    if (this.firstDue && this.parsed) this.play(this.first, { loop: this.loop });
    for (const track of this.tracks) track.advance(dt * this.speed);
    this.show();
  }

  /** Draws the present moment: only needed where this frame must already show what was changed. */
  show(): void {
    const { parsed } = this;
    if (!parsed) {
      this.pieces = [];
      this.redraw();
      return;
    }
    const rest = Pose.rest(this.bones.length, this.slots.length);
    const pose = this.tracks.reduce((below, track) => track.poseOver(below), rest);
    placeBones(parsed, this.bones, pose);
    this.pieces = this.slots.flatMap((slot, index) => this.pieceOf(parsed, slot, index, pose) ?? []);
    for (const follower of this.followers) follower.follow();
    this.redraw();
  }

  private pieceOf(parsed: SkeletonData, slot: Slot, index: number, pose: Pose): Piece | null {
    const { picture, color, alpha } = pose.slots[index]!;
    const name = picture === undefined ? slot.picture : picture;
    const part = name === null ? null : parsed.picture(this.skin, slot.name, name);
    if (!part || slot.alpha * alpha <= 0) return null;
    return {
      frame: part.frame,
      matrix: multiply(this.bones[parsed.slots[index]!.on]!.matrix, part.matrix),
      width: part.width,
      height: part.height,
      color: multiplyColors(multiplyColors(slot.color, color), this.node.color),
      alpha: slot.alpha * alpha,
      additive: slot.additive,
    };
  }

  private make(name: string, { loop = false, mix = this.mix }: PlayOptions): Playing {
    const playing = new Playing(name, loop, mix);
    if (!this.valid) playing.settle(false);
    return playing;
  }

  private track(index = 0): Track {
    // A node that never was in a scene ends without `onDestroy`.
    if (!this.tracks.length) this.node.whenGone(() => this.clear());
    while (this.tracks.length <= index) this.tracks.push(this.newTrack(this.tracks.length));
    return this.tracks[index]!;
  }

  private newTrack(index: number): Track {
    return new Track({
      find: (name) => {
        const animation = this.parsed?.animations.get(name);
        if (!animation) reportOnce(new Error(`No animation is called "${name}"`), this.node.path);
        return animation ?? null;
      },
      completed: (name) => this.node.emit("animation-complete", name, index),
      passed: ([, event, data]: SkeletonEvent, name) => this.node.emit("animation-event", event, data, name),
    });
  }
}

/** Files from a server may be anything: what does not fit together is reported, and nothing is drawn. */
function parse(files: SkeletonFiles): SkeletonData | null {
  try {
    return SkeletonData.of(files);
  } catch (error) {
    report(error, `skeleton ${files.address}`);
    return null;
  }
}

declare module "../../core/eventTables" {
  interface NodeEvents {
    "animation-complete": [animation: string, track: number];
    "animation-event": [event: string, data: unknown, animation: string];
  }
}
