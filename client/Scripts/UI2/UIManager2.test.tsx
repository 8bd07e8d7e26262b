/*
 * Runs `uiManager` on real scene nodes under fake timers and checks which views are open, how they
 * are stacked and what the callers get back. The installed bundles serve one shared prefab with
 * `TestView`, which takes its delay, answer or error from `data` and writes its steps to `calls`.
 * The manager, the spies and the hook list are shared between tests, while `beforeEach` gives a
 * new scene with empty `calls` and `data`. Time moves only through `advance`, so a promise that
 * hangs on a timer must have its time advanced before it is awaited.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { component, installBundles, loaded, Node, NodeEvent, prefab, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { hooks } from "client/Scripts/hooks";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { unchecked } from "client/preview/unchecked";
import { standIn } from "client/standIn";
import { NOT_LOADED } from "./UIOpening";
import { UI, UIOptions, type UIName } from "./UIOptions";
import { uiManager } from "./UIManager2";
import { UIView } from "./UIView2";

const calls: string[] = [];
/** How long each view's data takes, and what `beforeEnter` then answers. */
let data: Record<string, { ms?: number; answer?: unknown; error?: Error }> = {};

@component("TestView")
class TestView extends UIView {
  override onLoad() {
    calls.push(`${this.route.name} load`);
  }
  override async beforeEnter() {
    // A view without an entry answers undefined at once and opens: `prepare` drops a view only for
    // an answer of exactly false or for an error.
    const { ms = 0, answer, error } = data[this.route.name!] ?? {};
    calls.push(`${this.route.name} beforeEnter`);
    if (ms) await new Promise((resolve) => setTimeout(resolve, ms));
    if (error) throw error;
    return answer;
  }
  override init() {
    calls.push(`${this.route.name} init`);
  }
  override onTop() {
    calls.push(`${this.route.name} top`);
  }
}

const page = prefab(TestView, {}, <node size={[750, 1334]} />);
const names = [
  ...new Set(Object.values(UIOptions).map(({ bundle }) => (bundle === "Main" ? "MainAb" : bundle))),
];
installBundles(
  Object.fromEntries(
    names.map((name) => {
      // Views listed under "Main" are served from MainAb. The path of NoviceTask is left out,
      // which gives the tests a view whose prefab does not exist.
      const own = Object.values(UIOptions).filter(
        ({ bundle, prefab: path }) =>
          (bundle === name || (bundle === "Main" && name === "MainAb")) &&
          path !== UIOptions.NoviceTask.prefab,
      );
      const prefabs = Object.fromEntries(
        own.map(({ prefab: path }) => [path, async () => ({ default: page })]),
      );
      return [
        name,
        { manifest: async () => ({ name, sheets: [], frames: {}, sounds: {}, files: {} }), prefabs },
      ];
    }),
  ),
);

standIn(Account, { getUid: () => 1 });
/**
 * `beforeEach` does not reset these spies, so tests read `toast` by its last calls or against an
 * earlier count.
 */
const showLoading = vi.fn();
const toast = vi.fn();
provide("uiUtil", { showLoading, hideLoading() {}, toast } as Partial<
  Services["uiUtil"]
> as Services["uiUtil"]);

// The order matters: running a scene makes the manager drop the records and the queue of the one
// before, and `init` then builds the layers without which `openView` throws. `calls` is emptied
// after that, so nothing from the change of scene stays in it.
beforeEach(() => {
  vi.useFakeTimers();
  uiManager.clear();
  stage.run(new Node("Canvas"));
  uiManager.init();
  calls.length = 0;
  data = {};
});

/**
 * Advances between the call and the await, as data and animation need the fake clock and awaiting
 * first would hang. The opening must settle within 500 ms; slower ones are started with `open`
 * directly. Gives null for a view that did not open and undefined for a call that was dropped.
 */
async function opened(name: UIName, params?: unknown): Promise<Node | null | undefined> {
  const view = uiManager.open(name, unchecked(params));
  await advance(500);
  const answer = await view;
  return answer && answer.node;
}

