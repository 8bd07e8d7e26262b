/*
 * Gathers what a bundle's folder holds, as recipes and file paths, before anything is drawn.
 * Recipe files of the three kinds and the plain files are read side by side; then repeated paths
 * are noted as faults, and picture files are put among the art recipes. A recipe file that fails
 * costs only its own recipes.
 */
import { basename } from "node:path";
import type { Picture } from "../art/picture";
import type { SkeletonRecipe } from "../skeleton/recipe";
import type { Sound } from "../sound/synth";
import { filesOf, pictureFrom, recipeFilesOf, type RecipeKind } from "./files";
import { placeOf, readRecipes, type RecipeFile } from "./recipes";

/** All that a bundle holds, with nothing drawn yet. */
export interface Contents {
  name: string;
  art: RecipeFile<Picture>[];
  sounds: RecipeFile<Sound>[];
  skeletons: RecipeFile<SkeletonRecipe>[];
  /** Files by their path inside the bundle. */
  others: Record<string, string>;
  prefabs: Record<string, string>;
  /** What is wrong with its recipes. The rest of the bundle stands without those. */
  faults: string[];
}

export async function contentsOf(folder: string, name: string): Promise<Contents> {
  // Undefined for the folder's own bundle. For Test_40 in the folder Test it is "Test_40", which
  // readRecipes receives.
  const member = name === basename(folder) ? undefined : name;
  const faults: string[] = [];

  async function read<T>(kind: RecipeKind): Promise<RecipeFile<T>[]> {
    const files = await recipeFilesOf(folder, kind);
    // A file that fails leaves its message in faults and undefined in its place, which the filter
    // below drops.
    const results = await Promise.all(
      files.map((file) =>
        readRecipes<T>(file, member).catch((error: Error) => void faults.push(error.message)),
      ),
    );
    return results.filter((result) => result !== undefined);
  }

  const [art, sounds, skeletons, { pictures, others, prefabs }] = await Promise.all([
    read<Picture>("art"),
    read<Sound>("sounds"),
    read<SkeletonRecipe>("skeletons"),
    filesOf(folder),
  ]);
  faults.push(...(await doubles([...art, ...sounds, ...skeletons])));
  // A member consists of recipes alone: the folder's pictures, data files and prefabs belong to
  // the bundle named after the folder.
  if (member) return { name, art, sounds, skeletons, others: {}, prefabs: {}, faults };

  // A picture file takes the place of the recipe at its path.
  const loose: RecipeFile<Picture> = { file: folder, recipes: {}, sources: [] };
  for (const [path, file] of Object.entries(pictures)) {
    // The replacement goes into the table of the recipe file that had the path, so it is drawn
    // with that file's pictures and keeps the border. A picture without a recipe goes to loose.
    const { recipes } = art.find((one) => path in one.recipes) ?? loose;
    recipes[path] = await pictureFrom(file, recipes[path]?.border);
  }
  return { name, art: [...art, loose], sounds, skeletons, others, prefabs, faults };
}

export function holds({ art, sounds, skeletons, others, prefabs }: Contents, path: string): boolean {
  const tables = [...art, ...sounds, ...skeletons].map(({ recipes }) => recipes);
  return [...tables, others, prefabs].some((table) => Object.hasOwn(table, path));
}

/**
 * The first file with a path stays its owner, so a third one is also reported against the first.
 * Paths are compared across art, sounds and skeletons together.
 */
async function doubles(files: RecipeFile<unknown>[]): Promise<string[]> {
  const owners = new Map<string, string>();
  const faults: string[] = [];
  for (const { file, recipes } of files) {
    for (const path of Object.keys(recipes)) {
      const first = owners.get(path);
      if (!first) owners.set(path, file);
      else faults.push(`${await placeOf(file, path)}: "${path}" is also in ${await placeOf(first, path)}`);
    }
  }
  return faults;
}
