/*
 * Serves emoji icons as PNG pictures. A path that fits the pattern is looked up in `drawn` first,
 * and otherwise `draw` renders it from the icon set, which is read on first use and kept in
 * `icons`. A path that doesn't fit, or an unknown name, gets a 404 and isn't kept.
 */
import type { ServerResponse } from "node:http";
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { Resvg } from "@resvg/resvg-js";

interface Icons {
  width: number;
  height: number;
  icons: Record<string, { body: string }>;
}

const BACKS = ["#ffd8a8", "#b2f2bb", "#a5d8ff", "#fcc2d7", "#ffec99", "#d0bfff"];

let icons: Icons | null = null;
const drawn = new Map<string, Buffer>();

/** "/files/icon/rose.png" is that icon alone, "/files/avatar/fox.png" stands on a coloured ground. */
export function sendPicture(path: string, response: ServerResponse): void {
  const [, kind, name] = /^\/files\/(icon|avatar)\/([a-z0-9-]+)\.png$/.exec(path) ?? [];
  const picture = kind && name ? (drawn.get(path) ?? draw(kind, name)) : null;
  if (!picture) {
    response.writeHead(404, { "Content-Type": "text/plain; charset=utf-8" }).end(`没有这个文件: ${path}`);
    return;
  }
  drawn.set(path, picture);
  response.writeHead(200, { "Content-Type": "image/png", "Cache-Control": "max-age=86400" }).end(picture);
}

function draw(kind: string, name: string): Buffer | null {
  icons ??= JSON.parse(
    readFileSync(
      createRequire(import.meta.url).resolve("@iconify-json/fluent-emoji-flat/icons.json"),
      "utf8",
    ),
  ) as Icons;
  // A name such as "constructor" fits the path's pattern, and a plain lookup would find what every
  // object inherits.
  const icon = Object.hasOwn(icons.icons, name) ? icons.icons[name] : undefined;
  if (!icon) return null;
  const { width, height } = icons;
  const ground =
    kind === "avatar" ? `<rect width="100%" height="100%" fill="${BACKS[name.length % BACKS.length]}"/>` : "";
  const inset = kind === "avatar" ? 4 : 0;
  // For an avatar in a 32 by 32 set this is "-4 -4 40 40". The ground has to start at -4 as well,
  // or the top and left margins stay bare.
  const box = `${-inset} ${-inset} ${width + 2 * inset} ${height + 2 * inset}`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="${box}">${ground.replace("<rect", `<rect x="${-inset}" y="${-inset}"`)}${icon.body}</svg>`;
  return Buffer.from(new Resvg(svg).render().asPng());
}
