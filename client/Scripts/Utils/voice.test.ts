/*
 * Checks in which voice channel a player is heard when he belongs to a party room and to a team or
 * table at once. Most tests start from besideRoom, which enters a room, closes its page and goes
 * elsewhere, or from talkingTo, which adds a seat and an open microphone. They then change the
 * server's state, push a message or tap a button, let simulated time pass, and compare the channel
 * and microphone that voice() reads. The voiceFaults check, expected to be empty, goes along with
 * most of these comparisons.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { Game as TableScene } from "client/games/Game/Scripts/Game";
import { connector } from "client/Scripts/Service/protobuf";
import { LocalVoice } from "client/Scripts/Lib/gme/LocalVoice";
import type { RoomEntry, VoiceEvent } from "client/Scripts/Lib/gme/VoiceEngine";
import { stageClassic } from "server/features/classic/testing";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { Teams } from "server/features/match/teams";
import type { Room } from "server/features/party/room";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import { play, type TestGame } from "testing";
import { voiceFaults } from "testing/voice";

const HOST = 10_000_002;
const SEAT = 2;
const { Diru, Angry } = GamePlayType;

/**
 * Creates a team through the client's own store, so the player ends up in the lobby as its member.
 */
async function lobby(game: TestGame, gameType: GamePlayType, matchType: MatchType): Promise<void> {
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(gameType, matchType, 2));
}

/** Where the player of a party room can be besides. */
const places: [string, (game: TestGame) => unknown][] = [
  ["a 2v2 lobby", (game) => lobby(game, Diru, MatchType.Team)],
  ["a 3v3 lobby", (game) => lobby(game, Diru, MatchType.Team3v3)],
  ["a custom room", (game) => lobby(game, Angry, MatchType.SingleRoom)],
  [
    "a 2v2 table",
    ({ world, uid }) => stageClassic(world, [uid], { matchType: MatchType.Team, puppets: true }),
  ],
  [
    "a 3v3 table",
    ({ world, uid }) => stageClassic(world, [uid], { matchType: MatchType.Team3v3, puppets: true }),
  ],
  ["a Duver Izu table", ({ world, uid }) => stageDuverIzu(world, [uid], { puppets: true })],
];

/** What happens there or in the party room; then the channel and its microphone for who talked to the room, and to the team. */
const events: [string, (game: TestGame, room: Room) => unknown, inRoom: string, inTeam: string][] = [
  ["sits down", ({ uid }, room) => room.sit(uid, SEAT), "party on", "game on"],
  ["is banned", (_, room) => room.changeSeat(SEAT, { isForbidSpeak: true }), "party disabled", "game on"],
  ["may speak", (_, room) => room.changeSeat(SEAT, { isForbidSpeak: false }), "party on", "game on"],
  ["is lifted off", ({ uid }, room) => room.stand(uid), "party off", "game on"],
  ["sits down again", ({ uid }, room) => room.sit(uid, SEAT), "party on", "game on"],
  ["loses the line", loseLine, "party on", "game on"],
  ["taps", (game) => game.tap("MicNode"), "party off", "game off"],
  ["starts anew", (game) => game.reload(), "party off", "party off"],
  ["taps again", (game) => game.tap("MicNode"), "party on", "party on"],
  ["comes back to the app", leaveApp, "party off", "party off"],
  ["is kicked", ({ uid }, room) => room.leave(uid, "tmproom.PushKickUser"), "game off", "game off"],
];

/**
 * Twenty seconds without a connection, in contrast to the tests that cut and mend in one go.
 */
async function loseLine(game: TestGame): Promise<void> {
  game.cut();
  await game.advance(20_000);
  await game.mend();
}

async function leaveApp(game: TestGame): Promise<void> {
  game.hide();
  await game.advance(1000);
  await game.show();
}

/**
 * Gives the channel and its microphone as in "party on". The channel is the middle part of an id
 * such as prod_party_5; without a channel the word is "undefined". A disabled microphone reads as
 * "disabled" even if it is switched on. The subscription ends at once, so the callback has to run
 * while subscribing for anything to be read.
 */
function voice({ services }: TestGame): string {
  let shown = "";
  const subscription = services.voip.onStateChange(({ rid, isMicOn, isMicDisabled }) => {
    shown = `${rid?.split("_")[1]} ${isMicDisabled ? "disabled" : isMicOn ? "on" : "off"}`;
  });
  subscription.unsubscribe();
  return shown;
}