/**
 * Names come in the order of `UI`, not of opening, so results with several names are sorted before
 * they are compared.
 */
const shown = () => Object.values(UI).filter((name) => uiManager.isUIActive(name));

test("a page hides what lies under it, and closing it brings that back", async () => {
  await opened("CheckIn");
  await opened("Backpack");
  await opened("Store", { tab: "Resource" });
  expect(shown()).toEqual(["Store"]);
  // Data is fetched while the node is still out of the scene, so `onLoad` runs only once `place`
  // has appended it, and `init` follows.
  expect(calls.slice(0, 3)).toEqual(["CheckIn beforeEnter", "CheckIn load", "CheckIn init"]);
  uiManager.back();
  await advance(300);
  expect(shown().toSorted()).toEqual(["Backpack", "CheckIn"]);
  // Both popups are visible again, but Backpack was opened later and is the one told that it is on
  // top.
  expect(calls.at(-1)).toBe("Backpack top");
});

/**
 * Goes through the layers in order and through the children of each, so a later name is drawn
 * above an earlier one. Backdrops appear as "Modal" plus the name of their view.
 */
const drawn = () => stage.scene!.ordered.flatMap((layer) => layer.ordered.map(({ name }) => name));

test("a sheet that is opened from a popup lies above that popup and its backdrop", async () => {
  await opened("SearchAlert");
  await opened("Profile", 1);
  // A view for BaseLayer gets this order because `lowerPopups` first moves the open popups, with
  // their backdrops, into that layer.
  expect(drawn()).toEqual(["ModalSearchAlert", "SearchAlert", "ModalProfile", "Profile"]);
});

test("so does one that is opened while a popup comes in by itself", async () => {
  uiManager.openInQueue("ActivityPop", unchecked(null));
  // Stops as soon as the popup is in its layer. Until its animation ends it has no record, so
  // `lowerPopups` cannot find it yet; the `drawOnTop` after `history.push` puts the order right.
  while (!drawn().length) await advance(10);
  await advance(50);
  // The queue calls `doOpen` without going through `openings`, so this call is not dropped as a
  // second opening.
  await opened("NewbieTaskList");
  expect(drawn()).toEqual(["ModalActivityPop", "ActivityPop", "ModalNewbieTaskList", "NewbieTaskList"]);
});

test("one opening at a time; one that takes too long answers null and still comes", async () => {
  data["Store"] = { ms: 4000 };
  const slow = uiManager.open("Store");
  expect(await uiManager.open("Backpack")).toBeUndefined();
  await advance(600);
  expect(showLoading).toHaveBeenCalledOnce();
  // 600 + 2500 = 3100 ms is past the limit of 3000, so the caller gets null although the data
  // needs 4000. At 4600 ms the view is there all the same.
  await advance(2500);
  expect(await slow).toBeNull();
  expect(shown()).toEqual([]);
  await advance(1500);
  expect(shown()).toEqual(["Store"]);
});

test("a view without its data does not open, and what the next scene did not ask for neither", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  data = { Store: { answer: false }, Backpack: { error: new Error("offline") }, DailyTask: { ms: 1000 } };
  expect(await opened("Store")).toBeNull();
  expect(await opened("Backpack")).toBeNull();
  const late = uiManager.open("DailyTask");
  await advance(500);
  // The new scene raises `era` at 500 ms, so when the data arrives at 1000 `isWanted` is false and
  // `prepare` destroys the node.
  stage.run(new Node("Canvas"));
  uiManager.init();
  await advance(1000);
  expect(await late).toBeNull();
  // The one logged error is that of Backpack: an answer of false and a scene that has gone are
  // silent.
  expect([shown(), log.mock.calls.length]).toEqual([[], 1]);
  log.mockRestore();
});

