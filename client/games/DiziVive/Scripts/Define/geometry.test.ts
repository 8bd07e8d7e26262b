/*
 * Pins down the rules and the board geometry with worked numbers: prices, steps along the ring
 * road, special rounds, the places of pieces and the spots of dice. The functions under test take
 * all they need as arguments, so no game has to be set up.
 */
import { expect, test } from "vitest";
import { BCRoadConvert, diceSpots, getGridPosition, getSeedArray } from "./geometry";
import { EBCoinRoundEvent, getDiziVive, getNewGridId, roundEventOf } from "./rules";

test("bombs grow dear above level 5, and twice as dear when they burn", () => {
  // Up to level 5 a level costs 800; above it the price is 4000 * (level - 4), so level 9 gives
  // 4000 * 5.
  expect([1, 5, 6, 9].map((level) => getDiziVive(level))).toEqual([800, 4000, 8000, 20_000]);
  expect(getDiziVive(6, true)).toBe(16_000);
});

// The fourth case walks 14, 15, 16, 2, 3, 4: corner 1 is passed without using up a step.
test.each([
  [14, 5, false, 3],
  [2, -6, false, 12],
  [16, 1, true, 2],
  [13, 6, true, 4],
  [6, -1, true, 4],
])("from grid %i, %i steps (bases skipped: %s) lead to %i", (from, steps, skipBases, to) => {
  expect(getNewGridId(from, steps, skipBases)).toBe(to);
});

test.each([
  [3, "Undefined DrawCard Undefined UpgradeBase_1 UpgradeBase_2 DrawCard"],
  [4, "Undefined DrawCard Undefined UpgradeBase_1 DrawCard DrawCard"],
  [5, "Undefined DrawCard Undefined DrawCard DrawCard DrawCard"],
])("special rounds never lift bases that began on level %i beyond the top", (baseLevel, events) => {
  // Bases that began on level 4 reach 5 in round 5, so round 9 deals cards instead.
  expect([1, 3, 4, 5, 9, 11].map((round) => EBCoinRoundEvent[roundEventOf(round, baseLevel)]).join(" ")).toBe(
    events,
  );
});

test.each([
  [
    3,
    [
      [0, 17.5],
      [0, -17.5],
    ],
  ],
  [
    15,
    [
      [-20, 0],
      [0, 0],
      [20, 0],
    ],
  ],
  [
    1,
    [
      [-58, 49],
      [-58, 14],
      [14, -58],
      [49, -58],
    ],
  ],
  [
    9,
    [
      [58, -49],
      [58, -14],
      [-14, 58],
      [-49, 58],
    ],
  ],
])("on grid %i the first to arrive stands furthest ahead", (gridId, offsets) => {
  const gamers = offsets.map((_, index) => ({ uid: index + 1, gridId, lastMoveTime: index }));
  const middle = getGridPosition(gridId);
  // The list goes in reversed to prove that `lastMoveTime` decides the order, not the position in
  // the array.
  const places = gamers.map((gamer) => BCRoadConvert.getGamerRoadPosByOffset(gamers.toReversed(), gamer));
  expect(places.map(({ x, y }) => [x - middle.x, y - middle.y])).toEqual(offsets);
});

test("dice stay in their box and make way for each other", () => {
  expect(getSeedArray(1, 1)).toEqual([9301 + 49_297]);
  const spots = diceSpots(1_700_000_000_123, 4, { x: -157, y: -118, width: 315, height: 236 }, 76);
  // Half a die, 38, stays free at each edge: x runs from -119 to 120 and y from -80 to 80.
  expect(spots.filter(({ x, y }) => Math.abs(x) > 120 || Math.abs(y) > 80)).toEqual([]);
  const gaps = spots.flatMap((a, index) =>
    spots.slice(index + 1).map((b) => Math.hypot(a.x - b.x, a.y - b.y)),
  );
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(76);
});