/** With a seat in a party room whose page is closed, at some other place where both channels are offered. */
async function besideRoom(game: TestGame, go: (typeof places)[number][1]): Promise<Room> {
  game.allowError(/resume bgm failed/);
  // The room has to exist on the server before the page can open it. Going back closes the page
  // before the player moves on, and the wait for MicNode makes sure that the voice button is there
  // for the caller. Callers that need the seat take it themselves.
  const room = stageRoom(game.world, HOST);
  await game.open("Party", { rid: room.rid });
  game.services.uiManager.back();
  await go(game);
  await game.until("MicNode");
  return room;
}

test.each(places)("a party room and %s do not meddle with each other's voice", async (_, go) => {
  // Each channel gets a game of its own, because the events leave their marks on the state.
  for (const channel of ["派对", "游戏"]) {
    const game = await play();
    const room = await besideRoom(game, go);
    // The party channel is the one he starts with; for the team he has to switch over and open the
    // microphone himself.
    if (channel === "游戏") {
      await game.tap("游戏语音频道");
      await game.advance(2000);
      await game.tap("MicNode");
    }
    const seen: unknown[] = [];
    // The events build on one another in a single game: "may speak" only means something after "is
    // banned". A new or moved row can change what the later ones have to expect.
    for (const [event, happen] of events) {
      await happen(game, room);
      await game.advance(6000);
      // Faults are appended to the row, so a single one makes it longer than the expected pair and
      // shows after which event it arose.
      seen.push([event, voice(game), ...(await voiceFaults(game))]);
    }
    expect(seen).toEqual(
      events.map(([event, , inRoom, inTeam]) => [event, channel === "派对" ? inRoom : inTeam]),
    );
  }
});

test("a room that is dismissed on the way to a table is not heard there", async () => {
  const game = await play();
  const room = await besideRoom(game, (one) => lobby(one, Diru, MatchType.Team));
  stageDuverIzu(game.world, [game.uid]);
  // Closes the room in the middle of the scene change, when the lobby is being left and the table
  // is not there yet.
  await game.until(() => game.isChangingScene);
  game.world.part(Rooms).close(room, "房主离开");
  await game.advance(8000);
  expect([game.scene, game.shows("房间已解散"), await voiceFaults(game)]).toEqual(["Zoz", true, []]);
});

/** A voice service that notes who is in which room, and reports what the test has it report. */
function voiceService() {
  const rooms: string[] = [];
  // Set once the client creates its engine; calling tell before that would throw.
  let report!: (event: VoiceEvent) => void;
  class Noted extends LocalVoice {
    override enterRoom(entry: RoomEntry): void {
      // Notes each entry, repeated ones too, so the list shows the order in which channels were
      // entered and not just the present one.
      rooms.push(entry.roomID.split("_")[1]!);
      super.enterRoom(entry);
    }
  }
  // Keeps the client's callback for the test and hands the same one to the engine, so that events
  // from either reach the client alike.
  const createVoiceEngine = (tell: typeof report) => new Noted((report = tell));
  return { rooms, host: { createVoiceEngine }, tell: (event: VoiceEvent) => report(event) };
}

test("the party room hears nothing between a lobby and its table, and the player again after the team", async () => {
  const { rooms, host } = voiceService();
  const game = await play({ host });
  const room = await besideRoom(game, (here) => lobby(here, Diru, MatchType.Team3v3));
  room.sit(game.uid, SEAT);
  await game.advance(3000);
  await game.tap("游戏语音频道");
  await game.tap("operation/start");
  await game.until("Footer/ChatToolbar");
  await game.advance(5000);
  await game.tap("NotRid");
  await game.tap("quit_confirm");
  await game.until("header/back");
  await game.advance(5000);
  // Three entries for the game in a row, with no "party" between them, show that the room was not
  // entered on the way to the table or back.
  expect(rooms).toEqual(["party", "game", "game", "game"]);
  await game.tap("header/back");
  await game.advance(3000);
  expect([rooms.at(-1), voice(game), await voiceFaults(game)]).toEqual(["party", "party on", []]);
});

/** With an open microphone in both channels; the player has talked to the one and then to the other. */
async function talkingTo(channel: "派对" | "游戏"): Promise<{ game: TestGame; room: Room; tid: number }> {
  // Taking the seat opens the microphone in the party room, the tap on MicNode the one in the
  // team. Going back to the party tab comes last, as the channel chosen last is the one he talks
  // to.
  const game = await play();
  const room = await besideRoom(game, (here) => lobby(here, Diru, MatchType.Team3v3));
  room.sit(game.uid, SEAT);
  await game.advance(3000);
  await game.tap("游戏语音频道");
  await game.advance(6000);
  await game.tap("MicNode");
  if (channel === "派对") await game.tap("派对语音频道");
  await game.advance(2000);
  // Makes a wrong starting point fail here and not in the middle of the caller's test.
  expect(voice(game)).toBe(channel === "派对" ? "party on" : "game on");
  return { game, room, tid: game.world.whereabouts(game.uid).team_info.tid };
}

