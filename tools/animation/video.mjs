// Films movies of the local server. Needs ffmpeg. The results are kept with the sources.
//   node tools/animation/video.mjs animation/gift-castle server/content/media/castle.mp4
// films one with its opacity beside it, for players of see-through videos. `--opaque` films it as it is.
// `--compact` gives the colours 66% of the width, and the opacity the upper half of the rest.
// Several pairs of movie and file may follow each other.
import { spawn } from "node:child_process";
import { once } from "node:events";
import { parseArgs } from "node:util";
import { renderAsync } from "@resvg/resvg-js";
import { load } from "../dev/load.mjs";

const { values, positionals } = parseArgs({
  options: { opaque: { type: "boolean" }, compact: { type: "boolean" } },
  allowPositionals: true,
});
const { movieAt } = await load("server/content/movies.ts");
const { FPS, frameCount, frameSvg, splitFrameSvg } = await load("tools/animation/movie.ts");
const { fontFor } = await load("tools/art/font.ts");

do {
  const [name = "", file = ""] = positionals.splice(0, 2);
  const movie = movieAt(name);
  if (!movie || !file) throw new Error("Usage: video.mjs [--opaque] <movie> <file.mp4> …");
  await film(movie, file);
} while (positionals.length);

/** The filter that lays both halves out on a frame 1000 wide. */
function compact({ width, height }) {
  const high = Math.round((165 * height) / width) * 4;
  const colors = `[a]crop=iw/2:ih:0:0,scale=660:${high},pad=1000:${high}[colors]`;
  const opacity = `[b]crop=iw/2:ih:iw/2:0,scale=340:${high / 2}[opacity]`;
  return `split[a][b];${colors};${opacity};[colors][opacity]overlay=660:0`;
}

async function film(movie, file) {
  const size = `${movie.width * (values.opaque ? 1 : 2)}x${movie.height}`;
  const input = `-f rawvideo -pix_fmt rgba -s ${size} -r ${FPS} -i -`;
  const quality = values.opaque
    ? "-crf 31"
    : `-crf 27 -vf ${values.compact ? compact(movie) : "scale=1200:-2"}`;
  const output = `-c:v libx264 -preset veryslow ${quality} -pix_fmt yuv420p -movflags +faststart -an`;
  const ffmpeg = spawn("ffmpeg", ["-y", "-loglevel", "error", ...`${input} ${output}`.split(" "), file], {
    stdio: ["pipe", "inherit", "inherit"],
  });
  for (let frame = 0; frame < frameCount(movie); frame++) {
    const svg = (values.opaque ? frameSvg : splitFrameSvg)(movie, frame);
    const { pixels } = await renderAsync(svg, { font: { loadSystemFonts: false, ...fontFor(svg) } });
    if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, "drain");
  }
  ffmpeg.stdin.end();
  const [code] = await once(ffmpeg, "close");
  if (code) throw new Error(`ffmpeg could not write ${file}`);
}
