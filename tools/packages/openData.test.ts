/*
 * Runs the packed script for the friends' lists against an imitation of the host's `wx` object.
 * The script registers its listeners while it loads; the tests then send it messages and touches
 * through them and compare the texts of the last drawing.
 */
import { runInNewContext } from "node:vm";
import { expect, test, vi } from "vitest";
import type { FriendRecord, OpenDataHost } from "client/main.friends";
import { openDataScript } from "./scripts";

const friend = (openid: string, value: string): FriendRecord => ({
  openid,
  nickname: openid,
  avatarUrl: "",
  KVDataList: [{ key: "level", value }],
});
const FRIENDS = [
  friend("ann", '{"wxgame":{"score":9},"coin_week":10}'),
  friend("bob", '{"wxgame":{"score":3},"coin_week":70}'),
  friend("cy", "no record"),
];

/** The packed script, with room for two rows. Its canvas is shown at half its size, 100 below the screen's top. */
function run() {
  const texts: string[] = [];
  // Clearing empties the list, so it holds what is on the canvas now and not all that was ever
  // drawn.
  const drawing = { clearRect: () => texts.splice(0), fillText: (text: string) => texts.push(text) };
  // Other drawing calls do nothing, while properties that the script sets can be read back.
  const pen = new Proxy(drawing, { get: (known, name) => Reflect.get(known, name) ?? (() => {}) });
  const listeners = new Map<string, (what: never) => void>();
  const on = (name: string) => (listener: (what: never) => void) => listeners.set(name, listener);
  const inviteFriend = vi.fn(async () => {});
  const wx: Omit<OpenDataHost, "createImage"> = {
    getSharedCanvas: () => ({ width: 600, height: 240, getContext: () => pen }) as never,
    onMessage: on("message"),
    onTouchStart: on("start"),
    onTouchMove: on("move"),
    onTouchEnd: on("end"),
    // Answers at once, so the tests can compare the texts right after a command.
    getFriendCloudStorage: ({ success }) => success({ data: FRIENDS }),
    getGameServerManager: () => ({ inviteFriend }),
  };
  runInNewContext(openDataScript(), { wx });
  const tell = (command: string, data: unknown) => listeners.get("message")!({ command, data } as never);
  // Without `to` the finger stays in place, which makes a tap.
  const swipe = (clientX: number, from: number, to = from) => {
    for (const [name, clientY] of Object.entries({ start: from, move: to, end: to }))
      listeners.get(name)!({ changedTouches: [{ clientX, clientY }] } as never);
  };
  // The canvas is 600 wide for 300 on the screen, so touches must be scaled by two after 100 is
  // taken off their height.
  tell("viewport", { x: 0, y: 100, width: 300, height: 120 });
  return { texts, tell, swipe, inviteFriend };
}

test("a board ranks the friends by what their games have stored, and scrolls to its end", () => {
  const { texts, tell, swipe } = run();
  tell("show_friend_top_list", { openId: "ann", rankType: 2 });
  // This rank type sorts by `coin_week`: bob's 70 before ann's 10. The record of cy is no JSON and
  // counts as 0, which puts it third, out of view.
  expect(texts).toEqual(["bob", "金币：70", "1", "ann", "金币：10", "2"]);
  // A drag of 210 is longer than the whole view of 120, so only a limit at the last row gives the
  // result below.
  swipe(100, 210, 0);
  expect(texts).toEqual(["ann", "金币：10", "2", "cy", "金币：0", "3"]);
  tell("close_friend_top_list", {});
  expect(texts).toEqual([]);
});

test("a friend is invited once, by a tap on the button while the list is shown", () => {
  const { texts, tell, swipe, inviteFriend } = run();
  tell("show_platform_friends", {});
  // Four touches, one invitation: the first is beside the button, the second moves by 20 and so is
  // no tap, the third invites bob, and the fourth finds him invited already.
  swipe(50, 190);
  swipe(260, 130, 150);
  swipe(260, 190);
  swipe(260, 190);
  expect(texts).toEqual(["ann", "9级", "邀请", "bob", "3级", "已邀请"]);
  // Without a viewport the list is hidden, so the tap on ann's button must do nothing.
  tell("viewport", null);
  swipe(260, 130);
  expect(inviteFriend.mock.calls).toEqual([[{ openId: "bob" }]]);
});
