import type { Point, Rect } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { baseGridIdList, getNewGridId } from "./rules";

// Board coordinates: from the middle of the board, y upwards. The road runs clockwise from the lower left.

const GRID_PITCH = 116;
/** The middle of the board, below the view's upper edge. */
export const LAYER_OFFSET_Y = -429;
/** Pixels between the pieces on a grid: where there are two, and where there are more. */
const [GAME_ICON_OFFSET_MAX, GAME_ICON_OFFSET_MIN] = [35, 20];
/** Pixels from a base's outer corner to the nearest piece. */
const CORNER_CLEARANCE = 72;

export function getGridPosition(gridId: number): Point {
  const [side, along] = [Math.floor((gridId - 1) / 4), ((gridId - 1) % 4) - 2];
  const cells = [
    [-2, along],
    [along, 2],
    [2, -along],
    [-along, -2],
  ] as const;
  const [column, row] = cells[side] ?? [0, 0];
  return { x: column * GRID_PITCH + 0, y: row * GRID_PITCH + 0 };
}

/** On the right side's grids, bombs and names face the other way. */
export function isRightGrid(gridId: number): boolean {
  return gridId >= 10 && gridId <= 12;
}

/** The y of a bomb in a grid's stack; the index counts from 0. */
export function getGirdZadoOffsetY(index: number): number {
  return -(26 * index + 11);
}

/** The position of a card in the hand; the index counts from 0. */
export function getCardPosition(index: number): Point {
  return { x: 94 * index - 141, y: 0 };
}

type Standing = Pick<tmproom.BCGamer, "uid" | "gridId" | "lastMoveTime">;

/** Where pieces stand: side by side on a grid, the first to arrive furthest ahead, and clear of the bases. */
export const BCRoadConvert = {
  getGamerRoadPosByOffset(gamers: readonly Standing[], { uid, gridId }: Standing): Point {
    const here = gamers
      .filter((one) => one.gridId === gridId)
      .toSorted((a, b) => a.lastMoveTime - b.lastMoveTime);
    const rank = here.findIndex((one) => one.uid === uid);
    if (baseGridIdList.includes(gridId)) return besideBase(gridId, rank);
    const gap = here.length > 2 ? GAME_ICON_OFFSET_MIN : GAME_ICON_OFFSET_MAX;
    return towards(getGridPosition(gridId), gridId, 1, ((here.length - 1) / 2 - rank) * gap);
  },

  /** Where a piece touches down on a grid that it only passes. */
  getGamerRoadPosByFoothold(gridId: number): Point {
    return baseGridIdList.includes(gridId) ? besideBase(gridId, 1) : getGridPosition(gridId);
  },
};

/** Two places on the outer edge that leads on, and two on the one that leads here. */
function besideBase(gridId: number, slot: number): Point {
  const { x, y } = getGridPosition(gridId);
  const corner = { x: x + (Math.sign(x) * GRID_PITCH) / 2, y: y + (Math.sign(y) * GRID_PITCH) / 2 };
  const isFar = slot === 0 || slot === 3;
  return towards(corner, gridId, slot < 2 ? 1 : -1, CORNER_CLEARANCE + (isFar ? GAME_ICON_OFFSET_MAX : 0));
}

/** Moves a point the way that leads from a grid to the next one, or with -1 to the one before. */
function towards(point: Point, gridId: number, direction: number, length: number): Point {
  const [from, to] = [getGridPosition(gridId), getGridPosition(getNewGridId(gridId, direction))];
  return { x: point.x + Math.sign(to.x - from.x) * length, y: point.y + Math.sign(to.y - from.y) * length };
}

/** The top of a hop's arc. */
export function getMoveCenterPos(a: Point, b: Point): Point {
  const [x, y, dx, dy] = [(a.x + b.x) / 2, (a.y + b.y) / 2, b.x - a.x, b.y - a.y];
  if (Math.abs(dx) <= 2) return { x: x + 30, y };
  if (Math.abs(dy) <= 2) return { x, y: y + 30 };
  const length = Math.hypot(dx, dy);
  return { x: x + (dy / length) * 20, y: y - (dx / length) * 20 };
}

const seedRemainder = 233280;

export function getSeedArray(seed: number, count: number): number[] {
  let value = seed;
  return Array.from({ length: count }, () => (value = (9301 * value + 49297) % seedRemainder));
}

/** Where square dice of that size come to lie in a box. The same seed gives the same spots on every screen. */
export function diceSpots(seed: number, count: number, box: Rect, size: number): Point[] {
  const shares = getSeedArray(seed, 2 * count).map((one) => one / seedRemainder);
  const spots: Point[] = [];
  const isFree = ({ x, y }: Point) => spots.every((spot) => Math.hypot(spot.x - x, spot.y - y) >= size);
  for (let die = 0; die < count; die++) {
    const raw = {
      x: box.x + size / 2 + shares[2 * die]! * (box.width - size),
      y: box.y + size / 2 + shares[2 * die + 1]! * (box.height - size),
    };
    spots.push([raw, ...cellsAround(raw, box, size)].find(isFree) ?? raw);
  }
  return spots;
}

/** The middles of the box's cells, ring by ring around the cell of a point. */
function cellsAround(point: Point, box: Rect, size: number): Point[] {
  const [columns, rows] = [Math.floor(box.width / size), Math.floor(box.height / size)];
  const own = { column: Math.floor((point.x - box.x) / size), row: Math.floor((point.y - box.y) / size) };
  return Array.from({ length: columns * rows }, (_, index) => {
    const [column, row] = [Math.floor(index / rows), index % rows];
    const ring = Math.max(Math.abs(column - own.column), Math.abs(row - own.row));
    return { ring, x: box.x + (column + 0.5) * size, y: box.y + (row + 0.5) * size };
  })
    .toSorted((a, b) => a.ring - b.ring)
    .map(({ x, y }) => ({ x, y }));
}
