/*
 * Runs the real prefab under fake timers and reads the result through confirm, as a player would
 * get it. The cases cover the starting place and wheels that are let go while moving.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { installBundles, Node, stage, touches } from "engine";
import { advance } from "engine/testing";
import CityPickerPrefab from "client/home/MainAb/Prefab/Profile/CityPicker";
import { CITY, CityPicker, PROVINCE, type CityPickerParams } from "./CityPicker";

installBundles({});
const onConfirm = vi.fn<CityPickerParams["onConfirm"]>();
let picker: CityPicker;

beforeEach(() => {
  vi.useFakeTimers();
  touches.cancelAll();
  const scene = new Node("scene");
  scene.place(375, 667);
  stage.run(scene);
  const node = CityPickerPrefab.create();
  scene.append(node);
  picker = node.need(CityPicker);
});

/**
 * The mock is shared by the tests and keeps its earlier calls, so the last one is read.
 */
function confirmed(): string {
  picker.confirm();
  const { province, city } = onConfirm.mock.calls.at(-1)![0];
  return `${province} ${city}`;
}

/** Drags a wheel by hand and lets it go while it is still moving. */
async function flick(wheel: "provinces" | "cities", way: number): Promise<void> {
  // The finger starts on the wheel's own position and moves in five steps of 16 ms; for a way of
  // 150 that is 30 units a step. No time passes before the release, so the wheel still has speed.
  const { x, y } = picker[wheel].node.worldPosition;
  touches.start(1, { x, y });
  for (let step = 1; step <= 5; step++) {
    await advance(16);
    touches.move(1, { x, y: y + (way * step) / 5 });
  }
  touches.end(1, { x, y: y + way });
}

// 长沙 is not a city of 广东, so that province's first city is taken; an unknown province falls back
// to the first province and its first city.
test.each([
  [{}, "北京 北京"],
  [{ province: "广东", city: "深圳" }, "广东 深圳"],
  [{ province: "广东", city: "长沙" }, "广东 潮州"],
  [{ province: "火星", city: "深圳" }, "北京 北京"],
])("opened with %o it starts at %s", async (place, expected) => {
  picker.init({ ...place, onConfirm });
  await advance(50);
  expect(confirmed()).toBe(expected);
});

test("a flicked wheel soon rests on a whole row, and the cities follow the province", async () => {
  picker.init({ province: "广东", city: "深圳", onConfirm });
  await advance(50);
  await flick("provinces", 150);
  await advance(1400);
  const { index, scrollView } = picker.provinces;
  expect(index).toBeGreaterThan(8);
  // Rows are 80 units high, so resting on row 10 means an offset of exactly 800.
  expect(scrollView!.offset.y).toBe(index * 80);
  expect(confirmed()).toBe(`${PROVINCE[index]} ${CITY[index]![0]}`);
  await flick("cities", 3000);
  await advance(2500);
  expect(confirmed()).toBe(`${PROVINCE[index]} ${CITY[index]!.at(-1)}`);
});
