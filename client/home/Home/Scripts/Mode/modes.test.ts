import { beforeEach, expect, test, vi } from "vitest";
import { installBundles, Node, stage, storage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import type { SocketRequest } from "client/Scripts/ZozAdaptor/DataSerializer";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import ModePrefab from "../../Prefab/Mode/Mode";
import LobbyPrefab from "../../Prefab/Mode/VEzevMatch";
import { Mode } from "./Mode";
import { VEzevMatch } from "./VEzevMatch";

const manifest = (name: string) => async () => ({ name, sheets: [], frames: {}, sounds: {}, files: {} });
installBundles({
  Common: { manifest: manifest("Common"), prefabs: {} },
  Home: { manifest: manifest("Home"), prefabs: {} },
});

/** What the views did, in words. */
let did: string[] = [];
let refusal: object | null = null;
let rooms: object[] = [];

const words = (...parts: unknown[]) =>
  parts.map((part) => (typeof part === "string" ? part : JSON.stringify(part))).join(" ");
provide("uiManager", {
  open: async (...call: unknown[]) => void did.push(words("open", ...call)),
  toast: (text: string) => void did.push(text),
  close: async (name: string) => void did.push(`close ${name}`),
} as unknown as Services["uiManager"]);
provide("uiUtil", { showLoading() {}, hideLoading() {} } as Partial<
  Services["uiUtil"]
> as Services["uiUtil"]);
provide("platform", {
  isAdPlatform: false,
  menuButton: { top: 20, height: 32, left: 280 },
  getBottomSafeAreaHeight: () => 0,
} as unknown as Services["platform"]);

vi.spyOn(zozSocket, "send").mockImplementation(async ({ typeUrl, param }: SocketRequest) => {
  did.push(words(typeUrl, param));
  await new Promise((resolve) => setTimeout(resolve, 50));
  if (refusal) throw refusal;
  return { body: { teamInfo: null, roomList: rooms } } as never;
});
const { warn } = console;

beforeEach(() => {
  vi.useFakeTimers();
  console.warn = () => {};
  storage.clear();
  stage.run(new Node("Canvas"));
  [did, refusal, rooms] = [[], null, []];
  return () => void (console.warn = warn);
});

function rich(coin: number, mmr = 1): void {
  Account.setUserInfo({ uid: 1, coin, group_mmr: { mmr } } as UserInfo);
}

async function openMode(type?: GamePlayType): Promise<Mode> {
  const node = ModePrefab.create();
  stage.scene!.append(node);
  const mode = node.get(Mode)!;
  mode.init(type ? { type } : {});
  await advance(20);
  return mode;
}

test("beginners without much find the lowest stake in place of the highest", async () => {
  const stakesOf = (mode: Mode, row: string) => {
    const node = mode.node.find(`content/modes/${row}`)!;
    const shown = node.find("Content")!.children.filter(({ active }) => active);
    return node.active ? shown.map(({ name }) => name.at(-1)).join("") : "";
  };
  for (const [coin, mmr, type, ...stakes] of [
    [2000, 0, GamePlayType.Diru, "123", "123", "1234"],
    [2001, 0, GamePlayType.Diru, "234", "234", "1234"],
    [150, 1, GamePlayType.Diru, "234", "234", "1234"],
    [5000, 1, GamePlayType.Angry, "23", "", ""],
    [150, 0, GamePlayType.Angry, "123", "", ""],
  ] as const) {
    rich(coin, mmr);
    const mode = await openMode(type);
    expect(["mode1v1", "mode2v2", "mode3v3"].map((row) => stakesOf(mode, row))).toEqual(stakes);
  }
});

test.each([
  ["too few coins", 150, "1,2", ["金币不足", 'open Store {"tab":"Resource"}']],
  [
    "just enough",
    800,
    "1,3",
    ['kmatch.CreateTeamReq {"gameType":1,"matchType":1,"betLevel":3}', "open Match"],
  ],
  ["too many for beginners", 2001, "2,1", ["金币超过2000，不能进入新手场"]],
  ["too few for the first 3v3", 150, "4,2", ["金币不足", 'open Store {"tab":"Resource"}']],
  ["the first 3v3", 300, "4,2", ['open Tutorial {"gameType":1,"firstPlay":true,"matchType":4,"betLevel":2}']],
])("a stake is tapped: %s", async (_, coin, choice, expected) => {
  rich(coin);
  const mode = await openMode();
  mode.onModeClick(null!, choice);
  mode.onModeClick(null!, choice);
  await advance(100);
  expect(did.slice(0, expected.length)).toEqual(expected);
  expect(did.filter((line) => line.startsWith("kmatch")).length).toBeLessThan(2);
});

test("a refused team leaves the page usable", async () => {
  rich(5000);
  StorageUtil.setItem(StorageType.Zado3v3Played, true);
  const mode = await openMode();
  refusal = { code: 500, desc: "连接超时" };
  mode.onModeClick(null!, "4,2");
  await advance(100);
  refusal = null;
  mode.onModeClick(null!, "4,2");
  await advance(100);
  expect(did.map((line) => line.split(" ")[0])).toEqual([
    "kmatch.CreateTeamReq",
    "连接超时",
    "kmatch.CreateTeamReq",
    "open",
  ]);
});

async function openLobby(roomType: number): Promise<VEzevMatch> {
  const node = LobbyPrefab.create();
  const lobby = node.get(VEzevMatch)!;
  lobby.setContext({ route: { name: "VEzevMatch" } });
  const ready = lobby.beforeEnter(undefined, { params: { roomType } });
  await advance(100);
  await ready;
  stage.scene!.append(node);
  lobby.init();
  await advance(50);
  did = [];
  return lobby;
}

const searching = () => ({ update_time: Math.floor(Date.now() / 1000) - 65 });

test("the lobby shows since when the player waits, and leads into the room that was found", async () => {
  vi.spyOn(PartyMatchMgr.ins, "asyncMatchInfo").mockResolvedValue(0);
  PartyMatchMgr.ins.register();
  PartyMatchMgr.ins.setMatchInfo(searching());
  const lobby = await openLobby(4);
  expect([lobby.btnMatch.active, lobby.btnJoin.active, lobby.labUnmatch.active]).toEqual([true, false, true]);
  expect(lobby.labTime.text).toMatch(/01:0[56]/);
  ZozEmitter.emit("tmproom.PushMatchSuccess", { body: { rid: 7 } });
  expect(lobby.labUnmatch.active).toBe(false);
  expect(did).toEqual(['open Party {"rid":7,"source":"vuv休闲模式"}']);
});

test("leaving the lobby ends the search, if there is one, and closes in any case", async () => {
  const cancel = "tmproom.CancelMatchReq {}";
  for (const [info, expected] of [
    [null, ["close VEzevMatch"]],
    [searching(), [cancel, "close VEzevMatch", "连接中断"]],
  ] as const) {
    PartyMatchMgr.ins.setMatchInfo(info);
    const lobby = await openLobby(3);
    refusal = { desc: "连接中断" };
    lobby.back();
    await advance(100);
    expect(did).toEqual(expected);
    refusal = null;
  }
});
