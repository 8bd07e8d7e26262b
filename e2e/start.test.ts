/*
 * Opens the built page as one player and waits for its scene and for a first report at the server.
 */
import { expect, test } from "vitest";
import { game, openPage } from "./harness";

test("the built page starts, and says so to the server", async () => {
  const page = await openPage({ query: { uid: 10_000_001 } });
  await page.appears("Canvas");
  await page.until(async () => game.world.reports.received.length > 0, "the first report");
  expect(page.errors).toEqual([]);
});
