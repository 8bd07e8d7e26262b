import type { Picture } from "./picture";
import { ViewContainer } from "pixi.js";

const none: readonly Picture[] = [];

export interface SoftEdge {
  /** The heights, within the whole picture, at which nothing and everything shows. Null while nothing fades. */
  between(): [none: number, all: number] | null;
}

/** A display object that draws pictures, then its children. */
export class Surface extends ViewContainer {
  override readonly renderPipeId: string = "pictures";
  readonly batched = true;
  /** Added to the ink of each picture. */
  ink = 0;
  /** Where the pictures fade out, if they do. */
  edge: SoftEdge | null = null;
  private pictures_ = none;
  private fresh = false;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  get pictures(): readonly Picture[] {
    return this.pictures_;
  }
  /** Set this again after changing any of the pictures. */
  set pictures(value: readonly Picture[]) {
    const before = this.pictures_;
    if (value.length !== before.length || value.some((picture, index) => picture !== before[index])) {
      this.fresh = true;
      for (const picture of value) picture.surface = this;
    }
    this.pictures_ = value;
    this.onViewUpdate();
  }

  /** True when the buffers no longer have the right room and textures for the pictures. */
  get outgrown(): boolean {
    return this.fresh || this.pictures_.some((picture) => picture.outgrown);
  }

  batchedNow(): void {
    this.fresh = false;
  }

  protected updateBounds(): void {
    const bounds = this._bounds;
    bounds.clear();
    for (const { positions } of this.pictures_) {
      for (let i = 0; i < positions.length; i += 2) {
        const x = positions[i]!;
        const y = positions[i + 1]!;
        bounds.addFrame(x, y, x, y);
      }
    }
  }
}
