/*
 * Makes the files of an animation from its movie recipe: JSON for the player, or the PNG atlas of
 * its parts. A path is made on first request and kept in `made`, where null stands for an unknown
 * movie.
 */
import { Resvg } from "@resvg/resvg-js";
import { animationFile, atlasSvg } from "tools/animation/movie";
import { fontFor } from "tools/art/font";
import { movieAt } from "./movies";

const made = new Map<string, string | Buffer | null>();

/** An animation file (".json" or ".svga") or, as ".png" beside it, the picture that it is made of. */
export function animationAt(path: string): string | Buffer | null {
  const [, name, ending] = /^(.+)\.(json|svga|png)$/.exec(path) ?? [];
  if (!name) return null;
  let content = made.get(path);
  if (content === undefined) made.set(path, (content = make(name, ending === "png")));
  return content;
}

function make(name: string, asPicture: boolean): string | Buffer | null {
  const movie = movieAt(name);
  if (!movie) return null;
  if (asPicture) {
    const svg = atlasSvg(movie);
    return Buffer.from(
      new Resvg(svg, { font: { loadSystemFonts: false, ...fontFor(svg) } }).render().asPng(),
    );
  }
  // The JSON names its picture without a folder: `media/vip/upgrade_v5` refers to
  // `upgrade_v5.png`, beside it.
  return JSON.stringify(animationFile(movie, `${name.split("/").at(-1)}.png`));
}
