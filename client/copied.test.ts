/*
 * Loads the modules that declare a `copied` list and checks that a new instance has each field
 * named there, since the names are plain strings.
 */
import "engine/testing";
import { readdirSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { Component } from "engine";

const files = ["engine", "client"]
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((path) => `${folder}/${String(path)}`))
  .filter((path) => path.endsWith(".ts") && !path.endsWith(".test.ts"))
  .filter((path) => readFileSync(path, "utf8").includes("static override readonly copied"));

test("every field that a copy is to take exists", async () => {
  const modules = await Promise.all(files.map((file) => import(resolve(file)) as Promise<object>));
  const types = modules.flatMap((module) => Object.values(module)).filter(isComponent);
  // Guards against an empty search, with which the loop would pass without checking anything.
  expect(types.length).toBeGreaterThan(30);
  for (const type of types) {
    const component = new type();
    // The names that are missing are compared with an empty list, so a failure shows them beside
    // the class's name.
    expect(
      type.copied.filter((name) => !(name in component)),
      type.name,
    ).toEqual([]);
  }
});

interface ComponentClass {
  new (): Component;
  copied: readonly string[];
}

/**
 * `Component` itself is left out, as only subclasses have it in their prototype's chain.
 */
function isComponent(value: unknown): value is ComponentClass {
  return typeof value === "function" && value.prototype instanceof Component;
}
