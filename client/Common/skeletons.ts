/*
 * Registers the cat skeleton under the path "Spine/cat".
 */
import { cat } from "tools/skeleton/cat";
import type { Skeletons } from "tools/skeleton/recipe";

export default {
  "Spine/cat": cat(),
} satisfies Skeletons;
