/*
 * Checks the order and the edge cases of node life, layout and tweens on the real engine. The
 * tests share one `stage`, and `stage.frame` moves it on by hand: a frame starts pending
 * components, updates, runs layouts and finishes destroyed nodes. What one test leaves under the
 * root is still there in the next.
 */
import { expect, test } from "vitest";
import {
  Component,
  Node,
  stage,
  copyNode,
  Widget,
  Layout,
  Sprite,
  Button,
  component,
  gameEvents,
  tween,
  isTweening,
} from "engine";
import "engine/testing";

/**
 * Makes a new class for each call, bound to that test's own array, so logs never mix.
 */
function loud(calls: string[]) {
  class Loud extends Component {
    override onLoad() {
      calls.push(`load ${this.node.name}`);
    }
    override onEnable() {
      calls.push(`enable ${this.node.name}`);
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
  return Loud;
}

test("late update never before start", () => {
  const calls: string[] = [];
  const L = loud(calls);
  const a = new Node("a");
  a.add(L);
  class Opener extends Component {
    override update() {
      // Joins in the middle of the update pass, after this frame has started its pending
      // components. A late update in the same frame would put "late a" before "start a" in the
      // log.
      if (!a.parent) stage.root.append(a);
    }
  }
  const o = new Node("o");
  o.add(Opener);
  stage.root.append(o);
  stage.frame(0.1);
  stage.frame(0.1);
  expect(calls).toEqual(["load a", "enable a", "start a", "update a", "late a"]);
  o.destroy();
  a.destroy();
  stage.frame(0);
});

test("destruction order", () => {
  const calls: string[] = [];
  const L = loud(calls);
  const a = new Node("a");
  a.add(L);
  const b = new Node("b");
  b.add(L);
  a.append(b);
  stage.root.append(a);
  // Drops the load and enable entries, leaving only what destruction logs.
  calls.length = 0;
  a.destroy();
  stage.frame(0);
  // The whole branch is disabled, parent first, before any of it is destroyed.
  expect(calls).toEqual(["disable a", "disable b", "destroy a", "destroy b"]);
});

test("dead joins", () => {
  const a = new Node("a");
  stage.root.append(a);
  const b = new Node("b");
  a.append(b);
  a.destroy();
  // `b` went down with its parent, so it can't be rescued by moving it before the frame ends.
  stage.root.append(b);
  expect(stage.root.children.includes(b)).toBe(false);
  const c = new Node("c");
  const gone: string[] = [];
  c.whenGone(() => gone.push("c"));
  stage.frame(0);
  // Joining a parent that is already gone destroys the newcomer too, and its callback runs exactly
  // once.
  a.append(c);
  stage.frame(0);
  expect(c.valid).toBe(false);
  expect(gone).toEqual(["c"]);
});

test("throwing lastwish and arranger do not stop the frame", () => {
  const a = new Node("a");
  a.whenGone(() => {
    throw new Error("x");
  });
  a.destroy();
  const b = new Node("b");
  let ok = false;
  b.whenGone(() => (ok = true));
  b.destroy();
  stage.requestArrange({
    valid: true,
    running: true,
    arrange() {
      throw new Error("y");
    },
  } as any);
  expect(() => stage.frame(0)).not.toThrow();
  expect(ok).toBe(true);
});

test("widget disabled in the same frame, and reparented", () => {
  const p = new Node("p");
  p.resize(100, 100);
  stage.root.append(p);
  const a = new Node("a");
  a.resize(10, 10);
  const w = a.add(Widget);
  w.top = 0;
  p.append(a);
  // Half the parent's height less half its own, 50 - 5, and already there before any frame has
  // run.
  expect(a.y).toBe(45);
  w.enabled = false;
  a.y = 7;
  stage.frame(0);
  expect(a.y).toBe(7);
  w.enabled = true;
  expect(a.y).toBe(45);
  const q = new Node("q");
  q.resize(200, 200);
  stage.root.append(q);
  q.append(a);
  stage.frame(0);
  // The new parent is 200 high, so 100 - 5; at 400 it becomes 200 - 5.
  expect(a.y).toBe(95);
  q.height = 400;
  stage.frame(0);
  expect(a.y).toBe(195);
});

test("index", () => {
  const p = new Node("p");
  const [a, b, c] = ["a", "b", "c"].map((n) => new Node(n)) as [Node, Node, Node];
  p.append(a);
  p.append(b);
  // A negative index puts the node last.
  p.append(c, -1);
  expect(p.children.map((n) => n.name).join("")).toBe("abc");
  // `a` leaves its old place first, and an index past the end means last.
  p.append(a, 99);
  expect(p.children.map((n) => n.name).join("")).toBe("bca");
});

test("layout uses zIndex", () => {
  const p = new Node("p");
  p.resize(100, 10);
  const l = p.add(Layout);
  for (const n of ["a", "b"]) {
    const c = new Node(n);
    c.resize(10, 10);
    p.append(c);
  }
  // `a` was appended first, but its higher zIndex places it after `b`.
  p.find("a")!.zIndex = 1;
  l.arrange();
  expect(p.find("b")!.x).toBeLessThan(p.find("a")!.x);
});

test("tween on component dies with it", () => {
  const n = new Node("n");
  stage.root.append(n);
  class N extends Component {
    value = 0;
  }
  const c = n.add(N);
  let done = false;
  tween(c)
    .to(1, { value: 1 })
    .call(() => {
      done = true;
    })
    .start();
  c.destroy();
  // Two seconds would more than finish the one-second tween if it were still alive.
  stage.frame(2);
  expect(done).toBe(false);
  expect(isTweening(c)).toBe(false);
});
