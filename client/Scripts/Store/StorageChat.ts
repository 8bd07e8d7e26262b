/*
 * Keeps private messages in memory by pair of players and copies them to JSON files. An added
 * message updates its conversation, joins that pair's list and is announced by two events. The
 * pair's id ties the parts together: it finds the conversation, keys the map of messages and names
 * their file. Adding sets a dirty flag, without which the save at hiding the app does nothing.
 */
import { Events } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { chat } from "client/Scripts/Service/protobuf";
import { readList, writeList } from "client/Scripts/Utils/listFiles";

type Message = Pick<chat.ChatMsg, "sendUid" | "recvUid" | "msgTimeMs"> & Partial<chat.ChatMsg>;
type ConversationId = `${number}_${number}`;

interface ConversationRecord {
  id: ConversationId;
  userUids: [number, number];
  latestMessage: Message;
  /** Milliseconds since the epoch. */
  updatedAt: number;
}

export class Conversation implements ConversationRecord {
  readonly id: ConversationId;
  readonly userUids: [number, number];
  latestMessage: Message;
  updatedAt: number;

  constructor(record: ConversationRecord) {
    this.id = record.id;
    this.userUids = record.userUids;
    this.latestMessage = record.latestMessage;
    this.updatedAt = record.updatedAt;
  }

  getMessages(offset?: number, count?: number): Message[] {
    return StorageChat.getMessages(this.id, offset, count);
  }

  toString(): string {
    return JSON.stringify(this);
  }
}

interface ChatEvents {
  [id: ConversationId]: [message: Message];
  "new-message": [{ conversationId: ConversationId; message: Message }];
}

const CONVERSATIONS_FILE = "/conversations.json";
const messagesFile = (id: ConversationId) => `/messages${id}.json`;

/** Whole private conversations on the device, written when the app goes to the background. No screen uses it. */
class LocalConversations extends Events<ChatEvents> {
  /** The newest first. */
  private conversations: Conversation[] = [];
  private messages = new Map<ConversationId, Message[]>();
  private isDirty = false;

  /** The id is the same whichever uid comes first. */
  getConversationId(uid: number, other: number): ConversationId {
    // Sorted as text, not as numbers: 20 and 100 give "100_20". Message files are named by this
    // id, so another order would no longer find them.
    return [String(uid), String(other)].toSorted().join("_") as ConversationId;
  }

  getConversation(id: ConversationId): Conversation | undefined {
    return this.conversations.find((conversation) => conversation.id === id);
  }

  getConversationList(): readonly Conversation[] {
    return this.conversations;
  }

  /** The newest first. */
  getMessages(id: ConversationId, offset = 0, count = 20): Message[] {
    const messages = this.messages.get(id) ?? [];
    return messages.toSorted((a, b) => b.msgTimeMs - a.msgTimeMs).slice(offset, offset + count);
  }

  addMessage(message: Message): void {
    const { sendUid, recvUid, msgTimeMs } = message;
    const id = this.getConversationId(sendUid, recvUid);
    // The event named by the id is emitted before the message is stored, "new-message" after it is
    // stored and the list is sorted.
    this.emit(id, message);
    const [known, latest] = [this.getConversation(id), { latestMessage: message, updatedAt: msgTimeMs }];
    // A known conversation is changed in place and keeps its uids in the order of its first
    // message, sender first.
    if (known) Object.assign(known, latest);
    else this.conversations.push(new Conversation({ id, userUids: [sendUid, recvUid], ...latest }));
    this.messages.set(id, [...(this.messages.get(id) ?? []), message]);
    this.conversations.sort((a, b) => b.updatedAt - a.updatedAt);
    this.isDirty = true;
    this.emit("new-message", { conversationId: id, message });
  }

  loadFromStorage(): void {
    // Rows are plain JSON objects, so each is wrapped again to regain its methods. Both
    // assignments replace what is in memory, including messages not yet written.
    this.conversations = readList<ConversationRecord>(CONVERSATIONS_FILE).map((row) => new Conversation(row));
    this.messages = new Map(this.conversations.map(({ id }) => [id, readList(messagesFile(id))]));
  }

  /** What could not be written is tried again the next time. */
  persistToStorage(): void {
    if (!this.isDirty) return;
    // The list goes first, then one file for each conversation, and the first failure stops the
    // rest. The flag then stays set, so the next call writes all of them again.
    const isWritten =
      writeList(CONVERSATIONS_FILE, this.conversations) &&
      [...this.messages].every(([id, messages]) => writeList(messagesFile(id), messages));
    if (isWritten) this.isDirty = false;
    else console.error("Persist to storage error:", CONVERSATIONS_FILE);
  }
}

export const StorageChat = new LocalConversations();
platform.onHide(() => StorageChat.persistToStorage());
