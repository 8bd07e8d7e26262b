import type { chat } from "client/Scripts/Service/protobuf";
import { readList, writeList } from "client/Scripts/Utils/listFiles";

const PAGE_SIZE = 10_000;
const INDEX_FILE = "/chat/user_page_index.json";

const fileOf = (uid: number, page: number) => `/chat/${uid}/${page}.json`;

/** A log of private messages in files, page by page. The chat page does not need it: it asks the server. */
class MessageLog {
  /** The partner of the last chat that was opened from a profile card; 0 before the first. */
  chatToUid = 0;
  /** By partner; pages count from 1. */
  private pages = new Map<number, number>();
  private readonly current = new Map<number, chat.ChatMsg[]>();

  getMsgPageIndex(uid: number): number {
    return this.pages.get(uid) ?? 0;
  }

  /** Page 0 is the current one. */
  getUserMsg(uid: number, page = 0): { messages: chat.ChatMsg[]; page: number } {
    page ||= this.getMsgPageIndex(uid);
    return { messages: page ? readList(fileOf(uid, page)) : [], page };
  }

  addUserMsg(uid: number, message: chat.ChatMsg): void {
    if (!this.getMsgPageIndex(uid)) this.incrMsgPageIndex(uid);
    let messages = this.current.get(uid) ?? this.getUserMsg(uid).messages;
    if (messages.length >= PAGE_SIZE) {
      this.incrMsgPageIndex(uid);
      messages = [];
    }
    messages.push(message);
    this.current.set(uid, messages);
    writeList(fileOf(uid, this.getMsgPageIndex(uid)), messages);
  }

  incrMsgPageIndex(uid: number): void {
    this.pages.set(uid, this.getMsgPageIndex(uid) + 1);
    this.current.delete(uid);
    this.saveMsgPageIndex();
  }

  loadMsgPageIndex(): void {
    this.pages = new Map(readList<[uid: number, page: number]>(INDEX_FILE));
  }

  saveMsgPageIndex(): void {
    writeList(INDEX_FILE, [...this.pages]);
  }
}

export const MsgStore = new MessageLog();
