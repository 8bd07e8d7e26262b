/*
 * Opens tables for classic games and finds them again by player. The rules and a new game state go
 * into a `Table`, whose callbacks carry its pushes to the players and into a recording. Tables are
 * kept per world under the seating's `rid`, from opening until `onClosed` removes them.
 */
import type { Peek, Push } from "client/Scripts/Service/classicWire";
import { PushEvent } from "client/Scripts/Service/Enums";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { hooks } from "server/table/hooks";
import { Table, type Seating } from "server/table/table";
import { Tables } from "server/table/tables";
import type { World } from "server/world";
import { Recording, Replays } from "./replays";
import { rules } from "./rules";
import { newGame, type Game, type Move } from "./rules/game";

export type ClassicTable = Table<Game, Move, Push, Peek>;

export class ClassicTables extends Tables<ClassicTable> {}

/** Where this person plays now. */
export function tableOf(world: World, uid: number): ClassicTable {
  return world.part(ClassicTables).get(world.whereabouts(uid).game_info.rid);
}

export function openTable(world: World, seating: Seating): void {
  const { rid } = seating;
  const tables = world.part(ClassicTables);
  const game = newGame(seating, world.chance.fork());
  // One hook that grants the counter is enough; a hook without `grants` counts as a no.
  for (const player of game.seats)
    player.hasCounter = hooks.some((hook) => hook.grants?.(world, seating, player.uid, "cardCounter"));
  const recording = new Recording();
  const table: ClassicTable = new Table(world, seating, {
    rules,
    state: game,
    calledOff: { event: PushEvent.StartTimeout, message: {} },
    left: (uid) => ({ event: PushEvent.Leave, message: { leave_uid: uid } }),
    // The `rid` is put on here, since a `Push` is made without it.
    send: (uid, push) =>
      world.push(uid, "cgame.PushGameAction", { data: DataSerializer.obj2Buffer({ ...push, rid }) }),
    record(push) {
      recording.add(game, push, world.calendar.now);
      // The push is added first, so the kept recording includes the game over itself.
      if (push.event === PushEvent.GameOver) world.part(Replays).keep(seating, recording);
    },
    onClosed: () => tables.remove(rid),
  });
  tables.add(rid, table);
}
