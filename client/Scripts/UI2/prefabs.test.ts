import bundles from "virtual:bundles";
import { expect, test } from "vitest";
import { UIOptions } from "./UIOptions";

test("every view has its prefab, but for the two names that have no screen", () => {
  const lacking = Object.entries(UIOptions)
    .filter(([, { bundle, prefab }]) => !bundles[bundle === "Main" ? "MainAb" : bundle]?.prefabs[prefab])
    .map(([name]) => name);
  expect(lacking).toEqual(["HighLevelGameRecords", "PartyNotRealName"]);
});
