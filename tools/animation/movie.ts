import type { SVGAFile } from "client/Scripts/Lib/SVGASupport/animation";
import type { Picture } from "tools/art/kit";

/** The middle of a picture, counted from the middle of the canvas, right and down. */
export interface Place {
  x?: number;
  y?: number;
  scale?: number;
  /** Degrees, clockwise. */
  angle?: number;
  /** 0 to 1 */
  alpha?: number;
}

export interface Layer {
  key: string;
  picture: Picture;
  /** By the part of the movie that has passed, 0 to 1. */
  place(time: number): Place;
}

/** Pictures that move, as code: the source of animation files and of videos. */
export interface Movie {
  width: number;
  height: number;
  seconds: number;
  /** Lowest first. Layers of one key share their picture. */
  layers: Layer[];
}

export const FPS = 24;
/** Keeps neighbours on the atlas from bleeding into each other. */
const GAP = 2;

export function frameCount({ seconds }: Movie): number {
  return Math.round(seconds * FPS);
}

/** `image` is the address of the atlas. */
export function animationFile(movie: Movie, image: string): SVGAFile {
  const { width, height, layers } = movie;
  const frames = frameCount(movie);
  const sprites = layers.map(({ key, picture, place }) => ({
    imageKey: key,
    frames: Array.from({ length: frames }, (_, frame) => {
      const { alpha = 1, ...where } = place(frame / frames);
      if (alpha <= 0) return {};
      const layout = { x: 0, y: 0, width: picture.width, height: picture.height };
      return { alpha: round(alpha), layout, transform: transform(movie, picture, where) };
    }),
  }));
  const sheet = atlas(movie);
  const vTexCoords = Object.fromEntries(
    sheet.places.map(({ key, picture, x }) => {
      const [left, right] = [x / sheet.width, (x + picture.width) / sheet.width];
      const bottom = picture.height / sheet.height;
      return [key, [left, bottom, right, bottom, left, 0, right, 0]];
    }),
  );
  const atlasConfig = { meta: { image }, vTexCoords };
  return { frames, FPS, videoSize: { width, height }, sprites, atlasConfig };
}

export function atlasSvg(movie: Movie): string {
  const { width, height, places } = atlas(movie);
  const pictures = places.map(({ picture, x }) => `<g transform="translate(${x} 0)">${picture.svg}</g>`);
  return svg(width, height, pictures.join(""));
}

function layersAt(movie: Movie, frame: number): string[] {
  return movie.layers.map(({ picture, place }) => {
    const { alpha = 1, ...where } = place(frame / frameCount(movie));
    const { a, b, c, d, tx, ty } = transform(movie, picture, where);
    return `<g opacity="${alpha}" transform="matrix(${a} ${b} ${c} ${d} ${tx} ${ty})">${picture.svg}</g>`;
  });
}

export function frameSvg(movie: Movie, frame: number): string {
  return svg(movie.width, movie.height, layersAt(movie, frame).join(""));
}

/** One frame, with its opacity as grey to the right of it. */
export function splitFrameSvg(movie: Movie, frame: number): string {
  const { width, height } = movie;
  const drawn = layersAt(movie, frame);
  // Colours are divided by the opacity, which the player multiplies them with again.
  const half = (filter: string, x: number) =>
    `<svg x="${x}" width="${width}" height="${height}"><g filter="url(#${filter})">${drawn.join("")}</g></svg>`;
  const box = `filterUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${height}" color-interpolation-filters="sRGB"`;
  const filters = `<filter id="colors" ${box}><feComponentTransfer><feFuncA type="linear" slope="255"/></feComponentTransfer></filter>
    <filter id="shape" ${box}><feColorMatrix values="0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 0 0 1"/></filter>`;
  const ground = `<rect width="${width * 2}" height="${height}"/>`;
  return svg(width * 2, height, filters + ground + half("colors", 0) + half("shape", width));
}

function atlas({ layers }: Movie) {
  const pictures = new Map(layers.map(({ key, picture }) => [key, picture]));
  let x = 0;
  const places = Array.from(pictures, ([key, picture]) => {
    const place = { key, picture, x };
    x += picture.width + GAP;
    return place;
  });
  return { width: x, height: Math.max(...places.map(({ picture }) => picture.height)), places };
}

function transform(
  { width, height }: Movie,
  picture: Picture,
  { x = 0, y = 0, scale = 1, angle = 0 }: Place,
) {
  const turn = (angle * Math.PI) / 180;
  const [cos, sin] = [Math.cos(turn) * scale, Math.sin(turn) * scale];
  const [middleX, middleY] = [picture.width / 2, picture.height / 2];
  return {
    a: round(cos),
    b: round(sin),
    c: round(-sin),
    d: round(cos),
    tx: round(width / 2 + x - cos * middleX + sin * middleY),
    ty: round(height / 2 + y - sin * middleX - cos * middleY),
  };
}

const round = (value: number) => Math.round(value * 1000) / 1000;

function svg(width: number, height: number, content: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`;
}