test("a view without its prefab is an error, and says so only to whoever asked for it", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const before = toast.mock.calls.length;
  uiManager.openInQueue("NoviceTask", undefined, { isUnasked: true });
  await advance(100);
  expect(toast.mock.calls.length).toBe(before);
  expect(await opened("NoviceTask")).toBeNull();
  expect(toast.mock.calls.at(-1)?.[0]).toBe(NOT_LOADED);
  // Both failures are logged; `isUnasked` holds back only the toast.
  expect(log).toHaveBeenCalledTimes(2);
  log.mockRestore();
});

test("queued views come one after another, past one that fails", async () => {
  data["Setting"] = { answer: false };
  for (const name of ["Welcome", "Setting", "DailyTask"] as const) uiManager.openInQueue(name);
  await advance(500);
  expect(shown()).toEqual(["Welcome"]);
  uiManager.close("Welcome");
  await advance(1000);
  expect(shown()).toEqual(["DailyTask"]);
});

test("a turn of the queue needs a popup that can be seen", async () => {
  data["Setting"] = { ms: 10_000 };
  for (const name of ["Setting", "Store", "Welcome", "DailyTask"] as const) uiManager.openInQueue(name);
  // Setting is first in line and its data takes 10 seconds, so the others still wait at 2900 ms.
  // By 3900 the queue has gone on without it.
  await advance(2900);
  expect(shown()).toEqual([]);
  await advance(1000);
  // Store is a page and does not hold up the queue, so Welcome follows at once. Welcome does hold
  // it, until Vip covers it and DailyTask gets its turn.
  expect(shown().toSorted()).toEqual(["Store", "Welcome"]);
  await opened("Vip");
  await advance(500);
  expect(shown().toSorted()).toEqual(["DailyTask", "Vip"]);
  // The clock now stands at 2900 + 1000 + 500 + 500 + 7000 = 11,900 ms, past the 10,000 that
  // Setting needs, yet `untilTurn` holds it back while DailyTask is on screen.
  await advance(7000);
  expect(uiManager.findRecord("Setting")).toBeUndefined();
  uiManager.close("DailyTask");
  await advance(500);
  expect(shown().toSorted()).toEqual(["Setting", "Vip"]);
});

test("a view that opens by itself does not come over a page that the player has opened meanwhile", async () => {
  data["Welcome"] = { ms: 1000 };
  uiManager.openInQueue("Welcome", undefined, { isUnasked: true });
  await opened("Store");
  await advance(1000);
  expect(shown()).toEqual(["Store"]);

  uiManager.openInQueue("DailyTask");
  // `openInQueue` notes the page at the call, here Store. Vip covers DailyTask and so gives
  // Welcome its turn, but the page is now another one, so `isWanted` is false and the view is
  // dropped.
  uiManager.openInQueue("Welcome", undefined, { isUnasked: true });
  await advance(500);
  await opened("Vip");
  await advance(2000);
  expect(shown(), "its turn came with that page").toEqual(["Vip"]);
});

test("of two views with one name each closes itself, also while it comes in", async () => {
  // Different params make two views of one name. The awaits run one after the other; two calls at
  // once would lose the second.
  const [first, second] = [await opened("DailyTask", 1), await opened("DailyTask", 2)];
  first!.need(UIView).close();
  expect([first!.valid, second!.valid]).toEqual([false, true]);
  const late = uiManager.open("VipBaseExplain");
  await advance(50);
  // After 50 ms the view is in its layer but has no record yet, so it is looked up by node.
  // `openView` finds the node invalid after the animation and answers null.
  uiManager.getUILayer("PopupLayer")!.find("VipBaseExplain")!.need(UIView).close();
  await advance(500);
  expect([await late, shown()]).toEqual([null, ["DailyTask"]]);
  const sheet = await opened("GiftPanel");
  await opened("Store");
  sheet!.need(UIView).close();
  await advance(20);
  expect([sheet!.valid, shown()], "under a page").toEqual([false, ["Store"]]);
});

