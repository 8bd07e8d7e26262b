/*
 * Drives the overlays through `UIUtil` on a plain host: barrages, gifts, dialogs and the lines
 * that cross the screen. Timers are fake, so a test moves time with `advance` and then looks at
 * what is on the stage. Prefabs come from a bundle in memory, and a video does nothing until the
 * test calls its listener. The stores and the queues of gifts and barrages belong to their modules
 * and outlive a test, so a test should let its queues run empty and put back what it changed in
 * the game store.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { component, Component, installBundles, installHost, Label, Node, RichText, stage } from "engine";
import type { VideoListener } from "engine/host";
import { plainHost } from "engine/plainHost";
import { advance } from "engine/testing";
import DanmuPrefab from "client/Common/Prefab/Danmu";
import GlobalBarragePrefab from "client/Common/Prefab/GlobalBarrage";
import { services } from "client/FirstScene/scripts/services";
import { Danmu } from "client/Scripts/Component/Danmu";
import { ConfigStore, type GiftConfig } from "client/Scripts/Store/ConfigStore";
import { AppContext, SceneType } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import type { Barrage } from "client/Scripts/ZozAdaptor/push/barrage";
import { UIUtil } from "../UIUtil";

/**
 * Its promise does not settle, so only the end of the scene can finish this dialog.
 */
@component("Certification")
class Certification extends Component {
  init() {}
  getDonePromise = () => new Promise(() => {});
}

const dialog = () => {
  const node = new Node("dialog");
  node.add(Certification);
  return node;
};
const prefabs = {
  "Prefab/Danmu": DanmuPrefab.create,
  "Prefab/GlobalBarrage": GlobalBarragePrefab.create,
  "Prefab/Certification/CertificationAlert": dialog,
};
const manifest = { name: "Common", sheets: [], frames: {}, sounds: {}, files: {} };
// Only `Common` is installed. A prefab from another bundle, such as the privacy dialog in
// `Agreement`, cannot be loaded here.
installBundles({
  Common: {
    manifest: async () => manifest,
    prefabs: Object.fromEntries(
      Object.entries(prefabs).map(([path, create]) => [
        path,
        async () => ({ default: { assets: [], create } }),
      ]),
    ),
  },
});

let uiUtil: UIUtil;
const videos: { url: string; listener: VideoListener }[] = [];

beforeEach(async () => {
  vi.useFakeTimers();
  for (const level of ["error", "warn", "log"] as const) vi.spyOn(console, level).mockReturnValue();
  videos.length = 0;
  installHost({
    ...plainHost,
    // Makes the SVGA animation of gift 2 fail to load.
    loadBytes: () => Promise.reject(new Error("offline")),
    openVideo(url, listener) {
      videos.push({ url, listener });
      const image = { source: null, width: 720, height: 640 };
      return { image, play() {}, pause() {}, refresh() {}, close() {} };
    },
  });
  stage.run(new Node("Canvas"));
  uiUtil = new Node("Overlays").add(UIUtil);
  stage.scene!.append(uiUtil.node);
  await advance(20);
});
afterEach(() => {
  uiUtil.node.destroy();
  vi.useRealTimers();
});

/**
 * The defaults pass the filter of `queueBarrage`; `more` comes last so that a test can override
 * them.
 */
function barrage(content: string, more: Partial<Barrage> = {}): Barrage {
  return {
    ...{ id: 1, imageType: "", show_wx: true, priority: 0, platform: 0, ad_platform: true },
    payment_platform: true,
    content: [{ type: "text", content, color: "#ffffff" }],
    style: { bg: [], duration: 2000 },
    ...more,
  };
}

/**
 * The text of the banner on screen, or null when there is none.
 */
const onScreen = () => {
  const banner = stage.scene!.find("GlobalBarrage/ScrollBox/scroll/Danmu");
  return (
    banner
      ?.all(Label)
      .map((label) => label.text)
      .join("") ?? null
  );
};

test("announcements wait for each other, the urgent ones first, whatever becomes of the one before", async () => {
  uiUtil.showGlobalBarrage(barrage("one"));
  uiUtil.showGlobalBarrage(barrage("two"));
  uiUtil.showGlobalBarrage(barrage("elsewhere", { platform: 1 }));
  uiUtil.showGlobalBarrage(barrage("unpaid", { payment_platform: false }));
  // Null content throws while its users are collected, so this turn fails although it has the
  // highest priority, and "urgent" follows.
  uiUtil.showGlobalBarrage(barrage("broken", { priority: 9, content: null as never }));
  uiUtil.showGlobalBarrage(barrage("urgent", { priority: 5 }));
  await advance(1000);
  // "one" found the queue empty and began before the others were added, so their priorities did
  // not matter to it.
  expect(onScreen()).toBe("one");
  await advance(2200);
  expect(onScreen()).toBe("urgent");
  // A new scene takes "urgent" with it, which ends that turn early and lets "two" begin.
  stage.run(new Node("Canvas"));
  await advance(100);
  expect(onScreen()).toBe("two");
  await advance(3200);
  expect(onScreen()).toBeNull();
});

function gift(id: number, more: Partial<GiftConfig>): GiftConfig {
  return { id, name: "玫瑰", pic: "https://a/rose.png", order: 1, access: 2, price: 1, ...more };
}

