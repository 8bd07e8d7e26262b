/*
 * Looks up the prefab of each view in `UIOptions` in its bundle's own module, so the test fails
 * when another view lacks one or a listed name gains one.
 */
import bundles from "virtual:bundles";
import { expect, test } from "vitest";
import { UIOptions } from "./UIOptions";

test("every view has its prefab, but for the two names that have no screen", async () => {
  // A bundle absent from `bundles` counts as empty, so its views end up in `lacking` and no import
  // fails.
  const prefabsOf = async (bundle: string): Promise<object> =>
    bundle in bundles ? (await import(/* @vite-ignore */ `virtual:bundles/${bundle}/prefabs`)).default : {};
  const lacking: string[] = [];
  for (const [name, { bundle, prefab }] of Object.entries(UIOptions))
    if (!(prefab in (await prefabsOf(bundle === "Main" ? "MainAb" : bundle)))) lacking.push(name);
  expect(lacking).toEqual(["HighLevelGameRecords", "PartyNotRealName"]);
});