test("views that go together are told once, and a scene's end is no closing", async () => {
  const heard = vi.fn();
  hooks.viewsClosed.push(heard);
  for (const name of ["Mode", "Match", "Store"] as const) await opened(name);
  uiManager.closeFrom("Match");
  await advance(500);
  expect(heard).toHaveBeenCalledOnce();
  // `leaveScene` empties the stack and destroys the records without `tellClosed`, so the hook
  // stays at one call.
  stage.run(new Node("Canvas"));
  await advance(500);
  expect(heard).toHaveBeenCalledOnce();
  // The hook list outlives the test, so the spy has to be taken out again.
  hooks.viewsClosed.splice(hooks.viewsClosed.indexOf(heard), 1);
});

test("a message stays above the pages that come later, outlives them, and opens again in the next scene", async () => {
  await opened("Mode");
  uiManager.openWhenFree("InviteJoinAlert", "from a friend" as never);
  await advance(100);
  // `lowerPopups` skips messages, so the alert stays in its layer above this page.
  await opened("Match");
  expect([shown().toSorted(), uiManager.currentRoute?.name]).toEqual([
    ["InviteJoinAlert", "Match"],
    "InviteJoinAlert",
  ]);
  uiManager.backTo("Mode");
  await advance(100);
  expect(shown().toSorted()).toEqual(["InviteJoinAlert", "Mode"]);

  // This scene does not call `init`, so the reopening waits in `sceneStands` until the next one
  // does.
  stage.run(new Node("Canvas"));
  await advance(3000);
  stage.run(new Node("Canvas"));
  uiManager.init();
  await advance(100);
  expect(shown()).toEqual(["InviteJoinAlert"]);
  // No time passes before the next scene, so the node may go only after `era` has grown. `leaving`
  // then tells a message that was closed from one that its scene took away.
  uiManager.getUI("InviteJoinAlert")!.close();
  stage.run(new Node("Canvas"));
  uiManager.init();
  await advance(100);
  expect(shown()).toEqual([]);
});

test("a question that must not be lost is asked again in the next scene, and then answered", async () => {
  const answer = uiManager.confirm({ desc: "The room is closed", isMessage: true });
  await advance(100);
  stage.run(new Node("Canvas"));
  uiManager.init();
  await advance(100);
  // The first dialog went with its scene and gave null. As `era` had changed, `confirm` asked
  // again under the same promise, so the caller sees only this second answer.
  uiManager.currentRoute!.node.emit(ConfirmEvent.CONFIRM);
  expect(await answer).toBe(true);
});

test("news do not take the place of a question, which is there again after them", async () => {
  const purchase = uiManager.confirm({ desc: "Buy the ring?" });
  await advance(100);
  const notice = uiManager.confirm({ desc: "The room is closed", isMessage: true });
  await advance(100);
  // The first round answers the message, which opened as a dialog of its own; the second finds the
  // purchase on top again. The event must come before the close, since a close alone answers null.
  for (let asked = 2; asked; asked--) {
    const { node } = uiManager.currentRoute!;
    node.emit(ConfirmEvent.CONFIRM);
    node.need(UIView).close();
  }
  expect([await notice, await purchase]).toEqual([true, true]);
});

test("a page that is open under a card comes to the top when it is asked for", async () => {
  const [chat] = [await opened("IMConversation", { chatId: 1 }), await opened("Profile", 1)];
  // The params are a new object with equal content, and still the open node is raised instead of a
  // second one being made.
  expect(await opened("IMConversation", { chatId: 1 })).toBe(chat);
  expect([shown(), uiManager.currentRoute?.name]).toEqual([["IMConversation"], "IMConversation"]);
  uiManager.back();
  await advance(500);
  expect(shown()).toEqual(["Profile"]);
});

test("a popup that is asked for again is drawn above those that came after it", async () => {
  const [first, second] = [await opened("SearchAlert", { type: 1 }), await opened("Profile", 1)];
  // Both nodes must have the same parent: an `other` from elsewhere has index -1 and would count
  // as below.
  const isAbove = (one: Node, other: Node) => {
    const { children } = one.parent!;
    return children.indexOf(one) > children.indexOf(other);
  };
  expect(isAbove(first!, second!)).toBe(false);
  expect(await opened("SearchAlert", { type: 1 })).toBe(first);
  expect(isAbove(first!, second!)).toBe(true);
});

