import { beforeEach, expect, test, vi } from "vitest";
import { Label, Node, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import PagePrefab from "../../Prefab/FriendGame/FriendGame";
import ChoicePrefab from "../../Prefab/FriendGame/FriendGameModeSelect";
import { FriendGame } from "./FriendGame";
import { FriendGameModeSelect } from "./FriendGameModeSelect";
import { FriendsRoomListItem } from "./FriendsRoomListItem";

// Pictures are not loaded here.
vi.spyOn(console, "error").mockReturnValue();
vi.spyOn(console, "warn").mockReturnValue();
const uiManager = { open: vi.fn(async () => {}), toast: vi.fn() };
const uiUtil = { showLoading: vi.fn(), hideLoading: vi.fn() };
provide("uiManager", uiManager as unknown as Services["uiManager"]);
provide("uiUtil", uiUtil as unknown as Services["uiUtil"]);
provide("platform", {
  menuButton: { top: 8, height: 32, left: 278 },
  getBottomSafeAreaHeight: () => 0,
} as unknown as Services["platform"]);

const later = <T>(answer: T, ms = 50) => new Promise<T>((resolve) => setTimeout(resolve, ms, answer));
const getRooms = vi.spyOn(Api, "getFriendRoomList");
const owner = { uid: 5, nickname: "糖果", vip_level: 0 } as UserInfo;
vi.spyOn(UserCache, "getUserInfos").mockImplementation(async () => new Map([[5, owner]]));

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  stage.run(new Node("Canvas"));
});

test("the rooms of friends: what fails changes nothing, and the newest answer counts", async () => {
  const room = { uid: 5, nick_name: "旧名字", tid: 10_007, game_type: 2, match_type: 11, is_gaming: true };
  const unknown = { ...room, uid: 6, match_type: 10, game_type: 1, is_gaming: false };
  getRooms.mockReturnValueOnce(later([null, { friend_room_info: [room, unknown] }]));
  const page = PagePrefab.create().get(FriendGame)!;
  stage.scene!.append(page.node);
  expect(page.emptyTip.active, "nobody knows yet").toBe(false);
  await advance(100);
  const texts = page.list.node
    .all(FriendsRoomListItem)
    .map(({ node }) => node.all(Label).map(({ text }) => text));
  expect(texts).toEqual([
    ["糖果", "气鼓鼓喵", "组队模式", "10007房", "游戏中"],
    ["旧名字", "闪电狐", "单人模式", "10007房", "等待中"],
  ]);

  getRooms.mockReturnValueOnce(later([{}, null] as never));
  page.onRefurbish();
  await advance(100);
  expect([page.list.numItems, page.emptyTip.active]).toEqual([2, false]);
  expect(uiUtil.hideLoading).toHaveBeenCalledTimes(2);

  getRooms.mockReturnValueOnce(later([null, { friend_room_info: [room] }], 300));
  page.onRefurbish();
  getRooms.mockReturnValueOnce(later([null, {}]));
  page.onRefurbish();
  await advance(500);
  expect([page.list.numItems, page.emptyTip.active]).toEqual([0, true]);
});

test("one room is made, however often and on whichever game the player taps", async () => {
  const create = vi.spyOn(zozSocket, "createMatch");
  const choice = ChoicePrefab.create().get(FriendGameModeSelect)!;
  create.mockImplementationOnce(() => later(null).then(() => Promise.reject({ desc: "连接中断" })));
  choice.onAngryModeSelect();
  await advance(100);
  expect(uiManager.toast).toHaveBeenCalledWith("连接中断");

  create.mockReturnValue(later({ body: { teamInfo: { tid: 10_008, matchType: 10 } } }) as never);
  choice.onZadoModeSelect();
  choice.onAngryModeSelect();
  choice.onZadoModeSelect();
  await advance(100);
  expect(create.mock.calls).toEqual([
    [2, 10, 0],
    [1, 10, 0],
  ]);
  expect(uiManager.open.mock.calls).toEqual([["Room"]]);
});
