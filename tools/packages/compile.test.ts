/*
 * Builds a tiny project twice with the native app's plugins, changing one word in between, and
 * compares the outputs file by file. The importers must come out the same, or an update would have
 * to fetch them as well.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build, type Rolldown } from "vite";
import { expect, onTestFinished, test } from "vitest";
import { forPlayers } from "./compile";

test("a changed word changes one file of the native app, whoever imports it", async () => {
  const root = mkdtempSync(join(tmpdir(), "game-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  mkdirSync(join(root, "client"));
  const write = (path: string, content: string) => writeFileSync(join(root, path), content);
  // No `main.ts` is written: the plugin turns this path into `main.android.ts`.
  write("index.html", '<script type="module" src="/client/main.ts"></script>');
  write("client/main.android.ts", 'import("./page").then(({ show }) => show());');
  write("client/page.ts", 'export const show = async () => alert((await import("./words")).title);');
  const compiled = async (title: string) => {
    write("client/words.ts", `export const title = "${title}";`);
    const made = await build({ root, configFile: false, logLevel: "silent", plugins: forPlayers("android") });
    const { output } = made as Rolldown.RolldownOutput;
    return new Map(output.map((file) => [file.fileName, file.type === "chunk" ? file.code : file.source]));
  };
  // One after the other, since both builds read the same `words.ts`.
  const [before, after] = [await compiled("搜索玩家"), await compiled("寻找玩家")];
  // A renamed script would show up here, too, as the first build has nothing under its new name.
  expect([...after.keys()].filter((path) => after.get(path) !== before.get(path))).toEqual([
    "assets/words.js",
  ]);
});
