// Films a movie of the local server with its opacity beside it, for players of see-through videos:
//   node tools/animation/video.mjs animation/gift-castle server/content/media/castle.mp4
// Needs ffmpeg. The result is kept with the sources.
import { spawn } from "node:child_process";
import { once } from "node:events";
import { renderAsync } from "@resvg/resvg-js";
import { load } from "../dev/load.mjs";

const [name = "", file = ""] = process.argv.slice(2);
const { movieAt } = await load("server/content/movies.ts");
const { FPS, frameCount, splitFrameSvg } = await load("tools/animation/movie.ts");
const movie = movieAt(name);
if (!movie || !file) throw new Error("Usage: video.mjs <movie> <file.mp4>");

const size = `${movie.width * 2}x${movie.height}`;
const input = `-f rawvideo -pix_fmt rgba -s ${size} -r ${FPS} -i -`;
const output =
  "-c:v libx264 -preset veryslow -crf 27 -pix_fmt yuv420p -movflags +faststart -an -vf scale=1200:-2";
const ffmpeg = spawn("ffmpeg", ["-y", "-loglevel", "error", ...`${input} ${output}`.split(" "), file], {
  stdio: ["pipe", "inherit", "inherit"],
});
for (let frame = 0; frame < frameCount(movie); frame++) {
  const { pixels } = await renderAsync(splitFrameSvg(movie, frame));
  if (!ffmpeg.stdin.write(pixels)) await once(ffmpeg.stdin, "drain");
}
ffmpeg.stdin.end();
const [code] = await once(ffmpeg, "close");
process.exitCode = code;
