import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { openRoutes, requests, routes } from "./features";

const sources = readdirSync("client", { recursive: true, encoding: "utf8" })
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|moments|soak)\.|testing\.ts$|protobuf/.test(file))
  .map((file) => readFileSync(`client/${file}`, "utf8"));

/** The first group of each match in the client's sources. */
function written(pattern: RegExp): string[] {
  const found = new Set(sources.flatMap((source) => [...source.matchAll(pattern)].map((match) => match[1]!)));
  expect(found.size, `nothing is written like ${pattern} any more`).toBeGreaterThan(0);
  return [...found];
}

// A handler compiles only for a path of the route table or an answer of the protocol: what is served is typed.

test("every route that the client declares or asks for is served", () => {
  // Any text that looks like a path, outside comments.
  const paths = written(/(?<!\* +)"((?:\/[a-z_\d]+){2,})"/g);
  expect(paths.filter((path) => !routes.has(path) && !openRoutes.has(path))).toEqual([]);
});

test("every request that the client can put on the socket is answered", () => {
  const asked = [
    ...written(/\baskRoom\(\s*"(\w+)"/g).map((stem) => `tmproom.${stem}Rsp`),
    ...written(/\bask\(\s*\w+,\s*"(\w+\.\w+)"/g).map((stem) => `${stem}Rsp`),
    ...written(/"(\w+\.\w+Rsp)"/g),
  ];
  const answered = new Set([...requests.keys()].map((key) => key.split(" ")[1]));
  expect(asked.filter((answer) => !answered.has(answer))).toEqual([]);
});
