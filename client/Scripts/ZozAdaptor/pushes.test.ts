/*
 * Runs a whole game against a simulated world, pushes socket commands into it and reads what the
 * screen then shows. Each test calls `play()`, brings the game to an awkward moment (a view still
 * loading, a table at its end, an open question), sends the push and lets the game's time go on.
 * The tests share only the ban text and `command`.
 */
import { expect, test } from "vitest";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { connector } from "client/Scripts/Service/protobuf";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { play, type TestGame } from "testing";

const { CmdType } = connector;
const BAN = "封禁提示";

/**
 * The payload travels as JSON text inside the push, so it is stringified here, while the body
 * around it stays an object.
 */
function command(game: TestGame, cmdType: connector.CmdType, data: object): void {
  game.world.push(game.uid, "connector.PushCommCmd", { cmdType, pushData: JSON.stringify(data) });
}

test("a rise in the ranking is shown though another view is just coming in", async () => {
  const game = await play();
  const { uiManager } = await import("client/Scripts/UI2/UIManager2");
  // The answer is held back for 1500, half of the 3000 advanced below, so the view is still coming
  // in when the push arrives and has had time to finish when the top is read.
  game.faults.plan("/vip_api/get_vip_info", { delay: 1500 });
  uiManager.open("Vip");
  const rank = (uid: number, latest_rank: number) => ({ uid, latest_rank, latest_score: 10 });
  command(game, CmdType.CT_GroupRankUp, {
    group_rank_up: { my_rank_info: rank(game.uid, 1), over_rank_info: rank(10_000_002, 2) },
  });
  await game.advance(3000);
  expect(game.top).toBe("GroupRankUp");
});

test("who is banned gets into no game, neither one that is loading nor one that begins later", async () => {
  const game = await play();
  const start = () =>
    game.world.push(game.uid, "kmatch.PushStartGame", { gameType: GamePlayType.Diru, rid: 5 });
  start();
  await game.advance(100);
  command(game, CmdType.CT_Forbidden, { msg: "封号" });
  await game.until(BAN);
  // Long enough for the start under way to finish loading: if the ban did not stop it, the scene
  // would no longer be "Loading".
  await game.advance(6000);
  expect([game.scene, game.shows(BAN)]).toEqual(["Loading", true]);
  start();
  await game.advance(6000);
  expect([game.scene, game.shows(BAN)]).toEqual(["Loading", true]);
});

test("a rise in the ranking does not lie over the end of Duver Izu, but waits at home", async () => {
  const game = await play();
  const table = stageDuverIzu(game.world, [game.uid]);
  await game.until(() => table.state.phase === "turn");
  // With the deadline in the past the game comes to its settlement without a move being played.
  table.state.endsAt = 0;
  await game.until("GameSettle");
  const rank = (uid: number, latest_rank: number) => ({ uid, latest_rank, latest_score: 10 });
  command(game, CmdType.CT_GroupRankUp, {
    group_rank_up: { my_rank_info: rank(game.uid, 1), over_rank_info: rank(10_000_002, 2) },
  });
  await game.advance(2000);
  // While the settlement stands the rise is held back, not dropped: leaving with the tap below is
  // what brings it up.
  expect(game.shows("GroupRankUp")).toBe(false);
  await game.tap("退出");
  await game.until("GroupRankUp");
});

test("the notice of a ban is read though a question was open, which is not answered with it", async () => {
  const game = await play({
    prepare: (world, { uid }) => void (world.players.get(uid).privacy_info.is_verified = false),
  });
  // Not awaited, because the dialog stays open through the test; the catch keeps a later rejection
  // from counting as unhandled.
  game.services.uiUtil.showCertificationDialog("充值").catch(() => undefined);
  await game.type("姓名：/box", "王祥");
  await game.type("身份证号：/box", "110101199003071234");
  await game.tap("认证");
  await game.until("确认提交吗？");
  command(game, CmdType.CT_Forbidden, { msg: "封号" });
  await game.advance(6000);
  expect([game.scene, game.shows(BAN)]).toEqual(["Loading", true]);
  // This tap must reach the notice of the ban. Had the open question taken it as its own yes, the
  // identity would have been submitted and the count below would not be 0.
  await game.tap("确定");
  expect(game.asked("/user/submit_identity")).toBe(0);
});
