/*
 * Checks that the screen ends up where the server has the player: at a table, in a party room, in
 * a search or in a team's lobby. The tests set up teams and rooms in the server's world, then
 * disturb the client with restarts, cut connections, refused or late answers and a second device.
 * They read the result from the top page, the client's stores and sometimes the server's own
 * record. The order in which pages are opened matters, since it decides which lies above the
 * other.
 */
import { expect, test } from "vitest";
import { inLobby } from "client/games/RodUro/testing";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { HOME_CLAN } from "server/features/clans/seed";
import { CONTEST_NIGHT, stageRun } from "server/features/contests/testing";
import { Matching } from "server/features/match/matching";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play, type Other, type TestGame } from "testing";

/**
 * HOST has the teams and OWNER the party rooms, except where the player himself is HOST and joins
 * a team of OWNER.
 */
const [HOST, OWNER] = [10_000_002, 10_000_003];

/** The player becomes a guest in the host's team. */
async function joinTeam(
  game: TestGame,
  matchType: MatchType = MatchType.Team,
  host = HOST,
  stake = 2,
): Promise<number> {
  // The team is made on the server alone, while the joining goes through the client's own code, so
  // its stores and pages follow as they do for a real guest.
  const { tid } = game.world.part(Teams).create(host, GamePlayType.Diru, matchType, stake);
  const { joinTeam: join } = await import("client/Scripts/Store/teamLobby");
  await game.finish(join(tid));
  return tid;
}

/**
 * Returns with the search still running; the caller decides how it ends.
 */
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
  // Waits for the connection to drop before waiting for it to come back. Otherwise the old
  // connection could count as the new sign-in, and `ms` would run from the wrong moment.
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
  // The first restart came during the search, this one comes with the game running. Both have to
  // end on the room's page.
  await game.reload();
  expect(game.top).toBe("Party");
});

test("a room's search that succeeds behind its bubble brings the page back", async () => {
  const game = await play();
  const { room } = await inLobby(game, 1);
  await game.tap("匹配开局");
  // Going back leaves the search running behind the bubble, so only the start of the game can
  // bring the page up again.
  await game.tap("Header/icon_back");
  await game.until(() => room.isGaming);
  await game.until(() => game.top === "Party", { within: 1000 });
});

/**
 * Each entry ends the player's stay through the owner's connection. For the dismissal the owner
 * leaves himself and needs no `uid`.
 */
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
    // The team is joined after the room's page has opened, so the lobby lies above the page that
    // is to go.
    const tid = await joinTeam(game);
    const owner = await game.other(OWNER);
    // Neither request names a room in its body, so the owner's connection has to carry it.
    owner.rid = rid;
    await end(owner, game.uid);
    await game.settle();
    // Not every ending asks for a confirmation. Where one does, the dialog would hide the page
    // that is checked below.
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
  // The reverse order of the test before: the custom room's page lies beneath, and has to go
  // without taking the party page along.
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
  // He is still in the team, yet the lobby stays away while he looks through the rooms. Closing
  // the next page brings it back.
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
  // Two refusals outlast the fetch in `restore` and the first attempt of `followServer`; the
  // second attempt gets the team.
  game.faults.plan("kmatch.SyncTeamRsp", { ...busy, times: 2 });
  await game.reload();
  await game.until(() => game.top === "Match", { within: 10_000 });
  game.faults.plan("kmatch.ExitTeamRsp", { ...busy, times: 2 });
  await game.tap("Match/back");
  await game.until(() => game.top === "Match", { within: 3000 });
  // The whole list is compared, so the refused fetches during the restart must not have shown a
  // toast, and the failed exit exactly one.
  expect(game.toasts).toEqual(["服务器繁忙"]);
  game.faults.plan("kmatch.ExitTeamRsp", { ...busy, times: 1 });
  await game.tap("Match/back");
  await game.advance(3000);
  // After a single refusal the exit still goes through: the server itself has to have no team for
  // him any more.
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
  // A second connection with the same `uid` plays the other device.
  const second = await game.other(game.uid);
  second.rid = rid;
  if (what === "room") await second.ask("tmproom.ExitRoomReq", {});
  else await second.ask("kmatch.ExitTeamReq", { tid });
  await game.settle();
  const { TeamStore } = await import("client/Scripts/Store/TeamStore");
  // Leaving one place must not touch the other. Without the room the lobby beneath comes to the
  // top; without the team the party page stays there.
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

