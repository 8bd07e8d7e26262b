/*
 * Plays games against a server that refuses, omits or delays players' records, and checks that the
 * right names still reach the cache and the screen. Several tests read a record inside observe,
 * whose callback runs again when the record changes, so they see retries that they did not ask for
 * themselves. Where a test needs the store, it imports it after play() has started the game.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { play, type TestGame } from "testing";

const RECORDS = "/user/multi_get_user_info";
const busy = { code: 500, msg: "忙" };

test.each([
  ["at a classic table", "PlayerList", (game: TestGame) => doomedTable(game)],
  [
    "on its results",
    "GameOver",
    async (game: TestGame) => {
      const table = await doomedTable(game);
      await blowUp(game, table, 1, 2, 3, 4);
      return table;
    },
  ],
  ["at a Duver Izu table", "Seats", async (game: TestGame) => stageDuverIzu(game.world, [game.uid])],
])("players whose records come late get their names %s", async (_, place, sitDown) => {
  const game = await play();
  game.allowError(/忙/);
  // No count of times is given, so requests for records are refused until clear() is called.
  game.faults.plan(RECORDS, { refuse: busy });
  const { seats } = (await sitDown(game)).state;
  await game.until(place);
  await game.advance(10_000);
  // Counted before the refusals end: fewer than 8 requests by then means that failed ones are not
  // repeated without pause.
  const asked = game.asked(RECORDS);
  game.faults.clear();
  // The pauses have grown.
  await game.advance(20_000);
  // Three characters are enough, so a name that a view cuts short still counts.
  const names = seats.map(({ uid }) => game.world.players.get(uid).nickname.slice(0, 3));
  const shown = game.texts(place).join();
  expect([names.filter((name) => !shown.includes(name)), asked < 8]).toEqual([[], true]);
});

test("whom a busy server leaves out of an answer is asked for again soon", async () => {
  const game = await play();
  const { UserCache } = await import("./UserCache");
  const { observe } = await import("client/Scripts/Utils/observe");
  const owner = game.engine.stage.scene!.add(game.engine.Sprite);
  let isThere = false;
  // Bound before it is replaced, because the replacement calls it without its object.
  const seen = game.world.players.seen.bind(game.world.players);
  // Until isThere is set, this player's record carries uid 0, as when the server leaves somebody
  // out; other records stay as they are.
  game.world.players.seen = (uid, viewer) => ({
    ...seen(uid, viewer),
    ...(uid === 10_000_004 && !isThere && { uid: 0 }),
  });
  let name: string | undefined;
  observe(owner, () => (name = UserCache.getUserInfo(10_000_004)?.nickname));
  await game.advance(2000);
  // From here the test asks for nothing itself; the next request has to come from the cache.
  isThere = true;
  await game.advance(10_000);
  expect(name).toBe(game.world.players.get(10_000_004).nickname);
});

test("however many requests a busy second has refused, and whoever is asked for since, a missing name comes soon", async () => {
  const game = await play();
  game.allowError(/忙/);
  const { UserCache } = await import("./UserCache");
  const { observe } = await import("client/Scripts/Utils/observe");
  const owner = game.engine.stage.scene!.add(game.engine.Sprite);
  const ask = (uid: number) => void UserCache.getUserInfos([uid]);
  let name: string | undefined;
  game.faults.plan(RECORDS, { refuse: busy });
  observe(owner, () => (name = UserCache.getUserInfo(10_000_004)?.nickname));
  for (let uid = 10_000_005; uid < 10_000_010; uid++) ask(uid);
  await game.advance(1000);
  game.faults.clear();
  // Asking for someone else each second must not put off the retry for 10_000_004.
  for (let second = 0; second < 10; second++) {
    ask(10_000_005);
    await game.advance(1000);
  }
  expect(name).toBe(game.world.players.get(10_000_004).nickname);
});

test.each([
  ["another player's", 10_000_004],
  ["the player's own", 10_000_001],
])("%s old name does not come back with an answer that was overtaken", async (_, uid) => {
  const game = await play();
  const { Account } = await import("./Account");
  const { UserCache } = await import("./UserCache");
  const ask = () => (Account.isSelf(uid) ? Account.updateUserInfo() : UserCache.getUserInfos([uid]));
  // The first answer is held for 3 s and the second not at all, so the older one lands last, with
  // the name from before the change.
  game.device.network.holdAnswers(3000);
  const late = ask();
  await game.advance(1000);
  game.device.network.holdAnswers(0);
  game.world.players.get(uid).nickname = "新名字";
  await game.finish<unknown>(ask());
  await game.finish<unknown>(late);
  expect(UserCache.getUserInfo(uid)?.nickname).toBe("新名字");
});

test("who is drawn is asked for once with all others, until the record comes, and drawn anew when it changes", async () => {
  const game = await play();
  const { UserCache } = await import("./UserCache");
  const { observe } = await import("client/Scripts/Utils/observe");
  const node = new game.engine.Node();
  game.engine.stage.scene!.append(node);
  const owner = node.add(game.engine.Sprite);
  // Starting the game may already have asked for records, so only the difference counts.
  const before = game.asked(RECORDS);
  const drawn: (string | undefined)[][] = [[], []];
  for (const [index, uid] of [10_000_004, 10_000_005].entries())
    observe(owner, () => drawn[index]!.push(UserCache.getUserInfo(uid)?.nickname));
  await game.advance(1000);
  const [first, second] = [10_000_004, 10_000_005].map((uid) => game.world.players.get(uid).nickname);
  // Each callback runs once without the name and once with it, and one request serves both uids.
  expect([drawn, game.asked(RECORDS) - before]).toEqual([
    [
      [undefined, first],
      [undefined, second],
    ],
    1,
  ]);
  game.world.players.get(10_000_004).nickname = "新名字";
  await game.finish(UserCache.getUserInfos([10_000_004]));
  expect(drawn[0]!.at(-1)).toBe("新名字");
  // Once the node is gone, clearing the cache must draw nothing: the counts stay at 3, which
  // includes the new name, and 2.
  node.destroy();
  UserCache.clear();
  await game.advance(5000);
  expect(drawn.map(({ length }) => length)).toEqual([3, 2]);
});
