import type { Rect } from "../core/geometry";
import type { Band } from "../draw/band";
import { clip, grid, join, type Mesh } from "./mesh";

/** How far away a turning card is looked at, in widths of the card. */
const DISTANCE = 2.5;
/** Upright strips that a turning card or a trapezoid is drawn with: textures know no perspective of their own. */
const STRIPS = 12;
/** How much the band of light leans to the right, for each unit upwards. */
const SLANT = 0.35;

/** Corners of a round picture, and how far its edge fades. */
const CORNERS = 48;
const SOFT = 1.5;
/** Shared: the batcher lays a picture out anew when it gets other triangles. */
const discIndices = Array.from({ length: CORNERS }, (_, at) => {
  const [inner, outer] = [1 + at * 2, 2 + at * 2];
  const [nextInner, nextOuter] = [1 + ((at + 1) % CORNERS) * 2, 2 + ((at + 1) % CORNERS) * 2];
  return [0, inner, nextInner, inner, outer, nextOuter, inner, nextOuter, nextInner];
}).flat();
const discAlphas = [1, ...Array.from({ length: CORNERS }, () => [1, 0]).flat()];

/** The ellipse in a box, fading at its edge. */
export function round(uvs: number[], { x, y, width, height }: Rect): Mesh & { alphas: number[] } {
  const [left, top, right, , , bottom] = uvs as [number, number, number, number, number, number];
  const disc: Mesh = { positions: [], uvs: [], indices: discIndices };
  const corner = (across: number, up: number) => {
    disc.positions.push(x + across * width, y + up * height);
    disc.uvs.push(left + across * (right - left), bottom + up * (top - bottom));
  };
  corner(0.5, 0.5);
  const solid = Math.max(0, 1 - (2 * SOFT) / (Math.min(width, height) || 1));
  for (let at = 0; at < CORNERS; at++) {
    const angle = (at / CORNERS) * 2 * Math.PI;
    const [dx, dy] = [Math.cos(angle) / 2, Math.sin(angle) / 2];
    corner(0.5 + dx * solid, 0.5 + dy * solid);
    corner(0.5 + dx, 0.5 + dy);
  }
  return { ...disc, alphas: discAlphas };
}

/** Whether a card has turned far enough to show its other side. */
export function showsFace(turn: number): boolean {
  return Math.cos((turn * Math.PI) / 180) < 0;
}

/** A card in perspective, turned about its upright axis. */
export function turned(uvs: number[], box: Rect, turn: number): Mesh {
  const angle = ((showsFace(turn) ? turn - 180 : turn) * Math.PI) / 180;
  return strips(uvs, box, (at) => {
    const along = at - 0.5;
    const nearness = DISTANCE / (DISTANCE + along * Math.sin(angle));
    return [0.5 + along * Math.cos(angle) * nearness, nearness];
  });
}

/** A trapezoid: the right edge is shorter by the share `taper`, or the left one where that is below 0. */
export function tapered(uvs: number[], box: Rect, taper: number): Mesh {
  return strips(uvs, box, (at) => [at, 1 - Math.abs(taper) * (taper > 0 ? at : 1 - at)]);
}

/** `edge` says where each upright line of the picture goes and how high it is, all in shares of the box. */
function strips(uvs: number[], box: Rect, edge: (at: number) => [across: number, height: number]): Mesh {
  const [left, top, right, , , bottom] = uvs as [number, number, number, number, number, number];
  const share = Array.from({ length: STRIPS + 1 }, (_, index) => index / STRIPS);
  const us = share.map((at) => left + at * (right - left));
  const mesh = grid(share, us, [0.5, -0.5], [top, bottom]);
  const { positions } = mesh;
  for (let i = 0; i < positions.length; i += 2) {
    const [across, height] = edge(positions[i]!);
    positions[i] = box.x + box.width * across;
    positions[i + 1] = box.y + box.height * (0.5 + positions[i + 1]! * height);
  }
  return mesh;
}

/** The tint of each corner between those of the box's upper and lower edge. */
export function gradient(positions: number[], box: Rect, top: number, bottom: number): number[] {
  const colors: number[] = [];
  for (let i = 1; i < positions.length; i += 2) {
    const share = Math.min(Math.max((positions[i]! - box.y) / (box.height || 1), 0), 1);
    const part = (shift: number) => {
      const low = (bottom >> shift) & 0xff;
      return Math.round(low + (((top >> shift) & 0xff) - low) * share) << shift;
    };
    colors.push(part(16) | part(8) | part(0));
  }
  return colors;
}

/** The part of a picture that the band of light covers, brightest in its middle; null beside the picture. */
export function band(
  mesh: Mesh,
  box: Rect,
  { bandAt, bandWidth }: Band,
): (Mesh & { alphas: number[] }) | null {
  if (bandAt <= -1) return null;
  const half = (bandWidth * box.width) / 2;
  const lean = (SLANT * box.height) / 2;
  const middle = box.x + bandAt * box.width;
  if (middle + half + lean <= box.x || middle - half - lean >= box.x + box.width) return null;
  const y = box.y + box.height / 2;
  const halves = [middle - half, middle].map((from) =>
    clip(mesh, [
      { x: from, y, dx: -SLANT, dy: -1 },
      { x: from + half, y, dx: SLANT, dy: 1 },
    ]),
  );
  const lit = join(halves);
  const alphas: number[] = [];
  for (let i = 0; i < lit.positions.length; i += 2) {
    const off = lit.positions[i]! - SLANT * (lit.positions[i + 1]! - y) - middle;
    alphas.push(Math.max(0, 1 - Math.abs(off) / half));
  }
  return lit.indices.length ? { ...lit, alphas } : null;
}
