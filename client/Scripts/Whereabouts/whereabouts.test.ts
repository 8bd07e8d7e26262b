import { expect, test } from "vitest";
import { inLobby } from "client/games/RodUro/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { HOME_CLAN } from "server/features/clans/seed";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play, type Other, type TestGame } from "testing";

const [HOST, OWNER] = [10_000_002, 10_000_003];

/** The player becomes a guest in the host's team. */
async function joinTeam(game: TestGame, matchType: MatchType = MatchType.Team, host = HOST): Promise<number> {
  const { tid } = game.world.part(Teams).create(host, GamePlayType.Diru, matchType, 2);
  const { joinTeam: join } = await import("client/Scripts/Store/teamLobby");
  await game.finish(join(tid));
  return tid;
}

async function search(game: TestGame): Promise<void> {
  await game.open("VEzevMatch", { roomType: tmproom.RoomType.RodUro });
  await game.tap("匹配开局");
}

test.each([0, 200, 500, 900])("a match that is found %i ms after the sign-in is entered", async (ms) => {
  const game = await play({ latency: 150 });
  const [teams, matching] = [game.world.part(Teams), game.world.part(Matching)];
  const team = teams.create(game.uid, GamePlayType.Diru, MatchType.Team, 2);
  matching.patience = 0;
  await game.reload({ upTo: "first" });
  await game.until(() => !game.online);
  await game.until(() => game.online);
  await game.advance(ms);
  matching.start(team);
  await game.until(() => game.scene === "Game", { within: 10_000 });
});

test("a party game that is found during a restart opens its room, as a running one does", async () => {
  const game = await play();
  await search(game);
  await game.advance(3500);
  await game.reload();
  await game.until(() => game.top === "Party", { within: 5000 });
  expect(game.services.partyStore.rid).toBe(game.world.whereabouts(game.uid).party_info.rid);
  await game.reload();
  expect(game.top).toBe("Party");
});

test("a room's search that succeeds behind its bubble brings the page back", async () => {
  const game = await play();
  const { room } = await inLobby(game, 1);
  await game.tap("匹配开局");
  await game.tap("Header/icon_back");
  await game.until(() => room.isGaming);
  await game.until(() => game.top === "Party", { within: 1000 });
});

const endsOfRoom: Record<string, (owner: Other, uid: number) => Promise<unknown>> = {
  kick: (owner, uid) => owner.ask("tmproom.KickUserReq", { uidList: [uid] }),
  dismissal: (owner) => owner.ask("tmproom.ExitRoomReq", {}),
};

test.each(Object.entries(endsOfRoom))(
  "a %s from a party room leaves the lobby above its page",
  async (_, end) => {
    const game = await play();
    const { rid } = stageRoom(game.world, OWNER);
    await game.open("Party", { rid });
    const tid = await joinTeam(game);
    const owner = await game.other(OWNER);
    owner.rid = rid;
    await end(owner, game.uid);
    await game.settle();
    if (game.top === "Confirm") await game.tap("我知道了");
    const { TeamStore } = await import("client/Scripts/Store/TeamStore");
    expect([game.top, TeamStore.teamInfo.tid, game.services.uiManager.getUI("Party")]).toEqual([
      "Match",
      tid,
      undefined,
    ]);
  },
);

test("a kick from a custom room leaves the party page above it", async () => {
  const game = await play();
  const tid = await joinTeam(game, MatchType.SingleRoom);
  await game.open("Party", { rid: stageRoom(game.world, OWNER).rid });
  await (await game.other(HOST)).ask("kmatch.KickUserReq", { tid, kickUid: game.uid });
  await game.settle();
  expect([game.top, game.services.uiManager.getUI("Room")]).toEqual(["Party", undefined]);
});

test("pages that close with a clan leave no team without its lobby", async () => {
  const game = await play({ uid: HOST });
  await joinTeam(game, MatchType.Team, OWNER);
  await game.open("Team", { tid: HOME_CLAN });
  await game.tap("Team/menu");
  await game.tap("退出战队");
  await game.tap("确定");
  await game.until(() => game.top === "Match");
});

test("who looks for mates sees the party rooms, and is back in the lobby after the next page", async () => {
  const game = await play();
  await joinTeam(game);
  await game.reload();
  await game.tap("找队友");
  await game.advance(1000);
  expect([game.top, game.shows("派对房间"), game.shows("BackToTop")]).toEqual(["TabRoot", true, true]);
  await game.open("ChallengeAlert", { matchType: MatchType.SingleChallenge });
  await game.closePopups();
  await game.tap("ChallengeAlert/back");
  await game.until(() => game.top === "Match");
});

test("a busy server costs nobody the team", async () => {
  const game = await play();
  await joinTeam(game);
  const busy = { refuse: { code: 500, msg: "服务器繁忙" } };
  game.faults.plan("kmatch.SyncTeamRsp", { ...busy, times: 2 });
  await game.reload();
  await game.until(() => game.top === "Match", { within: 10_000 });
  game.faults.plan("kmatch.ExitTeamRsp", { ...busy, times: 2 });
  await game.tap("Match/back");
  await game.until(() => game.top === "Match", { within: 3000 });
  expect(game.toasts).toEqual(["服务器繁忙"]);
  game.faults.plan("kmatch.ExitTeamRsp", { ...busy, times: 1 });
  await game.tap("Match/back");
  await game.advance(3000);
  expect([game.top, game.world.whereabouts(game.uid).team_info.tid]).toEqual(["TabRoot", 0]);
});

test("the bubble of a room from before the start comes although the server was busy", async () => {
  const game = await play();
  await game.open("Party", { rid: stageRoom(game.world, OWNER).rid });
  game.faults.plan("tmproom.SyncRoomRsp", { refuse: { code: 500, msg: "服务器繁忙" }, times: 2 });
  await game.reload();
  await game.until("PartyHangUp/DragNode", { within: 10_000 });
});

test.each(["team", "room"])("who leaves a %s on another device has left it on this one", async (what) => {
  const game = await play();
  const tid = await joinTeam(game);
  const { rid } = stageRoom(game.world, OWNER);
  await game.open("Party", { rid });
  const second = await game.other(game.uid);
  second.rid = rid;
  if (what === "room") await second.ask("tmproom.ExitRoomReq", {});
  else await second.ask("kmatch.ExitTeamReq", { tid });
  await game.settle();
  const { TeamStore } = await import("client/Scripts/Store/TeamStore");
  const isInTeam = what === "room";
  expect([TeamStore.teamInfo.tid, game.services.partyStore.rid, game.top, game.toasts]).toEqual([
    isInTeam ? tid : 0,
    isInTeam ? 0 : rid,
    isInTeam ? "Match" : "Party",
    [],
  ]);
});

test("an owner whose room was closed while he was cut off reads that it is gone", async () => {
  const game = await play();
  const room = stageRoom(game.world, game.uid);
  await game.open("Party", { rid: room.rid });
  game.cut();
  game.world.part(Rooms).close(room, "");
  await game.mend();
  await game.until(() => game.toasts.includes("房间已解散"));
});
