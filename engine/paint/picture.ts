import type { Batch, Batcher, BatchableMeshElement } from "pixi.js";
import type { Mesh } from "./mesh";
import type { Surface } from "./surface";
import type { SpriteFrame } from "../assets/pictures";
import type { Rect } from "../core/geometry";
import { Texture } from "pixi.js";
import { textureOf } from "./textures";

const QUAD = [0, 1, 2, 0, 2, 3];

/** How the pixels of a picture come on screen; combined by adding up. */
export const Ink = {
  plain: 0,
  grey: 1,
  /** Only the shape of the picture, filled with its tint. */
  shape: 2,
  /** Lightens what lies below. */
  light: 4,
  /** Pixels that are less than half opaque are not drawn at all: for the shape of a mask. */
  cutOut: 8,
} as const;

/** A textured surface of triangles. Pictures with different textures and inks still share draw calls. */
export class Picture implements BatchableMeshElement {
  texture: Texture = Texture.WHITE;
  /** x, y of each corner in the node's coordinates */
  positions: number[] = [0, 0, 0, 0, 0, 0, 0, 0];
  /** The place of each corner on the texture, 0 to 1 from its upper left */
  uvs: number[] = [0, 0, 1, 0, 1, 1, 0, 1];
  indices: number[] = QUAD;
  /** A tint for each corner, on top of the common one; 0xRRGGBB */
  colors: number[] | null = null;
  /** An opacity for each corner, 0 to 1 */
  alphas: number[] | null = null;
  tint = 0xffffff;
  /** 0 to 1, on top of the node's */
  alpha = 1;
  ink: number = Ink.plain;
  /** While upright, it keeps to whole pixels of the screen: letters would blur between them. */
  crisp = false;

  /** The surface that draws this picture. */
  surface!: Surface;
  private laid: { corners: number; indices: number[] } | null = null;
  readonly batcherName = "pictures";
  readonly topology = "triangle-list";
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  get indexSize(): number {
    return this.indices.length;
  }

  get attributeSize(): number {
    return this.positions.length / 2;
  }

  get isEmpty(): boolean {
    return this.indices.length === 0;
  }

  get blendMode() {
    return this.surface.groupBlendMode;
  }

  /** Since the buffers were laid out, it got more corners, other triangles, or a texture that is not at hand. */
  get outgrown(): boolean {
    const { laid } = this;
    return (
      laid?.corners !== this.positions.length ||
      laid.indices !== this.indices ||
      !(this.isEmpty || this._batcher.checkAndUpdateTexture(this, this.texture))
    );
  }

  laidOut(): void {
    this.laid = { corners: this.positions.length, indices: this.indices };
  }

  /** One upright rectangle that shows the whole texture. */
  fill({ x, y, width, height }: Rect): this {
    const right = x + width;
    const top = y + height;
    this.positions = [x, top, right, top, right, y, x, y];
    this.indices = QUAD;
    return this;
  }

  /** Takes the texture and the place on it from a frame, trimmed as it is. */
  show(frame: SpriteFrame): this {
    const { x, y, width, height, density } = frame.data;
    const { size } = frame.texture;
    const left = (x * density) / size.width;
    const top = (y * density) / size.height;
    const right = left + (width * density) / size.width;
    const bottom = top + (height * density) / size.height;
    this.texture = textureOf(frame);
    this.uvs = [left, top, right, top, right, bottom, left, bottom];
    return this;
  }

  take({ positions, uvs, indices }: Mesh): this {
    this.positions = positions;
    this.uvs = uvs;
    this.indices = indices;
    return this;
  }
}
