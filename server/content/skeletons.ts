import { encodePng } from "tools/art/png";
import { buildSkeleton, type BuiltSkeleton } from "tools/skeleton/build";
import type { Skeletons } from "tools/skeleton/recipe";

/** A feature's `served.ts` or `served….ts` may export `skeletons`: recipes by their paths below "/files/", without an ending. */
const files = import.meta.glob<{ skeletons?: Skeletons }>("../features/*/**/served*.ts", { eager: true });
const recipes = new Map(Object.values(files).flatMap(({ skeletons = {} }) => Object.entries(skeletons)));
const built = new Map<string, Promise<BuiltSkeleton>>();

/** One of the three files of a skeleton: ".json", ".atlas" or ".png". Built when first asked for. */
export function skeletonAt(path: string): { type: string; content: Promise<Uint8Array> } | null {
  const [, name = "", ending] = /^(.+)\.(json|atlas|png)$/.exec(path) ?? [];
  const recipe = recipes.get(name);
  if (!recipe) return null;
  const skeleton = built.get(name) ?? buildSkeleton(recipe);
  built.set(name, skeleton);
  if (ending === "png")
    return { type: "image/png", content: skeleton.then(({ picture }) => encodePng(picture)) };
  const content = skeleton.then(({ json, atlas }) =>
    Buffer.from(ending === "json" ? JSON.stringify(json) : atlas),
  );
  return { type: ending === "json" ? "application/json" : "text/plain; charset=utf-8", content };
}
