import { Refusal } from "server/feature";
import type { TableState } from "./rules";
import type { Table } from "./table";

/** A table of whichever game. */
export type AnyTable = Pick<
  Table<TableState, unknown, unknown, unknown>,
  "enter" | "has" | "isPlaying" | "leave" | "missedBy" | "outcomes" | "seating" | "state" | "watchers"
>;

/** The code by which a client knows that the game it asks about is no more. */
export const GAME_GONE = 501;

/** A player comes to his table, or back to it. Whoever has left it, maybe by another device, is out for good. */
export function takeSeat(table: Pick<AnyTable, "enter" | "has">, uid: number): void {
  if (!table.has(uid)) throw new Refusal(GAME_GONE, "你已离开游戏");
  table.enter(uid);
}

/** The tables of one game, by room id. Each game has a class of its own as a part of the world. */
export class Tables<Entry> {
  private readonly entries = new Map<number, Entry>();
  private readonly reserved = new Map<number, () => void>();

  /** A table that `open` adds when somebody first asks for it by `get`. */
  reserve(rid: number, open: () => void): void {
    this.reserved.set(rid, open);
  }

  add(rid: number, entry: Entry): void {
    this.entries.set(rid, entry);
  }

  find(rid: number): Entry | undefined {
    return this.entries.get(rid);
  }

  get(rid: number): Entry {
    const open = this.reserved.get(rid);
    this.reserved.delete(rid);
    open?.();
    const entry = this.find(rid);
    if (!entry) throw new Refusal(GAME_GONE, "游戏已结束");
    return entry;
  }

  remove(rid: number): void {
    this.entries.delete(rid);
  }
}
