/*
 * Drives the life cycle through the engine's shared stage, calling `stage.frame` by hand so that
 * each expectation can name the frame in which something happens. `Loud` components write their
 * calls to the shared `calls`, which the tests that read it empty first. Destroyed nodes get
 * another frame afterwards, since their last calls wait for it.
 */
import { expect, test } from "vitest";
import { Component, Node, setReporter, stage, tween } from "engine";

let calls: string[] = [];

class Loud extends Component {
  override onLoad() {
    calls.push(`load ${this.node.name}`);
  }
  override start() {
    calls.push(`start ${this.node.name}`);
  }
  override update() {
    calls.push(`update ${this.node.name}`);
  }
  override lateUpdate() {
    calls.push(`late ${this.node.name}`);
  }
  override onDisable() {
    calls.push(`disable ${this.node.name}`);
  }
  override onDestroy() {
    calls.push(`destroy ${this.node.name}`);
  }
}

function loud(name: string, parent?: Node): Node {
  const node = new Node(name);
  // Without a live parent nothing is called yet; `onLoad` comes when the branch joins the running
  // scene.
  node.add(Loud);
  parent?.append(node);
  return node;
}

test("what wakes in the midst of a frame starts before it updates, and all stop before any is destroyed", () => {
  calls = [];
  const page = loud("page");
  loud("row", page);
  class Opener extends Component {
    override update() {
      if (!page.parent) stage.root.append(page);
    }
  }
  const opener = new Node();
  opener.add(Opener);
  stage.root.append(opener);
  // `Opener` appends the page during its own update. Both nodes load at once, but their `start` is
  // queued for the next frame.
  stage.frame(0.1);
  // `splice(0)` also empties the log, so the next expectation sees its own frame alone.
  expect(calls.splice(0)).toEqual(["load page", "load row"]);
  stage.frame(0.1);
  expect(calls.splice(0)).toEqual(
    ["start", "update", "late"].flatMap((call) => [`${call} page`, `${call} row`]),
  );
  opener.destroy();
  page.destroy();
  expect(calls).toEqual([]);
  stage.frame(0.1);
  expect(calls).toEqual(["disable page", "disable row", "destroy page", "destroy row"]);
});

test("the destroyed do not come back, and whoever joins them goes too", () => {
  const gone: string[] = [];
  const page = new Node("page");
  const row = new Node("row");
  const late = new Node("late");
  stage.root.append(page);
  page.append(row);
  for (const node of [page, row, late]) node.whenGone(() => gone.push(node.name));
  page.destroy();
  // `page.destroy()` has already made the row invalid, so both `append` and `detach` return
  // without effect. The row stays below the page, which is how the page's end reaches it.
  stage.root.append(row);
  row.detach();
  expect(stage.root.children).not.toContain(row);
  stage.frame(0);
  // `late` is still valid, but joining a destroyed node destroys it, so its callback runs in the
  // second frame.
  page.append(late);
  stage.frame(0);
  expect(gone).toEqual(["page", "row", "late"]);
});

test("nothing that throws keeps the others from their turn", () => {
  const told: string[] = [];
  const before = setReporter((error) => told.push((error as Error).message));
  const fail = (where: string) => () => {
    throw new Error(where);
  };
  class Broken extends Component {
    override onLoad = fail("load");
    override update = fail("update");
    /**
     * This message is missing from the expected list: after the failed `update`, no `lateUpdate`
     * of the component may be reported.
     */
    override lateUpdate = fail("never");
  }
  class Untidy extends Component {
    arrange = fail("arrange");
  }
  const node = new Node();
  node.add(Broken);
  stage.requestArrange(node.add(Untidy));
  tween(node).call(fail("tween")).start();
  node.whenGone(fail("end"));
  calls = [];
  stage.root.append(node);
  const other = loud("other", stage.root);
  stage.frame(0.1);
  stage.frame(0.1);
  node.destroy();
  other.destroy();
  stage.frame(0.1);
  // Put back before the expectations, so that a failing one cannot leave this test's reporter in
  // place.
  setReporter(before);
  // Two frames have run, yet "update" and "tween" are each told once.
  expect(told).toEqual(["load", "update", "tween", "arrange", "end"]);
  expect(calls.filter((call) => call.startsWith("update"))).toHaveLength(2);
  expect(calls.at(-1)).toBe("destroy other");
});
