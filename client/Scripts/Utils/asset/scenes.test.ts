/*
 * Plays scene changes from request to running scene, with three small bundles whose loading can be
 * held up or made to fail, and with a real overlay on faked time. The scene module keeps its state
 * between tests, and the overlay is built only once. So each test starts in the scene the one
 * before has left, and the order of the tests counts.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { clip, ClipPlayer, gameEvents, installBundles, Label, Node, stage } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { ECustomPopupEvent, type CustomPopupOptions } from "client/FirstScene/scripts/UI/events";
import { TransitionUtil } from "client/Scripts/Component/TransitionUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { standIn } from "client/standIn";
import { AssetUtil } from "../AssetUtil";

/** How often each scene still fails to load, and to run. */
const unloadable: Record<string, number> = {};
const broken = new Set<string>();
let tries = 0;
/** Until it settles, no scene loads. */
let held = Promise.resolve();

const scenes = ["Home", "Game", "Zoz"];
installBundles(
  Object.fromEntries(
    scenes.map((name) => {
      const create = () => {
        // Fails when the scene is run, not when it is loaded, so the retries of loading don't
        // cover it.
        if (broken.has(name)) throw new Error(`${name} is broken`);
        const node = new Node("Canvas");
        node.append(new Node(name));
        return node;
      };
      const load = async () => {
        // Counted before the wait, so a download that is held up counts as well.
        tries++;
        await held;
        if (unloadable[name]) {
          // Each failure uses up one; at zero the scene loads again.
          unloadable[name]--;
          throw new Error("offline");
        }
        return { default: { assets: [], create } };
      };
      const manifest = async () => ({ name, sheets: [], frames: {}, sounds: {}, files: {} });
      return [name, { manifest, prefabs: { [name]: load } }];
    }),
  ),
);

const relaunch = vi.fn();
standIn(platform, {
  menuButton: { top: 8, height: 32 },
  getUpdateManager: () => null,
  onNetworkStatusChange() {},
  setMessageToFriendQuery() {},
  onShareMessageToFriend() {},
  onMemoryWarning() {},
  triggerGC() {},
  relaunch,
});
// With a backpack present, preparing a scene doesn't have to fetch one.
standIn(Account, { getUserBackpackInfo: () => ({}), getUserCurScene: () => 0, getUid: () => 1 });
provide("gameSceneUtil", { load: async () => {} } as Partial<
  Services["gameSceneUtil"]
> as Services["gameSceneUtil"]);
standIn(uiManager, { clear() {} });
provide("uiUtil", {
  appendToScene(node: Node, order: number) {
    node.zIndex = order;
    stage.scene!.append(node);
    return node;
  },
} as Partial<Services["uiUtil"]> as Services["uiUtil"]);

function makeOverlay(): TransitionUtil {
  const node = new Node("Transition");
  const overlay = node.add(TransitionUtil);
  overlay.versionLabel = new Node().add(Label);
  overlay.contactNode = new Node();
  overlay.enterProgress = new Node();
  overlay.shield = new Node();
  overlay.animation = node.add(ClipPlayer);
  overlay.animation.clips = {
    loadingLoop: clip({ duration: 1, loop: true, tracks: {} }),
    loadingHide: clip({ duration: 0.5, tracks: {} }),
  };
  return overlay;
}

/**
 * The root of every scene here is called Canvas; its first child bears the scene's name.
 */
const running = () => stage.scene?.children[0]?.name;
let overlay: TransitionUtil;

beforeEach(async () => {
  vi.useFakeTimers();
  tries = 0;
  // From the second test on, the overlay and the running scene are kept.
  if (overlay) return;
  stage.run(new Node("Canvas"));
  overlay = makeOverlay();
  stage.scene!.append(overlay.node);
  await advance(100);
  // No scene has run yet, so this change neither shows the overlay itself nor starts the clock for
  // the question.
  AssetUtil.switchScene("Home");
  await advance(2000);
});

test("a scene runs a second after it has loaded, under the overlay, which then goes", async () => {
  expect([running(), AssetUtil.curScene]).toEqual(["Home", "Home"]);
  const home = stage.scene;
  const switched = AssetUtil.switchScene("Game");
  await advance(500);
  expect([stage.scene, overlay.node.active, overlay.node.parent]).toEqual([home, true, home]);
  // 1200 ms in all: the new scene runs, and the overlay has moved to the root, where it outlives
  // the old scene.
  await advance(700);
  expect([running(), overlay.node.parent, overlay.shield.active]).toEqual(["Game", stage.root, false]);
  await advance(600);
  expect([await switched, overlay.node.active]).toEqual([null, false]);
  // The scene is there already and no change is under way, so nothing is loaded and the overlay
  // stays down.
  expect(await AssetUtil.switchScene("Game")).toBeUndefined();
  expect(overlay.node.active).toBe(false);
});

