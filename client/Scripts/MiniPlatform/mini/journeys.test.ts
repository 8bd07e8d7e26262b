/*
 * Plays whole journeys through the client on a simulated host, and checks what the two say to each
 * other. `playOn` puts up the host's globals and starts a game; a test then sets the host's next
 * answers with `script`, raises its events with `emit`, and reads the calls it got with `asked`.
 * The current host is shared by the tests and the check after each of them, so `playOn` has to
 * come first.
 */
import { afterEach, expect, test, vi } from "vitest";
import { MatchType } from "client/Scripts/Service/Constant";
import { stageRoom } from "server/features/party/testing";
import { play } from "testing";
import { SimulatedHost } from "testing/hosts/SimulatedHost";
import type { MiniHost } from "tools/packages/deployment";

/**
 * Replaced by each `playOn`. The final check sees only the last one, so a test with two hosts
 * checks the first by itself.
 */
let host: SimulatedHost;
/**
 * The rejection is made when the host is called, not when the script is written, so none lies
 * unhandled before its turn.
 */
const refuse = (words: string) => () => Promise.reject(new Error(words));

afterEach(() => {
  // Comes before the check, so that a failing check leaves no globals behind for the next test.
  vi.unstubAllGlobals();
  expect(host.faults).toEqual([]);
});

/** The whole client, with that host's adapter. */
function playOn(kind: MiniHost) {
  host = new SimulatedHost(kind);
  for (const [name, api] of Object.entries(host.globals)) vi.stubGlobal(name, api);
  // Anew for each start, as all other modules are.
  vi.doMock("../adapter", () => import("../adapter.mini"));
  return play({ uid: 20_000_001 });
}

test.each(["wechat", "oppo"] as const)(
  "a team's voice chat on %s is joined, switched, regained and left",
  async (kind) => {
    const game = await playOn(kind);
    const { default: chat, VoIPEvent } = await import("client/Scripts/Utils/VoIPChatUtil");
    const { TeamStore } = await import("client/Scripts/Store/TeamStore");
    const told: unknown[] = [];
    for (const event of [VoIPEvent.SPEAKER_CHANGED, VoIPEvent.ROOM_LEFT, VoIPEvent.ERROR])
      chat.on(event, (what: unknown) => told.push(what));
    TeamStore.update({ tid: 1234 });

    const alreadyIn = refuse("Already in room");
    // The answers are used up in order. The first try is refused, leaves, joins again and is
    // refused again: an error. The second finds the device busy. The third is refused once,
    // leaves, and gets in as the script has run out. The fourth needs no call. That makes five
    // joins and two exits.
    host.script("joinVoIPChat", alreadyIn, alreadyIn, refuse("DEVICE IS BUSY"), alreadyIn);
    for (let tries = 0; tries < 4; tries++) await game.finish(chat.joinRoom());
    // `splice(0)` also empties the list, so the last check of the test sees only what is told from
    // here on.
    expect(told.splice(0)).toEqual(["joinVoIPChat:fail Already in room", "joinVoIPChat:fail DEVICE IS BUSY"]);
    expect(host.asked("showModal")).toMatchObject([{ content: "麦克风被占用，请重启后再试" }]);
    expect([host.asked("joinVoIPChat").length, host.asked("exitVoIPChat").length]).toEqual([5, 2]);

    // The same wish twice at once has to end in muting, not in a switch there and back. Muting the
    // earphone takes the microphone along.
    await Promise.all([chat.setMuteConfig("muteEarphone"), chat.setMuteConfig("muteEarphone")]);
    for (const errCode of [-3, -1])
      host.emit(kind === "oppo" ? "VoIPChatStatusChanged" : "VoIPChatInterrupted", { errCode });
    await game.settle();
    const muteConfig = {
      muteEarphone: true,
      muteMicrophone: true,
      ...(kind === "oppo" && { muteSpeakerPhone: true }),
    };
    // Skips the five joins from before. The lengths have to match too, so the two interruptions
    // together may bring only one new join, with the muting kept.
    expect(host.asked("joinVoIPChat").slice(5)).toMatchObject([{ groupId: "prod_1234", muteConfig }]);

    // Both lists are filled to show which one is read: `openIdList` on WeChat, `uIdList` on OPPO.
    host.emit("VoIPChatSpeakersChanged", { openIdList: ["wechat"], uIdList: ["oppo"] });
    await chat.exitRoom();
    expect(told).toEqual([[kind], { groupId: "prod_1234" }]);
  },
);

test("the queued party voice goes room by room, follows the seat, and offers to reconnect", async () => {
  const game = await playOn("wechat");
  const { default: store } = await import("client/Scripts/Store/PVoipStore");
  const { gmeUtil } = await import("client/Scripts/Lib/gme/GmeUtil");
  const [enter, mic] = [vi.spyOn(gmeUtil, "enterRoom"), vi.spyOn(gmeUtil, "enableMic")];
  store.registerEventListeners();
  store.initRealMuteConfig();
  // The second 7 must not enter again, and leaving 5 must not end the stay in 7. Hence two
  // entries, and 7 as the final room.
  for (const rid of [5, 7, 7]) store.joinRoom(rid, store.realMuteConfig);
  store.exitRoom(5);
  await game.advance(1500);
  expect([store.rid, enter.mock.calls, mic.mock.lastCall]).toEqual([
    7,
    [["prod_party_5"], ["prod_party_7"]],
    [false],
  ]);

  host.emit("VoIPChatInterrupted", {});
  await game.until("语音已中断，是否重连？");
  await game.tap("确定");
  // Clears only the microphone's calls. Those of `enter` go on counting, so 3 is the two from
  // before and the reconnection.
  mic.mockClear();
  await game.advance(1500);
  expect([store.rid, enter.mock.calls.length, mic.mock.calls]).toEqual([7, 3, [[false]]]);

  // The owner of a room sits.
  await game.open("Party", { rid: stageRoom(game.world, game.uid).rid });
  await game.settle();
  const update = vi.spyOn(store, "updateVoIPMuteConfig");
  store.onSeatUpdate(7);
  // Repeats the seat unchanged, which must not send a second update.
  store.onSeatUpdate(7);
  await game.settle();
  expect([update.mock.calls, mic.mock.lastCall]).toEqual([
    [[7, { muteMicrophone: false, muteEarphone: false }]],
    [true],
  ]);
});

test("friends are invited by a card on WeChat, and by the host's panel on Douyin", async () => {
  const invite = async (kind: MiniHost) => {
    // This test starts two hosts; without this, WeChat's global would still be there when Douyin's
    // game starts.
    vi.unstubAllGlobals();
    const game = await playOn(kind);
    (await import("client/Scripts/Store/TeamStore")).TeamStore.update({ tid: 12, matchType: MatchType.Team });
    await game.open("InviteAlert");
    return game;
  };
  await (await invite("wechat")).tap("微信邀请");
  expect(host.asked("shareAppMessage")).toMatchObject([{ query: expect.stringContaining("tid=12") }]);
  // Checked here because the next `playOn` replaces `host`, and with it the list of faults.
  expect([JSON.parse(host.asked("friends.setInviteData")[0] as string), host.faults]).toMatchObject([
    { tid: 12 },
    [],
  ]);

  const game = await invite("bytedance");
  host.emit("InviteStateChange", { state: "inviteSuccess" });
  game.hide();
  expect(host.asked("createInvitePanel")).toMatchObject([{ roomId: "12" }]);
  expect(host.asked("reportAnalytics")).toEqual(["multi_game_invite", "multi_game_exit"]);
});
