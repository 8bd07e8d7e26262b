import { expect, test } from "vitest";
import { atTable, playCard } from "client/games/Game/Scripts/testing";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { moveFor } from "server/features/classic/testing";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { Friends } from "server/features/friends/friends";
import { stageRoom } from "server/features/party/testing";
import { stageGroup } from "server/features/weeklyGroups/testing";
import { play, type TestGame } from "./play";

const { Diru, Prediction, Skip } = CardType;
const FRIEND = 10_000_002;

const journeys: Record<string, (game: TestGame) => Promise<void>> = {
  async "a lost contest is told once for each visit, and the next one begins"(game) {
    stageRun(game.world, game.uid, MatchType.SingleChallenge, 1, 3);
    await enterLobby(game, MatchType.SingleChallenge);
    await game.tap("再接再厉");
    await game.advance(240_000);
    await game.tap("ChallengeAlert/back");
    await enterLobby(game, MatchType.SingleChallenge);
    await game.tap("再接再厉");
    expect(game.opened.filter(([name]) => name === "ChallengeFailed")).toHaveLength(2);
    await game.tap("报名参赛");
    await game.until("当前奖励500");
  },
  async "a bomb whose place is known stays marked after a cut"(game) {
    const pile = [Skip, Skip, Diru, Skip, Skip, Skip, Diru, Diru, Diru];
    const table = await atTable(game, { hands: [[Prediction]], pile, counter: true });
    await playCard(game, Prediction);
    await game.tap("知道了");
    game.cut();
    moveFor(table, 0, "draw");
    await game.mend();
    await game.advance(1000);
    expect(game.texts("ZadoIndex")).toEqual(["第2张"]);
  },
  async "a dead player watches his mate, who has no card left"(game) {
    await atTable(game, { matchType: MatchType.Team, hands: [[], []], pile: [Diru, Skip, Diru, Diru] });
    await game.tap("TakeCard");
    await game.tap(await game.until("继续观战"));
    expect(game.shows("正在观看队友的手牌")).toBe(true);
  },
  async "a link to a season that has ended says so"(game) {
    await expect(game.open("ActPage")).rejects.toThrow("did not open");
    expect(game.toasts).toEqual(["活动已结束"]);
  },
  async "who has won nothing this week reads his rank, and goes on"(game) {
    stageGroup(game.world, game.uid, 9);
    game.world.calendar.endWeek();
    await game.until("上周排名");
    await game.tap("确定");
    await game.tap("点击屏幕继续");
    expect(game.shows("点击屏幕继续")).toBe(false);
  },
  async "the history of who has not played yet is empty"(game) {
    await showHistory(game, 30_000_001);
    await game.until("还没有战绩");
  },
  async "who has no friends reads that there is nobody to invite back"(game) {
    game.world.part(Friends).of(game.uid).friends.clear();
    await game.open("InviteNew");
    await game.until("暂无老朋友");
  },
  async "a room is entered, and is there again after a restart"(game) {
    const { rid } = stageRoom(game.world, FRIEND);
    await game.open("Party", { rid });
    await game.reload();
    expect(game.world.whereabouts(game.uid).party_info.rid).toBe(rid);
    await game.until("PartyHangUp/DragNode");
  },
  async "what is paid for comes"(game) {
    const { diamond } = game.me;
    await game.open("Store", { tab: "Diamond" });
    await game.tap("￥ 6");
    await game.until("60钻石");
    expect(game.me.diamond).toBeGreaterThan(diamond);
  },
  async "a friend's line is read"(game) {
    const friend = await game.other(FRIEND);
    await game.open("IMConversation", { chatId: FRIEND, isGroup: false });
    await friend.ask("chat.SendMsgReq", { recvUid: game.uid, msgType: 1, msgContent: "在吗" });
    await game.until("在吗");
  },
};

test.each(Object.entries(journeys))("on a server that only keeps to the protocol, %s", async (_, journey) => {
  await journey(await play({ isPlain: true, date: CONTEST_NIGHT }));
});
