import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { group } from "client/Scripts/Service/protobuf";
import { readList, SeldomWriter, writeList } from "client/Scripts/Utils/listFiles";

type Message = group.PushGroupMsg;

/** A file may leave out what is at its default. */
const DEFAULTS = {
  offset: 0,
  gid: 0,
  sendUid: 0,
  sendNick: "",
  msgType: 0,
  msgContent: "",
  giftId: 0,
  giftDesc: "",
};

let openGroupId = 0;

/** The chat that was read or written last, so that a new line costs no reading of its whole file. */
let held: { gid: number; messages: Partial<Message>[] } = { gid: 0, messages: [] };
const writer = new SeldomWriter(() => writeList(fileOf(held.gid), held.messages));

function messagesOf(gid: number): Partial<Message>[] {
  if (gid === held.gid) return held.messages;
  writer.flush();
  held = { gid, messages: readList<Message>(fileOf(gid)) };
  return held.messages;
}

const fileOf = (gid: number) => `/group/${gid}.json`;
const silentConfig = () => StorageUtil.getItem<Record<number, boolean>>(StorageType.ChatSilentConfig) ?? {};

/** What the player has read of each clan's chat, in a file for each clan. */
export const GroupStore = {
  /** The clan whose chat is open, 0 for none. */
  getCurGroupId: () => openGroupId,
  setCurGroupId: (gid: number) => void (openGroupId = gid),

  /** So many messages before the one with that offset, the oldest first; with offset 0 the last ones. */
  getMsg(gid: number, offset: number, count: number): Message[] {
    const stored = messagesOf(gid);
    const end = offset ? stored.findIndex((message) => message.offset === offset) : stored.length;
    return stored.slice(Math.max(0, end - count), Math.max(0, end)).map(restore);
  },

  getLastReadMsg(gid: number): Message | undefined {
    return GroupStore.getMsg(gid, 0, 1)[0];
  },

  /** A push may have come, and been stored, before those that a lost connection had kept back. */
  saveMsg(gid: number, messages: readonly Message[]): void {
    const stored = messagesOf(gid);
    const known = new Set(stored.map(({ offset }) => offset));
    const fresh = messages.filter(({ offset }) => !known.has(offset));
    if (!fresh.length) return;
    held.messages = [...stored, ...fresh].toSorted((a, b) => a.offset! - b.offset!);
    writer.soon();
  },

  isSilent: (gid: number) => !!silentConfig()[gid],

  setSilent(gid: number, isSilent: boolean): void {
    StorageUtil.setItem(StorageType.ChatSilentConfig, { ...silentConfig(), [gid]: isSilent });
  },
};

/** A file may also hold the time as a text, and `extra` parsed. */
function restore(stored: Partial<Message>): Message {
  const extra: unknown = stored.extra ?? "";
  const msgTimeMs = Number(stored.msgTimeMs ?? 0);
  return {
    ...DEFAULTS,
    ...stored,
    msgTimeMs,
    extra: typeof extra === "string" ? extra : JSON.stringify(extra),
  };
}
