import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { RoomPart } from "./parts";

/** Guests who would like each other's seats. */
export class SeatWishes extends RoomPart {
  /** Who has asked → who was asked. */
  private readonly asked = new Map<number, number>();

  /** An empty seat is taken at once, and so is a bot's. A person has to agree. */
  ask(uid: number, seatNum: number): void {
    if (!this.room.seatOf(uid)) throw new Refusal(500, "上麦后才能换座位");
    const sitter = this.room.seats[seatNum]?.uid;
    if (!sitter || sitter === uid) this.room.askToSit(uid, seatNum);
    else if (isBot(sitter)) this.room.swapSeats(uid, sitter);
    else this.asked.set(uid, sitter);
  }

  answer(uid: number, asker: number, isAccepted: boolean): void {
    if (this.asked.get(asker) !== uid) throw new Refusal(500, "换座请求已失效");
    this.asked.delete(asker);
    if (isAccepted) this.room.swapSeats(asker, uid);
  }

  override stoodUp(uid: number): void {
    for (const [asker, sitter] of this.asked) if (uid === asker || uid === sitter) this.asked.delete(asker);
  }
}
