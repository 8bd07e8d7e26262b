/*
 * Compares the names of the client's moments, gathered from its folders when the module loads,
 * with the built views and with each other.
 */
import { expect, test } from "vitest";
import { firstWord, type Moments } from "./moments";
import { builtViews } from "./views";

const files = import.meta.glob<Moments>("../client/**/*.moments.ts", { eager: true, import: "default" });
const names = Object.values(files).flatMap(Object.keys);

test("every built view has a moment that begins with its name", () => {
  const promised = new Set(names.map(firstWord));
  expect(builtViews().filter(({ name }) => !promised.has(name))).toEqual([]);
});

test("no two moments share a name", () => {
  // Keeps a name only past its first place.
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
});
