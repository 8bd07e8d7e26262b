/*
 * Plays whole games against a simulated server to check what survives a change of scene. Pushed
 * news must still open its view when it comes between table and home page or during the start, a
 * pushed week's result must bring the purse up to date, and a toast must outlive the scene it
 * began in.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { connector } from "client/Scripts/Service/protobuf";
import { play, type TestGame } from "testing";

const { CT_GainReward, CT_GroupBalance, CT_GroupRankUp } = connector.CmdType;
const FRIEND = 10_000_002;

const place = (uid: number, latest_rank: number) => ({ uid, latest_rank, latest_score: 100 });
const week = {
  mmr_status: 0,
  latest_mmr: { mmr: 1, star_num: 0 },
  history_rank: 3,
  week: 1,
  group_id: 1,
  rewards: [],
};

/**
 * Each key is the view that the test waits for. The builders take the game because a rise names
 * the player's own uid, known only once the game runs.
 */
const news: Record<string, (game: TestGame) => [type: connector.CmdType, data: object]> = {
  GroupRankUp: ({ uid }) => [
    CT_GroupRankUp,
    { group_rank_up: { my_rank_info: place(uid, 2), over_rank_info: place(FRIEND, 3) } },
  ],
  GroupRankLastWeekAlert: () => [CT_GroupBalance, { group_mmr_status: week }],
  ActRewardPreviewer: () => [CT_GainReward, { chip_info: { id: 1 } }],
};

test.each(Object.entries(news))(
  "%s is shown at home, though it comes on the way there or during the start",
  async (view, make) => {
    const game = await play();
    const push = () => {
      const [cmdType, data] = make(game);
      game.world.push(game.uid, "connector.PushCommCmd", { cmdType, pushData: JSON.stringify(data) });
    };
    await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
    // Without settling, the push below arrives while the scene is still changing.
    await game.tap("离开", { in: "GameOver", settle: false });
    push();
    await game.until(() => game.scene === "Home");
    // The week's result waits until the player has left the lobby.
    if (view === "GroupRankLastWeekAlert") {
      await game.until(() => game.top === "FirstChargePack");
      await game.closePopups();
      await game.tap("Match/back");
    }
    await game.until(view);

    // The second half repeats the push during a start that has gone only as far as the first
    // scene; it waits for the connection, without which no push could arrive.
    await game.reload({ upTo: "first" });
    await game.until(() => game.online);
    push();
    await game.until(view);
    expect(game.scene).toBe("Home");
  },
);

test("the purse on another page shows the week's prize seconds after its result has come", async () => {
  const game = await play();
  await game.open("Vip");
  const { diamond } = game.me;
  // The push names no amount, so the purse has to ask the server for the new balance.
  game.me.diamond += 200;
  const pushData = JSON.stringify({ group_mmr_status: week });
  game.world.push(game.uid, "connector.PushCommCmd", { cmdType: CT_GroupBalance, pushData });
  await game.advance(5000);
  expect(game.services.account.getDiamond()).toBe(diamond + 200);
});

test("a toast is read to its end, though the scene changes meanwhile", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.tap("离开", { in: "GameOver", settle: false });
  // The toast is renewed at each look until Home appears, so the one found afterwards was made
  // before the change was complete.
  await game.until(() => {
    const isHome = game.scene === "Home";
    if (!isHome) game.services.uiUtil.toast("房间已解散");
    return isHome;
  });
  expect(game.shows("房间已解散")).toBe(true);
  await game.advance(2500);
  expect(game.shows("房间已解散")).toBe(false);
});
