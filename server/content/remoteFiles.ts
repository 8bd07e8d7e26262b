/*
 * Answers requests for files below three folders by asking one maker after another for the name
 * that follows the folder. Some makers return bytes at once and others a promise, which
 * `sendLater` waits for before it hands over to `send`. Videos come from the disk and uploads from
 * the world. A path below these folders that nobody knows gets a 404.
 */
import type { ServerResponse } from "node:http";
import { fileURLToPath } from "node:url";
import type { World } from "../world";
import { animationAt } from "./animations";
import { documents } from "./documents";
import { drawingAt } from "./drawings";
import { decodePath, fileIn, sendFile, writeFileHead } from "../files";
import { passSkinAt } from "./passSkins";
import { pictureAt } from "./pictures";
import { skeletonAt } from "./skeletons";
import { soundAt } from "./sounds";
import { tableSkinAt } from "./tableSkins";

/** The paths that content servers would serve in a real deployment. */
const FOLDER = /^\/(files|upload|page-center)\//;

/** The folder of videos, which cannot be generated on request. */
const videos = fileURLToPath(new URL("media", import.meta.url));

export function isRemoteFile(path: string): boolean {
  return FOLDER.test(path);
}

/**
 * Takes the name below the folder, not the whole path. Asking a maker really makes the file or
 * starts to. Uploads do not count.
 */
export function isBuiltIn(name: string): boolean {
  const makers = [pictureAt, drawingAt, soundAt, animationAt, skeletonAt, tableSkinAt, passSkinAt];
  return (
    makers.some((make) => make(name)) || documents.has(name) || !!fileIn(videos, name.replace(/^media/, ""))
  );
}

/** Pictures, sounds, uploads and texts that no bundle holds. False when the path is for somebody else. */
export function sendRemoteFile(world: World, path: string, response: ServerResponse): boolean {
  if (!isRemoteFile(path)) return false;
  const name = decodePath(path.replace(FOLDER, "")) ?? "";
  const upload = world.uploads.get(name);
  const picture = pictureAt(name);
  const drawing = drawingAt(name);
  const sound = soundAt(name);
  const animation = animationAt(name);
  const text = documents.get(name);
  const skeleton = skeletonAt(name);
  const skin = tableSkinAt(name) ?? passSkinAt(name);
  // The order decides who wins when names clash. Uploads come last, so one cannot replace a
  // built-in file. `sendFile` writes the response itself when it finds the video, hence the early
  // return.
  if (picture) send("image/png", picture);
  else if (drawing) sendLater("image/png", drawing);
  else if (sound) send("audio/wav", sound);
  else if (animation) send(typeof animation === "string" ? "application/json" : "image/png", animation);
  else if (skeleton) sendLater(skeleton.type, skeleton.content);
  else if (skin) sendLater("application/zip", skin);
  else if (text) send("application/json; charset=utf-8", JSON.stringify({ config: { content: text } }));
  else if (sendFile(videos, name.replace(/^media/, ""), response)) return true;
  else if (upload) send(upload.type, upload.content);
  else response.writeHead(404, { "Content-Type": "text/plain; charset=utf-8" }).end(`没有这个文件: ${path}`);
  return true;

  function sendLater(type: string, content: Promise<Uint8Array>): void {
    // The caller has long been told true by now, so a failure must be answered here.
    content.then(
      (bytes) => send(type, bytes),
      (error: unknown) => {
        console.error(`[${path}]`, error);
        response.writeHead(500).end();
      },
    );
  }

  function send(type: string, content: string | Uint8Array): void {
    // The length is counted in bytes, and a Chinese character takes more than one, so text is
    // encoded first.
    const bytes = typeof content === "string" ? Buffer.from(content) : content;
    const headers = { "Content-Type": type, "Cache-Control": "max-age=3600" };
    const part = writeFileHead(response, bytes.length, headers);
    // The end of a range is inclusive, that of `subarray` is not: 0 to 99 needs `subarray(0,
    // 100)`.
    response.end(part ? bytes.subarray(part.start, part.end + 1) : bytes);
  }
}