test("animated gifts play in turn, past those that cannot be played, and leave flying pictures alone", async () => {
  ConfigStore.init({
    gift: {
      1: gift(1, { app_cartoon: "https://a/1.mp4", app_cartoon_type: "5" }),
      2: gift(2, { cartoon: "https://a/missing.json" }),
      3: gift(3, { app_cartoon: "https://a/3.mp4", app_cartoon_type: 5, cartoon: "https://a/3.json" }),
      4: gift(4, {}),
    },
  });
  const shown = () => uiUtil.node.children.length;
  // Gift 99 is not in the store and leaves no trace. Gift 3 has both kinds of animation, and the
  // video is the one that plays.
  for (const id of [1, 2, 3, 99]) uiUtil.showGiftAnimation(id, 1);
  await advance(20);
  expect([videos.map(({ url }) => url), shown()]).toEqual([["https://a/1.mp4"], 1]);
  videos[0]!.listener.ready();
  // The node is half as wide as the 720 of the opened video.
  expect(uiUtil.node.find("gift/AlphaVideo")!.size).toEqual({ width: 360, height: 640 });

  uiUtil.showGiftAnimation(4, 3);
  await advance(650);
  // The video of gift 1 and three flying pictures.
  expect(shown()).toBe(4);
  videos[0]!.listener.ended();
  await advance(900);
  // 900 ms after the end the pause of 1000 ms still runs: the video's node is gone, the pictures
  // are flying and no second video is open.
  expect([videos.length, shown()]).toEqual([1, 3]);
  await advance(200);
  // The pause is over, gift 2 has failed without a pause of its own, and gift 3 has opened its
  // video.
  expect(videos.map(({ url }) => url)).toEqual(["https://a/1.mp4", "https://a/3.mp4"]);
  videos[1]!.listener.failed(new Error("no such codec"));
  await advance(1100);
  expect(shown()).toBe(0);
});

test("a dialog that goes with its scene keeps nobody waiting", async () => {
  const done = vi.fn();
  uiUtil.showCertificationDialog({}).then(done);
  uiUtil.showPrivacy("privacy").then(done);
  await advance(50);
  // The one call so far is from the privacy dialog, which had no prefab to show and so returned at
  // once. The certification dialog is still up.
  expect([stage.scene!.find("dialog")?.live, done.mock.calls.length]).toEqual([true, 1]);
  stage.run(new Node("Canvas"));
  await advance(50);
  expect(done).toHaveBeenCalledTimes(2);
});

const person = (uid: number, nickname: string) => ({ uid, nickname, seat: 0 });
/**
 * Names and words contain markup on purpose: it has to come out as plain characters.
 */
const line = { uid: 7, nickname: "小橘", word: "<b>hi</b>", avatar: "", seat: 6, listen_range: 1 };
const giftLine = {
  ...{ from_info: person(7, "<size=99>"), to_info: person(8, "滚滚"), gift_id: 4, num: 3 },
  ...{ broadcast: 0, extra: "<br/>" },
};

test("what players write shows as it is, and in anonymous games only their seats", async () => {
  ConfigStore.init({ gift: { 4: gift(4, {}) } });
  const newest = () => stage.scene!.all(Danmu).at(-1)!;
  const text = () => newest().node.first(Label)!.text;
  const richText = () =>
    newest()
      .node.first(RichText)!
      .content.runs.map((run) => run.text)
      .join("");
  await uiUtil.showDanmu(line);
  expect([text(), newest().ground.color]).toEqual(["小橘：<b>hi</b>", Danmu.DANMU_COLOR[1]]);
  await uiUtil.showReceiveGiftDanmu(giftLine);
  expect(richText()).toBe("滚滚 收到 <size=99> 的玫瑰x3，<br/>");

  // The order gives the numbers: player 8 is first and becomes 1, player 7 is second and becomes
  // 2.
  const seats = [{ uid: 8 }, { uid: 7 }];
  Object.assign(GameStore, { is_anonymous_mode: true, gamers: seats, isWatcher: true });
  AppContext.enter(services, SceneType.Diru);
  await uiUtil.showDanmu(line);
  expect(text()).toBe("拆弹专家2：<b>hi</b>");
  await uiUtil.showReceiveGiftDanmu(giftLine);
  expect(richText()).toContain("拆弹专家1 收到 拆弹专家2 的");
  AppContext.leave(services);
  // The game store is shared, so later tests would otherwise still see an anonymous game.
  Object.assign(GameStore, { is_anonymous_mode: false, gamers: [], isWatcher: false });
});

test("lines do not cover each other while there are free rows", async () => {
  stage.run(new Node("Canvas"));
  // No time passes between the nine lines, so none has moved on to free its row.
  for (let count = 0; count < 9; count++) await uiUtil.showDanmu(line);
  expect(new Set(stage.scene!.all(Danmu).map(({ node }) => node.y)).size).toBe(9);
  stage.run(new Node("Canvas"));
});

test("lines cross the screen in their rows and end; a gift that nobody knows has none", async () => {
  // With an empty store gift 4 is unknown, and its line is left out.
  ConfigStore.init({});
  await uiUtil.showReceiveGiftDanmu(giftLine);
  expect(stage.scene!.all(Danmu)).toEqual([]);
  for (const position of [3, 5]) uiUtil.showGroupDanmu({ uid: 1, msg: "hi", position }, 100);
  await advance(50);
  expect(stage.scene!.all(Danmu).map(({ node }) => node.x)).toEqual(Array(2).fill(stage.size.width / 2));
  await advance(1150);
  const [low, high] = stage.scene!.all(Danmu);
  // Positions 3 and 5 are two rows apart, which makes 60 for each row.
  expect(high!.node.y - low!.node.y).toBe(120);
  expect(low!.node.x).toBeLessThan(stage.size.width / 2);
  // Fast enough to leave the screen within the next second, while the other line keeps its speed
  // and is still crossing.
  low!.speed = 2000;
  await advance(1000);
  expect(stage.scene!.all(Danmu)).toEqual([high]);
});
