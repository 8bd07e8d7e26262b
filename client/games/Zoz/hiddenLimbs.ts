import type { Art } from "tools/art/kit";
import type { SkeletonRecipe } from "tools/skeleton/recipe";

/** For skeleton recipes: one limb for each picture, which shows only while a movement names it. */
export const hidden = (pictures: Art): SkeletonRecipe["limbs"] =>
  Object.fromEntries(
    Object.entries(pictures).map(([name, one]) => [name, { hidden: true, pictures: { [name]: one } }]),
  );
