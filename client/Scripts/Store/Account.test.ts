/*
 * Runs the signed-in player's store and the cache of other players against a game server started
 * once for all the tests. Planned answers and refusals are cleared before each test, but the store
 * and the server's world carry over, so a test must bring about the standing it relies on.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { sendCommand } from "client/Scripts/Service/doubts";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { signInAtServer } from "client/testing";
import type { GameServer } from "server/index";
import { Account, type ChargeInfo } from "./Account";
import "./ConfigStore";
import { UserCache } from "./UserCache";
import type { UserInfo } from "./UserInfo";

const UID = 10_000_001;
let server: GameServer;

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  server = await signInAtServer(UID);
  await Account.updateUserInfo();
});
// A refusal planned for "*" has no end of its own and would otherwise reach into the next test.
beforeEach(() => server.faults.clear());
afterAll(() => server.close());

const busy = { refuse: { code: 500, msg: "忙" } };

test("a refused request leaves what was known, and says so as each caller needs it", async () => {
  server.faults.answer("/user_api/get_user_gift_shop", { gift_array: [], send_count: 4, double_count: 0 });
  await Account.updateUserWeeklyGiftInfo();
  await Account.updateUserBackpackInfo();
  // Kept to be compared by identity below: after a refusal the store must still hold this very
  // array, not an equal one built again.
  const frames = Account.getUserAvatarBoxList();
  server.faults.plan("*", busy);
  // Weekly gifts and the player's record report a refusal as a pair of error and null, while the
  // backpack update rejects. Callers of the latter need a catch.
  expect(await Account.updateUserWeeklyGiftInfo()).toMatchObject([{ code: 500 }, null]);
  expect(Account.getUserWeeklyGiftInfo()).toMatchObject({ sendCount: 4, sendCountMax: 50, hitCountMax: 10 });
  await expect(Account.updateUserBackpackInfo()).rejects.toMatchObject({ code: 500 });
  expect(Account.getUserAvatarBoxList()).toBe(frames);
  expect(await Account.updateUserInfo()).toMatchObject([{ code: 500 }, null]);
  expect(Account.getUserInfo().uid).toBe(UID);
});

test("the backpack knows what is worn, and a used-up ring leaves it", async () => {
  await Account.updateUserBackpackInfo();
  expect(Account.getUserSceneList()).toMatchObject([{ dress_id: 4001, in_use: true }]);
  expect(Account.getUserTitleList()).toMatchObject([{ dress_id: 10001, in_use: false }]);
  expect(Account.getUserGiftCardsList()).toEqual([{ id: 2001, num: 3 }]);
  expect(Account.getUserDress(3001)).toBeDefined();
  expect(Account.getUserDress(11001), "owned but not worn").toBeUndefined();
  // A ring that is not owned must not appear with a count of -1.
  Account.updateUserRingList({ id: 99, delta: -1 });
  expect(Account.getUserRingList()).toEqual([{ ring_id: 1, count: 1 }]);
  // The count goes from 1 to 0, and the entry is removed instead of staying with 0.
  Account.updateUserRingList({ id: 1, delta: -1 });
  expect(Account.getUserRingList()).toEqual([]);
});

test("every change of money is announced", () => {
  const heard = vi.fn();
  Emitter.register(CustomMessage.CurrencyChanged, heard);
  Account.updateCurrencyInfo({ coin: 100, diamond: 5, team_coin: 0 }, { x: 1, y: 2 }, 1);
  expect(heard).toHaveBeenLastCalledWith(CustomMessage.CurrencyChanged, { x: 1, y: 2 }, 1);
  // `addCoin` adds, 100 - 30 = 70, while `updateCurrencyBalance` sets: the diamonds go from 5 to
  // 8, not to 13. With the first update that makes three announcements.
  Account.addCoin(-30);
  Account.updateCurrencyBalance({ currency_type: 2, amount: 8 });
  expect(heard).toHaveBeenCalledTimes(3);
  expect([Account.getCoin(), Account.getDiamond()]).toEqual([70, 8]);
  // The emitter is shared, so the listener would outlive this test.
  Emitter.remove(CustomMessage.CurrencyChanged, heard);
});

test("what a task has paid counts once, however long its reward is read", async () => {
  const { coin } = server.world.players.get(UID);
  // Pays at the server within a command, as a claimed task does, while the client's own purse
  // still shows the old sum.
  const win = () =>
    sendCommand("claim", async () => {
      server.world.players.get(UID).coin += 100;
      return [null, {}];
    });
  // Brings the store level with the server first, since the test before left 70 coins in it.
  await Account.refreshBalances();
  await win();
  Account.addCoin(100);
  expect(Account.getCoin(), "before the purse is fetched").toBe(coin + 100);
  await win();
  // The fetched purse already holds both payments, coin + 200. The `addCoin` that follows
  // announces the second one late and must not raise it to coin + 300.
  await Account.refreshBalances();
  Account.addCoin(100);
  expect(Account.getCoin(), "after it").toBe(coin + 200);
});

// Gaining 7 on 5 reaches the 12 needed, so level 4 starts at 0. Losing 7 from 5 falls 2 short,
// which is taken from the 11 of level 2 and leaves 9 / 11. Level 1 stops at 0, and 20 + 20 of 80
// is 0.5.
test.each([
  ["a level gained", { level: 3, xp: 5, next_level_xp: 12 }, 7, { level: 4, progress: 0 }],
  ["a level lost", { level: 3, xp: 5, next_level_xp: 12 }, -7, { level: 2, progress: 9 / 11 }],
  ["nothing to lose", { level: 1, xp: 5, next_level_xp: 10 }, -7, { level: 1, progress: 0 }],
  ["within the level", { level: 30, xp: 20, next_level_xp: 80 }, 20, { level: 30, progress: 0.5 }],
])("experience: %s", (_, standing, change, expected) => {
  Account.setUserInfo({ ...Account.getUserInfo(), ...standing } as UserInfo);
  expect(Account.changeXp(change)).toEqual(expected);
});

test("monthly cards remind until every one held is checked in", async () => {
  // Each step adds to this same object, so the last one holds a checked supreme card beside an
  // unchecked normal one, and the reminder returns.
  const charge: ChargeInfo = {};
  const remind = async (changes: ChargeInfo) => {
    server.faults.answer("/order/get_state", Object.assign(charge, changes));
    await Account.updateUserChargeInfo();
    return !Account.isUserMonthlyCardCheckedIn();
  };
  expect(await remind({})).toBe(false);
  expect(await remind({ supreme_time: 1 })).toBe(true);
  expect(await remind({ supreme_check: true })).toBe(false);
  expect(await remind({ normal_time: 1 })).toBe(true);
});

test("other players are asked for once, oneself never", async () => {
  // The short id must lead to the player's own record, which the store already has.
  Account.setShortUid(2468);
  expect(UserCache.getUserInfo(2468)).toMatchObject({ uid: UID });
  expect(await UserCache.asyncGetUserInfo(0)).toBeNull();
  // Refuses once only: the failed lookup of 7 must not be remembered as an answer, so the next
  // call can still find that player.
  server.faults.plan("/user/multi_get_user_info", { ...busy, times: 1 });
  expect(await UserCache.asyncGetUserInfo(7)).toBeNull();
  expect((await UserCache.getUserInfos([7, 8])).get(8)?.uid).toBe(8);
  server.faults.plan("*", busy);
  expect(await UserCache.asyncGetUserInfo(7)).toMatchObject({ uid: 7 });
  // Under refusal a list gives an empty map even though 7 is known, whereas an empty list gives
  // everyone in the cache. Oneself is not among them.
  expect(await UserCache.getUserInfos([7])).toEqual(new Map());
  expect([...(await UserCache.getUserInfos([])).keys()]).toEqual([7, 8]);
});
