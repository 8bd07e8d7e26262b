/*
 * Brings a staged table into chosen situations and takes named pictures of them along the way. The
 * entries write to the server's state directly, make moves with moveFor and pass the turn with
 * turnTo, then let time advance. Many pictures are taken while something is still moving, so the
 * lengths and the order of the advances decide what they show.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import { CatTables } from "server/features/duverIzu/table";
import { moveFor, stageDuverIzu } from "server/features/duverIzu/testing";
import { moments } from "testing/moments";
import { playSlot, sitDown, turnTo } from "./testing";

export default moments({
  async "cat start"(game, picture) {
    const table = stageDuverIzu(game.world, [game.uid, 10_000_002], { puppets: true });
    await game.until("等待玩家进入游戏");
    await game.settle();
    await picture("waiting");
    table.enter(10_000_002);
    await game.advance(1000);
    await picture("deal");
    await game.advance(1500);
    await picture("first card");
    await game.advance(1400);
    await picture("times ten");
    await turnTo(game, table, 0);
    await game.advance(300);
    await picture("first turn");
    await game.tap("btn_back");
    await picture("leaving");
  },

  async "cat stages"(game, picture) {
    const table = await sitDown(game);
    // One value for each of the seven stages, by the bounds that the soak test uses: 10 lies in
    // the first, 40 in the second, 99 in the last.
    for (const [index, anger] of [10, 40, 60, 75, 85, 93, 99].entries()) {
      // The anger starts one short and the move with 1 makes up the rest, so the named value is
      // reached by a played card.
      table.state.anger = anger - 1;
      moveFor(table, 1);
      // The turn goes to seats 1, 2, 3, 4, 1, 2, 3 and so never to the player's own seat 0.
      await turnTo(game, table, 1 + (index % 4));
      await game.advance(1500);
      await picture(`${anger}`);
    }
  },

  async "cat explosion"(game, picture) {
    const table = await sitDown(game);
    table.state.anger = 94;
    moveFor(table, 1);
    await turnTo(game, table, 0);
    await game.advance(2000);
    // Slot 1 of the hand that sitDown deals holds a 10, too much for a table that stands at about
    // 95.
    await playSlot(game, 1);
    await picture("fatal card");
    await game.advance(2800);
    await picture("full");
    await game.advance(650);
    await picture("bang");
    await game.advance(1300);
    await picture("who");
    await game.advance(900);
    await picture("strike");
    await game.until("GameOut");
    await game.advance(1000);
    await picture("out");
    await game.tap("确定");
    // Zero lies in the past, so the game's time is up when the next move is made.
    table.state.endsAt = 0;
    moveFor(table, 0);
    await game.until("Bomb/timeOut");
    await game.settle();
    await picture("time up");
    await game.until("GameSettle");
    await game.advance(1800);
    await picture("settlement");
  },

  "cat team": {
    // A player without a clan, on a Saturday.
    uid: 10_000_004,
    date: "2026-03-07T15:00",
    async run(game, picture) {
      const table = await sitDown(game, {
        matchType: MatchType.Team,
        hands: [
          [3, 10, "two", "exchange"],
          [0, 7, "reverse", "reduce"],
        ],
      });
      await playSlot(game, 3);
      await game.advance(1200);
      await picture("exchange card");
      await game.until("选择一名玩家交换手牌");
      await picture("picker");
      await game.tap("heads/head", { nth: 2, settle: false });
      await game.advance(700);
      await picture("swap");
      await turnTo(game, table, 5, { endsAt: game.world.calendar.now + 100_000 });
      await game.advance(400);
      await picture("sped up");
      moveFor(table, "two");
      await turnTo(game, table, 0);
      await game.advance(1500);
      await game.tap("hand/slot1/card");
      await picture("two to play");
      // The player taps a card but plays none, so the wait lasts until the table plays for them
      // and offers the button to stop that.
      await game.until("取消托管");
      await game.advance(600);
      await picture("auto");
      table.state.endsAt = 0;
      await game.until("GameSettle");
      await game.advance(1800);
      await game.tap("再来一局");
      await picture("settlement");
    },
  },

  async "cat editor"(game) {
    game.world.part(CatTables).allowsCardEditor = true;
    await sitDown(game);
    Object.assign((await import("./Scripts/App")).app.platform, { isDebugUrl: true });
    await game.tap("hand/slot0/card", { hold: 1100 });
    await game.tap("card_1_7");
  },
});
