import { expect, test } from "vitest";
import { play } from "testing";

test("a tap that cannot be made says why, and what is on screen", async () => {
  const game = await play();
  await expect(game.tap("没有这个")).rejects.toThrow(/not on screen[^]*top view: TabRoot[^]*ModeZado/);
  await game.open("SearchAlert", { type: 1 });
  await expect(game.tap("ModeZado")).rejects.toThrow(/is covered by[^]*搜索玩家/);
});

test.each<[string, () => unknown]>([
  ["logged", () => console.error("logged")],
  ["rejected", () => void Promise.reject(new Error("rejected"))],
])("an error that was %s fails the run at its end", async (word, cause) => {
  const game = await play();
  cause();
  await game.advance(100);
  await expect(play()).rejects.toThrow(word);
});

test("the same seed gives the same run", async () => {
  const run = async (seed: number) => {
    const game = await play({ seed, latency: 40 });
    await game.tap("ModeZado");
    await game.tap("mode1v1/stake2");
    await game.tap("operation/start");
    await game.until(() => game.scene === "Game");
    await game.advance(20_000);
    return [Date.now(), Math.random(), game.texts()];
  };
  const first = await run(5);
  expect(await run(5)).toEqual(first);
  expect(await run(6)).not.toEqual(first);
});

test("a hidden tab keeps its connection and plays no frames; a reload keeps the storage and ends the old run", async () => {
  const game = await play();
  game.hide();
  const { frames } = game.engine.stage;
  await game.advance(60_000);
  expect([game.engine.stage.frames, game.online]).toEqual([frames, true]);

  game.engine.storage.set("mark", "kept");
  await game.reload();
  const beats = game.asked("connector.HeartbeatRsp");
  await game.advance(30_000);
  expect([game.engine.storage.get("mark"), game.asked("connector.HeartbeatRsp") - beats]).toEqual([
    "kept",
    10,
  ]);
});
