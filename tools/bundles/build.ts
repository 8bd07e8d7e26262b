import type { BundleManifest } from "engine/assets/manifest";
import { basename, relative } from "node:path";
import type { Picture } from "../art/picture";
import { root } from "./cache";
import type { Contents } from "./contents";
import { dataType } from "./files";
import type { RecipeFile } from "./recipes";
import { make } from "./workshop";

/** A bundle ready to serve. The addresses in its manifest are paths of files on this disk. */
export interface BuiltBundle {
  manifest: BundleManifest;
  /** Recipes that could not be read or drawn, and are missing from the manifest. */
  faults: string[];
}

/** Draws a bundle's pictures, sounds and skeletons; only what has changed takes time. */
export async function buildBundle(contents: Contents): Promise<BuiltBundle> {
  const { name } = contents;
  const faults = [...contents.faults];
  const noteFault = (file: string, path?: string) => (error: Error) =>
    void faults.push(`${relative(root, file)}: ${path ? `"${path}": ` : ""}${error.message}`);

  /** Each recipe file has its own sheets, so a view downloads only the pictures of its feature. */
  const sheetsOf = ({ file, recipes }: RecipeFile<Picture>) =>
    make("sheets", `${name}-${basename(file).split(".")[0]}`, recipes).catch(noteFault(file));

  async function each<T, Made>(files: RecipeFile<T>[], job: (name: string, recipe: T) => Promise<Made>) {
    const entries = files.flatMap(({ file, recipes }) =>
      Object.entries(recipes).map(async ([path, recipe]) => {
        const made = await job(`${name}-${path.replaceAll("/", "-")}`, recipe).catch(noteFault(file, path));
        return made ? [[path, made] as const] : [];
      }),
    );
    return Object.fromEntries((await Promise.all(entries)).flat());
  }

  const [drawn, sounds, skeletons] = await Promise.all([
    Promise.all(contents.art.filter(({ recipes }) => Object.keys(recipes).length > 0).map(sheetsOf)),
    each(contents.sounds, (file, recipe) => make("sound", file, recipe)),
    each(contents.skeletons, (file, recipe) => make("skeleton", file, recipe)),
  ]);
  const manifest: BundleManifest = { name, sheets: [], frames: {}, sounds, files: {}, skeletons };
  for (const { sheets, frames } of drawn.filter((one) => one !== undefined)) {
    for (const [path, frame] of Object.entries(frames)) {
      manifest.frames[path] = { ...frame, sheet: manifest.sheets.length + frame.sheet };
    }
    manifest.sheets.push(...sheets);
  }
  for (const [path, url] of Object.entries(contents.others))
    manifest.files[path] = { url, type: dataType(url) };
  return { manifest, faults };
}
