/*
 * Turns raw chat messages into rows that are ready to show. A batch comes in list order, its
 * distinct senders are collected, their bubbles and user infos are loaded together, and one row is
 * then built for each message. Private and clan messages take the same path and are told apart by
 * their shape.
 */
import type { MessageExtra } from "client/Scripts/Service/chatLinks";
import type { chat, group } from "client/Scripts/Service/protobuf";
import { backpackStore } from "client/Scripts/Store/BackpackStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { parseObject } from "client/Scripts/Utils/parseObject";
import type { BubbleCache, BubbleLook } from "./BubbleCache";

export type WireMessage = chat.ChatMsg | group.PushGroupMsg;

/** A message with all that its row needs. */
export interface ShownMessage {
  wire: WireMessage;
  extra: MessageExtra | null;
  showTime: boolean;
  chatBubbleConfig: BubbleLook;
}

/** A message shows its time after a silence of this length. */
const PAUSE_MS = 5 * 60_000;

/**
 * Tests that the field is present, not its value. `idOf` relies on the narrowing that TypeScript
 * infers from this test to reach `offset` or `mid`.
 */
export const isOfClan = (message: WireMessage) => "gid" in message;
export const extraOf = ({ extra }: WireMessage) => parseObject<MessageExtra>(extra);
export const idOf = (message: WireMessage) => (isOfClan(message) ? message.offset : message.mid);

/** `lastMsgTimeMs` is the time of the message above the first one. */
export async function enrichMsgs(
  messages: readonly WireMessage[],
  bubbles: BubbleCache,
  lastMsgTimeMs = 0,
): Promise<ShownMessage[]> {
  if (!messages.length) return [];
  const senders = [...new Set(messages.map(({ sendUid }) => sendUid))];
  const bubbleOf = async (uid: number) =>
    bubbles.getBubbleAssets((await backpackStore.getCurrentChatBubbleId(uid))[1]);
  // `looks` keeps the order of `senders`, so the `indexOf` below finds the right bubble. The user
  // infos are awaited but not used here, and a failure of either load rejects the whole batch.
  const [looks] = await Promise.all([Promise.all(senders.map(bubbleOf)), UserCache.getUserInfos(senders)]);
  // The first message has none before it and is measured against `lastMsgTimeMs`. A gap of exactly
  // 300000 ms shows no time, one of 300001 does.
  return messages.map((wire, index) => ({
    wire,
    extra: extraOf(wire),
    showTime: wire.msgTimeMs - (messages[index - 1]?.msgTimeMs ?? lastMsgTimeMs) > PAUSE_MS,
    chatBubbleConfig: looks[senders.indexOf(wire.sendUid)]!,
  }));
}
