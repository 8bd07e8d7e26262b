/*
 * Keeps a list of moving particles and turns them into drawing pieces each time `animate` runs.
 * `play` opens an emission, `emit` turns elapsed time into births, and `born` picks the random
 * values that `move` then plays out over the particle's life. One step ages, removes, emits and
 * moves in that order, so a new particle is already moved in the step of its birth. Emission and
 * flight end separately, and the finish is told only when both are over.
 */
import type { Address } from "../assets/asset";
import { SpriteFrame } from "../assets/pictures";
import { component } from "../core/registry";
import { Pieces, type Piece } from "../draw/pieces";
import { animated } from "./animated";
import { mixColors, multiplyColors } from "./colors";
import { givenAsset } from "./given";
import { EPSILON, mixNumbers } from "./keys";
import { plain, type ParticleStyle, type Range } from "./particleStyle";

/**
 * Life, angle, spin, flutter, size and tint are picked once at birth and stay. `animate` advances
 * the age, `move` the position, the speed and the piece.
 */
interface Particle {
  piece: Piece;
  age: number;
  life: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  angle: number;
  spin: number;
  flutter: number;
  size: number;
  tint: number;
}

/**
 * Sends out small pictures from anywhere in its node's box: `<Particles frame="Common|Texture/coin"
 * style={coins} />`. The node tells "particles-finished" when the last one has gone.
 */
@component("Particles")
export class Particles extends Pieces {
  static override readonly copied = ["frame", "style", "playOnLoad"];

  /** Missing fields take their values from `plain`. */
  style: Partial<ParticleStyle> = {};
  playOnLoad = true;
  pieces: Piece[] = [];

  private frame_: SpriteFrame | null = null;
  private particles: Particle[] = [];
  private emitting = false;
  private time = 0;
  /** Particles that are due but not yet emitted, including fractions. */
  private owed = 0;

  get frame(): SpriteFrame | null {
    return this.frame_;
  }
  set frame(value: SpriteFrame | Address | null) {
    this.frame_ = givenAsset(SpriteFrame, value);
  }

  override onLoad(): void {
    if (this.playOnLoad) this.play();
  }

  override onEnable(): void {
    animated.add(this);
  }

  override onDisable(): void {
    animated.delete(this);
  }

  /** Starts emitting again; particles in flight stay. */
  play(): void {
    this.emitting = true;
    this.time = 0;
    // Replaces what was owed, so a fraction left from the last emission is dropped.
    this.owed = this.full.burst;
  }

  /** Stops emitting; particles in flight stay. */
  stop(): void {
    this.emitting = false;
  }

  animate(dt: number): void {
    // Also keeps "particles-finished" from being told again in each idle step.
    if (!this.emitting && !this.particles.length) return;
    const { full } = this;
    for (const particle of this.particles) particle.age += dt;
    this.particles = this.particles.filter((particle) => particle.age < particle.life);
    if (this.emitting) this.emit(full, dt);
    for (const particle of this.particles) this.move(particle, full, dt);
    this.pieces = this.particles.map((particle) => particle.piece);
    this.redraw();
    if (!this.emitting && !this.particles.length) this.node.emit("particles-finished");
  }

  private get full(): ParticleStyle {
    return { ...plain, ...this.style };
  }

  private emit(style: ParticleStyle, dt: number): void {
    // Only the time left before `seconds` counts: at rate 10, with `seconds` 1, `time` 0.95 and
    // `dt` 0.1, this adds 0.5 and not 1.
    this.owed += style.rate * Math.min(dt, Math.max(0, style.seconds - this.time));
    this.time += dt;
    // EPSILON lets fractions that add up to just below 1 count as a whole particle. Without a
    // frame the debt is still counted down, so no backlog bursts out once a frame is set.
    for (; this.owed + EPSILON >= 1; this.owed--)
      if (this.frame) this.particles.push(this.born(style, this.frame));
    if (this.time >= style.seconds || !style.rate) this.emitting = false;
  }

  private born(style: ParticleStyle, frame: SpriteFrame): Particle {
    const { x, y, width, height } = this.node.box;
    const direction = (pick(style.direction) * Math.PI) / 180;
    const speed = pick(style.speed);
    const { tints, additive } = style;
    // Each particle needs a matrix of its own, since `move` writes into it.
    const matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
    return {
      piece: { frame, matrix, ...sizeOf(frame), color: 0xffffff, alpha: 1, additive },
      age: 0,
      life: pick(style.life),
      x: x + Math.random() * width,
      y: y + Math.random() * height,
      speedX: Math.cos(direction) * speed,
      speedY: Math.sin(direction) * speed,
      angle: pick(style.angle),
      spin: pick(style.spin),
      flutter: pick(style.flutter),
      size: pick(style.size),
      tint: tints[Math.floor(Math.random() * tints.length)] ?? 0xffffff,
    };
  }

  private move(particle: Particle, style: ParticleStyle, dt: number): void {
    const { piece, age, life } = particle;
    // Drag is the share of speed lost in a second, and the power makes it fit any step length:
    // drag 0.75 keeps 0.25 of the speed after one second and 0.5 after half a second.
    const kept = (1 - style.drag) ** dt;
    particle.speedX *= kept;
    particle.speedY = particle.speedY * kept + style.gravity * dt;
    particle.x += particle.speedX * dt;
    particle.y += particle.speedY * dt;
    const progress = age / life;
    const turn = ((particle.angle + particle.spin * age) * Math.PI) / 180;
    const size = particle.size * along(style.sizes, progress, mixNumbers);
    // Squeezes the second axis by a cosine, as if the picture tumbled: at flutter 1 it is flat at
    // age 0.25 and mirrored at full size at age 0.5.
    const up = size * Math.cos(particle.flutter * age * 2 * Math.PI);
    piece.matrix.a = Math.cos(turn) * size;
    piece.matrix.b = Math.sin(turn) * size;
    piece.matrix.c = -Math.sin(turn) * up;
    piece.matrix.d = Math.cos(turn) * up;
    piece.matrix.tx = particle.x;
    piece.matrix.ty = particle.y;
    piece.alpha = along(style.alphas, progress, mixNumbers);
    const color = multiplyColors(particle.tint, along(style.colors, progress, mixColors));
    piece.color = multiplyColors(color, this.node.color);
  }
}

/** The trimmed size. The offset of the trimmed margins is ignored, since particles are small. */
function sizeOf(frame: SpriteFrame): { width: number; height: number } {
  return { width: frame.data.width, height: frame.data.height };
}

function pick(range: Range): number {
  return typeof range === "number" ? range : mixNumbers(range[0], range[1], Math.random());
}

/** Interpolates in a list of evenly spaced values. */
function along(
  values: readonly number[],
  progress: number,
  mix: (from: number, to: number, progress: number) => number,
): number {
  const place = progress * (values.length - 1);
  // Three values at progress 0.75 give place 1.5, so the second and third are mixed half and half.
  // The cap leaves a right neighbour even at progress 1; a single value gives -1 and is returned
  // as it is.
  const index = Math.min(Math.floor(place), values.length - 2);
  return index < 0 ? values[0]! : mix(values[index]!, values[index + 1]!, place - index);
}

declare module "../core/eventTables" {
  interface NodeEvents {
    "particles-finished": [];
  }
}
