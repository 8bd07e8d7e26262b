import { Asset, SpriteFrame, type Matrix, type Point, type Rect, type Size } from "engine";

/** An animation as its file has it: y grows downwards in all of it. */
export interface SVGAFile {
  /** The number of frames in one loop. */
  frames: number;
  FPS: number;
  videoSize: Size;
  /** Lowest first. */
  sprites: { imageKey: string; frames: LayerState[] }[];
  atlasConfig: {
    /** The address of the one picture that holds all others. */
    meta: { image: string };
    /** Where each lies on it: u and v of the lower left, lower right, upper left and upper right corner. */
    vTexCoords: Record<string, number[]>;
  };
}

/** A layer's state in one frame. Without an alpha the layer is not drawn. */
interface LayerState {
  alpha?: number;
  layout?: Partial<Rect>;
  transform?: Partial<Matrix>;
}

interface AtlasPicture {
  frame: SpriteFrame;
  /** From how it lies on the atlas, which may be on its side, to upright. */
  turn: Matrix;
}

/** An animation in memory, together with its pictures. */
export class SVGAConfig extends Asset {
  readonly pictures = new Map<string, AtlasPicture>();

  constructor(
    address: string,
    readonly file: SVGAFile,
    /** The atlas picture; it is released with this animation. */
    private readonly atlas: SpriteFrame,
  ) {
    super(address);
    for (const [key, corners] of Object.entries(file.atlasConfig.vTexCoords)) {
      this.pictures.set(key, cutOut(`${address}#${key}`, atlas, corners));
    }
  }

  protected free(): void {
    for (const { frame } of this.pictures.values()) frame.destroy();
    this.atlas.release();
  }
}

function cutOut(address: string, { texture }: SpriteFrame, corners: number[]): AtlasPicture {
  const us = corners.filter((_, index) => index % 2 === 0);
  const vs = corners.filter((_, index) => index % 2 === 1);
  const [left, top] = [Math.min(...us), Math.min(...vs)];
  const [across, down] = [Math.max(...us) - left, Math.max(...vs) - top];
  const { width: fullWidth, height: fullHeight } = texture.size;
  const [width, height] = [across * fullWidth, down * fullHeight];
  const place = { x: left * fullWidth, y: top * fullHeight, width, height };
  const data = { ...place, rawWidth: width, rawHeight: height, trimX: 0, trimY: 0, sheet: 0, density: 1 };

  const corner = (index: number): Point => ({
    x: (us[index]! - left) / across,
    y: -(vs[index]! - top) / down,
  });
  const [origin, right, up] = [corner(0), corner(1), corner(2)];
  const turn = {
    a: right.x - origin.x,
    b: up.x - origin.x,
    c: right.y - origin.y,
    d: up.y - origin.y,
    tx: 0,
    ty: 0,
  };
  return { frame: new SpriteFrame(address, texture, data), turn };
}

/**
 * Where a layer lies around the middle of the canvas, y upwards: takes the square of side 1 around the origin to
 * the layer's corners.
 */
export function placeOf({ layout, transform }: LayerState, canvas: Size): Matrix {
  const { x = 0, y = 0, width = 0, height = 0 } = layout ?? {};
  const { a = 0, b = 0, c = 0, d = 0, tx = 0, ty = 0 } = transform ?? { a: 1, d: 1 };
  const [middleX, middleY] = [x + width / 2, y + height / 2];
  return {
    a: a * width,
    b: -b * width,
    c: -c * height,
    d: d * height,
    tx: a * middleX + c * middleY + tx - canvas.width / 2,
    ty: canvas.height / 2 - (b * middleX + d * middleY + ty),
  };
}
