/*
 * Drives `KeyboardAdjuster` through a replaced platform whose keyboard heights the test sends
 * itself, and follows the form's `y`, its widget and the mask.
 */
import { expect, test, vi } from "vitest";
import { EditBox, Node, stage, touches, Widget } from "engine";
import { advance } from "engine/testing";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { standIn } from "client/standIn";
import { KeyboardAdjuster } from "./KeyboardAdjuster";

test("a form rises above the keyboard and comes back when a tap beside it ends the editing", async () => {
  vi.useFakeTimers();
  const listeners = new Set<(event: { height: number }) => void>();
  standIn(platform, {
    onKeyboardHeightChange: (listener) => listeners.add(listener),
    offKeyboardHeightChange: (listener) => listeners.delete(listener),
    hideKeyboard() {},
  });
  // A host pixel is two design units.
  const keyboard = async (height: number) => {
    for (const listener of listeners) listener({ height });
    // 400 ms outlast the 0.3 seconds of a move.
    await advance(400);
  };

  const scene = new Node("scene");
  scene.resize(750, 1334);
  const form = new Node("form");
  form.resize(600, 100);
  form.place(0, 250);
  const widget = form.add(Widget);
  const input = new Node("input");
  input.resize(600, 60);
  form.append(input);
  const adjuster = form.add(KeyboardAdjuster);
  Object.assign(adjuster, { editBox: input.add(EditBox), offset: 20 });
  scene.append(form);
  stage.run(scene);

  // Nobody is editing yet, so the height is ignored.
  await keyboard(250);
  expect(form.y).toBe(250);
  adjuster.editBox!.focus();
  await keyboard(250);
  // 250 pixels are 500 units and the form's lower edge is at 200, so it rises by 500 - 200 + 20 =
  // 320.
  expect([form.y, widget.enabled]).toEqual([570, false]);
  // The lower edge is now at 520, above the keyboard, so the same height again moves nothing.
  await keyboard(250);
  expect(form.y).toBe(570);
  await keyboard(0);
  expect([form.y, widget.enabled]).toEqual([250, true]);

  await keyboard(250);
  // The raised form spans 520 to 620, so this tap meets the mask, which ends the editing.
  touches.start(1, { x: 0, y: 0 });
  touches.end(1, { x: 0, y: 0 });
  await advance(400);
  expect([adjuster.editBox!.editing, adjuster.maskNode!.active, form.y]).toEqual([false, false, 250]);
  form.destroy();
  await advance(50);
  expect([listeners.size, scene.children.length]).toEqual([0, 0]);
});
