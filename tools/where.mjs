/*
 * Turns a place in a built package, given as file:line:column, into the source position that its
 * map records.
 */
import { existsSync, readFileSync } from "node:fs";
import { SourceMap } from "node:module";
import { stop } from "./dev/steps.mjs";

const [folder = "", place = ""] = process.argv.slice(2);
const [, file = "", line, column] = /^(.+):(\d+):(\d+)$/.exec(place) ?? [];
/**
 * `release/wechat/` with `sub/Start/game.js:30:20785` gives
 * `release/wechat-maps/sub/Start/game.js.map`.
 */
const path = `${folder.replace(/\/$/, "")}-maps/${file}.map`;
if (!existsSync(path)) {
  stop(`node tools/where.mjs release/wechat sub/Start/game.js:30:20785
says which source that place of a package comes from, by the source maps that were built with it.`);
}
/** @type {import("node:module").SourceMapPayload} */
const map = JSON.parse(readFileSync(path, "utf8"));
/**
 * `findEntry` counts lines and columns from zero, so 30:20785 is looked up as 29:20784, and the
 * printed origin gets the one added back.
 */
const origin = new SourceMap(map).findEntry(Number(line) - 1, Number(column) - 1);
console.log(
  "originalSource" in origin
    ? `${origin.originalSource}:${origin.originalLine + 1}:${origin.originalColumn + 1}`
    : "It comes from no source.",
);
