/*
 * Tests the page of friends by itself, on a bare stage with fake timers and a stubbed Api. The
 * server object is what the stubs answer from, and each test changes it to decide what comes back
 * and when. Time moves only through advance, so a test can place a tap or an event between a
 * request and its answer.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Node, stage, Toggle, touches } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Emitter } from "client/Scripts/Utils/Emitter";
import FriendPage from "../../Prefab/FriendList/FriendPage";
import { Friend } from "./Friend";

const toast = vi.fn();
provide("uiManager", { toast } as unknown as Services["uiManager"]);
provide("platform", {
  isWeChat: false,
  menuButton: { top: 8, height: 32, left: 278 },
  getBottomSafeAreaHeight: () => 0,
} as unknown as Services["platform"]);

/** What the server has, and how long it takes to say so. */
let server: { friends: number[]; met: number[]; applications: number; ms: number; fails: boolean };
const asked = vi.fn();

/**
 * Makes a stub that records the request and answers after a while. The content, the delay and the
 * failure are all read at the time of the request, so a later change to server touches later
 * requests only. A failure comes back as the pair of an error and null, not as a rejection.
 */
function answer(route: string, tell: (offset: number) => object) {
  return async (offset = 0) => {
    asked(route, offset);
    const told = tell(offset);
    const { fails, ms } = server;
    await new Promise((resolve) => setTimeout(resolve, ms));
    return (fails ? [new Error(), null] : [null, told]) as never;
  };
}
const people = (uids: number[]) => uids.map((uid) => ({ uid, nickname: `玩家${uid}` }));
vi.spyOn(Api, "getMyFriends").mockImplementation(
  answer("friends", () => ({ apply_num: server.applications, friend_infos: people(server.friends) })),
);
// Hands out 20 players at a time. With 20 in all, the request at offset 20 gets an empty page,
// which marks the end.
vi.spyOn(Api, "getRecentPlayers").mockImplementation(
  answer("met", (offset) => ({ friend_infos: people(server.met.slice(offset, offset + 20)) })),
);
vi.spyOn(Api, "getFriendListStatus").mockImplementation(answer("status", () => ({})));
vi.spyOn(UserCache, "getUserInfos").mockResolvedValue(new Map());

const upTo = (count: number, first = 1) => Array.from({ length: count }, (_, index) => first + index);
let page: Friend;

beforeEach(async () => {
  // Has to come before the page is created, so that the delays of its first requests are on the
  // fake clock too.
  vi.useFakeTimers();
  touches.cancelAll();
  server = { friends: upTo(25), met: upTo(20, 101), applications: 12, ms: 50, fails: false };
  stage.run(new Node("Canvas"));
  const node = FriendPage.create();
  stage.scene!.append(node);
  page = node.get(Friend)!;
  // Longer than the 50 ms of an answer, so the first requests are done; their records are then
  // cleared, and tests count only their own.
  await advance(200);
  asked.mockClear();
});

const rows = () => page.list.numItems;
/**
 * Finds the toggle by the name of its node; a name that does not exist throws here.
 */
const choose = (tab: string) => page.tabs.toggles.find(({ node }) => node.name === tab)!.check(true, true);

async function toEnd(): Promise<void> {
  page.list.scrollView!.scrollToBottom();
  await advance(200);
}

test("lists load on while they are scrolled, and the end of one does not keep the other from it", async () => {
  expect(rows()).toBe(20);
  await toEnd();
  expect(rows()).toBe(25);
  choose("Latest");
  await advance(200);
  expect(rows()).toBe(20);
  await toEnd();
  await toEnd();
  expect(asked.mock.calls.filter(([route]) => route === "met")).toEqual([
    ["met", 0],
    ["met", 20],
  ]);
  choose("Friend");
  await advance(200);
  await toEnd();
  expect(rows()).toBe(25);
});

test("an answer for the other tab, or for the list before a reload, changes nothing", async () => {
  // Latest is asked at 0 ms and Friend at 100, both to be answered after 300. The reload at 120
  // takes only 50, so 3 rows show by 220. The old answers fall due at 300 and 400, within the 500
  // ms waited after that.
  server.ms = 300;
  choose("Latest");
  await advance(100);
  choose("Friend");
  await advance(20);
  server.friends = upTo(3);
  server.ms = 50;
  Emitter.fire(CustomMessage.DealFriendRelation, { uid: 3 }, 1);
  await advance(100);
  expect(rows()).toBe(3);
  await advance(500);
  expect(rows()).toBe(3);
  server.fails = true;
  choose("Latest");
  choose("Friend");
  await advance(200);
  expect(rows(), "what was known stays").toBe(3);
});

test("the marks count the applications down, and go with the last one", () => {
  // A hidden dot gives false, whatever text it still holds.
  const marks = () => page.applyDots.map(({ node, label }) => node.active && label.text);
  const answered = (times: number) => {
    for (let i = 0; i < times; i++) Emitter.fire(CustomMessage.DealFriendApply, i);
    return marks();
  };
  expect(marks()).toEqual(["12", "12"]);
  expect(answered(3)).toEqual(["9", "9"]);
  // With the 3 before, that makes 13 answers to 12 applications: the count stops at zero and the
  // dots hide.
  expect(answered(10)).toEqual([false, false]);
});

test("conversations are still to come: the tab says so, and the one before stays on", () => {
  choose("Message");
  expect(toast).toHaveBeenCalledOnce();
  expect(page.tabs.checked).toBeInstanceOf(Toggle);
  expect(page.tabs.checked!.node.name).toBe("Friend");
});
