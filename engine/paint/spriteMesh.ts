/*
 * Works out where a sprite's picture goes in its node and builds the triangles for it. `meshOf`
 * picks the way by the sprite's kind: nine stretched cells, repeated tiles, or one rectangle cut
 * down to the filled share. Positions are in node units with y up, while texture coordinates run
 * downwards, so rows are listed from the top edge with the top of the texture.
 */
import type { SpriteFrame } from "../assets/pictures";
import type { Point, Rect } from "../core/geometry";
import type { Sprite } from "../draw/sprite";
import { clip, grid, join, type Mesh, type Side } from "./mesh";

/** More repeats than this are a mistake in a size, not a pattern. */
const MOST_TILES = 4096;

/** Where a sprite's picture goes in its node. */
export function boxOf({ sizeMode, node }: Sprite, frame: SpriteFrame): Rect {
  return sizeMode === "trimmed" ? node.box : visibleIn(node.box, frame);
}

/** Where the visible part of a frame goes: margins that were trimmed away keep their place in the box. */
export function visibleIn(box: Rect, { data }: SpriteFrame): Rect {
  const across = box.width / data.rawWidth;
  const up = box.height / data.rawHeight;
  // `trimY` counts from the top but y goes up, so the lower margin is what remains. With a raw
  // height of 100, `trimY` 10, a height of 60 and a box 200 high, y is (100 - 10 - 60) * 2 = 60
  // above the box's lower edge.
  return {
    x: box.x + data.trimX * across,
    y: box.y + (data.rawHeight - data.trimY - data.height) * up,
    width: data.width * across,
    height: data.height * up,
  };
}

/** The triangles of every kind but "simple". `uvs` are the frame's place on its sheet. */
export function meshOf(sprite: Sprite, frame: SpriteFrame, uvs: number[]): Mesh {
  // The corners come as x, y pairs from the upper left round to the lower left, so four of the
  // first six numbers give all edges.
  const [left, top, right, , , bottom] = uvs as [number, number, number, number, number, number];
  const place = { left, top, right, bottom };
  if (sprite.kind === "sliced") return sliced(frame, sprite.node.box, place);
  if (sprite.kind === "tiled") return tiled(frame, sprite.node.box, place);
  const box = boxOf(sprite, frame);
  const whole = grid([box.x, box.x + box.width], [left, right], [box.y + box.height, box.y], [top, bottom]);
  // The filled share is measured on the node's whole box, even if trimmed margins make the picture
  // smaller.
  return filled(whole, sprite, sprite.node.box);
}

interface Place {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

function sliced({ border, data }: SpriteFrame, box: Rect, { left, top, right, bottom }: Place): Mesh {
  const [before, above, after, below] = border;
  // Borders shrink together when the box has no room for them.
  const shrink = Math.min(1, box.width / (before + after || 1), box.height / (above + below || 1));
  // Texture lines use the full borders, even where the drawn ones shrink: borders of 30 and 30 in
  // a box 30 wide are squeezed to 15 each, not cropped.
  const across = (right - left) / data.width;
  const down = (bottom - top) / data.height;
  const farX = box.x + box.width;
  const farY = box.y + box.height;
  return grid(
    [box.x, box.x + before * shrink, farX - after * shrink, farX],
    [left, left + before * across, right - after * across, right],
    [farY, farY - above * shrink, box.y + below * shrink, box.y],
    [top, top + above * down, bottom - below * down, bottom],
  );
}

function tiled({ data }: SpriteFrame, box: Rect, { left, top, right, bottom }: Place): Mesh {
  const tiles: Mesh[] = [];
  // Tiles start at the lower left, and the last ones are cut: a box 250 wide with tiles of 100
  // gets widths 1, 1 and 0.5. A cut row keeps the lower part of the picture.
  for (let y = 0; y < box.height; y += data.height) {
    const height = Math.min(1, (box.height - y) / data.height);
    for (let x = 0; x < box.width && tiles.length < MOST_TILES; x += data.width) {
      const width = Math.min(1, (box.width - x) / data.width);
      tiles.push(
        grid(
          [box.x + x, box.x + x + width * data.width],
          [left, left + width * (right - left)],
          [box.y + y + height * data.height, box.y + y],
          [bottom - height * (bottom - top), bottom],
        ),
      );
    }
  }
  return join(tiles);
}

function filled(mesh: Mesh, { fill, fillStart, fillRange, fillCenter }: Sprite, box: Rect): Mesh {
  // A negative range fills backwards: start 1 and range -0.25 cover 0.75 to 1.
  const from = Math.min(fillStart, fillStart + fillRange);
  const to = Math.max(fillStart, fillStart + fillRange);
  if (fill === "horizontal") {
    // What is kept lies to the left of each line's direction.
    return clip(mesh, [
      { x: box.x + from * box.width, y: 0, dx: 0, dy: -1 },
      { x: box.x + to * box.width, y: 0, dx: 0, dy: 1 },
    ]);
  }
  if (fill === "vertical") {
    return clip(mesh, [
      { x: 0, y: box.y + from * box.height, dx: 1, dy: 0 },
      { x: 0, y: box.y + to * box.height, dx: -1, dy: 0 },
    ]);
  }
  if (to - from >= 1) return mesh;
  const center = { x: box.x + fillCenter.x * box.width, y: box.y + fillCenter.y * box.height };
  // Two lines bound a slice only up to half a turn.
  const slices = Math.ceil((to - from) * 3);
  const step = (to - from) / slices;
  return join(
    Array.from({ length: slices }, (_, index) =>
      clip(mesh, [ray(center, from + index * step, 1), ray(center, from + (index + 1) * step, -1)]),
    ),
  );
}

/**
 * Turns count anticlockwise from the right, so 0.25 points straight up. `way` -1 reverses the line
 * to keep its other side.
 */
function ray({ x, y }: Point, turns: number, way: 1 | -1): Side {
  const angle = turns * 2 * Math.PI;
  return { x, y, dx: way * Math.cos(angle), dy: way * Math.sin(angle) };
}