test("whoever is put out of a channel is not heard in the next one until he taps", async () => {
  // Changes the team on the server and then notifies the client; the push alone would leave him a
  // member there.
  const kickFromTeam = ({ world, uid }: TestGame, tid: number) => {
    const teams = world.part(Teams);
    teams.leave(teams.get(tid), uid);
    world.push(uid, "kmatch.PushKickUser", { teamInfo: { tid: 0 }, kickUid: uid });
  };
  const team = await talkingTo("游戏");
  kickFromTeam(team.game, team.tid);
  await team.game.advance(8000);
  expect([voice(team.game), await voiceFaults(team.game)]).toEqual(["party off", []]);

  const offline = await talkingTo("游戏");
  // The kick falls into the time without a connection, so the client has to end up right after it
  // is back.
  offline.game.cut();
  kickFromTeam(offline.game, offline.tid);
  await offline.game.mend();
  await offline.game.advance(20_000);
  expect([voice(offline.game), await voiceFaults(offline.game)]).toEqual(["party off", []]);

  const elsewhere = await talkingTo("游戏");
  // A second connection of the same player leaves the team, so the first client has not asked for
  // it itself.
  const otherDevice = await elsewhere.game.other(elsewhere.game.uid);
  await otherDevice.ask("kmatch.ExitTeamReq", { tid: elsewhere.tid });
  await elsewhere.game.advance(8000);
  expect([voice(elsewhere.game), await voiceFaults(elsewhere.game)]).toEqual(["party off", []]);

  for (const end of [
    async (game: TestGame, { rid }: Room) => {
      // The request goes out with an empty body; the room's id is set on the device instead.
      const device = Object.assign(await game.other(game.uid), { rid });
      await device.ask("tmproom.ExitRoomReq", {});
    },
    ({ uid }: TestGame, room: Room) => room.leave(uid, "tmproom.PushKickUser"),
    ({ world }: TestGame, room: Room) => world.part(Rooms).close(room, "房主离开"),
  ]) {
    const { game, room } = await talkingTo("派对");
    await end(game, room);
    await game.advance(3000);
    // Not every way out of the room has to show this notice, so it is tapped only if it is there.
    if (game.shows("我知道了")) await game.tap("我知道了");
    await game.advance(5000);
    expect([voice(game), await voiceFaults(game)]).toEqual(["game off", []]);
  }
});

// The counterpart to the test before: losing the channel he is not talking to must not close his
// microphone.
test("whoever is kicked from the team while he talks to the room goes on talking", async () => {
  const { game, tid } = await talkingTo("派对");
  const teams = game.world.part(Teams);
  teams.leave(teams.get(tid), game.uid);
  game.world.push(game.uid, "kmatch.PushKickUser", { teamInfo: { tid: 0 }, kickUid: game.uid });
  await game.advance(8000);
  expect([voice(game), await voiceFaults(game)]).toEqual(["party on", []]);
});

test("a banned player is heard nowhere, whatever comes from his room", async () => {
  const { game, room } = await talkingTo("派对");
  const pushData = JSON.stringify({ msg: "封号" });
  game.world.push(game.uid, "connector.PushCommCmd", { cmdType: connector.CmdType.CT_Forbidden, pushData });
  await game.advance(3000);
  // Permission to speak in the room and then a new connection are two occasions to enter a channel
  // again; neither may bring him back.
  room.changeSeat(SEAT, { isForbidSpeak: false });
  await game.advance(5000);
  game.cut();
  await game.mend();
  await game.advance(20_000);
  expect(game.services.voip.getCurrentRid()).toBeNull();
});

