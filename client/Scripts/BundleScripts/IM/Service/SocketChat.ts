import { systemEvents } from "engine";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { chat, group } from "client/Scripts/Service/protobuf";
import { ask } from "client/Scripts/ZozAdaptor/ask";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

/** The requests of private chats. */
export const SocketChat = {
  sendMsg: (param: chat.SendMsgReq) => ask(zozSocket, "chat.SendMsg", param),
  confirmMsg: (param: chat.ConfirmMsgReq) => ask(zozSocket, "chat.ConfirmMsg", param),
  /** The messages before `lastMid`, the newest first. */
  syncMsg: (param: chat.SyncMsgReq) => ask(zozSocket, "chat.SyncMsg", param),
  getUnReadMsgCount: () => ask(zozSocket, "chat.GetUnReadMsgCount", {}),
  clearUnReadMsgCount: (param: chat.ClearUnReadMsgCountReq) =>
    ask(zozSocket, "chat.ClearUnReadMsgCount", param),
  /** Invites a friend into the party room. */
  inviteFriend: (param: chat.SendRoomInviteReq) => ask(zozSocket, "chat.SendRoomInvite", param),
};

/** The requests of the clan's chat. */
export const SocketGroup = {
  sendMsg: (param: group.SendMsgReq) => ask(zozSocket, "group.SendMsg", param),

  /** The messages after `msgOffset`, the oldest first. */
  async syncGroup(param: group.SyncGroupReq): Promise<group.PushGroupMsg[]> {
    const { groupInfo } = (await ask(zozSocket, "group.SyncGroup", param)).body;
    if (groupInfo) systemEvents.emit(CustomMessage.IMGroupUpdate, groupInfo);
    return groupInfo?.msgList ?? [];
  },
};
