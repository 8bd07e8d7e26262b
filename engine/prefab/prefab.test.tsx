/*
 * Runs prefabs, copies and component life cycles through the engine's public entry, mostly on one
 * small prefab: a row with a title and two keys. Wires fill the row's fields and give each key an
 * action that leads back to the row, which lets the tests see where references point. Frames are
 * stepped by hand with `stage.frame`, since `start` and the last calls wait for one.
 */
import { expect, test } from "vitest";
import {
  Action,
  component,
  Component,
  copyLook,
  copyNode,
  loaded,
  Node,
  prefab,
  setReporter,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
  wire,
} from "engine";

@component("Key")
class Key extends Component {
  press: Action | null = null;
}

@component("Row")
class Row extends Component {
  title!: Node;
  keys: Key[] = [];
  text = "";
  pressed: string[] = [];
  onPress(key: string) {
    this.pressed.push(this.text + key);
  }
}

const $ = wire(Row);
/**
 * Both keys name the same list, so they are collected there in tree order; `press` becomes an
 * action because `onPress` is a method.
 */
const RowPrefab = prefab(
  Row,
  { text: "first" },
  <node name="row" size={[100, 20]}>
    <node name="title" ref={$.title} x={5} />
    <node>
      <Key ref={$.keys} press={$.onPress} />
    </node>
    <node>
      <Key ref={$.keys} press={$.onPress} />
    </node>
  </node>,
);

test("a prefab fills its component, and a copy's references lead into the copy", () => {
  const node = RowPrefab.create();
  const row = node.need(Row);
  expect(row.title).toBe(node.find("title"));
  expect(row.keys).toHaveLength(2);
  row.text = "changed";
  const copy = copyNode(node).need(Row);
  expect(copy.title.parent).toBe(copy.node);
  // The copied action must call the copy's row: its text `changed` plus `!` gives `changed!`, and
  // the original's list stays empty.
  copy.keys[1]!.press!.run("!");
  expect(copy.pressed).toEqual(["changed!"]);
  expect(row.pressed).toEqual([]);
});

test("a prefab stands in another one with properties of its own", () => {
  class Page extends Component {
    row!: Node;
    view!: Row;
  }
  const page = prefab(
    Page,
    {},
    <node>
      <RowPrefab ref={wire(Page).row} component={wire(Page).view} x={40} text="other" />
    </node>,
  ).create();
  const { row, view } = page.need(Page);
  expect([row.x, row.width, view.text, view.node]).toEqual([40, 100, "other", row]);

  const given = prefab(Page, {}, <RowPrefab size={undefined} text={undefined} />).create();
  expect([given.width, given.need(Row).text], "what is undefined is not given").toEqual([100, "first"]);
});

test("fields take assets by address, one or a list of them", () => {
  class Cards extends Component {
    front: SpriteFrame | null = null;
    faces: SpriteFrame[] = [];
    hint = "";
  }
  const [a, b] = ["Cards|a", "Cards|b"].map((address) => {
    const frame = SpriteFrame.whole(address, new Texture(address, null, { width: 9, height: 9 }));
    loaded.set(address, frame);
    return frame;
  });
  const cards = prefab(Cards, { front: "Cards|a", faces: ["Cards|a", "Cards|b"], hint: "Cards|a" }, <node />);
  // The first address is given three times but listed once. `hint` holds a string by default, so
  // it keeps the address as text instead of taking the asset.
  expect(cards.assets).toEqual(["Cards|a", "Cards|b"]);
  expect(cards.create().get(Cards)).toMatchObject({ front: a, faces: [a, b], hint: "Cards|a" });
});

test("a copy of the look has no scripts, and keeps the pictures of a live node that goes", () => {
  const frame = SpriteFrame.whole("face", new Texture("face", null, { width: 9, height: 9 })).retain();
  const node = RowPrefab.create();
  node.whenGone(() => frame.release());
  node.add(Sprite).frame = frame;
  const copy = copyLook(node);
  expect(copy.components.map((one) => one.className)).toEqual(["Sprite"]);
  // The copy retained the frame for itself, so the release that comes with the original leaves one
  // use; the copy's own end frees it.
  node.destroy();
  stage.frame(0);
  expect([frame.valid, copy.need(Sprite).frame]).toEqual([true, frame]);
  copy.destroy();
  stage.frame(0);
  expect(frame.valid).toBe(false);
});

test("whatever a called method makes wrong is told with its component", async () => {
  const told: string[] = [];
  const before = setReporter((_, where) => told.push(where));
  const node = RowPrefab.create();
  const row = node.need(Row);
  // The action keeps the method's name, not the function, so a replacement made after `create` is
  // the one that runs.
  row.onPress = async () => Promise.reject(new Error("refused"));
  row.keys[0]!.press!.run();
  // The rejection is reported only after the promise settles, so the test lets a timer pass first.
  await new Promise((resolve) => setTimeout(resolve));
  setReporter(before);
  expect(told).toEqual(["Row.onPress of row"]);
});

test("components wake with their branch, once, and get their last calls at the end of the frame", () => {
  const calls: string[] = [];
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
    override onDestroy() {
      calls.push(`destroy ${this.node.name}`);
    }
  }
  const tree = new Node("a");
  const child = new Node("b");
  tree.append(child);
  tree.add(Loud);
  child.add(Loud);
  child.active = false;
  expect(calls).toEqual([]);
  stage.root.append(tree);
  child.active = true;
  stage.frame(0.1);
  // Detached first, so destroying `a` does not reach `b`, and no `destroy b` follows.
  child.detach();
  tree.destroy();
  expect(tree.valid).toBe(false);
  stage.frame(0.1);
  expect(calls).toEqual(["load a", "enable a", "load b", "enable b", "start a", "start b", "destroy a"]);
});
