/*
 * Draws icons, avatars and avatar frames as PNG from an installed icon set. The path gives the
 * kind and the name; the icon set is parsed once, when the first picture is drawn, and results
 * stay in `drawn` by path. Icons and avatars share one drawing routine, while a frame repeats its
 * icon around a ring.
 */
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { Resvg } from "@resvg/resvg-js";
import { animals } from "tools/art/kit/heads";

interface Icons {
  width: number;
  height: number;
  icons: Record<string, { body: string }>;
}

const GROUNDS = ["#ffd8a8", "#b2f2bb", "#a5d8ff", "#fcc2d7", "#ffec99", "#d0bfff"];

/** These pictures have no text, and looking for the system's fonts takes longer than drawing one. */
const NO_FONTS = { font: { loadSystemFonts: false } };

let icons: Icons | null = null;
const drawn = new Map<string, Buffer | null>();

/** "icon/rose.png" is that icon alone, "avatar/fox.png" stands on a coloured ground, "frame/rose.png" is a wreath. */
export function pictureAt(path: string): Buffer | null {
  const [, kind, name] = /^(icon|avatar|frame)\/([a-z0-9-]+)\.png$/.exec(path) ?? [];
  if (!kind || !name) return null;
  let picture = drawn.get(path);
  // Null is remembered too, for names that the icon set lacks, so only undefined means not tried
  // yet.
  if (picture === undefined) drawn.set(path, (picture = draw(name, kind)));
  return picture;
}

function draw(name: string, kind: string): Buffer | null {
  const file = createRequire(import.meta.url).resolve("@iconify-json/fluent-emoji-flat/icons.json");
  icons ??= JSON.parse(readFileSync(file, "utf8")) as Icons;
  // A plain lookup would also find inherited members, such as `constructor`.
  const icon = Object.hasOwn(icons.icons, name) ? icons.icons[name] : undefined;
  if (!icon) return null;
  if (kind === "frame") return wreath(icon.body, icons.width);
  const onGround = kind === "avatar";
  // Only avatars prefer the kit's own animal heads, scaled to the icon's width. The name must
  // still exist in the icon set, because the check above comes first.
  const head = onGround ? animals[name] : undefined;
  const body = head ? `<g transform="scale(${icons.width / head.width})">${head.svg}</g>` : icon.body;
  const edge = onGround ? 4 : 0;
  const [width, height] = [icons.width + 2 * edge, icons.height + 2 * edge];
  // Taken from the length of the name, so it stays the same after a restart: `fox` has three
  // letters and gets `#fcc2d7`.
  const colour = GROUNDS[name.length % GROUNDS.length];
  const ground = `<rect x="${-edge}" y="${-edge}" width="${width}" height="${height}" fill="${colour}"/>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200"
    viewBox="${-edge} ${-edge} ${width} ${height}">${onGround ? ground : ""}${body}</svg>`;
  return Buffer.from(new Resvg(svg, NO_FONTS).render().asPng());
}

/** For around an avatar, which shows in the middle. */
function wreath(body: string, width: number): Buffer {
  const colour = GROUNDS[body.length % GROUNDS.length];
  const band = `fill="none" stroke="${colour}" stroke-width="6"`;
  const leaves = Array.from({ length: 12 }, (_, leaf) => {
    const size = leaf % 3 ? 12 : 19;
    // SVG applies these from right to left: centre the icon, shrink it, move it out by 40, then
    // turn it into place. Every third leaf is large and reaches 40 + 9.5 = 49.5, just inside the
    // view's edge at 50.
    const place = `rotate(${leaf * 30}) translate(0 -40) scale(${size / width}) translate(${-width / 2} ${-width / 2})`;
    return `<g transform="${place}">${body}</g>`;
  });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="-50 -50 100 100">
    <circle r="40.5" fill="none" stroke="#4a2a1c" stroke-width="8"/><circle r="40.5" ${band}/>${leaves.join("")}</svg>`;
  return Buffer.from(new Resvg(svg, NO_FONTS).render().asPng());
}
