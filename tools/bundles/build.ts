import type { BundleManifest } from "engine/assets/manifest";
import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { readFile, stat } from "node:fs/promises";
import { join, relative, resolve } from "node:path";
import { runnerImport } from "vite";
import type { Art } from "../art/picture";
import { encodePng } from "../art/png";
import { layOut, PictureError } from "../art/sheets";
import { buildSkeleton } from "../skeleton/build";
import type { Skeletons } from "../skeleton/recipe";
import { samplesOf, sampleRate, type Sounds } from "../sound/synth";
import { encodeWav } from "../sound/wav";
import { cacheFolder, hashOf, root, store } from "./cache";
import { dataType, filesOf, listFiles, pictureFrom } from "./files";

/** A bundle ready to serve. The addresses in its manifest are paths of files on this disk. */
export interface BuiltBundle {
  manifest: BundleManifest;
  /** A change in one of these makes the bundle anew. */
  sources: string[];
}

interface CacheRecord {
  /** Tells whether a source has changed since. */
  stamp: string;
  built: BuiltBundle;
}

/** Draws a bundle's pictures and sounds, or takes all from the cache when no source has changed. */
export async function buildBundle(folder: string, name: string): Promise<BuiltBundle> {
  const file = join(cacheFolder, "bundles", `${hashOf(relative(root, folder))}.json`);
  const before: CacheRecord | null = existsSync(file) ? JSON.parse(await readFile(file, "utf8")) : null;
  if (before && before.stamp === (await stampOf(before.built.sources, folder))) return before.built;
  const record = await make(folder, name);
  await store(file, JSON.stringify(record));
  return record.built;
}

async function make(folder: string, name: string): Promise<CacheRecord> {
  const { pictures, sources: artSources } = await picturesOf(folder);
  const [sounds, soundSources] = await recipes<Sounds>(join(folder, "sounds.ts"));
  const [skeletons, skeletonSources] = await recipes<Skeletons>(join(folder, "skeletons.ts"));
  const sources = [...new Set([...(await toolFiles()), ...artSources, ...soundSources, ...skeletonSources])];
  // Taken before the slow part, so that a change during it is not missed.
  const stamp = await stampOf(sources, folder);

  const { sheets, frames } = await layOut(pictures).catch(async (error: unknown) => {
    throw error instanceof PictureError ? await located(error, join(folder, "art.ts")) : error;
  });
  const manifest: BundleManifest = { name, sheets: [], frames, sounds: {}, files: {}, skeletons: {} };
  manifest.sheets = await Promise.all(
    sheets.map((sheet, index) => output(`${name}-${index}`, "png", sheet.data, () => encodePng(sheet))),
  );
  for (const [path, recipe] of Object.entries(sounds)) {
    const samples = samplesOf(recipe);
    const url = await output(fileName(name, path), "wav", samples, () => encodeWav(samples));
    manifest.sounds[path] = { url, seconds: samples.length / sampleRate };
  }
  for (const [path, recipe] of Object.entries(skeletons)) {
    const { json, atlas, picture } = await buildSkeleton(recipe);
    const file = fileName(name, path);
    const [bones, regions] = [JSON.stringify(json), atlas].map((text) => new TextEncoder().encode(text));
    manifest.skeletons![path] = {
      json: await output(file, "json", bones!, () => bones!),
      atlas: await output(file, "atlas", regions!, () => regions!),
      picture: await output(file, "png", picture.data, () => encodePng(picture)),
    };
  }
  for (const [path, url] of Object.entries((await filesOf(folder)).others)) {
    manifest.files[path] = { url, type: dataType(url) };
  }
  return { stamp, built: { manifest, sources } };
}

const fileName = (bundle: string, path: string) => `${bundle}-${path.replaceAll("/", "-")}`;

/** A bundle's recipes, each replaced by the picture file that lies at its path. */
export async function picturesOf(folder: string): Promise<{ pictures: Art; sources: string[] }> {
  const [art, sources] = await recipes<Art>(join(folder, "art.ts"));
  const pictures = { ...art };
  for (const [path, file] of Object.entries((await filesOf(folder)).pictures)) {
    pictures[path] = await pictureFrom(file, art[path]?.border);
  }
  return { pictures, sources };
}

/** What a recipe file exports, with all files it was read from. */
async function recipes<T extends object>(file: string): Promise<[T, string[]]> {
  if (!existsSync(file)) return [{} as T, [file]];
  const options = { root, configFile: false, logLevel: "error", resolve: { tsconfigPaths: true } } as const;
  const { module, dependencies } = await runnerImport<{ default: T }>(file, options).catch((error: Error) => {
    // The trace is written when it is first read: from now on with the lines of the sources.
    process.setSourceMapsEnabled(true);
    const line = error.stack?.split(`${file}:`)[1]?.match(/^\d+/)?.[0];
    throw new Error(`${relative(root, file)}${line ? `:${line}` : ""}: ${error.message}`, { cause: error });
  });
  return [module.default, [file, ...dependencies.map((path) => resolve(root, path))]];
}

/** Names the line of the recipe that cannot be drawn. */
async function located(error: PictureError, file: string): Promise<Error> {
  const text = existsSync(file) ? await readFile(file, "utf8") : "";
  const line = text.split("\n").findIndex((words) => words.includes(`"${error.path}"`)) + 1;
  return new Error(`${relative(root, file)}${line ? `:${line}` : ""}: ${error.message}`, { cause: error });
}

/** Writes a file named after its content, unless it is there from an earlier run. */
async function output(
  name: string,
  type: string,
  content: Uint8Array | Float32Array,
  encode: () => Uint8Array | Promise<Uint8Array>,
) {
  const hash = createHash("sha1").update(
    new Uint8Array(content.buffer, content.byteOffset, content.byteLength),
  );
  const file = join(cacheFolder, "bundles", `${name}-${hash.digest("hex").slice(0, 10)}.${type}`);
  if (!existsSync(file)) await store(file, await encode());
  return file;
}

/** A bundle is also made anew when the tools that draw it change, or the packages they use. */
async function toolFiles(): Promise<string[]> {
  const folders = ["art", "sound", "skeleton", "bundles"].map((name) => join(root, "tools", name));
  return [join(root, "package-lock.json"), ...(await Promise.all(folders.map(listFiles))).flat()];
}

async function stampOf(sources: string[], folder: string): Promise<string> {
  const { pictures, others } = await filesOf(folder);
  const files = [...sources, ...Object.values(pictures), ...Object.values(others)];
  return hashOf(await Promise.all(files.map(async (file) => [file, await versionOf(file)])));
}

async function versionOf(file: string): Promise<string | null> {
  const found = await stat(file).catch(() => null);
  return found && `${found.mtimeMs} ${found.size}`;
}