test("a popup gives way to a slow page when that is there, wherever it lies by then", async () => {
  data["ActPage"] = { ms: 5000 };
  const popup = await opened("ActivityPop");
  popup!.need(UIView).replaceBy("ActPage");
  await advance(4000);
  // At 4500 ms the data of ActPage is still on its way, so the popup stays, now under Store. After
  // 5000 it must be found by its node, as it is no longer on top.
  await opened("Store");
  expect(popup!.valid).toBe(true);
  await advance(2000);
  expect([popup!.valid, uiManager.currentRoute?.name]).toEqual([false, "ActPage"]);
});

test("goes back several views at once", async () => {
  for (const name of ["Mode", "Match", "Store", "Team"] as const) await opened(name);
  uiManager.backTo("Match");
  await advance(500);
  expect([uiManager.currentRoute?.name, shown()]).toEqual(["Match", ["Match"]]);
  expect(uiManager.getUI("Store")).toBeUndefined();
  await opened("Store");
  uiManager.closeFrom("Match");
  await advance(500);
  // `closeFrom` takes the named view too, so Match is gone by now and this second call must leave
  // Mode alone.
  uiManager.closeFrom("Match");
  await advance(500);
  expect(shown()).toEqual(["Mode"]);
});

test("a question answers yes, no, or neither when it is closed beside its buttons", async () => {
  for (const [event, answer] of [
    [ConfirmEvent.CONFIRM, true],
    [ConfirmEvent.CANCEL, false],
    ["", null],
  ] as const) {
    const question = uiManager.confirm({ desc: "?" });
    await advance(100);
    const { node } = uiManager.currentRoute!;
    if (event) node.emit(event);
    // After a button event the answer is already settled, so closing does not change it; without
    // one, closing gives null.
    uiManager.close(UI.Confirm);
    await advance(500);
    expect(await question).toBe(answer);
  }
});

test("a question that takes the place of another leaves that one unanswered", async () => {
  const purchase = uiManager.confirm({ desc: "Buy the ring?" });
  await advance(100);
  // `ask` finds a plain question on top and fills the same dialog with the new params, so the one
  // event below answers only the second question.
  const notice = uiManager.confirm({ desc: "The room is closed" });
  await advance(100);
  uiManager.currentRoute!.node.emit(ConfirmEvent.CONFIRM);
  expect([await purchase, await notice]).toEqual([null, true]);
});

test("a question goes with the page on which it was asked, and a notice stays", async () => {
  const page = await opened("Store");
  const notice = uiManager.confirm({ desc: "The shop closes", showCancel: false });
  await advance(100);
  const question = uiManager.confirm({ desc: "Buy the ring?" });
  await advance(100);
  // The question's record carries Store as its `page` and goes with it. The notice was opened
  // without `goesWithPage`.
  page!.need(UIView).close();
  await advance(500);
  uiManager.currentRoute!.node.emit(ConfirmEvent.CONFIRM);
  expect([await question, await notice]).toEqual([null, true]);
});

test("a notice is still to be read after a question that came above it", async () => {
  const notice = uiManager.confirm({ desc: "The clan is no more", showCancel: false });
  await advance(100);
  const question = uiManager.confirm({ desc: "Buy the ring?" });
  await advance(100);
  const { node } = uiManager.currentRoute!;
  node.emit(ConfirmEvent.CANCEL);
  node.need(UIView).close();
  // No time is advanced after the close, so the notice must be the current route at once.
  uiManager.currentRoute!.node.emit(ConfirmEvent.CONFIRM);
  expect([await question, await notice]).toEqual([false, true]);
});

