/*
 * Makes the skeleton of each countdown's ring when the module loads, under keys such as
 * `dress/13001-ring`.
 */
import type { Skeletons } from "tools/skeleton/recipe";
import { countdownRing } from "./art/countdowns";
import { countdowns } from "./designs";

export const skeletons: Skeletons = Object.fromEntries(
  countdowns.map((design) => [`dress/${design.id}-ring`, countdownRing(design)]),
);
