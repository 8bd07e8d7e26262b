/** Textured triangles: x, y and place on the texture of each corner. */
export interface Mesh {
  positions: number[];
  uvs: number[];
  indices: number[];
}

/** What lies to the left of a line that runs from a point in a direction. */
export interface Side {
  x: number;
  y: number;
  dx: number;
  dy: number;
}

/** Rectangles side by side: `xs` rightwards, `ys` downwards, each with its place on the texture. */
export function grid(xs: number[], us: number[], ys: number[], vs: number[]): Mesh {
  const mesh: Mesh = { positions: [], uvs: [], indices: [] };
  for (const [row, y] of ys.entries()) {
    for (const [column, x] of xs.entries()) {
      mesh.positions.push(x, y);
      mesh.uvs.push(us[column]!, vs[row]!);
      if (!row || !column) continue;
      const corner = row * xs.length + column;
      const above = corner - xs.length;
      mesh.indices.push(above - 1, above, corner, above - 1, corner, corner - 1);
    }
  }
  return mesh;
}

export function join(meshes: Mesh[]): Mesh {
  const joined: Mesh = { positions: [], uvs: [], indices: [] };
  for (const { positions, uvs, indices } of meshes) {
    const first = joined.positions.length / 2;
    joined.positions.push(...positions);
    joined.uvs.push(...uvs);
    joined.indices.push(...indices.map((index) => index + first));
  }
  return joined;
}

type Corner = readonly [x: number, y: number, u: number, v: number];

/** The part of a mesh that lies on the left of all sides. */
export function clip({ positions, uvs, indices }: Mesh, sides: Side[]): Mesh {
  const part: Mesh = { positions: [], uvs: [], indices: [] };
  const corner = (index: number): Corner => [
    positions[index * 2]!,
    positions[index * 2 + 1]!,
    uvs[index * 2]!,
    uvs[index * 2 + 1]!,
  ];
  for (let i = 0; i < indices.length; i += 3) {
    let corners = [corner(indices[i]!), corner(indices[i + 1]!), corner(indices[i + 2]!)];
    for (const side of sides) corners = keepLeft(corners, side);
    const first = part.positions.length / 2;
    for (const [index, [x, y, u, v]] of corners.entries()) {
      part.positions.push(x, y);
      part.uvs.push(u, v);
      if (index > 1) part.indices.push(first, first + index - 1, first + index);
    }
  }
  return part;
}

function keepLeft(corners: Corner[], side: Side): Corner[] {
  const kept: Corner[] = [];
  for (const [index, to] of corners.entries()) {
    const from = corners.at(index - 1)!;
    const before = leftBy(from, side);
    const after = leftBy(to, side);
    if (before >= 0 !== after >= 0) kept.push(between(from, to, before / (before - after)));
    if (after >= 0) kept.push(to);
  }
  return kept;
}

function leftBy([x, y]: Corner, side: Side): number {
  return side.dx * (y - side.y) - side.dy * (x - side.x);
}

function between(from: Corner, to: Corner, share: number): Corner {
  const at = (index: 0 | 1 | 2 | 3) => from[index] + (to[index] - from[index]) * share;
  return [at(0), at(1), at(2), at(3)];
}
