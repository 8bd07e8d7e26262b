/*
 * Turns recipes into files in the cache and answers where they lie, not their bytes. Each job
 * renders its recipe, hands the result to `png` or `output`, and returns plain data with the file
 * paths in it. Both helpers get their path from `fileFor`, which derives it from the content, and
 * write only if no file is there yet.
 */
import type { FrameData, SkeletonUrls, SoundData } from "engine/assets/manifest";
import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { join } from "node:path";
import type { Art } from "../art/picture";
import { encodePng, type Pixels } from "../art/png";
import { layOut } from "../art/sheets";
import { buildSkeleton } from "../skeleton/build";
import type { SkeletonRecipe } from "../skeleton/recipe";
import { encodeMp3 } from "../sound/mp3";
import { sampleRate, samplesOf, type Sound } from "../sound/synth";
import { cacheFolder, store } from "./cache";

/** The slow work: each job turns a recipe into files whose names begin with `name`. */
export const jobs = {
  async sheets(name: string, art: Art): Promise<{ sheets: string[]; frames: Record<string, FrameData> }> {
    const { sheets, frames } = await layOut(art);
    return { sheets: await Promise.all(sheets.map((sheet) => png(name, sheet))), frames };
  },

  async sound(name: string, recipe: Sound): Promise<SoundData> {
    const samples = samplesOf(recipe);
    // The length is counted from the raw samples, not from the MP3: 3 × `sampleRate` samples give
    // 3 seconds.
    return { url: await output(name, "mp3", await encodeMp3(samples)), seconds: samples.length / sampleRate };
  },

  async skeleton(name: string, recipe: SkeletonRecipe): Promise<SkeletonUrls> {
    const { json, atlas, picture } = await buildSkeleton(recipe);
    return {
      json: await output(name, "json", JSON.stringify(json)),
      atlas: await output(name, "atlas", atlas),
      picture: await png(name, picture),
    };
  },
};

export type Jobs = typeof jobs;

/** Encoding a PNG is slow, so the file is named after its pixels and written only once. */
async function png(name: string, pixels: Pixels): Promise<string> {
  // The hash covers only the bytes, so the width joins the name: a 2×8 and a 4×4 picture can hold
  // the same bytes.
  const file = fileFor(`${name}-${pixels.width}`, "png", pixels.data);
  if (!existsSync(file)) await store(file, await encodePng(pixels));
  return file;
}

async function output(name: string, type: string, content: Uint8Array | string): Promise<string> {
  const file = fileFor(name, type, content);
  if (!existsSync(file)) await store(file, content);
  return file;
}

function fileFor(name: string, type: string, content: Uint8Array | string): string {
  // Changed content gets another name, so a file that exists needs no comparing or overwriting.
  const hash = createHash("sha1").update(content).digest("hex").slice(0, 10);
  return join(cacheFolder, "bundles", `${name}-${hash}.${type}`);
}