test.each(["返回", "取消匹配"])(
  "who gives up a search by %s just as his game is found stays out of it",
  async (way) => {
    const game = await play({ latency: 120 });
    await search(game);
    // Waits for the server's side only. With 120 ms of latency the tap can still come before the
    // client has heard of its room.
    await game.until(() => game.world.part(Rooms).of(game.uid));
    await game.tap(way === "返回" ? "VEzevMatch/back" : way);
    await game.advance(3000);
    const page = way === "返回" ? "TabRoot" : "VEzevMatch";
    expect([game.top, game.world.part(Rooms).of(game.uid), game.shows("取消匹配")]).toEqual([
      page,
      undefined,
      false,
    ]);
  },
);

/** The views on top from now on, each once in a row. */
async function watch(game: TestGame, ms: number): Promise<string[]> {
  const seen = [game.top];
  // Looks every 20 ms, so 5000 ms make 250 looks. A page that comes and goes between two looks is
  // missed.
  for (let passed = 0; passed < ms; passed += 20) {
    await game.advance(20);
    if (game.top !== seen.at(-1)) seen.push(game.top);
  }
  return seen;
}

test.each([40, 600])(
  "who leaves a contest's lobby does not see it again, with %i ms of latency",
  async (latency) => {
    const game = await play({ date: CONTEST_NIGHT, latency });
    stageRun(game.world, game.uid, MatchType.SingleChallenge, 1, 2, 1);
    await enterLobby(game, MatchType.SingleChallenge);
    await game.tap("ChallengeAlert/back", { settle: false });
    // The list holds the top page at the first look as well, so the lobby must already be gone
    // right after the tap.
    expect(await watch(game, 5000)).toEqual(["TabRoot"]);

    await enterLobby(game, MatchType.SingleChallenge);
    await game.tap("退出");
    await game.tap("确定", { settle: false });
    await game.until(() => game.top === "RewardAlert");
    // Other pages may follow the reward here; only the lobby must not return.
    expect(await watch(game, 5000)).not.toContain("ChallengeAlert");
  },
);

test("a guest who gives up a search of his own is back in the lobby", async () => {
  const game = await play({ latency: 100 });
  await joinTeam(game);
  await game.tap("找队友");
  // While he searches, the search goes before the lobby. Once it is given up, the team is what
  // remains to be shown.
  await search(game);
  await game.tap("VEzevMatch/back");
  await game.until(() => game.top === "Match", { within: 3000 });
});

test.each(["opens", "is asked for again"])(
  "a push that overtakes an older answer while the lobby %s is not undone by it",
  async (when) => {
    const game = await play();
    // Holds back one answer for 800 ms. It is planned before joining in one case, and while the
    // connection is cut in the other, so that it hits the question asked after `mend`.
    const late = () => game.faults.plan("kmatch.SyncTeamRsp", { delay: 800, times: 1 });
    if (when === "opens") late();
    const tid = await joinTeam(game);
    if (when !== "opens") {
      game.cut();
      late();
      await game.mend();
    }
    const team = game.world.part(Teams).get(tid);
    const userArray = team.userArray.filter(({ uid }) => uid !== HOST);
    // The server's answer is from before the host has left.
    game.world.push(game.uid, "kmatch.PushTeamUpdate", { teamInfo: { ...team, owner: game.uid, userArray } });
    await game.advance(2000);
    // The start button belongs to the owner, so it shows that the push has outlived the answer,
    // which had arrived well within the 2000 ms. The count proves that an answer was asked for at
    // all.
    expect([game.shows("operation/start"), game.asked("kmatch.SyncTeamRsp") > 0]).toEqual([true, true]);
  },
);

test("another team's lobby takes the place of the own one, with what its stake offers", async () => {
  const game = await play({ latency: 100 });
  await game.tap("ModeZado");
  await game.tap("mode2v2/stake2");
  // The lobby for stake 2 lacks this entry and the one for stake 3 has it, so a page that kept its
  // old content would fail below.
  expect(game.shows("Match/strength")).toBe(false);
  await game.finish(joinTeam(game, MatchType.Team, HOST, 3));
  await game.settle();
  expect([game.top, game.shows("Match/strength")]).toEqual(["Match", true]);
});
