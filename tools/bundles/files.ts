import { readdir, readFile } from "node:fs/promises";
import { basename, extname, join, relative, sep } from "node:path";
import { picture, type Border, type Picture } from "../art/picture";

const pictureTypes = [".png", ".svg"];
/** Building blocks, scripts, and files with a second ending such as .test.tsx. */
const notPrefab = /(^|\/)(Blocks|Scripts)\/|\.\w+\.tsx$/;
const dataTypes: Record<string, "json" | "text" | "binary"> = {
  ...{ ".json": "json", ".atlas": "text", ".txt": "text", ".fnt": "text" },
  ...{ ".mp4": "binary", ".zip": "binary", ".bin": "binary" },
};

/** The files of a bundle by kind, each by its path inside the bundle without extension. */
export interface BundleFiles {
  pictures: Record<string, string>;
  others: Record<string, string>;
  prefabs: Record<string, string>;
}

export async function filesOf(folder: string): Promise<BundleFiles> {
  const found: BundleFiles = { pictures: {}, others: {}, prefabs: {} };
  for (const file of await listFiles(folder)) {
    const kind = kindOf(relative(folder, file));
    if (kind) found[kind][relative(folder, file).split(sep).join("/").slice(0, -extname(file).length)] = file;
  }
  return found;
}

export type RecipeKind = "art" | "sounds" | "skeletons";

/** "art" for art.ts and for cards.art.ts, and so on; null for any other file. */
export function recipeKindOf(file: string): RecipeKind | null {
  const kinds = ["art", "sounds", "skeletons"] as const;
  return kinds.find((kind) => `.${basename(file)}`.endsWith(`.${kind}.ts`)) ?? null;
}

export async function recipeFilesOf(folder: string, kind: RecipeKind): Promise<string[]> {
  return (await listFiles(folder)).filter((file) => recipeKindOf(file) === kind);
}

export async function listFiles(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile() && !entry.name.startsWith("."));
  return files.map((entry) => join(entry.parentPath, entry.name)).toSorted();
}

/** How a file of a bundle is used; null for scripts and all else that is not an asset. */
export function kindOf(file: string): keyof BundleFiles | null {
  const type = extname(file);
  if (basename(file) === "bundle.json") return null;
  if (type === ".tsx") return notPrefab.test(file) ? null : "prefabs";
  if (pictureTypes.includes(type)) return "pictures";
  return type in dataTypes ? "others" : null;
}

export function dataType(file: string): "json" | "text" | "binary" {
  return dataTypes[extname(file)]!;
}

/** A picture that an artist made, in place of a recipe or beside them. */
export async function pictureFrom(file: string, border?: Border): Promise<Picture> {
  const bytes = await readFile(file);
  const vector = extname(file) === ".svg";
  const [width, height] = vector
    ? svgSize(file, bytes.toString())
    : [bytes.readUInt32BE(16), bytes.readUInt32BE(20)];
  const data = `data:image/${vector ? "svg+xml" : "png"};base64,${bytes.toString("base64")}`;
  return picture(width, height, `<image width="${width}" height="${height}" href="${data}"/>`, border);
}

function svgSize(file: string, text: string): [number, number] {
  const tag = /<svg[^>]*>/.exec(text)?.[0] ?? "";
  const size = ["width", "height"].map((name) =>
    Number(new RegExp(`\\s${name}="([\\d.]+)(px)?"`).exec(tag)?.[1]),
  );
  if (!size[0] || !size[1]) throw new Error(`${file}: the svg tag needs a width and a height`);
  return [Math.ceil(size[0]), Math.ceil(size[1])];
}
