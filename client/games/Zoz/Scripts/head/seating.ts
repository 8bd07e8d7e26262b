import type { Point } from "engine";
import { SELF_POS } from "../constants";

interface Seated {
  uid: number;
  partyID: number;
}

const RADIUS = 500;
/** Degrees between neighbours on the arc. */
const SPREAD = 35;
/** With five players the arc is opened a little, by seat. */
const SHIFTS_OF_FIVE: Record<number, Point> = {
  1: { x: 0, y: 100 },
  2: { x: 10, y: 0 },
  3: { x: -10, y: 0 },
  4: { x: 0, y: 100 },
};

/** The players in their order of play, beginning with the viewer's side. */
export function seatOrder<T extends Seated>(players: readonly T[], viewer: number, isTeamMode: boolean): T[] {
  const own = players.find(({ uid }) => uid === viewer);
  const anchor = players.findIndex((one) => one === own || (isTeamMode && one.partyID === own?.partyID));
  return anchor < 0 ? [...players] : [...players.slice(anchor), ...players.slice(0, anchor)];
}

/** The viewer's side sits below, the others on an arc from left to right. In the table's units. */
export function seatPlace(seat: number, count: number, isTeamMode: boolean): Point {
  if (seat === 0) return SELF_POS;
  if (seat === 1 && isTeamMode) return { x: -SELF_POS.x, y: SELF_POS.y };
  const fromMiddle = isTeamMode ? seat - 1 - (count - 1) / 2 : seat - count / 2;
  const radians = (fromMiddle * SPREAD * Math.PI) / 180;
  const shift = count === 5 ? SHIFTS_OF_FIVE[seat] : undefined;
  return { x: Math.sin(radians) * RADIUS + (shift?.x ?? 0), y: Math.cos(radians) * RADIUS + (shift?.y ?? 0) };
}

/** 0 for the own party. Each other one has 1 or 2 by its id, unless a party before it has taken that. */
export function partyColors(seated: readonly Seated[], ownParty: number | undefined): Map<number, number> {
  const colors = new Map<number, number>();
  for (const { partyID } of seated) {
    if (partyID === ownParty || colors.has(partyID)) continue;
    const color = (partyID % 2) + 1;
    colors.set(partyID, [...colors.values()].includes(color) ? 3 - color : color);
  }
  return ownParty === undefined ? colors : colors.set(ownParty, 0);
}
