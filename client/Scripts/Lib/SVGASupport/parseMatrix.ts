type Affine = readonly [a: number, b: number, c: number, d: number, tx: number, ty: number];

/**
 * Splits a layer's transform into its move, turn, skew and scales; angles are in degrees. A mirrored transform has a
 * negative `scaleX`. The player itself applies the transform whole, since these parts are rounded.
 */
export function parseMatrix([a, b, c, d, translateX, translateY]: Affine) {
  const determinant = a * d - b * c;
  const scaleX = (determinant < 0 ? -1 : 1) * Math.hypot(a, b);
  // A layer of no width has no direction.
  const [cos, sin] = scaleX ? [a / scaleX, b / scaleX] : [1, 0];
  const scaleY = cos * d - sin * c;
  return {
    translateX,
    translateY,
    rotate: rounded(degrees(Math.atan2(sin, cos))),
    skew: rounded(degrees(Math.atan2(cos * c + sin * d, scaleY))),
    scaleX: rounded(scaleX),
    scaleY: rounded(scaleY),
  };
}

function degrees(radians: number): number {
  return (radians * 180) / Math.PI;
}

/** To two decimals, halves upwards, and never -0. */
function rounded(value: number): number {
  return Math.round(value * 100) / 100 + 0;
}
