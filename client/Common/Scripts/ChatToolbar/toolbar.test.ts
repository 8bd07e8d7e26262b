/*
 * Plays the toolbar as a user would, by taps and typed text, and checks the screen, the pushes
 * that other players receive and the state of the voice service. The first two tests follow the
 * message panel through lobbies and a table, the latter also the gift panel's recipients. The
 * others follow the voice channel as the player enters, switches, leaves and restarts. Each test
 * starts its own game, and the clock is moved by `advance`, so the waits of three and five seconds
 * are stepped over.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { Games } from "server/features/match/games";
import { Teams } from "server/features/match/teams";
import { stageRoom } from "server/features/party/testing";
import { play, type Game } from "testing";

const [MATE, FOE] = [10_000_002, 10_000_003];

async function enterLobby(game: Game, gameType: GamePlayType, matchType: MatchType): Promise<void> {
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(gameType, matchType, 2));
  await game.advance(1500);
}

function voice(game: Game) {
  // Relies on the service calling a new listener at once with the present state; the subscription
  // ends in the same statement.
  let state = {};
  game.services.voip.onStateChange((now) => (state = now)).unsubscribe();
  return state;
}

const lookOf = (game: Game, button: string) =>
  game.find(button).get(game.engine.Sprite)!.frame!.address.split("/").at(-1);

test("each lobby has its phrases, and a text box and voice where people know each other", async () => {
  const game = await play();
  const lobbies: [GamePlayType, MatchType, phrases: string[], mayType: boolean, hasVoice: boolean][] = [
    [GamePlayType.Diru, MatchType.Single, ["放心摸", "快点吧！"], false, false],
    [GamePlayType.Diru, MatchType.Team, ["放心摸", "转给我来"], true, false],
    [GamePlayType.Diru, MatchType.Team3v3, ["大家开语音", "放心摸"], true, true],
    [GamePlayType.Angry, MatchType.SingleRoom, ["来换我呀", "快点吧！"], true, true],
  ];
  // The first two entries of a row choose the lobby, and the rest is compared as it stands with
  // what the screen shows.
  for (const [gameType, matchType, ...expected] of lobbies) {
    await enterLobby(game, gameType, matchType);
    await game.tap("MsgIcon");
    expect([game.texts("MessagePanel").slice(0, 2), game.shows("btn_send"), game.shows("MicNode")]).toEqual(
      expected,
    );
    // The scope switch needs a team and a running game, so no lobby shows it.
    expect(game.shows("Panel/Tab")).toBe(false);
    await game.tapAt({ x: 20, y: 900 });
    await game.tap("header/back");
  }
});

test("at the table a line reaches the own side or everybody, at most one in three seconds", async () => {
  const game = await play();
  const [mate, foe] = [await game.other(MATE), await game.other(FOE)];
  const heard = () =>
    [mate, foe].map((other) => other.pushes("kmatch.PushSendMsg").map(({ msgContent }) => msgContent));
  const table = stageClassic(game.world, [game.uid, MATE, FOE], { matchType: MatchType.Team, puppets: true });
  for (const uid of [MATE, FOE]) table.enter(uid);
  await game.until("ReplaceHandCard");

  await game.tap("MsgIcon");
  // Blanks are trimmed to nothing: no line is sent and no gap starts, so the real line right after
  // it passes without a toast.
  await game.type("EditBox", "   ");
  await game.tap("发送");
  await game.type("EditBox", " 我有拆除 ");
  await game.tap("发送");
  await game.until(/\[队内\].*我有拆除/);
  await game.tap("MsgIcon");
  await game.tap("Panel/Tab");
  await game.tap("666");
  // The switch to everybody took the text box away. The phrase came too soon, so the mate has only
  // the typed line and the foe nothing.
  expect([game.toasts, game.shows("btn_send"), heard()]).toEqual([
    ["你说的太快了~"],
    false,
    [["我有拆除"], []],
  ]);
  // The refused tap did not restart the gap, so three seconds are enough.
  await game.advance(3000);
  await game.tap("666");
  expect(heard()).toEqual([["我有拆除", "666"], ["666"]]);

  // Without this wait the client's own toast would come before the server's refusal.
  await game.advance(3000);
  game.faults.plan("kmatch.SendMsgRsp", { refuse: { code: 500, msg: "你已被禁言" } });
  await game.tap("MsgIcon");
  await game.tap("666");
  await game.advance(300);
  // The panel closes after a refusal too.
  expect([game.toasts.at(-1), game.shows("MessagePanel")]).toEqual(["你已被禁言", false]);

  await game.tap("GiftIcon");
  const present = table.state.seats.map(({ uid }) => ({ uid }));
  expect(game.opened.at(-1)).toMatchObject([
    "GiftPanel",
    { userInfo: { uid: game.uid }, userInfoList: present },
  ]);
});

test("a room's voice is joined with the page and left with it", async () => {
  const game = await play();
  await enterLobby(game, GamePlayType.Diru, MatchType.SingleRoom);
  // Without a party room its tab is hidden, and the room's channel opens with a closed microphone.
  expect([game.shows("派对"), lookOf(game, "MicNode")]).toEqual([false, "mic_off"]);
  await game.tap("MicNode");
  await game.tap("EarNode");
  expect(voice(game)).toMatchObject({
    rid: expect.stringMatching(/_game_\d{5}$/),
    isMicOn: true,
    isEarOn: false,
  });
  expect([lookOf(game, "MicNode"), lookOf(game, "EarNode")]).toEqual(["mic_on", "ear_off"]);

  // After the line has broken, the first tap only connects.
  game.services.voip.disconnect();
  await game.advance(300);
  await game.tap("MicNode");
  await game.advance(1500);
  // Before the break the microphone was on and the speaker off. Connecting sets off and on
  // whichever button was tapped, so both are now the other way round.
  expect(voice(game)).toMatchObject({ isMicOn: false, isEarOn: true });
  await game.tap("header/back");
  expect(voice(game)).toMatchObject({ rid: null });
});

test("who also sits in a party room chooses between the two channels", async () => {
  const game = await play();
  await game.open("Party", { rid: stageRoom(game.world, MATE).rid });
  await enterLobby(game, GamePlayType.Diru, MatchType.Team);
  // The second piece of a channel's id names its scene, "game" or "party".
  const channel = () => game.services.voip.getCurrentRid()?.split("_")[1];
  await game.tap("Match/MicNode");
  // In the lobby the party's channel comes first as long as no tab was chosen. The player has no
  // seat there, so the microphone's tap ends in a toast.
  expect([channel(), game.toasts.at(-1)]).toEqual(["party", "您不在麦位上"]);
  await game.tap("游戏语音频道");
  await game.tap("派对语音频道");
  // The first switch went through and started the five seconds; the second fell within them and
  // changed nothing.
  expect([channel(), game.toasts.at(-1)]).toEqual(["game", "切换太快啦，请5秒后再试"]);
  await game.advance(5000);
  await game.tap("派对语音频道");

  await game.tap("operation/start");
  await game.until("Footer/ChatToolbar");
  // The toolbar of the game scene takes over the tab chosen in the lobby.
  expect(channel()).toBe("party");
  const { PartyStore } = await import("client/Scripts/Store/PartyStore");
  PartyStore.leaveRoom();
  // Leaving the party room while its tab is chosen moves the player to the team's channel.
  expect([channel(), game.shows("派对语音频道")]).toEqual(["game", false]);
});

test.each([
  ["a friend talks to him", [MATE], "game"],
  ["strangers talks to the party room", [], "party"],
])("who restarts in a team game with %s", async (_, friends, channel) => {
  const game = await play();
  await game.open("Party", { rid: stageRoom(game.world, FOE).rid });
  const teams = game.world.part(Teams);
  const team = teams.create(game.uid, GamePlayType.Diru, MatchType.Team, 2);
  for (const uid of friends) teams.join(team.tid, uid);
  game.world.part(Games).beginMatch([team], [[game.uid, ...friends]]);
  await game.until("Footer/ChatToolbar");
  // A restart forgets the last chosen tab, so the number of team members decides: two with the
  // friend give "game", the player alone gives "party".
  await game.reload({ upTo: "greeted" });
  await game.until("Footer/ChatToolbar");
  expect(game.services.voip.getCurrentRid()?.split("_")[1]).toBe(channel);
});
