import { expect, test } from "vitest";
import { goods, grant, Wardrobes } from "server/economy";
import { play, type TestGame } from "testing";

const FOR_TWO_DAYS = 10_040;

async function lose(game: TestGame, what: "answers" | "resets" | "commands", button: string): Promise<void> {
  game.allowError(/^http\.error|cannot be reached/);
  game.device.network.lose(what);
  await game.tap(button);
  await game.advance(1000);
  game.device.network.lose(null);
  await game.tap(button);
  await game.advance(20_000);
}

test.each(["answers", "resets"] as const)(
  "a purchase whose answer was lost is told, and made once (%s)",
  async (loss) => {
    const game = await play();
    const { coin } = game.me;
    await game.open("PropDialog", { propId: 1 });
    await lose(game, loss, "PropDialog/price");
    expect([game.top, game.texts("RewardAlert")]).toEqual([
      "RewardAlert",
      expect.arrayContaining(["双倍经验卡"]),
    ]);
    await game.tap("领取");
    expect(game.top, "it is told once").toBe("TabRoot");
    expect([game.me.coin, game.services.account.getCoin()]).toEqual([coin - 200, coin - 200]);
  },
);

test("an order that never arrived has bought nothing, and can be given again", async () => {
  const game = await play();
  const { coin } = game.me;
  await game.open("PropDialog", { propId: 1 });
  await lose(game, "commands", "PropDialog/price");
  expect([game.top, game.me.coin]).toEqual(["PropDialog", coin]);
  await game.tap("PropDialog/price");
  expect([game.top, game.me.coin]).toEqual(["RewardAlert", coin - 200]);
});

test("dress that was put on is not offered again when the answer was lost", async () => {
  const game = await play();
  grant(game.world, game.uid, goods.title(FOR_TWO_DAYS, 2));
  await game.tap("背包");
  await game.tap("剩2天");
  await lose(game, "answers", "DressDialog/price");
  expect([game.top, game.toasts.at(-1)]).toEqual(["Backpack", "已使用"]);
  expect(game.world.part(Wardrobes).of(game.uid).worn()).toContain(FOR_TWO_DAYS);
});
