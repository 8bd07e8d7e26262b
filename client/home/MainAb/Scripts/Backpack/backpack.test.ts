/*
 * Plays through the backpack and the prop dialog, and compares what the screen shows with what the
 * game's world holds. Things are granted straight in the world before the backpack is opened.
 */
import { expect, test } from "vitest";
import { Backpacks, goods, grant, Wardrobes } from "server/economy";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { play } from "testing";

test("the backpack shows what is owned, and follows what is put on", async () => {
  const game = await play(welcomedNewcomer);
  const { world, uid } = game;
  grant(world, uid, goods.title(10040, 2), goods.propCard(1203, 5));
  await game.tap("背包");
  expect(game.texts("Backpack/list").slice(0, 3)).toEqual(["称号", "剩2天", "场景"]);
  // Counted before the title is put on, so that the test does not depend on what the player wears
  // already. Afterwards there must be exactly one mark more.
  const marks = game.findAll("inUse").length;
  await game.tap("剩2天");
  await game.tap("DressDialog/price");
  await game.closePopups();
  expect(world.part(Wardrobes).of(uid).worn()).toContain(10040);
  expect(game.findAll("inUse")).toHaveLength(marks + 1);

  await game.tap("礼物");
  expect(game.shows("Backpack/empty")).toBe(true);
  await game.tap("道具");
  await game.tap("x5");
  // From the backpack the dialog opens with `isShowButton: false`, so the price must be missing.
  expect([game.top, game.shows("PropDialog/price")]).toEqual(["PropDialog", false]);
});

test("dress that runs out while the phone sleeps leaves its dialog and the backpack", async () => {
  const game = await play();
  grant(game.world, game.uid, goods.title(10_040, 1));
  await game.tap("背包");
  await game.tap("剩1天");
  // These are 25 hours in milliseconds, one hour more than the day granted, so the title runs out
  // during the sleep.
  await game.sleep(90_000_000);
  await game.until(() => game.top === "Backpack");
  expect(game.shows("剩1天")).toBe(false);
});

test("a prop is bought once for its price, and not without it", async () => {
  const game = await play({
    latency: 100,
    // Five diamonds are too few for the first prop below, which is therefore refused.
    prepare: (world, { uid }) => world.players.set(uid, { diamond: 5 }),
  });
  await game.open("PropDialog", { propId: 1205 });
  await game.tap("PropDialog/price");
  expect([game.top, game.toasts.at(-1)]).toEqual(["PropDialog", "钻石不足"]);
  await game.closePopups();
  await game.open("PropDialog", { propId: 1 });
  // With the latency set above, the second tap falls while the first purchase is still under way.
  // The coins and cards at the end must be those of a single purchase.
  await game.tap("PropDialog/price", { times: 2 });
  await game.tap("RewardAlert/receive");
  const owned = game.world.part(Backpacks).of(game.uid).propCards[1];
  expect([game.top, game.services.account.getCoin(), owned]).toEqual(["TabRoot", 19_800, 3]);
});
