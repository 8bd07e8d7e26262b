import { systemEvents } from "engine";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { chat, group, MessageName, Messages } from "client/Scripts/Service/protobuf";
import type { SocketAnswer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

type Stem = { [Name in MessageName]: Name extends `${infer S}Req` ? S : never }[MessageName];
type Answer<S extends Stem> = SocketAnswer<`${S}Rsp` & MessageName>;

/** Both services are named after their package. */
function ask<S extends Stem>(stem: S, param: Messages[`${S}Req` & MessageName]): Promise<Answer<S>> {
  const [typeUrl, action] = [`${stem}Req`, `${stem}Rsp`] as [MessageName, MessageName];
  return zozSocket.send({
    cmd: stem.startsWith("chat.") ? "chat" : "group",
    typeUrl,
    action,
    param,
  }) as Promise<Answer<S>>;
}

/** The requests of private chats. */
export const SocketChat = {
  sendMsg: (param: chat.SendMsgReq) => ask("chat.SendMsg", param),
  confirmMsg: (param: chat.ConfirmMsgReq) => ask("chat.ConfirmMsg", param),
  /** The messages before `lastMid`, the newest first. */
  syncMsg: (param: chat.SyncMsgReq) => ask("chat.SyncMsg", param),
  getUnReadMsgCount: () => ask("chat.GetUnReadMsgCount", {}),
  clearUnReadMsgCount: (param: chat.ClearUnReadMsgCountReq) => ask("chat.ClearUnReadMsgCount", param),
  /** Invites a friend into the party room. */
  inviteFriend: (param: chat.SendRoomInviteReq) => ask("chat.SendRoomInvite", param),
};

/** The requests of the clan's chat. */
export const SocketGroup = {
  sendMsg: (param: group.SendMsgReq) => ask("group.SendMsg", param),

  /** The messages after `msgOffset`, the oldest first. */
  async syncGroup(param: group.SyncGroupReq): Promise<group.PushGroupMsg[]> {
    const { groupInfo } = (await ask("group.SyncGroup", param)).body;
    if (groupInfo) systemEvents.emit(CustomMessage.IMGroupUpdate, groupInfo);
    return groupInfo?.msgList ?? [];
  },
};
