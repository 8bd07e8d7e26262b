import type { connector } from "client/Scripts/Service/protobuf";
import { PerPlayer } from "server/perPlayer";

interface Item {
  /** Tells it again. What the client asks for by itself needs no push. */
  push?(): void;
  /** Runs once the client has shown it. */
  settled?(): void;
}

/**
 * What a player must learn, however bad the line is. Each thing has an id and is told again, by a push with every new
 * connection or in each answer that has room for it, until the client says that it has shown it.
 */
export class News extends PerPlayer<Map<number, Item>> {
  /** Rises over restarts too, since a client remembers what it has shown. */
  private nextId = this.world.calendar.realSeconds;
  protected create = () => new Map();

  /** Answers its id. */
  keep(uid: number, item: Item): number {
    const id = this.nextId++;
    this.of(uid).set(id, item);
    return id;
  }

  command(uid: number, cmdType: connector.CmdType, data: object): number {
    const push = () => {
      const pushData = JSON.stringify({ ...data, news_id: id });
      this.world.push(uid, "connector.PushCommCmd", { cmdType, pushData });
    };
    const id = this.keep(uid, { push });
    push();
    return id;
  }

  repeat(uid: number): void {
    for (const { push } of this.of(uid).values()) push?.();
  }

  /** It has been shown, or does not matter any more. */
  drop(uid: number, id: number | undefined): void {
    const item = this.of(uid).get(id!);
    this.of(uid).delete(id!);
    item?.settled?.();
  }
}
