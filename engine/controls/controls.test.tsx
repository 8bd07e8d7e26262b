/*
 * Drives buttons, toggles and a slider through simulated touches on a running stage, with fake
 * timers for the press animation. The small menu prefab records in `heard` what its controls tell
 * their owner, and the tests compare that record and the nodes' look with what each touch should
 * cause.
 */
import { beforeEach, expect, test, vi } from "vitest";
import {
  Button,
  component,
  Component,
  copyNode,
  Node,
  prefab,
  Slider,
  stage,
  Toggle,
  ToggleGroup,
  touches,
  wire,
  type TouchEvent,
} from "engine";
import { advance } from "engine/testing";

beforeEach(() => {
  vi.useFakeTimers();
  // The touch state outlives a test and they all use finger 1, so one left down would disturb the
  // next.
  touches.cancelAll();
});

function tap(node: Node): void {
  const point = node.worldPosition;
  touches.start(1, point);
  touches.end(1, point);
}

@component("Menu")
class Menu extends Component {
  open!: Node;
  heard: string[] = [];
  onOpen(event: TouchEvent, data: string) {
    this.heard.push(`${event.type} ${data}`);
  }
  onSort(toggle: Toggle, data: string) {
    this.heard.push(`${data} ${toggle.checked}`);
  }
}
const $ = wire(Menu);

const MenuPrefab = prefab(
  Menu,
  {},
  <node>
    <node ref={$.open} x={100} y={100} size={[80, 40]}>
      <Button click={$.onOpen} data="bag" />
    </node>
    <node name="sorts">
      <ToggleGroup changed={$.onSort} />
      {["new", "old"].map((name, index) => (
        <node name={name} x={100 + index * 100} y={300} size={[50, 50]}>
          <Toggle data={name} checked={index === 0} />
          <node ref={wire(Toggle).mark} name="mark" />
        </node>
      ))}
    </node>
  </node>,
);

test("a button tells its own owner, also in a copy, and the game's click sound", async () => {
  const scene = copyNode(MenuPrefab.create());
  stage.run(scene);
  const menu = scene.need(Menu);
  const button = menu.open.need(Button);
  const clicks: string[] = [];
  Button.onClick = ({ data }) => clicks.push(data);
  touches.start(1, { x: 100, y: 100 });
  // The press animation takes 0.08 seconds, so 200 ms let the scale settle at `pressedScale`, and
  // later back at 1.
  await advance(200);
  expect(menu.open.scale).toBeCloseTo(0.92);
  touches.end(1, { x: 100, y: 100 });
  await advance(200);
  expect(menu.open.scale).toBe(1);
  button.interactable = false;
  tap(menu.open);
  expect(menu.heard).toEqual(["touch-end bag"]);
  expect(clicks).toEqual(["bag"]);
  // The handler is static and would otherwise hear the clicks of later tests.
  Button.onClick = null;
});

test("a button on a button has its touches to itself", () => {
  const { open } = MenuPrefab.create().need(Menu);
  stage.run(open.parent!);
  const inner = new Node("inner");
  inner.resize(20, 20);
  open.append(inner);
  inner.add(Button);
  const clicks: string[] = [];
  for (const node of [open, inner]) node.on("click", () => clicks.push(node.name));
  // The listeners read the name at the time of the click, so this later renaming still shows in
  // `clicks`.
  open.name = "outer";
  tap(inner);
  inner.need(Button).interactable = false;
  // A disabled inner button still keeps the touch from the outer one, so this tap adds nothing.
  // Once the inner node is destroyed, the same spot reaches the outer button.
  tap(inner);
  inner.destroy();
  tap(open);
  expect(clicks).toEqual(["inner", "outer"]);
});

test("one toggle of a group is on; only taps are told", () => {
  const scene = MenuPrefab.create();
  stage.run(scene);
  const menu = scene.need(Menu);
  const group = scene.first(ToggleGroup)!;
  const [recent, old] = group.toggles as [Toggle, Toggle];
  old.checked = true;
  expect([group.checked, recent.checked, recent.mark!.active, old.mark!.active]).toEqual([
    old,
    false,
    false,
    true,
  ]);
  tap(recent.node);
  // The first tap turns the toggle on. The second would leave the group with none on, so it
  // changes and tells nothing until `allowOff` is set.
  tap(recent.node);
  expect(menu.heard).toEqual(["new true"]);
  group.allowOff = true;
  tap(recent.node);
  expect(menu.heard).toEqual(["new true", "new false"]);
});

test("a slider follows the finger beyond its ends", () => {
  const scene = new Node();
  stage.run(scene);
  const track = new Node();
  track.resize(200, 20);
  track.place(200, 200);
  scene.append(track);
  const slider = track.add(Slider);
  slider.handle = new Node();
  track.append(slider.handle);
  const heard: number[] = [];
  track.on("slide", () => heard.push(slider.progress));
  slider.progress = 0.1;
  touches.start(1, { x: 200, y: 200 });
  touches.move(1, { x: 250, y: 500 });
  touches.move(1, { x: 900, y: 500 });
  touches.end(1, { x: 900, y: 500 });
  // The track spans x 100 to 300, so 200 gives 0.5, 250 gives 0.75 and 900 is limited to 1.
  // Setting 0.1 in code is not heard, and y 500, far off the track, does not matter.
  expect(heard).toEqual([0.5, 0.75, 1]);
  expect(slider.handle.x).toBe(100);
});
