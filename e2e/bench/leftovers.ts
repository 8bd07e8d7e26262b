/*
 * Plays classic games on a staged page and compares what is in memory after the first with what is
 * there after the tenth. Nodes and the game's own listeners are counted on the heap through the
 * debugger session, browser listeners through a metric, textures by the table itself.
 */
import type { Browser } from "playwright-core";
import type { Figure } from "./measure";
import type { Staged } from "./staged/main";
import { StagedPage } from "./stagedPage";

/**
 * Both exist only as globals of the page. They are declared for the functions that run there, and
 * cannot be read on this side.
 */
declare const staged: Staged;
declare let table: Awaited<ReturnType<Staged["openTable"]>>;

const GAMES = 10;

/** What is still in memory on the home page after one classic game and after ten, whoever holds it. */
export async function tenGames(browser: Browser): Promise<Figure> {
  const one = await StagedPage.open(browser);
  // The void keeps evaluate from trying to send the table back as its result.
  await one.page.evaluate(async () => void Object.assign(globalThis, { table: await staged.openTable() }));
  const play = () => one.page.evaluate(() => table.play());
  await play();
  // The first game is the measure, so what it loads once and keeps does not count as left over.
  const first = await count(one);
  // Starts at 1 because one game is already played: nine more make ten.
  for (let played = 1; played < GAMES; played++) await play();
  const last = await count(one);
  const kinds = ["nodes", "listeners", "textures"] as const;
  return {
    name: "Left by ten games in a row, against one",
    value: kinds.map((kind) => `${last[kind]} ${kind}, ${first[kind]}`).join("; "),
    goal: "no more",
    holds: kinds.every((kind) => last[kind] <= first[kind]),
  };
}

/**
 * The three counts come one after the other, with no game running in between.
 */
async function count(one: StagedPage) {
  const nodes = await overHeap(one, "node", "function () { return this.length }");
  const listeners = await overHeap(one, "events", "function () { return table.listeners(this) }");
  return {
    nodes,
    listeners: listeners + (await one.metric("JSEventListeners")),
    textures: await one.page.evaluate(() => table.textures()),
  };
}

/** Calls a function on the list of all instances that a garbage collection leaves. */
async function overHeap(
  { session }: StagedPage,
  kind: keyof typeof table.prototypes,
  functionDeclaration: string,
): Promise<number> {
  // Both handles below go into one group, so that a single call lets go of them.
  const objectGroup = "count";
  const { result } = await session.send("Runtime.evaluate", {
    expression: `table.prototypes.${kind}`,
    objectGroup,
  });
  const { objects } = await session.send("Runtime.queryObjects", {
    prototypeObjectId: result.objectId!,
    objectGroup,
  });
  const answer = await session.send("Runtime.callFunctionOn", {
    objectId: objects.objectId!,
    functionDeclaration,
  });
  // Released before the error is thrown, so this also happens on failure. The handles would
  // otherwise keep the listed objects alive and spoil the next count.
  await session.send("Runtime.releaseObjectGroup", { objectGroup });
  if (answer.exceptionDetails) throw new Error(answer.result.description);
  return answer.result.value;
}