test("a question and a replacement wait for a view that is still coming in", async () => {
  data = { Store: { ms: 500 } };
  uiManager.open("Store");
  const question = uiManager.confirm({ desc: "?" });
  await advance(1500);
  uiManager.currentRoute!.node.emit(ConfirmEvent.CONFIRM);
  uiManager.close(UI.Confirm);
  expect(await question).toBe(true);

  data = { Vip: { ms: 500 } };
  uiManager.open("Vip");
  // The view to be replaced is picked at the call, when Vip is not on the stack yet, so Vip is not
  // the one that goes.
  uiManager.replace("RewardAlert", { count: 1 });
  await advance(1500);
  expect(uiManager.isTopUI("RewardAlert")).toBe(true);
});

test("a tap beside a dialog closes it, though not while it still comes in", async () => {
  await opened("DailyTask");
  uiManager.open("VipBaseExplain");
  await advance(100);
  const modal = uiManager.getUILayer("PopupLayer")!.find("ModalVipBaseExplain")!;
  // `closeOnTap` is attached only after the opening animation, so this tap does nothing, while the
  // same tap 500 ms later closes the dialog.
  modal.dispatch(new NodeEvent("touch-end", undefined));
  await advance(500);
  expect(shown().toSorted()).toEqual(["DailyTask", "VipBaseExplain"]);
  modal.dispatch(new NodeEvent("touch-end", undefined));
  await advance(20);
  expect([shown(), modal.valid, calls.at(-1)]).toEqual([["DailyTask"], false, "DailyTask top"]);
});

test("a view that goes without being closed leaves nothing behind", async () => {
  await opened("DailyTask");
  const page = await opened("Store");
  const dialog = await opened("VipBaseExplain");
  dialog!.destroy();
  page!.destroy();
  await advance(20);
  const layers = (["BaseLayer", "PopupLayer"] as const).map((layer) => uiManager.getUILayer(layer)!);
  // A backdrop is a separate node beside its view, so one left over from a destroyed view would
  // show up in this list.
  const left = layers.flatMap(({ children }) => children.map(({ name }) => name));
  expect([shown(), left]).toEqual([["DailyTask"], ["DailyTask"]]);
});

test("a sheet stands on the lower edge of the window, whatever its size becomes, and when", async () => {
  const { width, height } = stage.host;
  uiManager.open("GiftPanel", unchecked(undefined));
  await advance(100);
  // The first resize comes 100 ms after the call, when the sheet may still be sliding in; the
  // second finds it at rest, after `standOnFloor`.
  for (const taller of [100, 200]) {
    stage.resizeHost({ width, height: height + taller });
    await advance(500);
    expect(uiManager.getUI("GiftPanel")!.node.worldBox.y).toBe(-stage.size.height / 2);
  }
  stage.resizeHost({ width, height });
});

test("the prefabs of the views opened last stay in memory, until the scene ends", async () => {
  const inMemory = (name: keyof typeof UI) => {
    const { bundle, prefab: path } = UIOptions[name];
    return loaded.has(`${bundle}|${path}`);
  };
  const pages = ["Store", "Team", "Match", "Room", "Party", "Mode", "ModeNew"] as const;
  for (const name of pages) {
    await opened(name);
    uiManager.back();
    await advance(300);
  }
  // Seven pages were opened and the last six are kept, so Store, the oldest, has been let go.
  expect(pages.filter(inMemory)).toEqual(pages.slice(1));
  data["CheckIn"] = { answer: false };
  await opened("CheckIn");
  expect(inMemory("CheckIn")).toBe(false);
  stage.run(new Node("Canvas"));
  expect(pages.filter(inMemory)).toEqual([]);
});

test("a view whose script does not come says so, and so does one whose prefab is mistyped", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  // A null asset gives the toast without a log entry; the missing prefab below throws inside
  // `prefabOf` and is logged as well.
  vi.spyOn(AssetsHandler, "loadPrefab").mockResolvedValueOnce(null);
  await opened("Store");
  vi.spyOn(AssetsHandler, "hasPrefab").mockResolvedValueOnce(false);
  await opened("Store");
  expect(toast.mock.calls.slice(-2).map(([text]) => text)).toEqual([NOT_LOADED, NOT_LOADED]);
  expect(String(log.mock.calls.at(-1))).toContain("There is no prefab");
  log.mockRestore();
});
