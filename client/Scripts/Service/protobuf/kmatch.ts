// Written by tools/protocol/generate.mjs from the .proto files beside it.

export enum TeamState {
  TS_Undefined = 0,
  /** Gathered, not matching. */
  Default = 1,
  Matching = 2,
  Gaming = 3,
}

export enum UserState {
  Undefined = 0,
  Unready = 1,
  Ready = 2,
  UserGaming = 3,
}

export interface SyncTeamReq {
  tid: number;
}

export interface SyncTeamRsp {
  teamInfo: TeamInfo | null;
}

export interface CreateTeamReq {
  /** A GamePlayType (1 classic, 2 Duver Izu). */
  gameType: number;
  /** A MatchType. */
  matchType: number;
  /** A BetLevel, 0 for a room. */
  betLevel: number;
  /** Further members (the client sends none). */
  uidList: number[];
}

export interface CreateTeamRsp {
  teamInfo: TeamInfo | null;
}

export interface StartMatchReq {
  tid: number;
}

export interface StartMatchRsp {
  /** The expected wait in seconds. */
  expectTimeSec: number;
}

export interface CancelMatchReq {
  tid: number;
}

export interface CancelMatchRsp {}

export interface ExitTeamReq {
  tid: number;
}

export interface ExitTeamRsp {}

export interface ChangeTeamTypeReq {
  tid: number;
  matchType: number;
}

/** Seat numbers survive the switch, so a single room may hold seats such as 1, 2, 4, 5 and 6. */
export interface ChangeTeamTypeRsp {
  teamInfo: TeamInfo | null;
}

export interface JoinTeamReq {
  tid: number;
}

export interface JoinTeamRsp {
  teamInfo: TeamInfo | null;
}

export interface InviteFriendReq {
  tid: number;
  targetUid: number;
}

export interface InviteFriendRsp {}

export interface AcceptInviteReq {
  tid: number;
  fromUid: number;
  isAccept: boolean;
}

export interface AcceptInviteRsp {
  teamInfo: TeamInfo | null;
}

export interface SwitchSeatReq {
  tid: number;
  seatNum: number;
}

export interface SwitchSeatRsp {}

export interface AcceptSwitchReq {
  tid: number;
  fromUid: number;
  isAccept: boolean;
}

export interface AcceptSwitchRsp {}

export interface ReadyReq {
  tid: number;
  /** False cancels the ready state. */
  isReady: boolean;
}

export interface ReadyRsp {}

export interface StartGameReq {
  tid: number;
}

export interface StartGameRsp {}

export interface KickUserReq {
  tid: number;
  kickUid: number;
}

export interface KickUserRsp {}

/** A quick-chat line during a game or in a room. */
export interface SendMsgReq {
  tid: number;
  gameType: number;
  rid: number;
  msgContent: string;
  /** 1 to the team only, 2 to everybody in the room. */
  scene: number;
}

export interface SendMsgRsp {
  /** The text as the server accepted it. */
  msgContent: string;
}

export interface TeamInfo {
  tid: number;
  owner: number;
  gameType: number;
  matchType: number;
  betLevel: number;
  userArray: TeamUser[];
  /** A TeamState. */
  teamState: number;
}

export interface TeamUser {
  uid: number;
  seatNum: number;
  /** A UserState. */
  state: number;
}

export interface PushMatchSuccess {
  /** 1 classic, 2 Duver Izu. */
  gameType: number;
  rid: number;
}

export interface PushTeamDismiss {
  tid: number;
}

export interface PushTeamUpdate {
  teamInfo: TeamInfo | null;
}

export interface PushInviteFriend {
  teamInfo: TeamInfo | null;
  fromUid: number;
}

export interface PushAcceptInvite {
  acceptUid: number;
  isAccept: boolean;
}

export interface PushSwitchSeat {
  tid: number;
  fromUid: number;
}

export interface PushAcceptSwitch {
  acceptUid: number;
  isAccept: boolean;
}

export interface PushKickUser {
  teamInfo: TeamInfo | null;
  kickUid: number;
}

export interface PushStartGame {
  gameType: number;
  rid: number;
}

export interface PushSendMsg {
  tid: number;
  gameType: number;
  rid: number;
  msgContent: string;
  sendUid: number;
  sendNick: string;
  avatar: string;
  /** 1 team, 2 room. */
  scene: number;
}
