import bundles from "virtual:bundles";
import { expect, test } from "vitest";
import { reservedViews } from "./options/reserved";
import { UIOptions } from "./UIOptions";

test("every view has its prefab", () => {
  const lacking = Object.entries(UIOptions)
    .filter(([, { bundle, prefab }]) => !bundles[bundle === "Main" ? "MainAb" : bundle]?.prefabs[prefab])
    .map(([name]) => name)
    .filter((name) => !(name in reservedViews));
  expect(lacking).toEqual([]);
});
