/*
 * Registers the fox's skeleton, built by the shared recipe, under its Spine key.
 */
import { fox } from "tools/skeleton/fox";
import type { Skeletons } from "tools/skeleton/recipe";

export default {
  "Spine/fox": fox(),
} satisfies Skeletons;
