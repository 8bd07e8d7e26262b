import { Refusal } from "server/feature";

/** The code by which a client knows that the game it asks about is no more. */
export const GAME_GONE = 501;

/** The tables of one game, by room id. Each game has a class of its own as a part of the world. */
export class Tables<Entry> {
  private readonly entries = new Map<number, Entry>();

  add(rid: number, entry: Entry): void {
    this.entries.set(rid, entry);
  }

  find(rid: number): Entry | undefined {
    return this.entries.get(rid);
  }

  get(rid: number): Entry {
    const entry = this.find(rid);
    if (!entry) throw new Refusal(GAME_GONE, "游戏已结束");
    return entry;
  }

  remove(rid: number): void {
    this.entries.delete(rid);
  }
}
