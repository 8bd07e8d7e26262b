import {
  component,
  multiply,
  Pieces,
  transform,
  type Matrix,
  type Piece,
  type Point,
  type NodeEvent,
} from "engine";
import { placeOf, type SVGAConfig } from "./animation";

interface SVGAOptions {
  /** Rounds to play; 0 goes on for ever. */
  loop?: number;
  /** The layer whose corners "svga-frame-update" reports. */
  dispatchImageKey?: string;
  destroyAfterStop?: boolean;
  onComplete?: (() => void) | null;
}

/** The corners of a layer on screen, with "svga-frame-update". */
export interface SVGAFrameUpdate {
  imageKey: string;
  lb: Point;
  rb: Point;
  lt: Point;
  rt: Point;
}

/**
 * Plays a vector animation, its canvas on the middle of the node. For each new frame in which the reported layer
 * is there, the node dispatches "svga-frame-update".
 */
@component("SVGARender")
export class SVGARender extends Pieces {
  pieces: Piece[] = [];
  config: SVGAConfig | null = null;
  private options: SVGAOptions = {};
  private playing = false;
  private seconds = 0;
  private shown = -1;

  /** A node with a size is scaled so that the animation gets its width; one without takes the animation's. */
  init(config: SVGAConfig, options: SVGAOptions = {}): void {
    this.unset();
    this.config = config.retain();
    this.options = options;
    this.playing = true;
    const { node } = this;
    const { width, height } = config.file.videoSize;
    if (node.width && node.height) node.scale = node.width / width;
    else node.resize(width, height);
  }

  unset(): void {
    this.config?.release();
    this.config = null;
    this.options = {};
    this.playing = false;
    this.seconds = 0;
    this.shown = -1;
    this.pieces = [];
    this.redraw();
  }

  override update(dt: number): void {
    const { config, options } = this;
    if (!config || !this.playing) return;
    if (this.shown >= 0) this.seconds += dt;
    const { frames, FPS } = config.file;
    const frame = Math.floor(this.seconds * FPS);
    if (options.loop && frame >= options.loop * frames) this.finish();
    else if (frame % frames !== this.shown) this.show(config, frame % frames);
  }

  override onDestroy(): void {
    this.unset();
  }

  /** The last frame stays. */
  private finish(): void {
    const { onComplete, destroyAfterStop } = this.options;
    this.playing = false;
    onComplete?.();
    if (destroyAfterStop) this.node.destroy();
  }

  private show({ file, pictures }: SVGAConfig, frame: number): void {
    this.shown = frame;
    this.pieces = [];
    const { x, y, width, height } = this.node.box;
    for (const { imageKey, frames } of file.sprites) {
      const state = frames[frame];
      if (!state?.alpha) continue;
      const place = placeOf(state, file.videoSize);
      place.tx += x + width / 2;
      place.ty += y + height / 2;
      if (imageKey === (this.options.dispatchImageKey ?? "VipPlayerName")) this.tell(imageKey, place);
      const picture = pictures.get(imageKey);
      if (!picture) continue;
      const matrix = multiply(place, picture.turn);
      const { alpha } = state;
      this.pieces.push({ frame: picture.frame, matrix, width: 1, height: 1, color: 0xffffff, alpha });
    }
    this.redraw();
  }

  private tell(imageKey: string, place: Matrix): void {
    const matrix = multiply(this.node.worldMatrix, place);
    const corner = (x: number, y: number) => transform(matrix, { x, y });
    const update: SVGAFrameUpdate = {
      imageKey,
      lb: corner(-0.5, -0.5),
      rb: corner(0.5, -0.5),
      lt: corner(-0.5, 0.5),
      rt: corner(0.5, 0.5),
    };
    this.node.dispatch("svga-frame-update", update);
  }
}

declare module "engine" {
  interface NodeEvents {
    "svga-frame-update": [NodeEvent<SVGAFrameUpdate>];
  }
}
