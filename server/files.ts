import type { ServerResponse } from "node:http";
import { createReadStream, existsSync, statSync } from "node:fs";
import { extname, join, normalize } from "node:path";

const TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".webp": "image/webp",
  ".wav": "audio/wav",
  ".mp3": "audio/mpeg",
  ".mp4": "video/mp4",
  ".woff2": "font/woff2",
};

export function typeOf(file: string): string {
  return TYPES[extname(file)] ?? "application/octet-stream";
}

/** Serves a file of the folder; false when there is none. */
export function sendFile(folder: string, path: string, response: ServerResponse): boolean {
  const file = fileIn(folder, path === "/" ? "/index.html" : path);
  if (!file) return false;
  const part = writeFileHead(response, statSync(file).size, {
    "Content-Type": typeOf(file),
    "Cache-Control": path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache",
  });
  createReadStream(file, part).pipe(response);
  return true;
}

/**
 * Writes the head of an answer for a file of `size` bytes. Answers the first and last byte to send when the request
 * asks for a part: some browsers play a video only from a server that sends parts.
 */
export function writeFileHead(
  response: ServerResponse,
  size: number,
  headers: Record<string, string>,
): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(response.req.headers.range ?? "") ?? [];
  const [start, end] = [Number(first), Math.min(last ? Number(last) : size, size - 1)];
  if (!first || start > end) return void response.writeHead(200, { ...headers, "Content-Length": size });
  const range = `bytes ${start}-${end}/${size}`;
  response.writeHead(206, { ...headers, "Content-Length": end - start + 1, "Content-Range": range });
  return { start, end };
}

/** Null when the path names no file of the folder. */
export function fileIn(folder: string, path: string): string | null {
  const name = decodePath(path);
  if (!name?.startsWith("/")) return null;
  const file = join(folder, normalize(name));
  return existsSync(file) && statSync(file).isFile() ? file : null;
}

/** Null for a path with malformed percent-escapes. */
export function decodePath(path: string): string | null {
  try {
    return decodeURIComponent(path);
  } catch {
    return null;
  }
}
