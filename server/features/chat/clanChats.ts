import { group } from "client/Scripts/Service/protobuf";
import type { Clan } from "server/features/clans/clan";
import { HOME_BOTS, HOME_CLAN } from "server/features/clans/seed";
import type { World } from "server/world";
import { CLAN_TALK } from "./lines";

type Message = group.PushGroupMsg;
type Content = Pick<Message, "msgContent"> & Partial<Message>;

const MOST_AT_ONCE = 100;
const MINUTE_MS = 60_000;

/** What the members of each clan have written. */
export class ClanChats {
  private readonly logs = new Map<number, Message[]>();
  private readonly firstOffset: number;

  constructor(private readonly world: World) {
    // Clients keep their history across a restart, and store only what has a higher offset.
    this.firstOffset = world.calendar.realSeconds;
    this.logs.set(
      HOME_CLAN,
      CLAN_TALK.map((line, index) => this.earlier(line, index)),
    );
  }

  /** Tells every member, the writer too. */
  post(clan: Clan, from: number, content: Content): void {
    const log = this.logOf(clan);
    const message = this.message(clan.tid, from, { ...content, offset: this.firstOffset + log.length });
    log.push(message);
    for (const uid of clan.members.keys()) this.world.push(uid, "group.PushGroupMsg", message);
  }

  /** The oldest first. */
  after(clan: Clan, offset: number): Message[] {
    return this.logOf(clan)
      .filter((message) => message.offset > offset)
      .slice(-MOST_AT_ONCE);
  }

  private logOf({ tid }: Clan): Message[] {
    if (!this.logs.has(tid)) this.logs.set(tid, []);
    return this.logs.get(tid)!;
  }

  /** These have the same offsets in every run, so that a client stores them once. They come in bursts of eight. */
  private earlier(msgContent: string, index: number): Message {
    const later = CLAN_TALK.length - 1 - index;
    const msgTimeMs = this.world.calendar.now - (25 + later + Math.floor(later / 8) * 600) * MINUTE_MS;
    const from = HOME_BOTS[(index * 4) % HOME_BOTS.length]!;
    return this.message(HOME_CLAN, from, { msgContent, msgTimeMs, offset: index + 1 });
  }

  private message(gid: number, sendUid: number, content: Content & { offset: number }): Message {
    const { players, calendar } = this.world;
    const plain = { msgType: group.GroupMsgType.Text, giftId: 0, giftDesc: "", extra: "" };
    return {
      ...plain,
      gid,
      sendUid,
      sendNick: players.get(sendUid).nickname,
      msgTimeMs: calendar.now,
      ...content,
    };
  }
}