test("a practice game is played out of every channel, and the room is heard again after it", async () => {
  for (const isKicked of [false, true]) {
    const { game, room } = await talkingTo("派对");
    const { startTutorial } = await import("client/Scripts/Loading/tutorial");
    await game.finish(startTutorial("Example2"));
    // Kicked during the practice game, he has no room to return to afterwards.
    if (isKicked) room.leave(game.uid, "tmproom.PushKickUser");
    await game.advance(20_000);
    expect([game.services.voip.getCurrentRid(), game.world.whereabouts(game.uid).team_info.tid]).toEqual([
      null,
      0,
    ]);
    game.component<TableScene>("Game").onExitClick();
    await game.until(() => game.scene === "Home");
    await game.advance(8000);
    // Only the channel is compared, not the microphone. After a kick there is none, which voice()
    // spells as "undefined".
    expect(voice(game).split(" ")[0]).toBe(isKicked ? "undefined" : "party");
    expect(await voiceFaults(game)).toEqual([]);
  }
});

test("the table marks who speaks, and the party room is not told", async () => {
  const { host, tell } = voiceService();
  const game = await play({ host });
  const table = stageClassic(game.world, [game.uid], { matchType: MatchType.Team3v3, puppets: true });
  await game.until("MicNode");
  await game.advance(5000);
  // Volumes are keyed by player id; this reports the player in seat 1 as speaking.
  tell({ code: "REMOTE_AUDIO_VOLUME_UPDATE", data: { userVolumes: { [table.state.seats[1]!.uid]: 40 } } });
  await game.advance(100);
  expect(game.findAll("Player/Mic")).toHaveLength(1);
  // With no further report the mark has to go out by itself.
  await game.advance(2000);
  expect([game.shows("Player/Mic"), game.asked("tmproom.UploadSpeakerChangeRsp")]).toEqual([false, 0]);
});

test("without permission both channels are closed until the host allows them", async () => {
  const authSetting = { "scope.record": false, "scope.camera": false };
  // Hands out the same authSetting object each time, so changing it in place below is enough for
  // the client to find the new permissions when it asks again.
  const getSetting = async () => ({ authSetting });
  const game = await play({ host: { getSetting, authorize: () => Promise.reject(new Error("no")) } });
  await besideRoom(game, (here) => lobby(here, Diru, MatchType.Team3v3));
  const seen = [voice(game)];
  await game.tap("游戏语音频道");
  await game.advance(3000);
  seen.push(voice(game));
  Object.assign(authSetting, { "scope.record": true, "scope.camera": true });
  // Permissions change while the app is in the background, as in the host's settings. Coming back
  // lifts the block, but the microphone stays off until he taps.
  await leaveApp(game);
  await game.advance(3000);
  seen.push(voice(game));
  await game.tap("派对语音频道");
  await game.advance(3000);
  expect([...seen, voice(game), await voiceFaults(game)]).toEqual([
    "party disabled",
    "game disabled",
    "game off",
    "party off",
    [],
  ]);
});

test("a room that has not let the player in yet does not hear him, whatever he taps in his team's lobby", async () => {
  const { game, room } = await talkingTo("派对");
  const other = game.world
    .part(Rooms)
    .list()
    .find((one) => one !== room)!;
  // The answer takes 8 seconds and is a refusal. The waits before and between the taps add up to
  // 6.5 seconds, so both tabs are tapped while the entry is still undecided.
  game.faults.plan("tmproom.EnterRoomRsp", { delay: 8000, refuse: { code: 500, msg: "服务器繁忙" } });
  // Not awaited, because the answer it depends on comes only as the test advances the time.
  void game.services.uiManager.open("Party", { rid: other.rid });
  await game.advance(3500);
  for (const tab of ["游戏语音频道", "派对语音频道"]) {
    await game.tap(tab);
    await game.advance(1500);
    expect(game.services.voip.getCurrentRid()).not.toContain(other.rid);
  }
  // Long enough for the refusal to arrive, after which the voice state must be in order again.
  await game.advance(10_000);
  expect(await voiceFaults(game)).toEqual([]);
});

test("no table plays music to who is in a party room", async () => {
  const game = await play();
  await besideRoom(game, ({ world, uid }) => stageDuverIzu(world, [uid]));
  await game.advance(20_000);
  expect(game.engine.music.clip).toBeNull();
});

test("a channel that could not be entered is tried again", async () => {
  // Stops the start early, so that the refusals are planned before the client first asks for a
  // signature.
  const game = await play({ upTo: "first" });
  game.faults.plan("/user_api/gen_tencent_sig", { refuse: { code: 500, msg: "" }, times: 2 });
  await game.arrive();
  await besideRoom(game, (here) => lobby(here, Diru, MatchType.Team3v3));
  // Proves that the refusals took effect; without this the last check could pass with no second
  // attempt made.
  expect(await voiceFaults(game)).not.toEqual([]);
  await game.advance(20_000);
  expect(await voiceFaults(game)).toEqual([]);
});
