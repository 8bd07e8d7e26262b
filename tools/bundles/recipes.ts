import { readFile, stat } from "node:fs/promises";
import { createRequire } from "node:module";
import { basename, join, relative } from "node:path";
import { cacheFolder, hashOf, root, store } from "./cache";
import { compile } from "./compile";

/** What one recipe file holds, by path inside the bundle. */
export interface RecipeFile<T> {
  file: string;
  recipes: Record<string, T>;
  /** The file and all it imports. */
  sources: string[];
}

const require = createRequire(import.meta.url);

/**
 * Runs a recipe file, unless none of its sources has changed since the last time. A file that exports a table
 * belongs to the folder's own bundle; one that exports a function gives the table of each `member` of a family.
 */
export async function readRecipes<T>(file: string, member?: string): Promise<RecipeFile<T>> {
  const note = join(cacheFolder, "recipes", `${hashOf([file, member])}.json`);
  const before: (RecipeFile<T> & { stamp: string }) | null = await readFile(note, "utf8").then(
    JSON.parse,
    () => null,
  );
  if (before && before.stamp === hashOf(await changeTimes(before.sources))) return before;

  const start = Date.now();
  const read = await run<T>(file, member).catch((error: Error) => {
    const line = traceOf(error)
      .split(`${basename(file)}:`)[1]
      ?.match(/^\d+/)?.[0];
    throw new Error(`${relative(root, file)}${line ? `:${line}` : ""}: ${error.message}`, { cause: error });
  });
  const times = await changeTimes(read.sources);
  // A source that was saved meanwhile may have been read in its older form.
  if (times.every((time) => time < start))
    await store(note, JSON.stringify({ ...read, stamp: hashOf(times) }));
  return read;
}

async function run<T>(file: string, member?: string): Promise<RecipeFile<T>> {
  const { script, sources } = await compile(file);
  process.setSourceMapsEnabled(true);
  const made: Record<string, T> | ((member: string) => Record<string, T>) | undefined =
    require(script).default;
  delete require.cache[script];
  if (!made) throw new Error("a file of this name holds recipes, and needs a default export");
  if (typeof made === "function") return { file, sources, recipes: member ? made(member) : {} };
  return { file, sources, recipes: member ? {} : made };
}

/** The error's stack as Node formats it, with source lines; the test runner's format lacks them. */
function traceOf(error: Error): string {
  const { prepareStackTrace } = Error;
  Reflect.deleteProperty(Error, "prepareStackTrace");
  const trace = error.stack ?? "";
  Error.prepareStackTrace = prepareStackTrace;
  return trace;
}

/** The file and line that define a path, for messages. */
export async function placeOf(file: string, path: string): Promise<string> {
  const lines = (await readFile(file, "utf8")).split("\n");
  const line = lines.findIndex((words) => words.includes(`"${path}"`)) + 1;
  return `${relative(root, file)}${line ? `:${line}` : ""}`;
}

function changeTimes(files: string[]): Promise<number[]> {
  return Promise.all(files.map(async (file) => (await stat(file).catch(() => null))?.ctimeMs ?? 0));
}
