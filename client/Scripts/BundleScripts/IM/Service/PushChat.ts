import type { Result } from "client/Scripts/Service/http";
import type { chat, group } from "client/Scripts/Service/protobuf";
import { AppContext, SceneType } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { resultOf } from "client/Scripts/Utils/need";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { CVSStore } from "../ConversationStore";
import { SocketChat } from "./SocketChat";

type Owner = NonNullable<Parameters<typeof listenToPushes>[1]>;

/** Keeps the private conversations up to date. */
export const PushChat = {
  /** Listens for as long as `owner` lives. */
  register(owner: Owner): void {
    listenToPushes({ "chat.PushChatMsg": ({ body }) => PushChat.onPushChatMsg(body) }, owner);
  },

  onPushChatMsg({ msgInfo, unReadMsgCount }: chat.PushChatMsg): void {
    if (msgInfo) CVSStore.addConversation(msgInfo, unReadMsgCount);
  },

  /** Catches up with what came while nobody listened. Without an answer the counts stay as they are. */
  async getUnReadMsg(): Promise<Result> {
    const result = await resultOf(SocketChat.getUnReadMsgCount());
    if (result[0]) return result;
    const { countArray: unread } = result[1].body;
    for (const { targetUid, count, lastMsgType, lastContent, lastTimeMs } of unread)
      CVSStore.updateConversation(targetUid, count, lastMsgType, lastContent, lastTimeMs);
    CVSStore.readAllBut(unread.map(({ targetUid }) => targetUid));
    return result;
  },
};

/** What came while nobody listened, in private and in the clan. */
export async function refreshChats(): Promise<Result> {
  const [mine, clan] = await Promise.all([PushChat.getUnReadMsg(), CVSStore.refreshGroup()]);
  return mine[0] ? mine : clan;
}

/** Keeps the clan's conversation up to date. */
export const PushGroup = {
  register(owner: Owner): void {
    listenToPushes(
      {
        "group.PushGroupMsg": ({ body }) => PushGroup.onPushGroupMsg(body),
        "group.PushDismissGroup": PushGroup.onPushDismissGroup,
      },
      owner,
    );
  },

  onPushGroupMsg: (message: group.PushGroupMsg) => CVSStore.addGroupMessage(message),

  async onPushDismissGroup(): Promise<void> {
    if (AppContext.scene !== SceneType.IM) return;
    const notice = { title: "提示", desc: "战队已解散", confirmTxt: "确认", showCancel: false };
    const isRead = await uiManager.confirm({ ...notice, isMessage: true });
    // A game may have begun before.
    if (isRead && AppContext.scene === SceneType.IM) uiManager.backTo(UI.TabRoot);
  },
};
