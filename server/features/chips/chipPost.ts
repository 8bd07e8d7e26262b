/*
 * Carries chips between friends as chat links. Giving takes the chip from the giver's count and
 * leaves a parcel under the message's id; receiving removes the parcel and raises the taker's
 * count. In between, the chip exists only in `parcels`. Bots go through the same steps without a
 * collection of their own.
 */
import { LinkType } from "client/Scripts/Service/chatLinks";
import type { chat } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { sendLink } from "server/features/chat/privateChats";
import { Friends } from "server/features/friends/friends";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";
import { COLLECT_CHIP, type ChipCollector } from "./activities";

const ASKS_A_DAY = 3;
const BOT_ANSWER_MS = 3000;

/** Whom each player has asked today. */
class Asked extends PerPlayer<Set<number>> {
  protected override readonly lasts = "today";

  protected create(): Set<number> {
    return new Set();
  }
}

/** Chips on their way between friends. Each travels in a chat message until it is taken. */
export class ChipPost {
  /** By the message's id. */
  private readonly parcels = new Map<string, { message: chat.ChatMsg; chipId: number }>();

  constructor(private readonly world: World) {}

  /** A bot that is asked always sends the chip. */
  ask(asker: ChipCollector, friend: number, chipId: number): void {
    // `chip` also refuses an unknown id, before the ask is counted.
    const [{ uid }, { name }] = [asker, asker.chip(chipId)];
    const asked = this.world.part(Asked).of(uid);
    this.checkFriends(uid, friend);
    if (asked.has(friend)) throw new Refusal(500, "今天已经向TA索要过了");
    // The set holds different friends, so its size is the number of asks today: with three in it,
    // a fourth friend is refused.
    if (asked.size >= ASKS_A_DAY) throw new Refusal(500, "今日索要次数已用完");
    asked.add(friend);
    const extra = { extra_type: LinkType.AskForChip, act_id: COLLECT_CHIP, chip_id: chipId };
    sendLink(this.world, uid, friend, `我还差一只招财猫「${name}」，可以送给我吗？`, extra);
    // Calls `send` directly, so no count goes down for the bot's chip.
    if (isBot(friend))
      this.world.timers.after(BOT_ANSWER_MS, () => this.send(friend, uid, asker.chip(chipId)));
  }

  give(giver: ChipCollector, friend: number, chipId: number): void {
    const chip = giver.chip(chipId);
    this.checkFriends(giver.uid, friend);
    if (!chip.count) throw new Refusal(500, "你还没有这只招财猫");
    // Taken at once and not on receipt, so a single chip cannot be given to two friends while it
    // is under way.
    chip.count--;
    const mid = this.send(giver.uid, friend, chip);
    // A bot opens its parcel immediately, which marks the message as received; the chip id is
    // dropped.
    if (isBot(friend)) this.open(friend, mid);
  }

  receive(taker: ChipCollector, mid: string): void {
    // `open` runs first and throws if there is nothing to take, leaving the count as it was.
    taker.chip(this.open(taker.uid, mid)).count++;
  }

  private send(from: number, to: number, { id, name }: { id: number; name: string }): string {
    const extra = { extra_type: LinkType.GiveChip, act_id: COLLECT_CHIP, chip_id: id };
    const message = sendLink(this.world, from, to, `送你一只招财猫「${name}」，祝你好运！`, extra);
    this.parcels.set(message.mid, { message, chipId: id });
    return message.mid;
  }

  /** Answers the chip that was sent, whichever the request names. */
  private open(uid: number, mid: string): number {
    const parcel = this.parcels.get(mid);
    // Without a parcel the left side is undefined, so an unknown id, a chip already taken and one
    // meant for somebody else all get this refusal.
    if (parcel?.message.recvUid !== uid) throw new Refusal(500, "招财猫已被领取");
    this.parcels.delete(mid);
    // This is the object stored in the chat thread, so the history loaded later shows the chip as
    // received.
    parcel.message.extra = JSON.stringify({ ...JSON.parse(parcel.message.extra), received: true });
    return parcel.chipId;
  }

  private checkFriends(uid: number, other: number): void {
    if (!this.world.part(Friends).of(uid).friends.has(other)) throw new Refusal(500, "你们还不是好友");
  }
}
