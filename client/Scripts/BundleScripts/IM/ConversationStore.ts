import { systemEvents } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Result } from "client/Scripts/Service/http";
import type { MailRecord } from "client/Scripts/Service/mail";
import { chat, type group } from "client/Scripts/Service/protobuf";
import { serverNow } from "client/Scripts/Service/serverTime";
import { Account } from "client/Scripts/Store/Account";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { resultOf } from "client/Scripts/Utils/need";
import { readList, SeldomWriter, writeList } from "client/Scripts/Utils/listFiles";
import { GroupStore } from "./GroupStore";
import { SocketGroup } from "./Service/SocketChat";

export enum CSVType {
  System = 1,
  Chat = 2,
  Group = 3,
}

/** A row of the message tab, with its latest message. */
export interface Conversation {
  cType: CSVType;
  /** The partner, the clan, or 0 for the mailbox. */
  uid: number;
  msgType: number;
  content: string;
  /** 0 for none. */
  timeMs: number;
  unReadNum: number;
  /** These two are the clan's only. */
  sendNick?: string;
  silent?: boolean;
}

/** The time of a clan in which nothing has been said: it sorts first. */
const NO_MESSAGE_YET = Number.MAX_SAFE_INTEGER;

/** The mailbox, the private chats and the clan's chat. Every change is saved, and told to list and red dot. */
export class ConversationStore {
  private stored: Conversation[] | null = null;
  private groupCvsInfo: Conversation | null = null;
  private readonly groupAnswer = new Latest({ valid: true });
  private readonly writer = new SeldomWriter(() => writeList(filePath(), this.cvsArray));

  /** The newest first, as known now. */
  get conversations(): Conversation[] {
    const all = this.groupCvsInfo ? [...this.cvsArray, this.groupCvsInfo] : this.cvsArray;
    return all.toSorted((a, b) => b.timeMs - a.timeMs);
  }

  /** The unread messages of all conversations that are not muted. It asks no server. */
  getReddotCount(): number {
    return this.conversations.reduce((sum, { silent, unReadNum }) => sum + (silent ? 0 : unReadNum), 0);
  }

  /** Asks for the player's clan and its new messages. Without an answer its row stays as it was. */
  async refreshGroup(): Promise<Result> {
    const answer = await this.groupAnswer.of(fetchGroupRow());
    if (answer === GONE) return [null, null];
    const [error, row] = answer;
    if (error) return [error, null];
    this.groupCvsInfo = row;
    this.tell();
    return [null, row];
  }

  addGroupMessage({ gid, sendUid, sendNick, msgContent, msgTimeMs }: group.PushGroupMsg): void {
    const row = this.groupCvsInfo;
    if (row?.uid !== gid) return void this.refreshGroup();
    const isRead = sendUid === Account.getUid() || GroupStore.getCurGroupId() === gid;
    const unReadNum = isRead ? 0 : row.unReadNum + 1;
    Object.assign(row, { sendNick, content: msgContent, timeMs: msgTimeMs, unReadNum });
    this.tell();
  }

  /** The player has its chat before his eyes. */
  readGroup(gid: number): void {
    if (this.groupCvsInfo?.uid !== gid || !this.groupCvsInfo.unReadNum) return;
    this.groupCvsInfo.unReadNum = 0;
    this.tell();
  }

  // ---- private chats

  addConversation(message: chat.ChatMsg, count = 0): void {
    this.updateConversation(peerOf(message), count, message.msgType, message.msgContent, message.msgTimeMs);
  }

  updateConversation(uid: number, unReadNum: number, msgType: number, content: string, timeMs: number): void {
    const latest = { unReadNum, msgType, content, timeMs };
    const row = this.cvsArray.find((other) => isChatWith(uid, other));
    if (row) Object.assign(row, latest);
    else this.cvsArray.push({ cType: CSVType.Chat, uid, ...latest });
    this.changed();
  }

  /** The player may have read the others on another device. */
  readAllBut(unread: readonly number[]): void {
    const isRead = ({ cType, uid, unReadNum }: Conversation) =>
      cType === CSVType.Chat && unReadNum > 0 && !unread.includes(uid);
    const read = this.cvsArray.filter(isRead);
    for (const row of read) row.unReadNum = 0;
    if (read.length) this.changed();
  }

