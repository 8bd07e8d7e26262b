import { chat } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { isNewcomer } from "server/players";
import type { World } from "server/world";
import { EARLIER_TALKS } from "./lines";

type Message = chat.ChatMsg;
export type Content = Pick<Message, "msgContent"> & Partial<Message>;

const PAGE_SIZE = 20;
const MINUTE_MS = 60_000;

/** What players have written to each other. */
export class PrivateChats {
  /** By the pair, the oldest first. */
  private readonly threads = new Map<string, Message[]>();
  /** By reader, then by the other one. */
  private readonly unread = new Map<number, Map<number, number>>();
  private nextId: number;

  constructor(private readonly world: World) {
    this.nextId = world.calendar.realSeconds * 1000;
  }

  /** Tells the receiver only: a client shows its own text by itself. */
  write(from: number, to: number, content: Content): Message {
    const counts = this.unreadOf(to);
    const msgInfo = this.add(from, to, content);
    if (from === to) return msgInfo;
    counts.set(from, (counts.get(from) ?? 0) + 1);
    this.world.push(to, "chat.PushChatMsg", { msgInfo, unReadMsgCount: counts.get(from)! });
    return msgInfo;
  }

  /** For what the server writes in a player's name, such as gifts and links. Tells both. */
  post(from: number, to: number, content: Content): Message {
    const msgInfo = this.write(from, to, content);
    this.world.push(from, "chat.PushChatMsg", { msgInfo, unReadMsgCount: this.unreadOf(from).get(to) ?? 0 });
    return msgInfo;
  }

  between(uid: number, other: number): Message[] {
    this.unreadOf(uid);
    return this.thread(uid, other);
  }

  /** The newest first. */
  pageBefore(uid: number, other: number, lastMid: string): Message[] {
    const earlier = this.between(uid, other).filter(({ mid }) => !lastMid || Number(mid) < Number(lastMid));
    return earlier.slice(-PAGE_SIZE).toReversed();
  }

  /** A conversation stays in here until the player has opened it. */
  unreadOf(uid: number): Map<number, number> {
    let counts = this.unread.get(uid);
    if (!counts) {
      this.unread.set(uid, (counts = new Map()));
      if (!isBot(uid) && !isNewcomer(uid)) this.seed(uid, counts);
    }
    return counts;
  }

  private seed(uid: number, counts: Map<number, number>): void {
    for (const { bot, minutesAgo, unread, lines } of EARLIER_TALKS) {
      counts.set(bot, unread);
      for (const [index, line] of lines.entries()) {
        const [from, to] = line.startsWith(">") ? [uid, bot] : [bot, uid];
        const msgTimeMs = this.world.calendar.now - (minutesAgo + lines.length - 1 - index) * MINUTE_MS;
        this.add(from, to, { msgContent: line.replace(/^>/, ""), msgTimeMs });
      }
    }
  }

  private add(sendUid: number, recvUid: number, content: Content): Message {
    const thread = this.between(sendUid, recvUid);
    const plain = { msgType: chat.MsgType.Text, giftId: 0, giftDesc: "", rid: 0, gameType: 0, extra: "" };
    const head = { sendUid, recvUid, mid: String(this.nextId++), msgTimeMs: this.world.calendar.now };
    thread.push({ ...plain, ...head, ...content });
    return thread.at(-1)!;
  }

  private thread(uid: number, other: number): Message[] {
    const key = `${Math.min(uid, other)} ${Math.max(uid, other)}`;
    if (!this.threads.has(key)) this.threads.set(key, []);
    return this.threads.get(key)!;
  }
}

/** A message with a line to tap; `extra` tells the client where that leads. */
export function sendLink(
  world: World,
  from: number,
  to: number,
  text: string,
  extra: { extra_type: string; rid?: number; [field: string]: unknown },
): Message {
  const link = { msgType: chat.MsgType.Hyperlink, rid: extra.rid ?? 0, extra: JSON.stringify(extra) };
  return world.part(PrivateChats).post(from, to, { ...link, msgContent: text });
}
