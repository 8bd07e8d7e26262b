import { page } from "../UIType";

/** Team lobby and custom room. */
export const matchViews = {
  // Match
  Match: page("Match", "Prefab/Match", { animation: null }),
  Room: page("Match", "Prefab/Room", { animation: null }),
};
