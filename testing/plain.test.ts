import { expect, test } from "vitest";
import { atTable, playCard } from "client/games/Game/Scripts/testing";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { moveFor } from "server/features/classic/testing";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { stageRoom } from "server/features/party/testing";
import { play, type TestGame } from "./play";

const { Diru, Prediction, Skip } = CardType;
const FRIEND = 10_000_002;

const journeys: Record<string, (game: TestGame) => Promise<void>> = {
  async "a lost contest is told once, and the next one begins"(game) {
    stageRun(game.world, game.uid, MatchType.SingleChallenge, 1, 3);
    await enterLobby(game, MatchType.SingleChallenge);
    await game.tap("再接再厉");
    await game.advance(240_000);
    await game.tap("ChallengeAlert/back");
    await enterLobby(game, MatchType.SingleChallenge);
    await game.advance(3000);
    expect(game.opened.filter(([name]) => name === "ChallengeFailed")).toHaveLength(1);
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
