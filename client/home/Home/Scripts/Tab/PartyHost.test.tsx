/*
 * Tests how `PartyHost` pages through the rooms and where its scroll view comes to rest. The fake
 * `getRoomList` answers after 100 ms with as many rooms as `pages` says and notes the page in
 * `asked`. The store's room count then sets the content's height, which gives the scrolling an end
 * to reach. Timers are fake, so time passes only through `advance`.
 */
import { autorun } from "mobx";
import { beforeEach, expect, test, vi } from "vitest";
import { Node, NodeEvent, ScrollView, stage } from "engine";
import { advance } from "engine/testing";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { PartyHost } from "./PartyHost";

vi.useFakeTimers();

/** How many rooms each page holds, and what was asked for. */
let pages: number[] = [];
const asked: number[] = [];
let content: Node;

vi.spyOn(SocketParty, "getRoomList").mockImplementation(async ({ page = 1 }) => {
  asked.push(page);
  await new Promise((resolve) => setTimeout(resolve, 100));
  const roomList = Array.from({ length: pages[page - 1] ?? 0 }, () => ({}));
  return { body: { roomList } } as Awaited<ReturnType<typeof SocketParty.getRoomList>>;
});
// In place of the list's prefab, the page itself grows with the rooms.
vi.spyOn(AssetsHandler, "loadPrefab").mockResolvedValue(null);
autorun(() => {
  const rooms = PartyStore.partyList.length;
  if (content) content.height = 1200 + rooms * 168;
});

let view: ScrollView;

beforeEach(async () => {
  pages = [50, 50, 12];
  const scene = new Node("Canvas");
  const box = new Node("box");
  box.resize(750, 1100);
  content = new Node("content");
  content.resize(750, 1200);
  content.anchorY = 1;
  box.append(content);
  view = box.add(ScrollView);
  view.content = content;
  box.add(PartyHost).scroller = view;
  scene.append(box);
  stage.run(scene);
  PartyStore.refreshPartyList();
  await advance(150);
  // The setup's own fetch of page 1 is struck out, so a test sees only what it causes.
  asked.length = 0;
});

async function toEnd(): Promise<void> {
  view.scrollToBottom();
  await advance(300);
}

test("pages follow each other until a short one; a reload starts again from its own answer", async () => {
  // Page 2 is full and leads to page 3, which has 12 rooms; the other two trips ask for nothing.
  for (let times = 0; times < 4; times++) await toEnd();
  expect(asked).toEqual([2, 3]);
  Emitter.fire(CustomMessage.UpdatePartyList);
  await advance(600);
  expect(view.offset.y, "it stays among the rooms").toBe(1142);
  await toEnd();
  expect(asked).toEqual([2, 3, 1, 2]);
});

test("letting go just short of the rooms goes on to them", async () => {
  // 1100 lies inside the snap range and goes to 1142. 1000 lies below it, and 1200 is its upper
  // bound, which is excluded.
  for (const [from, to] of [
    [1000, 1000],
    [1100, 1142],
    [1200, 1200],
  ] as const) {
    view.scrollTo({ y: from });
    await advance(50);
    view.node.dispatch(new NodeEvent("touch-end", undefined));
    await advance(300);
    expect(view.offset.y).toBe(to);
  }
});
