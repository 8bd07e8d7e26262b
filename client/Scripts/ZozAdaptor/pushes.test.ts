import { expect, test } from "vitest";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { connector } from "client/Scripts/Service/protobuf";
import { play, type TestGame } from "testing";

const { CmdType } = connector;
const BAN = "封禁提示";

function command(game: TestGame, cmdType: connector.CmdType, data: object): void {
  game.world.push(game.uid, "connector.PushCommCmd", { cmdType, pushData: JSON.stringify(data) });
}

test("a rise in the ranking is shown though another view is just coming in", async () => {
  const game = await play();
  const { uiManager } = await import("client/Scripts/UI2/UIManager2");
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
  await game.advance(6000);
  expect([game.scene, game.shows(BAN)]).toEqual(["Loading", true]);
  start();
  await game.advance(6000);
  expect([game.scene, game.shows(BAN)]).toEqual(["Loading", true]);
});
