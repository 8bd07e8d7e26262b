/*
 * Plays the identity check and the choice between two accounts in a simulated game, from the
 * service call that opens a dialog to the toasts, texts and server records that come of it. Each
 * test keeps the promise of its dialog while it types and taps, and awaits it only at the end.
 * Faults of the network or server are switched on between two taps, so that they hit one chosen
 * request, and are lifted before the outcome is checked.
 */
import { expect, test, vi } from "vitest";
import { play, type TestGame } from "testing";

const NAME = "姓名：/box";
const NUMBER = "身份证号：/box";

/**
 * The promise goes back inside an object: an async function that returned it bare would wait for
 * the dialog to end before a test could type.
 */
async function certify() {
  const game = await play({
    prepare: (world, { uid }) => (world.players.get(uid).privacy_info.is_verified = false),
  });
  // Turns a rejection into false, so a closed dialog is a value to compare and not an unhandled
  // error.
  const done = game.services.uiUtil.showCertificationDialog("充值").then(
    () => true,
    () => false,
  );
  await game.until("实名认证");
  return { game, done };
}

test("name and number show only while they are typed, and go to the server as they are", async () => {
  const { game, done } = await certify();
  await game.type(NAME, " 王𠮷祥 ");
  await game.type(NUMBER, "11010119900307123x");
  // The second character takes two UTF-16 units, so two stars show that whole characters are
  // counted. Of the 18 places in the number the first 3 and last 4 stay, which leaves 11 stars.
  expect([game.texts(NAME), game.texts(NUMBER)]).toEqual([["王**"], ["110***********123x"]]);
  await game.tap(NAME);
  expect(game.texts(NAME)).toEqual(["王𠮷祥"]);
  await game.tap("认证");
  await game.until("姓名：王**\n身份证号：110***********123x");
  await game.tap("Confirm/confirm");
  expect(await game.finish(done)).toBe(true);
  expect(game.me.privacy_info).toMatchObject({ is_verified: true, verify_name: "王𠮷祥" });
});

test("what cannot be a name and a number is not sent, and closing the dialog fails it", async () => {
  const { game, done } = await certify();
  // In turn: no name, a blank number, month 13, day 32, a wrong last letter, and 16 places instead
  // of 18.
  for (const [name, id, complaint] of [
    ["", "110101199003071234", "请填写姓名"],
    ["王", " ", "请填写身份证"],
    ["王", "110101199013071234", "请填写正确的身份证号"],
    ["王", "110101199003321234", "请填写正确的身份证号"],
    ["王", "11010119900307123a", "请填写正确的身份证号"],
    ["王", "1101019003071234", "请填写正确的身份证号"],
  ] as const) {
    await game.type(NAME, name);
    await game.type(NUMBER, id);
    await game.tap("认证");
    // Emptying the list leaves each round with its own complaint only; the number names the
    // failing case.
    expect(game.toasts.splice(0), id).toEqual([complaint]);
  }
  await game.tap("CertificationAlert/close");
  expect([await game.finish(done), game.asked("/user/submit_identity")]).toEqual([false, 0]);
});

test.each<[string, (game: TestGame) => unknown]>([
  ["was lost", ({ device }) => device.network.lose("resets")],
  [
    "is there, but not the record",
    ({ faults }) => faults.plan("/user/get_user_info", { refuse: { code: 500, msg: "忙" } }),
  ],
])("who has given his name goes on once that is known, though the answer %s", async (_, befall) => {
  const { game, done } = await certify();
  game.allowError(/^http\.error/);
  await game.type(NAME, "王祥");
  await game.type(NUMBER, "110101199003071234");
  await game.tap("认证");
  // Comes after the form is accepted and before the confirmation, so it strikes the submission or
  // the reading that follows.
  befall(game);
  await game.tap("Confirm/confirm");
  game.device.network.lose(null);
  game.faults.clear();
  expect([await game.finish(done), game.shows("CertificationAlert")]).toEqual([true, false]);
});

function chooseAccount(game: TestGame): Promise<void> {
  return game.services.uiUtil.showChooseAccountAlert([
    { uid: 8, from: 1 },
    { uid: 9, from: 2 },
  ]);
}

/**
 * Box 0 belongs to account 8 and box 1 to account 9, in the order of the list above.
 */
const tick = (game: TestGame, nth: number) => game.tap("SelectAccount/box", { nth });

test("the last question shows the account that is kept, also when its record comes late", async () => {
  const game = await play();
  // Refuses one request only, so a later attempt within the 5000 that are advanced can bring the
  // name.
  game.faults.plan("/user/multi_get_user_info", { refuse: { code: 500, msg: "忙" }, times: 1 });
  chooseAccount(game);
  await tick(game, 0);
  await game.tap("SelectAccount/confirm");
  expect(game.texts("SaveAccountAlert")).toContain("ID：8");
  const name = game.world.players.seen(8)!.nickname.slice(0, 2);
  await game.advance(5000);
  expect(game.texts("SaveAccountAlert").join()).toContain(name);
});

test("of two accounts each shows its own record, and the kept one is signed in from then on", async () => {
  const game = await play();
  const { players } = game.world;
  // The records come in the other order.
  const swapped = [players.seen(9), players.seen(8)];
  // Asking for 8 gives the record of 9 and the reverse, so matching by position would show the
  // wrong names.
  const seen = vi.spyOn(players, "seen").mockImplementation((uid) => swapped[uid - 8]!);
  const done = chooseAccount(game);
  await game.tap("SelectAccount/confirm");
  seen.mockRestore();
  expect(game.texts("SelectAccount").filter((text) => text.endsWith("..."))).toEqual(["小鱼...", "北极..."]);
  expect(game.toasts).toEqual(["至少选择一个账号"]);

  // Each tap toggles an origin: 1, then 1 + 2 = 3, then 2, which leaves account 9 alone.
  for (const nth of [0, 1, 0]) await tick(game, nth);
  await game.tap("SelectAccount/confirm");
  expect(game.texts("SaveAccountAlert")).toContain("北极...");
  const { StorageType } = await import("client/FirstScene/scripts/StorageType");
  // Without the old entry, what is read below must have been written by the confirmation.
  game.engine.storage.remove(StorageType.AuthInfo);
  await game.tap("SaveAccountAlert/confirm");
  await game.finish(done);
  expect(JSON.parse(game.engine.storage.get(StorageType.AuthInfo)!)).toMatchObject({ uid: game.uid });
});

test.each(["answers", "resets", "commands"] as const)(
  "a choice of accounts is made although its answer was lost (%s)",
  async (loss) => {
    const game = await play();
    game.allowError(/^http\.error|cannot be reached/);
    const done = chooseAccount(game);
    await tick(game, 0);
    await game.tap("SelectAccount/confirm");
    game.device.network.lose(loss);
    await game.tap("SaveAccountAlert/confirm");
    game.device.network.lose(null);
    await game.finish(done);
    expect([game.shows("SaveAccountAlert"), game.shows("SelectAccount")]).toEqual([false, false]);
  },
);
