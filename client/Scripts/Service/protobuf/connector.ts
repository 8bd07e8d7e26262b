// Written by tools/protocol/generate.mjs from the .proto files beside it.

export enum CmdType {
  Undefined = 0,
  /** The account was banned. */
  CT_Forbidden = 1,
  /** The user was put offline. */
  CT_KickOut = 2,
  /** The player rose in the weekly ranking group. */
  CT_GroupRankUp = 3,
  /** The ranking group's week was settled. */
  CT_GroupBalance = 4,
  /** A reward was granted by an activity. */
  CT_GainReward = 5,
  /** The VIP level rose. */
  CT_VipUpgrade = 6,
}

export interface ReqBody {
  /** The signed-in user. */
  uid: number;
  /** The game or room that the connection currently serves. */
  rid: number;
  /** Comes back with the answer. */
  seq: number;
  /** The service that takes the request. */
  cmd: string;
  /** The full name of the expected answer, such as "kmatch.CreateTeamRsp". */
  action: string;
  body: Uint8Array;
}

/** The envelope of every answer and push the server sends. */
export interface RspBody {
  uid: number;
  rid: number;
  /** That of the request answered; a push is known by its dataType. */
  seq: number;
  cmd: string;
  /** The full name of the message in body. */
  action: string;
  body: Uint8Array;
  /** "rsp" for an answer, "push" for a push. */
  dataType: string;
  /** 200 on success, 500 on failure. */
  code: number;
  /** The failure text, shown to the user as a toast. */
  desc: string;
}

/** Binds the connection to its user. */
export interface BindUserReq {
  /** The user's login token. */
  secret: string;
}

export interface BindUserRsp {
  /** The server's clock in milliseconds. */
  serverTimeMs: number;
}

export interface HeartbeatReq {}

export interface HeartbeatRsp {
  /** The server's clock in milliseconds. */
  serverTimeMs: number;
}

export interface PushSendGift {
  fromUid: number;
  fromNick: string;
  toUid: number;
  toNick: string;
  giftId: number;
  num: number;
  /** Non-zero for a server-wide barrage, whose record is then the JSON text in extra. */
  broadcast: number;
  extra: string;
  /** Seconds to wait before the gift is shown. */
  delayAnimSec: number;
  /** Where it was sent. */
  scene: string;
}

export interface PushCommCmd {
  /** A CmdType. */
  cmdType: number;
  /** JSON whose form depends on the command. */
  pushData: string;
}
