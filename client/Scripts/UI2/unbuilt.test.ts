/*
 * Compares the views that lack a prefab with `unbuilt` in both directions: a lacking one must be
 * listed, and a listed one must leave the list once its prefab exists.
 */
import bundles from "virtual:bundles";
import { expect, test } from "vitest";
import { reservedViews } from "./options/reserved";
import { UIOptions } from "./UIOptions";
import { unbuilt } from "./unbuilt";

test("a view has its prefab, or stands on the list of those still to be made", () => {
  // Reserved views are dropped from `lacking`, so listing one in `unbuilt` would report it as
  // `builtButListed`.
  const lacking = Object.entries(UIOptions)
    .filter(([, { bundle, prefab }]) => !bundles[bundle === "Main" ? "MainAb" : bundle]?.prefabs[prefab])
    .map(([name]) => name)
    .filter((name) => !(name in reservedViews));
  expect({
    withoutPrefab: lacking.filter((name) => !unbuilt.some((listed) => listed === name)),
    builtButListed: unbuilt.filter((name) => !lacking.includes(name)),
  }).toEqual({ withoutPrefab: [], builtButListed: [] });
});
