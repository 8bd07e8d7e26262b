/*
 * Opens tables for this game, keeps them in CatTables and handles the wish for another round.
 * openTable joins the rules, a fresh state and the push format into one Table. When a rematch is
 * agreed, askForMore starts the same table again on the same seating, with a new state from
 * gameFor.
 */
import { PushEvent, type Push } from "client/games/Zoz/Scripts/net/wire";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { Refusal } from "server/feature";
import { admit, charge } from "server/features/match/stakes";
import { Table, type Seating } from "server/table/table";
import { Tables } from "server/table/tables";
import type { World } from "server/world";
import { rules } from "./rules";
import { newGame, playerOf, type CatState, type Move } from "./state";

export type CatTable = Table<CatState, Move, Push>;

export class CatTables extends Tables<CatTable> {
  /** Whether testers may turn their cards into others. */
  allowsCardEditor = false;
  /** Those who have sat at one of these tables. */
  readonly veterans = new Set<number>();
}

/** How long everybody sees that all want one more game. */
const REMATCH_PAUSE_MS = 1200;
const WEEKEND = [6, 0];

export function openTable(world: World, seating: Seating): void {
  const { rid } = seating;
  const tables = world.part(CatTables);
  const table = new Table(world, seating, {
    rules,
    state: gameFor(world, seating),
    calledOff: { event: PushEvent.PushEventStartTimeout, message: {} },
    left: (uid) => ({ event: PushEvent.PushEventLeave, message: { leave_uid: uid } }),
    // Each push carries the rid, the same field by which requests.ts finds the table.
    send: (uid, push) =>
      world.push(uid, "cgame.PushGameAction", { data: DataSerializer.obj2Buffer({ ...push, rid }) }),
    onClosed: () => tables.remove(rid),
  });
  tables.add(rid, table);
}

/** The festive cards come out at weekends. */
function gameFor(world: World, { seats, matchType, betLevel }: Seating): CatState {
  const { veterans } = world.part(CatTables);
  // getDay goes by the server's local time zone and counts Sunday as 0 and Saturday as 6.
  const skin = WEEKEND.includes(new Date(world.calendar.now).getDay()) ? "poni" : "";
  // The veterans are read before these players join them; the other way round, nobody would ever
  // be new.
  const game = newGame(seats, { matchType, betLevel, skin }, (uid) => !veterans.has(uid));
  for (const { uid } of seats) veterans.add(uid);
  return game;
}

/** The bots are always willing. The game begins when all people have asked, and each pays as for a match. */
export function askForMore(world: World, table: CatTable, uid: number): void {
  const { state, seating } = table;
  const people = seating.seats.filter(({ isBot }) => !isBot).map((seat) => seat.uid);
  const areAllThere = () => people.every((person) => table.has(person));
  if (!state.isOver) throw new Refusal(500, "游戏还没有结束");
  if (!table.has(uid) || !areAllThere()) throw new Refusal(500, "房间已解散");
  if (playerOf(state, uid).wantsMore) return;
  // Comes before the mark, so a throw here leaves wantsMore false and the player can ask again.
  admit(world.players.get(uid), seating.betLevel);

  // The first request also marks the bots: with one person and four bots, all five are willing at
  // once.
  const willing = state.seats.filter(
    (seat) => !seat.wantsMore && (seat.uid === uid || !people.includes(seat.uid)),
  );
  table.step(({ tell }) => {
    for (const player of willing) {
      player.wantsMore = true;
      tell(() => ({ event: PushEvent.PushEventOneMoreGame, message: { uid: player.uid } }));
    }
  });
  if (!state.seats.every(({ wantsMore }) => wantsMore)) return;
  world.timers.after(REMATCH_PAUSE_MS, () => {
    // Somebody may have left during the pause. Nobody has been charged for the rematch yet, so
    // dropping it here costs no one a stake.
    if (!areAllThere()) return;
    for (const person of people) charge(world, person, seating.betLevel);
    table.start(gameFor(world, seating));
  });
}
