/** Whether a property of that name holds a colour: its channels change one by one. */
export function isColor(property: string): boolean {
  return /color$/i.test(property);
}

/** Between two 0xRRGGBB colours, channel by channel. */
export function mixColors(from: number, to: number, progress: number): number {
  let mixed = 0;
  for (const shift of [16, 8, 0]) {
    const a = (from >> shift) & 255;
    const b = (to >> shift) & 255;
    mixed |= Math.min(255, Math.max(0, Math.round(a + (b - a) * progress))) << shift;
  }
  return mixed;
}

/** One colour seen through another, as a tint on a tint. */
export function multiplyColors(a: number, b: number): number {
  if (a === 0xffffff) return b;
  if (b === 0xffffff) return a;
  let product = 0;
  for (const shift of [16, 8, 0]) {
    product |= Math.round((((a >> shift) & 255) * ((b >> shift) & 255)) / 255) << shift;
  }
  return product;
}
