// Written by tools/protocol/generate.mjs from the .proto files beside it.

export enum MsgType {
  MT_Undefined = 0,
  Text = 1,
  Gift = 2,
  Hyperlink = 3,
}

export interface SendMsgReq {
  recvUid: number;
  /** A MsgType. */
  msgType: number;
  msgContent: string;
}

export interface SendMsgRsp {
  /** The message id. */
  mid: string;
  /** The server time of the message. */
  msgTimeMs: number;
  /** The text as stored. */
  msgContent: string;
}

export interface ConfirmMsgReq {
  mid: string;
  content: string;
}

export interface ConfirmMsgRsp {}

export interface SyncMsgReq {
  recvUid: number;
  lastMid: string;
}

export interface SyncMsgRsp {
  msgArray: ChatMsg[];
}

export interface GetUnReadMsgCountReq {}

export interface GetUnReadMsgCountRsp {
  countArray: UnReadMsgCount[];
}

export interface UnReadMsgCount {
  targetUid: number;
  count: number;
  lastMsgType: number;
  lastContent: string;
  lastTimeMs: number;
}

export interface ClearUnReadMsgCountReq {
  targetUid: number;
}

export interface ClearUnReadMsgCountRsp {}

export interface ClearOfflineMsgReq {}

export interface ClearOfflineMsgRsp {}

export interface SendRoomInviteReq {
  targetUid: number;
  rid: number;
  gameType: number;
}

export interface SendRoomInviteRsp {}

export interface PushChatMsg {
  msgInfo: ChatMsg | null;
  unReadMsgCount: number;
}

export interface ChatMsg {
  sendUid: number;
  recvUid: number;
  mid: string;
  msgTimeMs: number;
  msgType: number;
  msgContent: string;
  giftId: number;
  /** The extra line of a gift message, such as the charm or coins gained. */
  giftDesc: string;
  rid: number;
  gameType: number;
  /** A JSON text of further data. */
  extra: string;
}
