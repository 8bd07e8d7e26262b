/*
 * Checks when a failed team sync closes the lobby and when it is ignored. The socket, the user's
 * game state and the UI manager are mocked, and fake timers step through the waits. A lobby that
 * has ended shows as team id 0 and one call to `closeFrom`.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { component, Node, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { Lobby } from "./Lobby";

@component("TestLobby")
class TestLobby extends Lobby {}

const closeFrom = vi.fn();
provide("uiManager", { closeFrom } as unknown as Services["uiManager"]);
const syncTeam = vi.spyOn(zozSocket, "syncTeam");
const usable = vi.spyOn(zozSocket, "usable", "get");
vi.spyOn(Api, "getUserGameState").mockResolvedValue([null, {}] as never);

/**
 * Returns a function, so that the delay runs from the call itself and not from the moment the mock
 * is queued.
 */
const refuseAfter = (ms: number) => () =>
  new Promise<never>((_, reject) => setTimeout(reject, ms, { code: 500, desc: "" }));

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  TeamStore.update({ tid: 7 });
  stage.run(new Node("Canvas"));
});

function open(): void {
  const node = new Node("lobby");
  stage.scene!.append(node);
  node.add(TestLobby).setContext({ route: { name: "Match" } } as never);
}

test("only the server's word ends a stay in the lobby, not a request that a broken connection swallowed", async () => {
  syncTeam.mockImplementationOnce(refuseAfter(10_000));
  syncTeam.mockImplementationOnce(refuseAfter(0));
  syncTeam.mockResolvedValueOnce({ body: { teamInfo: { tid: 7, owner: 5 } } } as never);
  usable.mockReturnValue(false);
  open();
  ZozEmitter.emit(NetStateEvents.ReconnectSuccess);
  await advance(1000);
  usable.mockReturnValue(true);
  ZozEmitter.emit(NetStateEvents.ReconnectSuccess);
  // Long enough for the first request to fail at 10 s. By then the connection is usable and a
  // later sync has brought owner 5, so the late failure must change nothing.
  await advance(15_000);
  expect([TeamStore.teamInfo.tid, TeamStore.teamInfo.owner, closeFrom.mock.calls]).toEqual([7, 5, []]);

  // This time the refusal arrives over a usable connection, and it counts.
  syncTeam.mockImplementationOnce(refuseAfter(0));
  ZozEmitter.emit(NetStateEvents.ReconnectSuccess);
  await advance(1000);
  expect([TeamStore.teamInfo.tid, closeFrom.mock.calls.length]).toEqual([0, 1]);
});
