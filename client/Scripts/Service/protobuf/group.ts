// Written by tools/protocol/generate.mjs from the .proto files beside it.

export enum GroupMsgType {
  GM_Undefined = 0,
  Text = 1,
  Gift = 2,
  /** A system line, such as a member entering. */
  UserEnter = 3,
}

export interface GroupInfo {
  gid: number;
  owner: number;
  groupName: string;
  userCount: number;
  /** Those after the requested offset. */
  msgList: PushGroupMsg[];
}

export interface SyncGroupReq {
  gid: number;
  msgOffset: number;
}

export interface SyncGroupRsp {
  groupInfo: GroupInfo | null;
}

export interface SendMsgReq {
  gid: number;
  /** A GroupMsgType. */
  msgType: number;
  msgContent: string;
}

export interface SendMsgRsp {
  /** The text as stored. */
  msgContent: string;
}

/** Group gid changed and should be synced. */
export interface PushSyncGroup {
  gid: number;
}

export interface PushDismissGroup {
  gid: number;
}

export interface PushGroupMsg {
  /** Its position in the group's message sequence, by which messages are synced in order. */
  offset: number;
  gid: number;
  sendUid: number;
  /** The sender's nickname, sent along so that the text can be shown at once. */
  sendNick: string;
  msgTimeMs: number;
  msgType: number;
  msgContent: string;
  giftId: number;
  giftDesc: string;
  /** A JSON text. */
  extra: string;
}
