/*
 * Runs payments, rewards, dresses and experience against a fresh world for each test. A stub
 * feature writes the reports it listens for into `heard`, so the tests can check both the balances
 * and the order in which features are told. `me` is the player's live record, and later changes
 * show in it.
 */
import { expect, test } from "vitest";
import { RewardType } from "client/Scripts/Service/ActReward";
import { World } from "server/world";
import { balance, forfeit, gainXp, goods, grant, pay, Wardrobes } from "./index";

const UID = 30_000_001;

function newWorld() {
  const heard: string[] = [];
  const world = new World([
    {
      listeners: {
        spentCoins: ({ amount }) => heard.push(`spent ${amount}`),
        granted: ({ reward }) => heard.push(`got ${RewardType[reward.type]}`),
        leveledUp: ({ level }) => heard.push(`level ${level}`),
      },
    },
  ]);
  return { world, heard, me: world.players.set(UID, { coin: 100, diamond: 5 }) };
}

test("a price is taken whole or not at all", () => {
  const { world, heard, me } = newWorld();
  expect(() => pay(world, UID, goods.coins(60), goods.diamonds(6))).toThrow("钻石不足");
  // Parts of the same type and id are summed before anything is taken: 60 + 60 is more than 100,
  // though each part alone could be paid.
  expect(() => pay(world, UID, goods.coins(60), goods.coins(60))).toThrow("金币不足");
  expect(() => pay(world, UID, goods.coins(60), goods.diamonds(-1))).toThrow("数量错误");
  expect([me.coin, me.diamond, heard]).toEqual([100, 5, []]);

  pay(world, UID, goods.coins(30), goods.coins(30), goods.diamonds(5));
  // Each part is reported by itself, not as a sum of 60. The diamonds leave no entry because the
  // stub does not listen for `spentDiamonds`.
  expect([me.coin, me.diamond, heard]).toEqual([40, 0, ["spent 30", "spent 30"]]);
  expect([forfeit(world, UID, goods.coins(500)), me.coin]).toEqual([40, 0]);
});

test("rewards land in purse and backpack, and features hear of each", () => {
  const { world, heard, me } = newWorld();
  // The token has no account to land in, so its only trace is the `granted` report.
  grant(world, UID, goods.coins(50), goods.giftCard(2001, 2), goods.token(77, 3));
  expect([me.coin, balance(world, UID, RewardType.GiftCard, 2001)]).toEqual([150, 2]);
  expect(heard).toEqual(["got Coin", "got GiftCard", "got UNDEFINED"]);
});

test("a dress adds its days up, and is taken off when they are over", () => {
  const { world, me } = newWorld();
  const wardrobe = world.part(Wardrobes).of(UID);
  const pass = (days: number) => world.calendar.setDate(world.calendar.now + days * 86_400_000);
  grant(world, UID, goods.avatarBox(3001, 1), goods.avatarBox(3001, 2));
  wardrobe.putOn(3001);

  pass(2);
  expect([wardrobe.worn(RewardType.AvatarBox), me.avatar_box]).toEqual([[3001], 3001]);
  pass(1.1);
  // The order inside the array matters: `owned` drops the expired dress and thereby resets
  // `avatar_box`, which is read after it. 1 + 2 days were granted, and 3.1 have passed.
  expect([wardrobe.owned(RewardType.AvatarBox), me.avatar_box]).toEqual([[], 0]);
  expect(() => wardrobe.putOn(3001)).toThrow("还没有这件装扮");
});

test("experience reports every level that it passes", () => {
  const { world, heard, me } = newWorld();
  gainXp(world, UID, 100);
  expect(me.level).toBeGreaterThan(2);
  expect(me.xp).toBeLessThan(me.next_level_xp);
  // The player starts at level 1, so reaching level 4, say, must report 2, 3 and 4.
  expect(heard).toEqual(Array.from({ length: me.level - 1 }, (_, index) => `level ${index + 2}`));
});
