/*
 * Builds a small client folder with three bundles and asks objection about pairs of paths in it.
 * Only the folders and their bundle.json files exist: the importing and imported files are mere
 * names, as objection never opens them.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { objection } from "./imports.mjs";

const root = mkdtempSync(join(tmpdir(), "imports-"));
const client = join(root, "client");
/**
 * A chain: DiceGuide names Dice, and Dice names Party. DiceGuide may therefore import from Party
 * without naming it, while Party may not import from Dice.
 */
const parents = { "social/Party": [], "games/Dice": ["Party"], "games/DiceGuide": ["Dice"] };
for (const [folder, names] of Object.entries(parents)) {
  mkdirSync(join(client, folder), { recursive: true });
  writeFileSync(join(client, folder, "bundle.json"), JSON.stringify({ parents: names }));
}
afterAll(() => rmSync(root, { recursive: true }));

test.each([
  ["games/Dice/a.ts", "Common/Blocks/text", true],
  ["games/Dice/a.ts", "start/Animation", true],
  ["games/DiceGuide/a.ts", "social/Party/b", true],
  ["social/Party/a.ts", "games/Dice/b", false],
  ["social/Party/a.test.ts", "games/Dice/b", true],
  ["Scripts/a.ts", "social/Party/b", false],
  ["Scripts/a.ts", "Common/Scripts/b", false],
  ["FirstScene/scripts/a.ts", "Scripts/b", false],
  ["FirstScene/First.tsx", "Common/Blocks/text", true],
  ["FirstScene/First.tsx", "social/Party/b", false],
  ["games/Dice/boot.ts", "Scripts/hooks", true],
  ["games/Dice/boot.ts", "games/Dice/b", false],
  ["games/Dice/a.ts", "../server/world", false],
  ["../engine/a.ts", "Scripts/b", false],
])("%s may import %s: %s", (from, to, allowed) => {
  // Paths are joined to the client folder, so "../server/world" lands beside it, where objection
  // sees "server" as the top folder.
  expect(objection(join(client, from), join(client, to), client) === null).toBe(allowed);
});
