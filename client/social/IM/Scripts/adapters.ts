import { CVSStore, peerOf } from "client/Scripts/BundleScripts/IM/ConversationStore";
import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import { SocketChat, SocketGroup } from "client/Scripts/BundleScripts/IM/Service/SocketChat";
import { chat, group } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { Util } from "client/Scripts/Utils/Util";
import { ZozEmitter, type PushHandlers } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** All that differs between a private chat and the clan's. */
export interface ChatAdapter<Message = chat.ChatMsg | group.PushGroupMsg> {
  readonly title: string;
  /** Rejects with the socket's refusal. The text then comes as a push, like any other. */
  send(text: string): Promise<void>;
  /** The oldest first: those before that message, or the newest. */
  syncMsg(before?: Message): Promise<Message[]>;
  /** Hands on the new messages of this chat. */
  pushes(hear: (message: Message) => void): PushHandlers;
  /** Called when the page has shown this new message. */
  shown(message: Message): void;
}

/** How much of a screen a message of each type fills. */
type Weights = Readonly<Record<number, number>>;
const { Text, Gift, Hyperlink } = chat.MsgType;
const PRIVATE_WEIGHTS: Weights = { [Text]: 0.1, [Gift]: 1 / 8, [Hyperlink]: 1 / 8 };
const CLAN_WEIGHTS: Weights = { [Text]: 0.1, [Gift]: 1 / 8, [group.GroupMsgType.UserEnter]: 0.04 };

const CLAN_PAGE = 30;
/** The number of stored messages that are asked for again when the clan's chat opens. */
const OVERLAP = 10;

/** A private chat. Its history comes from the server. */
export class PrivateAdapter implements ChatAdapter<chat.ChatMsg> {
  /** The newest message that the server knows to be read; empty in a chat without any. */
  private read: string | undefined;

  constructor(private readonly peer: number) {}

  get title(): string {
    return Util.strClamp(UserCache.getUserInfo(this.peer)?.nickname, 8);
  }

  /** The server does not push a text to its writer, so it is echoed here. */
  async send(msgContent: string): Promise<void> {
    const sent = { recvUid: this.peer, msgType: Text, msgContent };
    const answer = await SocketChat.sendMsg(sent);
    const plain = { giftId: 0, giftDesc: "", rid: 0, gameType: 0, extra: "" };
    const msgInfo = { ...plain, ...sent, ...answer.body, sendUid: Account.getUid() };
    ZozEmitter.emit("chat.PushChatMsg", {
      ...answer,
      action: "chat.PushChatMsg",
      body: { msgInfo, unReadMsgCount: 0 },
    });
  }

  async syncMsg(before?: chat.ChatMsg): Promise<chat.ChatMsg[]> {
    const { msgArray } = (await SocketChat.syncMsg({ recvUid: this.peer, lastMid: before?.mid ?? "" })).body;
    if (!before) this.clearUnread(msgArray[0]);
    return screenful(msgArray.toReversed(), PRIVATE_WEIGHTS);
  }

  pushes(hear: (message: chat.ChatMsg) => void): PushHandlers {
    return {
      "chat.PushChatMsg": ({ body: { msgInfo } }) => {
        if (msgInfo && peerOf(msgInfo) === this.peer) hear(msgInfo);
      },
    };
  }

  shown(message: chat.ChatMsg): void {
    this.clearUnread(message);
  }

  /** Without a message the conversation gets an empty row, but for the player's notes to himself. */
  private clearUnread(message?: chat.ChatMsg): void {
    const newest = message?.mid ?? "";
    if (newest === this.read) return;
    this.read = newest;
    SocketChat.clearUnReadMsgCount({ targetUid: this.peer }).catch((refusal: unknown) => {
      this.read = undefined;
      console.warn("The conversation stays unread on the server:", refusal);
    });
    if (message) CVSStore.addConversation(message, 0);
    else if (!Account.isSelf(this.peer)) CVSStore.updateConversation(this.peer, 0, Text, "", 0);
  }
}

/** The history is in the clan's file; the server only adds what is new. */
export class TeamAdapter implements ChatAdapter<group.PushGroupMsg> {
  constructor(private readonly gid: number) {}

  get title(): string {
    const clan = Account.getUserTeamInfo();
    return clan ? Util.strClamp(clan.name, 4) : `群聊${this.gid}`;
  }

  async send(msgContent: string): Promise<void> {
    await SocketGroup.sendMsg({ gid: this.gid, msgType: group.GroupMsgType.Text, msgContent });
  }

  async syncMsg(before?: group.PushGroupMsg): Promise<group.PushGroupMsg[]> {
    const { gid } = this;
    if (before) return GroupStore.getMsg(gid, before.offset, CLAN_PAGE);
    const msgOffset = GroupStore.getMsg(gid, 0, OVERLAP)[0]?.offset ?? 0;
    GroupStore.saveMsg(gid, await SocketGroup.syncGroup({ gid, msgOffset }));
    CVSStore.readGroup(gid);
    return screenful(GroupStore.getMsg(gid, 0, CLAN_PAGE), CLAN_WEIGHTS);
  }

  pushes(hear: (message: group.PushGroupMsg) => void): PushHandlers {
    return { "group.PushGroupMsg": ({ body }) => body.gid === this.gid && hear(body) };
  }

  /** What is stored counts as read. */
  shown(message: group.PushGroupMsg): void {
    GroupStore.saveMsg(this.gid, [message]);
  }
}

/** The last ones, as many as fill a screen. */
function screenful<Message extends { msgType: number }>(messages: Message[], weights: Weights): Message[] {
  let first = messages.length;
  for (let filled = 0; first > 0 && filled < 1;) filled += weights[messages[--first]!.msgType] ?? 0;
  return messages.slice(first);
}
