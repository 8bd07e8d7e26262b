/*
 * Places the parts of a sample page against a made-up menu button and reads their distances from
 * the screen's edges. The window of 375 by 812 is shown as 750 by 1624 design units, so the host's
 * measures count double. `shown` puts a page straight on the scene, while the last test opens it
 * through `uiManager` with its ways of coming in. The tests change `host`, and each starts again
 * from the same values.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { installBundles, Node, prefab, stage, Widget, wire } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIOptions } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { standIn } from "client/standIn";
import { PageLayout } from "./PageLayout";
import { WidgetCanvas } from "./WidgetCanvas";

/**
 * Ties the nodes marked with `ref` below to the fields of the same names in `PageLayout`.
 */
const $ = wire(PageLayout);
const host = {
  isIPadSystem: false,
  safeArea: 0,
  menuButton: { top: 8, left: 278, height: 32 } as Partial<Services["platform"]["menuButton"]>,
  // Reads the value at the time of the call, so a test can change `safeArea` later.
  getBottomSafeAreaHeight: () => host.safeArea,
};
standIn(platform, host);

const Page = prefab(
  UIView,
  {},
  <node size={[750, 1334]}>
    <PageLayout adaptiveContentSize capsuleAsideGap={10} />
    <node ref={$.header} size={[750, 0]} />
    <node ref={$.title} size={[340, 60]} />
    <node ref={$.capsuleAside} size={[100, 60]}>
      <node name="help" active={false} />
    </node>
    <node ref={$.content} size={[600, 10]}>
      <Widget left={7} />
    </node>
    <node ref={$.footer} size={[750, 100]} />
    <node name="corner" size={[50, 50]}>
      <node name="close" size={[50, 50]}>
        <WidgetCanvas right={20} bottom={30} />
      </node>
    </node>
  </node>,
);

beforeEach(() => {
  vi.useFakeTimers();
  stage.fit({ width: 375, height: 812 }, { width: 750, height: 1334 }, true, true);
  stage.run(new Node("Canvas"));
  Object.assign(host, { isIPadSystem: false, safeArea: 0 });
  // A test may replace the whole object by one without `left`, so it is set anew here.
  host.menuButton = { top: 8, left: 278, height: 32 };
});

/** Distances from the edges of the screen, which is 750 by 1624. */
function edges(node: Node) {
  const { x, y, width, height } = node.worldBox;
  // The final `|| 0` turns -0 into 0, which `toBe` and `toEqual` would otherwise tell apart.
  const round = (value: number) => Math.round(value * 100) / 100 || 0;
  return { left: round(x), top: round(1624 - y - height), bottom: round(y), right: round(750 - x - width) };
}

async function shown(change: Partial<PageLayout> = {}): Promise<PageLayout> {
  const node = Page.create();
  // The fields have to be set before the page joins the scene, because `start` reads them to place
  // the parts.
  const layout = Object.assign(node.need(PageLayout), change);
  stage.scene!.append(node);
  node.place(375, 812);
  await advance(50);
  return layout;
}

test("the parts of a page stand against the menu button and the lower edge", async () => {
  const page = await shown({ top: 5, bottom: 34 });
  // The button's middle is 8 + 16 = 24, doubled to 48. Its left edge at 556, less the gap of 10
  // and the width of 100, gives 446; its lower edge at 80 plus `top` gives 85.
  expect(edges(page.header!).top).toBe(48);
  expect(edges(page.capsuleAside!).left).toBe(446);
  expect(edges(page.content!)).toMatchObject({ left: 7, top: 85, bottom: 34 });
  expect(edges(page.footer!).bottom).toBe(0);
  page.bottom = 206;
  page.setAdaptiveContentSize();
  // `left` is still 7 because only `top` and `bottom` are written to the widget the content
  // already has.
  expect(edges(page.content!)).toMatchObject({ left: 7, top: 85, bottom: 206 });

  Object.assign(host, { isIPadSystem: true, safeArea: 50 });
  host.menuButton = { top: 20, height: 32 };
  const other = await shown({ hasTabBar: true, bottom: 1 });
  // The fixed iPad value: the middle of this button would give (20 + 16) * 2 = 72.
  expect(edges(other.header!).top).toBe(48);
  // The safe area of 50 counts as 32 at most, so the tab bar takes 110 + 32 = 142, and `bottom`
  // adds 1.
  expect(edges(other.content!)).toMatchObject({ top: 104, bottom: 143 });
  expect(edges(other.footer!).bottom).toBe(142);
  // This host does not say where its button begins.
  expect(other.capsuleAside!.get(Widget)).toBeNull();
});

test("the title stands in the middle unless something shows at the menu button", async () => {
  const { title, capsuleAside } = await shown();
  const help = capsuleAside!.find("help")!;
  // No time passes between the changes, so the title has to move as soon as the child is switched.
  const places = [false, true, false].map((isShown) => {
    help.active = isShown;
    return Math.sign(title!.x);
  });
  expect(places).toEqual([0, -1, 0]);
});

test("in a view that is still on its way in, everything is placed for where it will arrive", async () => {
  const loading = { showLoading() {}, hideLoading() {} } as Partial<Services["uiUtil"]>;
  provide("uiUtil", loading as Services["uiUtil"]);
  stage.scene!.place(375, 812);
  uiManager.init();
  // A page that slides in from the right, a dialog that pops up, a sheet that rises from below.
  for (const name of ["LoverHome", "VipNameplatePreview", "ActLoveActionBlessRecords"] as const) {
    const { bundle, prefab: path } = UIOptions[name];
    const manifest = async () => ({ name: bundle, sheets: [], frames: {}, sounds: {}, files: {} });
    installBundles({ [bundle]: { manifest, prefabs: { [path]: async () => ({ default: Page }) } } });
    const opening = uiManager.open(name);
    // The clock moves before the promise is awaited, since under fake timers the way in does not
    // run by itself.
    await advance(600);
    const view = (await opening)!.node;
    const { header, content } = view.need(PageLayout);
    expect(edges(header!).top, name).toBe(48);
    expect(edges(content!), name).toMatchObject({ top: 80, bottom: 0 });
    expect(edges(view.find("corner/close")!), name).toMatchObject({ right: 20, bottom: 30 });
    uiManager.clear();
  }
});
