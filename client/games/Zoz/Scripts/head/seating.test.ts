/*
 * Pins the arc geometry, the order of play and the colour choice to literal expected results.
 */
import { expect, test } from "vitest";
import { partyColors, seatOrder, seatPlace } from "./seating";

test.each([
  [2, false, "380,-390 0,500"],
  [5, false, "380,-390 -397,404 -140,477 140,477 397,404"],
  [4, true, "380,-390 -380,-390 -150,477 150,477"],
  [6, true, "380,-390 -380,-390 -397,304 -150,477 150,477 397,304"],
])("%i players, in teams: %s", (count, isTeamMode, expected) => {
  const places = Array.from({ length: count }, (_, seat) => seatPlace(seat, count, isTeamMode));
  expect(places.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(" ")).toBe(expected);
});

test("the viewer's side comes first, and rival parties never share a colour", () => {
  // Viewer 4 is in party 2, so in teams the order starts at partner 3. Parties 1 and 3 both work
  // out to colour 2, so the later one falls back to 3 - 2 = 1.
  const players = [1, 1, 2, 2, 3, 3].map((partyID, index) => ({ uid: index + 1, partyID }));
  const order = (isTeamMode: boolean) => seatOrder(players, 4, isTeamMode).map(({ uid }) => uid);
  expect(order(false)).toEqual([4, 5, 6, 1, 2, 3]);
  expect(order(true)).toEqual([3, 4, 5, 6, 1, 2]);
  expect(Object.fromEntries(partyColors(players, 2))).toEqual({ 1: 2, 2: 0, 3: 1 });
});
