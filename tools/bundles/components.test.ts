import { readFile } from "node:fs/promises";
import { join, relative } from "node:path";
import { expect, test } from "vitest";
import { root } from "./cache";
import { listFiles } from "./files";
import { forTests } from "./imports.mjs";

// The engine refuses the second one too, but only for a player who happens to load both.
test("no two components have the same name, in whatever bundles", async () => {
  const files = (await Promise.all(["client", "engine"].map((top) => listFiles(join(root, top))))).flat();
  const places = new Map<string, string[]>();
  for (const file of files.filter((path) => /\.tsx?$/.test(path) && !forTests.test(relative(root, path)))) {
    for (const [, name = ""] of (await readFile(file, "utf8")).matchAll(/^@component\("([^"]+)"/gm)) {
      places.set(name, [...(places.get(name) ?? []), relative(root, file)]);
    }
  }
  // Shows that the search still finds components. If the pattern matched nothing, the check below
  // would pass on an empty map.
  expect(places.get("HomeScene")).toHaveLength(1);
  expect([...places].filter(([, where]) => where.length > 1)).toEqual([]);
});