test("of the scenes asked for during a change only the last one comes, and a way home is none of them", async () => {
  const home = AssetUtil.switchScene("Home");
  // Game takes the place of Home, whose promise then resolves to undefined. A call during a change
  // doesn't wait for its scene, hence the immediate answer.
  expect(await AssetUtil.switchScene("Game")).toBeUndefined();
  expect(await home).toBeUndefined();
  AssetUtil.switchScene("Zoz");
  // Dropped, because a change is under way and Home is asked for without a subject. Zoz, which has
  // just replaced Game, goes on.
  AssetUtil.switchScene("Home");
  await advance(2000);
  expect([running(), AssetUtil.isSwitching(), overlay.node.active]).toEqual(["Zoz", false, false]);
});

test("a scene that shows something else is entered anew, and is told so when the one before is gone", async () => {
  const told: unknown[] = [];
  const enter = (subject: string) => {
    const left = stage.scene!;
    // Notes whether the scene left behind is still valid when begin runs.
    const begin = () => told.push([subject, left.valid]);
    return AssetUtil.enterScene({ name: "Zoz", subject, begin });
  };
  enter("one");
  enter("other");
  // The same subject joins the change under way. After the scene runs, the fourth call finds it on
  // screen and returns, so begin is told once.
  enter("other");
  await advance(2000);
  enter("other");
  await advance(2000);
  expect(told).toEqual([["other", false]]);
});

test("whoever waits long is asked whether to go on, until the scene comes", async () => {
  const shown = vi.fn<(popup: CustomPopupOptions) => void>();
  gameEvents.on(ECustomPopupEvent.SHOW, shown);
  let arrive = () => {};
  held = new Promise<void>((resolve) => (arrive = resolve));
  AssetUtil.switchScene("Game");
  // Beyond the 20 seconds of patience. The question stays open, so no second one follows.
  await advance(25_000);
  expect(shown).toHaveBeenCalledOnce();
  let isOver = false;
  // The popup's until is the promise of the change, which settles when the scene runs.
  shown.mock.calls[0]![0].until!.then(() => (isOver = true));
  arrive();
  await advance(2000);
  expect([running(), isOver]).toEqual(["Game", true]);
  gameEvents.off(ECustomPopupEvent.SHOW, shown);
  // Leaves Game, so that the next test can ask for it anew.
  AssetUtil.switchScene("Zoz");
  await advance(2000);
});

test("a scene that does not load is tried with pauses, until the player is asked how to go on", async () => {
  const asked: CustomPopupOptions[] = [];
  const ask = (popup: CustomPopupOptions) => asked.push(popup);
  gameEvents.on(ECustomPopupEvent.SHOW, ask);
  unloadable["Game"] = 100;
  AssetUtil.switchScene("Game");
  // Less than the 20 seconds of patience, so the question comes from the third failed attempt and
  // not from the long wait.
  await advance(15_000);
  const before = tries;
  expect([asked.length, running(), before < 12]).toEqual([1, "Zoz", true]);
  // Cancel restarts the client and leaves the answer open, so loading is not tried again.
  asked[0]!.success!({ cancel: true });
  expect(relaunch).toHaveBeenCalledOnce();
  await advance(5000);
  expect(tries).toBe(before);
  unloadable["Game"] = 0;
  // Confirming settles the answer the loading loop waits for, and the next attempt succeeds.
  asked[0]!.success!({ confirm: true });
  await advance(2000);
  expect(running()).toBe("Game");
  gameEvents.off(ECustomPopupEvent.SHOW, ask);
});

test("a scene that failed to run can be entered again", async () => {
  broken.add("Home");
  // The expectation is attached before time moves on, or the rejection would come with nobody
  // handling it.
  const failing = expect(AssetUtil.switchScene("Home")).rejects.toThrow("Home is broken");
  await advance(2000);
  await failing;
  broken.clear();
  // The failed change has been cleared and Home never counted as shown, so this call starts a new
  // change.
  AssetUtil.switchScene("Home");
  await advance(2000);
  expect(running()).toBe("Home");
});