  delConversation(uid: number): void {
    this.stored = this.cvsArray.filter((row) => !isChatWith(uid, row));
    this.changed();
  }

  // ---- the mailbox

  /** Where there are more than before, the title of the newest is asked for unless it is given. */
  updateMailUnReadNum(unReadNum: number, title?: string): void {
    const isNew = unReadNum > this.mailbox.unReadNum;
    this.updateMailbox(title === undefined ? { unReadNum } : { unReadNum, content: title });
    if (isNew && title === undefined) void this.reqUpdateMailContent();
  }

  async reqUpdateMailContent(): Promise<Result> {
    const result = await Api.getMailList(0, 1);
    if (!result[0]) this.updateMailContent(result[1].mail_list ?? []);
    return result;
  }

  updateMailContent([newest]: readonly Pick<MailRecord, "title" | "create_time">[]): void {
    if (newest) this.updateMailbox({ content: newest.title, timeMs: newest.create_time * 1000 });
    else this.updateMailbox({ content: " ", timeMs: 0, unReadNum: 0 });
  }

  clearMail(): void {
    this.updateMailbox({ content: "", timeMs: 0, unReadNum: 0 });
  }

  private updateMailbox(changes: Partial<Conversation>): void {
    Object.assign(this.mailbox, changes);
    this.changed();
  }

  private get mailbox(): Conversation {
    return this.cvsArray.find(({ cType }) => cType === CSVType.System)!;
  }

  // ---- the file

  /** A burst of changes is written once a second. */
  saveToFile(force = false): void {
    if (force) this.writer.now();
    else this.writer.soon();
  }

  /** All but the clan's row, which is never taken from the file. */
  private get cvsArray(): Conversation[] {
    if (this.stored) return this.stored;
    const rows = readList<Conversation>(filePath()).filter(({ cType }) => cType !== CSVType.Group);
    for (const row of rows) row.timeMs = Number(row.timeMs) || 0;
    if (!rows.some(({ cType }) => cType === CSVType.System)) {
      const empty = { msgType: chat.MsgType.Text, content: "", timeMs: serverNow(), unReadNum: 0 };
      rows.unshift({ cType: CSVType.System, uid: 0, ...empty });
    }
    return (this.stored = rows);
  }

  private changed(): void {
    this.saveToFile();
    this.tell();
  }

  private tell(): void {
    Emitter.fire(CustomMessage.UpdateTabFriendRedPoint);
    systemEvents.emit(CustomMessage.IMPushNewMsg);
  }
}

export const CVSStore = new ConversationStore();

/** The player's partner in the conversation that this message belongs to. */
export function peerOf({ sendUid, recvUid }: chat.ChatMsg): number {
  return sendUid === Account.getUid() ? recvUid : sendUid;
}

const filePath = () => `/chat${Account.getUid()}/conversation.json`;

/** A clan may have the same number as a player. */
const isChatWith = (uid: number, row: Conversation) => row.cType === CSVType.Chat && row.uid === uid;

/** What the chat page has not shown and stored yet is unread. Null without a clan. */
async function fetchGroupRow(): Promise<Result<Conversation | null>> {
  const [error] = await Account.updateUserTeamInfo();
  if (error) return [error, null];
  const gid = Account.getUserTeamInfo()?.tid;
  if (!gid) return [null, null];
  const lastRead = GroupStore.getLastReadMsg(gid);
  const [refusal, missed] = await resultOf(SocketGroup.syncGroup({ gid, msgOffset: lastRead?.offset ?? 0 }));
  if (refusal) return [refusal, null];
  // The open chat may have shown some of them meanwhile.
  const readUpTo = GroupStore.getLastReadMsg(gid)?.offset ?? 0;
  const unread = missed.filter(({ offset }) => offset > readUpTo);
  const { msgContent = "", sendNick = "", msgTimeMs = NO_MESSAGE_YET } = missed.at(-1) ?? lastRead ?? {};
  const row = {
    cType: CSVType.Group,
    uid: gid,
    msgType: chat.MsgType.Text,
    content: msgContent,
    sendNick,
    timeMs: msgTimeMs,
    unReadNum: unread.length,
    silent: GroupStore.isSilent(gid),
  };
  return [null, row];
}
