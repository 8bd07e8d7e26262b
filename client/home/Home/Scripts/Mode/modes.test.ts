/*
 * Plays the mode page and the party lobby in a simulated game, with a world that stands for the
 * server. The first tests prepare a player's coins and rating, open the mode page and check which
 * stakes are offered and where a tap leads. The later ones cover matching and quick join when
 * answers are refused, late or overtaken by the player. Faults are planned before the tap that
 * meets them, and time moves on by explicit advances.
 */
import { expect, test } from "vitest";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Teams } from "server/features/match/teams";
import { play, type TestGame } from "testing";

const { Diru, Angry } = GamePlayType;
const { DiziVive, RodUro } = tmproom.RoomType;

/**
 * Sets coins and rating before the page opens, because the stakes are chosen from them. Rating 1
 * is the default; the rows with rating 0 are the beginner's cases.
 */
async function atModes(coin: number, mmr = 1, type: GamePlayType = Diru): Promise<TestGame> {
  const group_mmr = { mmr, level: 1, star_num: 0 };
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { coin, group_mmr }) });
  await game.open("Mode", { type });
  return game;
}

// The first two rows are the border: with rating 0, stake 1 is offered at 2000 coins and gives way
// to stake 4 at 2001. With rating 1 it is gone even at 150 coins.
test.each([
  [2000, 0, Diru, ["123", "123", "1234"]],
  [2001, 0, Diru, ["234", "234", "1234"]],
  [150, 1, Diru, ["234", "234", "1234"]],
  [5000, 1, Angry, ["23", "", ""]],
  [150, 0, Angry, ["123", "", ""]],
])("with %i coins and rating %i, game %i offers the stakes %j", async (coin, mmr, type, stakes) => {
  const game = await atModes(coin, mmr, type);
  // Joins the levels on show into one string: stakes 2, 3 and 4 give "234", and a row without
  // stakes gives "".
  const stakesOf = (row: string) =>
    [1, 2, 3, 4].filter((level) => game.shows(`${row}/stake${level}`)).join("");
  expect(["mode1v1", "mode2v2", "mode3v3"].map(stakesOf)).toEqual(stakes);
  expect(game.shows("Mode/GroupRank/bar")).toBe(type === Diru);
});

test.each([
  ["too few coins", 150, "mode1v1/stake2", "金币不足", "Store"],
  ["just enough", 800, "mode1v1/stake3", undefined, "Match"],
  ["too many for beginners", 2001, "mode3v3/stake1", "金币超过2000，不能进入新手场", "Mode"],
  ["too few for the first 3v3", 150, "mode3v3/stake2", "金币不足", "Store"],
  ["the first 3v3", 300, "mode3v3/stake2", undefined, "Tutorial"],
])("a stake is tapped: %s", async (_, coin, stake, toast, view) => {
  const game = await atModes(coin);
  await game.tap(stake);
  // The last opened view tells where the tap led; "Mode" means that nothing was opened after the
  // page itself.
  expect([game.toasts[0], game.opened.at(-1)![0]]).toEqual([toast, view]);
});

test("a refused team leaves the page usable, and two taps make one team", async () => {
  const game = await atModes(5000);
  // The refusal is used up by the first tap, so the same button works afterwards.
  game.faults.plan("kmatch.CreateTeamRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("mode2v2/stake3");
  expect([game.toasts, game.top]).toEqual([["稍后再试"], "Mode"]);

  // The delay keeps the first request open while the second tap arrives.
  game.device.network.latency = 100;
  await game.tap("mode2v2/stake3", { times: 2 });
  await game.until("Match");
  // One refused request and one for the double tap; a third would mean that both taps went
  // through.
  expect(game.asked("kmatch.CreateTeamRsp")).toBe(2);
  expect(game.world.part(Teams).all()).toMatchObject([{ gameType: Diru, matchType: 2, betLevel: 3 }]);
});

test("the way into a party game shows since when the player waits, and leads into the room that was found", async () => {
  const game = await play();
  await game.open("VEzevMatch", { roomType: RodUro });
  expect(game.shows("快速加入")).toBe(false);
  await game.tap("匹配开局");
  await game.advance(2000);
  // Two seconds were advanced, but handling the tap may take time as well, so 3 is accepted too.
  expect(game.texts("btn_match")).toEqual(["取消匹配", expect.stringMatching(/00:0[23]/)]);
  game.world.push(game.uid, "tmproom.PushMatchSuccess", { rid: 7 });
  await game.advance(0);
  expect(game.opened.at(-1)).toEqual(["Party", { rid: 7, source: "vuv休闲模式" }]);
});

test("leaving it ends the search, if there is one; a search that goes on brings the page back", async () => {
  const game = await play();
  game.faults.plan("tmproom.CancelMatchRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 2 });
  await game.open("VEzevMatch", { roomType: RodUro });
  await game.tap("VEzevMatch/back");
  // No search was started, so leaving sends no cancel request and the planned refusals stay
  // unused.
  expect([game.top, game.asked("tmproom.CancelMatchRsp")]).toEqual(["TabRoot", 0]);

  await game.open("VEzevMatch", { roomType: RodUro });
  await game.tap("匹配开局");
  await game.tap("VEzevMatch/back");
  // The cancel label can be found again once the page has come back with the search still running.
  await game.until("取消匹配");
  await game.tap("VEzevMatch/back");
  expect([game.top, game.toasts]).toEqual(["TabRoot", ["稍后再试"]]);
  // Checked in the world and not on the page: the search must have ended on the server's side.
  expect(game.world.whereabouts(game.uid).match_info).toBeUndefined();
});

test("a search that only begins when the page has been left ends as well", async () => {
  const game = await play();
  await game.open("VEzevMatch", { roomType: RodUro });
  // The answer takes two seconds and the player leaves before it. Advancing three seconds then
  // leaves time for the late start and the cancel that follows it.
  game.faults.plan("tmproom.StartMatchRsp", { delay: 2000 });
  await game.tap("匹配开局", { times: 2 });
  await game.tap("VEzevMatch/back");
  await game.advance(3000);
  expect(game.world.whereabouts(game.uid).match_info).toBeUndefined();
  // Two taps make one request, and giving up after the page has closed shows no toast.
  expect([game.asked("tmproom.StartMatchRsp"), game.toasts]).toEqual([1, []]);
});

test("a slow quick join does not disturb the room that the player has entered meanwhile", async () => {
  const game = await play();
  await game.open("VEzevMatch", { roomType: DiziVive });
  game.faults.plan("tmproom.QuickEnterRsp", { delay: 3000 });
  await game.tap("快速加入");
  // Enters a room from the list while the quick join is still waiting for its three seconds to
  // pass.
  await game.tap("等待中", { nth: 1 });
  await game.advance(4000);
  const { rid, owner } = game.services.partyStore.roomInfo;
  // An owner above 0 shows that the late answer has not cleared the room's data under the open
  // page.
  expect([game.top, rid, owner > 0]).toEqual([
    "Party",
    game.world.whereabouts(game.uid).party_info?.rid,
    true,
  ]);
});

test("who buys coins above the page is offered the higher stakes", async () => {
  const game = await atModes(150, 0);
  // The balance changes while the page is open, so the stakes have to follow without a new visit.
  game.services.account.setCoin(50_000);
  await game.advance(100);
  expect(["stake1", "stake4"].map((stake) => game.shows(`mode1v1/${stake}`))).toEqual([false, true]);
});
