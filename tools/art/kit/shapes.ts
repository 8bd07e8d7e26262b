import { ink } from "./palette";

/** SVG markup of the few shapes everything is made of. */
export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  round: number,
  fill: string,
  more = "",
): string {
  const radius = Math.max(0, Math.min(round, width / 2, height / 2));
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;
}

export function circle(x: number, y: number, radius: number, fill: string, more = ""): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;
}

export function path(d: string, fill: string, more = ""): string {
  return `<path d="${d}" fill="${fill}" ${more}/>`;
}

/** Draws with a colour that runs from top to bottom. */
export function shaded(colors: string[], draw: (fill: string) => string): string {
  return gradient(
    "linearGradient",
    `x1="0" y1="0" x2="0" y2="1"`,
    colors.map((color) => [color, 1]),
    draw,
  );
}

/** Draws with a light that fades outwards. */
export function glowing(color: string, strength: number, draw: (fill: string) => string): string {
  const stops: [string, number][] = [1, 0.55, 0.2, 0].map((part) => [color, part * strength]);
  return gradient("radialGradient", "", stops, draw);
}

function gradient(
  kind: string,
  direction: string,
  stops: [string, number][],
  draw: (fill: string) => string,
): string {
  const id = `${kind[0]}${stops.flat().join("")}`.replace(/\W/g, "_");
  const marks = stops.map(
    ([color, opacity], i) =>
      `<stop offset="${i / (stops.length - 1)}" stop-color="${color}" stop-opacity="${opacity}"/>`,
  );
  return `<${kind} id="${id}" ${direction}>${marks.join("")}</${kind}>${draw(`url(#${id})`)}`;
}

/** Puts the dark line around a drawing: the same shapes in one colour, made fatter, lie under it. */
export function outlined(svg: string, line: number, color = ink): string {
  return `<g stroke="${color}" stroke-width="${line * 2}" stroke-linejoin="round" stroke-linecap="round">${svg}</g>${svg}`;
}

/** A star with blunt points, or a burst with many. */
export function starPath(x: number, y: number, outer: number, inner: number, points = 5): string {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i * Math.PI) / points - Math.PI / 2;
    const radius = i % 2 === 0 ? outer : inner;
    return `${(x + Math.cos(angle) * radius).toFixed(1)} ${(y + Math.sin(angle) * radius).toFixed(1)}`;
  });
  return `M${corners.join("L")}Z`;
}

/** A cat's paw, the game's logo. */
export function paw(x: number, y: number, size: number, fill: string, more = ""): string {
  const toes = [
    [-0.36, -0.06, 0.13],
    [-0.14, -0.32, 0.14],
    [0.14, -0.32, 0.14],
    [0.36, -0.06, 0.13],
  ] as const;
  const pad = `M0 -0.08C0.2 -0.08 0.34 0.12 0.3 0.28C0.26 0.42 0.1 0.36 0 0.36C-0.1 0.36 -0.26 0.42 -0.3 0.28C-0.34 0.12 -0.2 -0.08 0 -0.08Z`;
  const shapes = path(pad, fill) + toes.map(([tx, ty, radius]) => circle(tx, ty, radius, fill)).join("");
  return `<g transform="translate(${x} ${y}) scale(${size})" ${more}>${shapes}</g>`;
}
