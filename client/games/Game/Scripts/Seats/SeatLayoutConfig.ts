import type { Point } from "engine";
import { GameStore } from "client/Scripts/Store/GameStore";

const at = (x: number, y: number): Point => ({ x, y });

const [LEFT, RIGHT] = [at(-290, -169), at(290, -169)];
const TWO_ABOVE = [at(-150, 430), at(150, 430)];
const FOUR_ABOVE = [at(-290, 380), at(-100, 430), at(100, 430), at(290, 380)];

/** The places of the seats by the number of players, from the viewer's on. */
export const SeatLayoutConfig: Record<"1v1" | "2v2" | "3v3", Record<number, Point[]>> = {
  "1v1": {
    2: [LEFT, at(0, 450)],
    3: [LEFT, ...TWO_ABOVE],
    4: [LEFT, at(-270, 380), at(0, 450), at(270, 380)],
    5: [LEFT, ...FOUR_ABOVE],
  },
  "2v2": { 4: [RIGHT, LEFT, ...TWO_ABOVE], 6: [RIGHT, LEFT, ...FOUR_ABOVE] },
  "3v3": { 6: [LEFT, at(-300, 380), at(-154, 432), at(0, 460), at(154, 432), at(300, 380)] },
};

/** Empty for a number of players that the running game's mode has no table for. */
export function seatPositions(players: number): Point[] {
  if (GameStore.is3v3()) return SeatLayoutConfig["3v3"][6]!;
  return SeatLayoutConfig[GameStore.is2v2() ? "2v2" : "1v1"][players] ?? [];
}
