import "engine/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { kmatch, type MessageName, type Messages, type Partly } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { AppContext, SceneType } from "client/Scripts/Store/AppContext";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { standIn } from "client/standIn";
import type { SocketAnswer } from "./DataSerializer";
import { emitPush, ZozEmitter } from "./ZozEmitter";
import { ZozPushHandler } from "./ZozPushHandler";
import { ZozStaticData } from "./ZozStaticData";

/**
 * Vitest moves `vi.mock` above the imports, so the function that its factory uses has to be
 * hoisted as well.
 */
const goToGame = vi.hoisted(() => vi.fn());
vi.mock("client/Scripts/Whereabouts/whereabouts", () => ({ goToGame }));

const overlay = {
  showDanmu: vi.fn(),
  showReceiveGiftDanmu: vi.fn(),
  showGlobalBarrage: vi.fn(),
  showGiftAnimation: vi.fn(),
};
const partyStore = { rid: 0 };
const open = vi.fn();
vi.spyOn(console, "log").mockReturnValue();
provide("uiUtil", overlay as unknown as Services["uiUtil"]);
provide("partyStore", partyStore as Services["partyStore"]);
standIn(uiManager, { openWhenFree: open, isTopUI: () => false });
ZozPushHandler.register();
// Repeated on purpose: if the second call added the handlers again, the exact call counts below
// would double.
ZozPushHandler.register();

const screen = {};

/**
 * The casts let a test give only the fields its reaction reads; the push has no `code` or `seq`.
 */
function push<Name extends MessageName>(name: Name, body: Partly<Messages[Name]> | object): void {
  emitPush({ action: name, body } as SocketAnswer);
}

beforeEach(() => {
  // Forgets the recorded calls only. Stores keep their values, so each test sets the ids it
  // depends on.
  vi.clearAllMocks();
  AppContext.enter(screen, SceneType.Other);
});

test("a match marks the team and leads to its game", () => {
  const game = { gameType: 2, rid: 4 };
  push("kmatch.PushMatchSuccess", game);
  expect(TeamStore.teamInfo.teamState).toBe(kmatch.TeamState.Gaming);
  expect(goToGame.mock.calls).toEqual([[game]]);
});

test("a game hears what happens in its room, not in others", () => {
  const heard: unknown[] = [];
  ZozEmitter.on("net:7", (message) => heard.push(message));
  ZozStaticData.rid = 4;
  push("cgame.PushGameAction", { data: { event: 7, message: "mine", rid: 4 } });
  // Room 5 is not `ZozStaticData.rid`, so this action can go out as `quarrow_game_ction` at most,
  // not as `net:7`.
  push("cgame.PushGameAction", { data: { event: 7, message: "another", rid: 5 } });
  expect(heard).toEqual(["mine"]);
});

test("team chat is shown to those it is for", () => {
  TeamStore.update({ tid: 8 });
  push("kmatch.PushSendMsg", { tid: 8, msgContent: "hi" });
  push("kmatch.PushSendMsg", { tid: 9, msgContent: "others" });
  AppContext.enter(screen, SceneType.Zoz);
  // The team is the right one here, but the message names room 5 while a game scene is open, so it
  // adds no line.
  push("kmatch.PushSendMsg", { tid: 8, rid: 5, msgContent: "another room" });
  expect(overlay.showDanmu.mock.calls.map(([line]) => line.word)).toEqual(["hi"]);
});

// `line` and `animation` are the expected numbers of calls. Sitting in a party while on another
// screen gives the line without the animation; the party's own screen gives the reverse.
test.each([
  { where: "at home", rid: 0, scene: SceneType.Other, line: 1, animation: 1 },
  { where: "at home, sitting in a party", rid: 6, scene: SceneType.Other, line: 1, animation: 0 },
  { where: "in the party", rid: 6, scene: SceneType.Chat, line: 0, animation: 1 },
])("a gift $where", ({ rid, scene, line, animation }) => {
  partyStore.rid = rid;
  AppContext.enter(screen, scene);
  push("connector.PushSendGift", { giftId: 1, num: 2 });
  expect(overlay.showReceiveGiftDanmu).toHaveBeenCalledTimes(line);
  expect(overlay.showGiftAnimation).toHaveBeenCalledTimes(animation);
});

test("a gift to everybody is only announced, and not when the announcement is broken", () => {
  // Silences one error, the one for the broken JSON of the first push. The second push shows that
  // the handler still works after it.
  vi.spyOn(console, "error").mockReturnValueOnce();
  push("connector.PushSendGift", { broadcast: 1, extra: "{broken" });
  push("connector.PushSendGift", { broadcast: 1, extra: '{"id":5}' });
  expect(overlay.showGlobalBarrage.mock.calls).toEqual([[{ id: 5 }]]);
  expect(overlay.showReceiveGiftDanmu).not.toHaveBeenCalled();
});

test("news of the ranking wait until the home page shows them", () => {
  push("connector.PushCommCmd", { cmdType: 4, pushData: '{"group_mmr_status":{"rank":2}}' });
  // The push has no `showTip`, yet the result is read back with 0. Nothing opens for command 4,
  // whereas command 3 opens its dialog at once.
  expect(Account.getGroupRankResult()).toEqual({ rank: 2, showTip: 0 });
  push("connector.PushCommCmd", { cmdType: 3, pushData: '{"group_rank_up":{"rank":1}}' });
  expect(open).toHaveBeenCalledWith("GroupRankUp", { rank: 1 });
});

test("an invitation without a team opens nothing", () => {
  push("kmatch.PushInviteFriend", { teamInfo: null, fromUid: 0 });
  expect(open).not.toHaveBeenCalled();
});
