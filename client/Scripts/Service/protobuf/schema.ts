// Written by tools/protocol/generate.mjs from the .proto files beside it.

import type * as cgame from "./cgame";
import type * as chat from "./chat";
import type * as connector from "./connector";
import type * as group from "./group";
import type * as kmatch from "./kmatch";
import type * as tmproom from "./tmproom";

/** The messages by their full names. */
export interface Messages {
  "cgame.GameActionReq": cgame.GameActionReq;
  "cgame.GameActionRsp": cgame.GameActionRsp;
  "cgame.PushGameAction": cgame.PushGameAction;
  "chat.SendMsgReq": chat.SendMsgReq;
  "chat.SendMsgRsp": chat.SendMsgRsp;
  "chat.ConfirmMsgReq": chat.ConfirmMsgReq;
  "chat.ConfirmMsgRsp": chat.ConfirmMsgRsp;
  "chat.SyncMsgReq": chat.SyncMsgReq;
  "chat.SyncMsgRsp": chat.SyncMsgRsp;
  "chat.GetUnReadMsgCountReq": chat.GetUnReadMsgCountReq;
  "chat.GetUnReadMsgCountRsp": chat.GetUnReadMsgCountRsp;
  "chat.UnReadMsgCount": chat.UnReadMsgCount;
  "chat.ClearUnReadMsgCountReq": chat.ClearUnReadMsgCountReq;
  "chat.ClearUnReadMsgCountRsp": chat.ClearUnReadMsgCountRsp;
  "chat.ClearOfflineMsgReq": chat.ClearOfflineMsgReq;
  "chat.ClearOfflineMsgRsp": chat.ClearOfflineMsgRsp;
  "chat.SendRoomInviteReq": chat.SendRoomInviteReq;
  "chat.SendRoomInviteRsp": chat.SendRoomInviteRsp;
  "chat.PushChatMsg": chat.PushChatMsg;
  "chat.ChatMsg": chat.ChatMsg;
  "connector.ReqBody": connector.ReqBody;
  "connector.RspBody": connector.RspBody;
  "connector.BindUserReq": connector.BindUserReq;
  "connector.BindUserRsp": connector.BindUserRsp;
  "connector.HeartbeatReq": connector.HeartbeatReq;
  "connector.HeartbeatRsp": connector.HeartbeatRsp;
  "connector.PushSendGift": connector.PushSendGift;
  "connector.PushCommCmd": connector.PushCommCmd;
  "group.GroupInfo": group.GroupInfo;
  "group.SyncGroupReq": group.SyncGroupReq;
  "group.SyncGroupRsp": group.SyncGroupRsp;
  "group.SendMsgReq": group.SendMsgReq;
  "group.SendMsgRsp": group.SendMsgRsp;
  "group.PushSyncGroup": group.PushSyncGroup;
  "group.PushDismissGroup": group.PushDismissGroup;
  "group.PushGroupMsg": group.PushGroupMsg;
  "kmatch.SyncTeamReq": kmatch.SyncTeamReq;
  "kmatch.SyncTeamRsp": kmatch.SyncTeamRsp;
  "kmatch.CreateTeamReq": kmatch.CreateTeamReq;
  "kmatch.CreateTeamRsp": kmatch.CreateTeamRsp;
  "kmatch.StartMatchReq": kmatch.StartMatchReq;
  "kmatch.StartMatchRsp": kmatch.StartMatchRsp;
  "kmatch.CancelMatchReq": kmatch.CancelMatchReq;
  "kmatch.CancelMatchRsp": kmatch.CancelMatchRsp;
  "kmatch.ExitTeamReq": kmatch.ExitTeamReq;
  "kmatch.ExitTeamRsp": kmatch.ExitTeamRsp;
  "kmatch.ChangeTeamTypeReq": kmatch.ChangeTeamTypeReq;
  "kmatch.ChangeTeamTypeRsp": kmatch.ChangeTeamTypeRsp;
  "kmatch.JoinTeamReq": kmatch.JoinTeamReq;
  "kmatch.JoinTeamRsp": kmatch.JoinTeamRsp;
  "kmatch.InviteFriendReq": kmatch.InviteFriendReq;
  "kmatch.InviteFriendRsp": kmatch.InviteFriendRsp;
  "kmatch.AcceptInviteReq": kmatch.AcceptInviteReq;
  "kmatch.AcceptInviteRsp": kmatch.AcceptInviteRsp;
  "kmatch.SwitchSeatReq": kmatch.SwitchSeatReq;
  "kmatch.SwitchSeatRsp": kmatch.SwitchSeatRsp;
  "kmatch.AcceptSwitchReq": kmatch.AcceptSwitchReq;
  "kmatch.AcceptSwitchRsp": kmatch.AcceptSwitchRsp;
  "kmatch.ReadyReq": kmatch.ReadyReq;
  "kmatch.ReadyRsp": kmatch.ReadyRsp;
  "kmatch.StartGameReq": kmatch.StartGameReq;
  "kmatch.StartGameRsp": kmatch.StartGameRsp;
  "kmatch.KickUserReq": kmatch.KickUserReq;
  "kmatch.KickUserRsp": kmatch.KickUserRsp;
  "kmatch.SendMsgReq": kmatch.SendMsgReq;
  "kmatch.SendMsgRsp": kmatch.SendMsgRsp;
  "kmatch.TeamInfo": kmatch.TeamInfo;
  "kmatch.TeamUser": kmatch.TeamUser;
  "kmatch.PushMatchSuccess": kmatch.PushMatchSuccess;
  "kmatch.PushTeamDismiss": kmatch.PushTeamDismiss;
  "kmatch.PushTeamUpdate": kmatch.PushTeamUpdate;
  "kmatch.PushInviteFriend": kmatch.PushInviteFriend;
  "kmatch.PushAcceptInvite": kmatch.PushAcceptInvite;
  "kmatch.PushSwitchSeat": kmatch.PushSwitchSeat;
  "kmatch.PushAcceptSwitch": kmatch.PushAcceptSwitch;
  "kmatch.PushKickUser": kmatch.PushKickUser;
  "kmatch.PushStartGame": kmatch.PushStartGame;
  "kmatch.PushSendMsg": kmatch.PushSendMsg;
  "tmproom.RodUroInfo": tmproom.RodUroInfo;
  "tmproom.RodUroGamer": tmproom.RodUroGamer;
  "tmproom.RodUroCardInfo": tmproom.RodUroCardInfo;
  "tmproom.LCSyncGameInfoReq": tmproom.LCSyncGameInfoReq;
  "tmproom.LCSyncGameInfoRsp": tmproom.LCSyncGameInfoRsp;
  "tmproom.LCSyncSelfCardReq": tmproom.LCSyncSelfCardReq;
  "tmproom.LCSyncSelfCardRsp": tmproom.LCSyncSelfCardRsp;
  "tmproom.LCPlayCardReq": tmproom.LCPlayCardReq;
  "tmproom.LCPlayCardRsp": tmproom.LCPlayCardRsp;
  "tmproom.LCQueryReq": tmproom.LCQueryReq;
  "tmproom.LCQueryRsp": tmproom.LCQueryRsp;
  "tmproom.LCTriggerZadoReq": tmproom.LCTriggerZadoReq;
  "tmproom.LCTriggerZadoRsp": tmproom.LCTriggerZadoRsp;
  "tmproom.PushLCSyncGame": tmproom.PushLCSyncGame;
  "tmproom.PushLCGameExtraUpdate": tmproom.PushLCGameExtraUpdate;
  "tmproom.PushLCGameStart": tmproom.PushLCGameStart;
  "tmproom.PushLCStateChange": tmproom.PushLCStateChange;
  "tmproom.PushLCNextGamer": tmproom.PushLCNextGamer;
  "tmproom.PushLCPlayCard": tmproom.PushLCPlayCard;
  "tmproom.PushLCQuery": tmproom.PushLCQuery;
  "tmproom.PushLCTriggerZado": tmproom.PushLCTriggerZado;
  "tmproom.PushLCGameOver": tmproom.PushLCGameOver;
  "tmproom.LCRankItem": tmproom.LCRankItem;
  "tmproom.MusicWidgetInfo": tmproom.MusicWidgetInfo;
  "tmproom.SongInfo": tmproom.SongInfo;
  "tmproom.SyncMusicReq": tmproom.SyncMusicReq;
  "tmproom.SyncMusicRsp": tmproom.SyncMusicRsp;
  "tmproom.ChangePlayModeReq": tmproom.ChangePlayModeReq;
  "tmproom.ChangePlayModeRsp": tmproom.ChangePlayModeRsp;
  "tmproom.GetRecSongReq": tmproom.GetRecSongReq;
  "tmproom.GetRecSongRsp": tmproom.GetRecSongRsp;
  "tmproom.SearchSongReq": tmproom.SearchSongReq;
  "tmproom.SearchSongRsp": tmproom.SearchSongRsp;
  "tmproom.ChooseSongReq": tmproom.ChooseSongReq;
  "tmproom.ChooseSongRsp": tmproom.ChooseSongRsp;
  "tmproom.NextSongReq": tmproom.NextSongReq;
  "tmproom.NextSongRsp": tmproom.NextSongRsp;
  "tmproom.RemoveSongReq": tmproom.RemoveSongReq;
  "tmproom.RemoveSongRsp": tmproom.RemoveSongRsp;
  "tmproom.PauseSongReq": tmproom.PauseSongReq;
  "tmproom.PauseSongRsp": tmproom.PauseSongRsp;
  "tmproom.MoveToTopReq": tmproom.MoveToTopReq;
  "tmproom.MoveToTopRsp": tmproom.MoveToTopRsp;
  "tmproom.ChangeVolumeReq": tmproom.ChangeVolumeReq;
  "tmproom.ChangeVolumeRsp": tmproom.ChangeVolumeRsp;
  "tmproom.DoFavoriteSongReq": tmproom.DoFavoriteSongReq;
  "tmproom.DoFavoriteSongRsp": tmproom.DoFavoriteSongRsp;
  "tmproom.GetFavoriteSongReq": tmproom.GetFavoriteSongReq;
  "tmproom.GetFavoriteSongRsp": tmproom.GetFavoriteSongRsp;
  "tmproom.PushSyncMusic": tmproom.PushSyncMusic;
  "tmproom.PushChangeMode": tmproom.PushChangeMode;
  "tmproom.PushChooseSong": tmproom.PushChooseSong;
  "tmproom.PushNextSong": tmproom.PushNextSong;
  "tmproom.PushRemoveSong": tmproom.PushRemoveSong;
  "tmproom.PushPauseSong": tmproom.PushPauseSong;
  "tmproom.PushMoveToTop": tmproom.PushMoveToTop;
  "tmproom.PushChangeVolume": tmproom.PushChangeVolume;
  "tmproom.SeatInfo": tmproom.SeatInfo;
  "tmproom.SitReq": tmproom.SitReq;
  "tmproom.SitRsp": tmproom.SitRsp;
  "tmproom.UnSitReq": tmproom.UnSitReq;
  "tmproom.UnSitRsp": tmproom.UnSitRsp;
  "tmproom.ForceUnSitReq": tmproom.ForceUnSitReq;
  "tmproom.ForceUnSitRsp": tmproom.ForceUnSitRsp;
  "tmproom.ForbidSeatReq": tmproom.ForbidSeatReq;
  "tmproom.ForbidSeatRsp": tmproom.ForbidSeatRsp;
  "tmproom.ForbidSpeakReq": tmproom.ForbidSpeakReq;
  "tmproom.ForbidSpeakRsp": tmproom.ForbidSpeakRsp;
  "tmproom.SwitchSeatReq": tmproom.SwitchSeatReq;
  "tmproom.SwitchSeatRsp": tmproom.SwitchSeatRsp;
  "tmproom.AcceptSwitchReq": tmproom.AcceptSwitchReq;
  "tmproom.AcceptSwitchRsp": tmproom.AcceptSwitchRsp;
  "tmproom.RoomInfo": tmproom.RoomInfo;
  "tmproom.CreateRoomReq": tmproom.CreateRoomReq;
  "tmproom.CreateRoomRsp": tmproom.CreateRoomRsp;
  "tmproom.RandRoomNameReq": tmproom.RandRoomNameReq;
  "tmproom.RandRoomNameRsp": tmproom.RandRoomNameRsp;
  "tmproom.SyncRoomReq": tmproom.SyncRoomReq;
  "tmproom.SyncRoomRsp": tmproom.SyncRoomRsp;
  "tmproom.GetRoomListReq": tmproom.GetRoomListReq;
  "tmproom.GetRoomListRsp": tmproom.GetRoomListRsp;
  "tmproom.RoomListItem": tmproom.RoomListItem;
  "tmproom.EnterRoomReq": tmproom.EnterRoomReq;
  "tmproom.EnterRoomRsp": tmproom.EnterRoomRsp;
  "tmproom.ExitRoomReq": tmproom.ExitRoomReq;
  "tmproom.ExitRoomRsp": tmproom.ExitRoomRsp;
  "tmproom.KickUserReq": tmproom.KickUserReq;
  "tmproom.KickUserRsp": tmproom.KickUserRsp;
  "tmproom.ChangeRoomInfoReq": tmproom.ChangeRoomInfoReq;
  "tmproom.ChangeRoomInfoRsp": tmproom.ChangeRoomInfoRsp;
  "tmproom.GetRoomUserReq": tmproom.GetRoomUserReq;
  "tmproom.GetRoomUserRsp": tmproom.GetRoomUserRsp;
  "tmproom.SendMsgReq": tmproom.SendMsgReq;
  "tmproom.SendMsgRsp": tmproom.SendMsgRsp;
  "tmproom.UploadSpeakerChangeReq": tmproom.UploadSpeakerChangeReq;
  "tmproom.UploadSpeakerChangeRsp": tmproom.UploadSpeakerChangeRsp;
  "tmproom.SendFaceAnimReq": tmproom.SendFaceAnimReq;
  "tmproom.SendFaceAnimRsp": tmproom.SendFaceAnimRsp;
  "tmproom.JoinGameReq": tmproom.JoinGameReq;
  "tmproom.JoinGameRsp": tmproom.JoinGameRsp;
  "tmproom.LeaveGameReq": tmproom.LeaveGameReq;
  "tmproom.LeaveGameRsp": tmproom.LeaveGameRsp;
  "tmproom.GameReadyReq": tmproom.GameReadyReq;
  "tmproom.GameReadyRsp": tmproom.GameReadyRsp;
  "tmproom.GameUnReadyReq": tmproom.GameUnReadyReq;
  "tmproom.GameUnReadyRsp": tmproom.GameUnReadyRsp;
  "tmproom.StartGameReq": tmproom.StartGameReq;
  "tmproom.StartGameRsp": tmproom.StartGameRsp;
  "tmproom.OpenMusicWidgetReq": tmproom.OpenMusicWidgetReq;
  "tmproom.OpenMusicWidgetRsp": tmproom.OpenMusicWidgetRsp;
  "tmproom.OnBackgroundReq": tmproom.OnBackgroundReq;
  "tmproom.OnBackgroundRsp": tmproom.OnBackgroundRsp;
  "tmproom.QuickEnterReq": tmproom.QuickEnterReq;
  "tmproom.QuickEnterRsp": tmproom.QuickEnterRsp;
  "tmproom.StartMatchReq": tmproom.StartMatchReq;
  "tmproom.StartMatchRsp": tmproom.StartMatchRsp;
  "tmproom.CancelMatchReq": tmproom.CancelMatchReq;
  "tmproom.CancelMatchRsp": tmproom.CancelMatchRsp;
  "tmproom.FindMateInfo": tmproom.FindMateInfo;
  "tmproom.FmChooseInfo": tmproom.FmChooseInfo;
  "tmproom.FmSyncReq": tmproom.FmSyncReq;
  "tmproom.FmSyncRsp": tmproom.FmSyncRsp;
  "tmproom.FmFillConditionReq": tmproom.FmFillConditionReq;
  "tmproom.FmFillConditionRsp": tmproom.FmFillConditionRsp;
  "tmproom.FmNextStepReq": tmproom.FmNextStepReq;
  "tmproom.FmNextStepRsp": tmproom.FmNextStepRsp;
  "tmproom.FmWatcherSelectReq": tmproom.FmWatcherSelectReq;
  "tmproom.FmWatcherSelectRsp": tmproom.FmWatcherSelectRsp;
  "tmproom.FmGuestSelectReq": tmproom.FmGuestSelectReq;
  "tmproom.FmGuestSelectRsp": tmproom.FmGuestSelectRsp;
  "tmproom.FmBidReq": tmproom.FmBidReq;
  "tmproom.FmBidRsp": tmproom.FmBidRsp;
  "tmproom.PushFmGameStart": tmproom.PushFmGameStart;
  "tmproom.PushFmStateChange": tmproom.PushFmStateChange;
  "tmproom.PushFmWatcherSelect": tmproom.PushFmWatcherSelect;
  "tmproom.PushFmBidSuccess": tmproom.PushFmBidSuccess;
  "tmproom.PushFmGameOver": tmproom.PushFmGameOver;
  "tmproom.PushRoomUpdate": tmproom.PushRoomUpdate;
  "tmproom.PushEnterRoom": tmproom.PushEnterRoom;
  "tmproom.PushRoomDismiss": tmproom.PushRoomDismiss;
  "tmproom.PushExitRoom": tmproom.PushExitRoom;
  "tmproom.PushKickUser": tmproom.PushKickUser;
  "tmproom.PushSeatUpdate": tmproom.PushSeatUpdate;
  "tmproom.PushRoomMsg": tmproom.PushRoomMsg;
  "tmproom.FMSuccessExtra": tmproom.FMSuccessExtra;
  "tmproom.PushForceUnSit": tmproom.PushForceUnSit;
  "tmproom.PushForbidSpeak": tmproom.PushForbidSpeak;
  "tmproom.PushSpeakerChange": tmproom.PushSpeakerChange;
  "tmproom.PushOpenMusicWidget": tmproom.PushOpenMusicWidget;
  "tmproom.PushSendFaceAnim": tmproom.PushSendFaceAnim;
  "tmproom.PushStartMatch": tmproom.PushStartMatch;
  "tmproom.PushCancelMatch": tmproom.PushCancelMatch;
  "tmproom.PushMatchSuccess": tmproom.PushMatchSuccess;
  "tmproom.CoinGameInfo": tmproom.CoinGameInfo;
  "tmproom.BCGamer": tmproom.BCGamer;
  "tmproom.BCCardInfo": tmproom.BCCardInfo;
  "tmproom.BCGridItem": tmproom.BCGridItem;
  "tmproom.BCZadoInfo": tmproom.BCZadoInfo;
  "tmproom.BCSyncGameInfoReq": tmproom.BCSyncGameInfoReq;
  "tmproom.BCSyncGameInfoRsp": tmproom.BCSyncGameInfoRsp;
  "tmproom.BCModWinConditionReq": tmproom.BCModWinConditionReq;
  "tmproom.BCModWinConditionRsp": tmproom.BCModWinConditionRsp;
  "tmproom.BCPlayCardReq": tmproom.BCPlayCardReq;
  "tmproom.BCPlayCardRsp": tmproom.BCPlayCardRsp;
  "tmproom.BCMoveReq": tmproom.BCMoveReq;
  "tmproom.BCMoveRsp": tmproom.BCMoveRsp;
  "tmproom.BCRandZadoCountReq": tmproom.BCRandZadoCountReq;
  "tmproom.BCRandZadoCountRsp": tmproom.BCRandZadoCountRsp;
  "tmproom.BCRandZadoPositionReq": tmproom.BCRandZadoPositionReq;
  "tmproom.BCRandZadoPositionRsp": tmproom.BCRandZadoPositionRsp;
  "tmproom.BCChooseBindUserReq": tmproom.BCChooseBindUserReq;
  "tmproom.BCChooseBindUserRsp": tmproom.BCChooseBindUserRsp;
  "tmproom.BCGatherCoinReq": tmproom.BCGatherCoinReq;
  "tmproom.BCGatherCoinRsp": tmproom.BCGatherCoinRsp;
  "tmproom.BCDealUpgradeBaseReq": tmproom.BCDealUpgradeBaseReq;
  "tmproom.BCDealUpgradeBaseRsp": tmproom.BCDealUpgradeBaseRsp;
  "tmproom.BCDealZadoReq": tmproom.BCDealZadoReq;
  "tmproom.BCDealZadoRsp": tmproom.BCDealZadoRsp;
  "tmproom.PushBCSyncGame": tmproom.PushBCSyncGame;
  "tmproom.PushBCGameExtraUpdate": tmproom.PushBCGameExtraUpdate;
  "tmproom.PushBCGameStart": tmproom.PushBCGameStart;
  "tmproom.PushBCStateChange": tmproom.PushBCStateChange;
  "tmproom.PushBCNextGamer": tmproom.PushBCNextGamer;
  "tmproom.PushBCPlayCard": tmproom.PushBCPlayCard;
  "tmproom.PushBCMove": tmproom.PushBCMove;
  "tmproom.RampageTriggerInfo": tmproom.RampageTriggerInfo;
  "tmproom.PushBCRandZadoCount": tmproom.PushBCRandZadoCount;
  "tmproom.PushBCRandZadoPosition": tmproom.PushBCRandZadoPosition;
  "tmproom.PushBCChooseBindUser": tmproom.PushBCChooseBindUser;
  "tmproom.PushBCGatherCoin": tmproom.PushBCGatherCoin;
  "tmproom.PushBCUpgradeBase": tmproom.PushBCUpgradeBase;
  "tmproom.PushBCDealZado": tmproom.PushBCDealZado;
  "tmproom.PushBCGameOver": tmproom.PushBCGameOver;
  "tmproom.BCRankItem": tmproom.BCRankItem;
  "tmproom.CoinChangeInfo": tmproom.CoinChangeInfo;
  "tmproom.CoinItem": tmproom.CoinItem;
  "tmproom.CardChangeInfo": tmproom.CardChangeInfo;
  "tmproom.CardItem": tmproom.CardItem;
  "tmproom.BaseChangeInfo": tmproom.BaseChangeInfo;
  "tmproom.ZadoChangeInfo": tmproom.ZadoChangeInfo;
  "tmproom.BaseChangeItem": tmproom.BaseChangeItem;
}

/** Each message's fields: number, name, type. */
export const schema: Readonly<Record<keyof Messages, string>> = {
  "cgame.GameActionReq": "1 data bytes",
  "cgame.GameActionRsp": "1 data bytes",
  "cgame.PushGameAction": "1 data bytes",
  "chat.SendMsgReq": "1 recvUid int32, 2 msgType int32, 3 msgContent string",
  "chat.SendMsgRsp": "1 mid string, 2 msgTimeMs int64, 3 msgContent string",
  "chat.ConfirmMsgReq": "1 mid string, 2 content string",
  "chat.ConfirmMsgRsp": "",
  "chat.SyncMsgReq": "1 recvUid int32, 2 lastMid string",
  "chat.SyncMsgRsp": "1 msgArray chat.ChatMsg[]",
  "chat.GetUnReadMsgCountReq": "",
  "chat.GetUnReadMsgCountRsp": "1 countArray chat.UnReadMsgCount[]",
  "chat.UnReadMsgCount":
    "1 targetUid int32, 2 count int32, 3 lastMsgType int32, 4 lastContent string, 5 lastTimeMs int64",
  "chat.ClearUnReadMsgCountReq": "1 targetUid int32",
  "chat.ClearUnReadMsgCountRsp": "",
  "chat.ClearOfflineMsgReq": "",
  "chat.ClearOfflineMsgRsp": "",
  "chat.SendRoomInviteReq": "1 targetUid int32, 2 rid int32, 3 gameType int32",
  "chat.SendRoomInviteRsp": "",
  "chat.PushChatMsg": "1 msgInfo chat.ChatMsg, 2 unReadMsgCount int32",
  "chat.ChatMsg":
    "1 sendUid int32, 2 recvUid int32, 3 mid string, 4 msgTimeMs int64, 5 msgType int32, 6 msgContent string, 7 giftId int32, 8 giftDesc string, 9 rid int32, 10 gameType int32, 11 extra string",
  "connector.ReqBody": "1 uid int32, 2 rid int32, 3 seq int64, 4 cmd string, 5 action string, 6 body bytes",
  "connector.RspBody":
    "1 uid int32, 2 rid int32, 3 seq int64, 4 cmd string, 5 action string, 6 body bytes, 7 dataType string, 8 code int32, 9 desc string",
  "connector.BindUserReq": "1 secret string",
  "connector.BindUserRsp": "1 serverTimeMs int64",
  "connector.HeartbeatReq": "",
  "connector.HeartbeatRsp": "1 serverTimeMs uint64",
  "connector.PushSendGift":
    "1 fromUid int32, 2 fromNick string, 3 toUid int32, 4 toNick string, 5 giftId int32, 6 num int32, 7 broadcast int32, 8 extra string, 9 delayAnimSec int32, 10 scene string",
  "connector.PushCommCmd": "1 cmdType int32, 2 pushData string",
  "group.GroupInfo":
    "1 gid int32, 2 owner int32, 3 groupName string, 4 userCount int32, 5 msgList group.PushGroupMsg[]",
  "group.SyncGroupReq": "1 gid int32, 2 msgOffset int32",
  "group.SyncGroupRsp": "1 groupInfo group.GroupInfo",
  "group.SendMsgReq": "1 gid int32, 2 msgType int32, 3 msgContent string",
  "group.SendMsgRsp": "1 msgContent string",
  "group.PushSyncGroup": "1 gid int32",
  "group.PushDismissGroup": "1 gid int32",
  "group.PushGroupMsg":
    "1 offset int32, 2 gid int32, 3 sendUid int32, 4 sendNick string, 5 msgTimeMs int64, 6 msgType int32, 7 msgContent string, 8 giftId int32, 9 giftDesc string, 10 extra string",
  "kmatch.SyncTeamReq": "1 tid int32",
  "kmatch.SyncTeamRsp": "1 teamInfo kmatch.TeamInfo",
  "kmatch.CreateTeamReq": "1 gameType int32, 2 matchType int32, 3 betLevel int32, 4 uidList int32[]",
  "kmatch.CreateTeamRsp": "1 teamInfo kmatch.TeamInfo",
  "kmatch.StartMatchReq": "1 tid int32",
  "kmatch.StartMatchRsp": "1 expectTimeSec int32",
  "kmatch.CancelMatchReq": "1 tid int32",
  "kmatch.CancelMatchRsp": "",
  "kmatch.ExitTeamReq": "1 tid int32",
  "kmatch.ExitTeamRsp": "",
  "kmatch.ChangeTeamTypeReq": "1 tid int32, 2 matchType int32",
  "kmatch.ChangeTeamTypeRsp": "1 teamInfo kmatch.TeamInfo",
  "kmatch.JoinTeamReq": "1 tid int32",
  "kmatch.JoinTeamRsp": "1 teamInfo kmatch.TeamInfo",
  "kmatch.InviteFriendReq": "1 tid int32, 2 targetUid int32",
  "kmatch.InviteFriendRsp": "",
  "kmatch.AcceptInviteReq": "1 tid int32, 2 fromUid int32, 3 isAccept bool",
  "kmatch.AcceptInviteRsp": "1 teamInfo kmatch.TeamInfo",
  "kmatch.SwitchSeatReq": "1 tid int32, 2 seatNum int32",
  "kmatch.SwitchSeatRsp": "",
  "kmatch.AcceptSwitchReq": "1 tid int32, 2 fromUid int32, 3 isAccept bool",
  "kmatch.AcceptSwitchRsp": "",
  "kmatch.ReadyReq": "1 tid int32, 2 isReady bool",
  "kmatch.ReadyRsp": "",
  "kmatch.StartGameReq": "1 tid int32",
  "kmatch.StartGameRsp": "",
  "kmatch.KickUserReq": "1 tid int32, 2 kickUid int32",
  "kmatch.KickUserRsp": "",
  "kmatch.SendMsgReq": "1 tid int32, 2 gameType int32, 3 rid int32, 4 msgContent string, 5 scene int32",
  "kmatch.SendMsgRsp": "1 msgContent string",
  "kmatch.TeamInfo":
    "1 tid int32, 2 owner int32, 3 gameType int32, 4 matchType int32, 5 betLevel int32, 6 userArray kmatch.TeamUser[], 7 teamState int32",
  "kmatch.TeamUser": "1 uid int32, 2 seatNum int32, 3 state int32",
  "kmatch.PushMatchSuccess": "1 gameType int32, 2 rid int32",
  "kmatch.PushTeamDismiss": "1 tid int32",
  "kmatch.PushTeamUpdate": "1 teamInfo kmatch.TeamInfo",
  "kmatch.PushInviteFriend": "1 teamInfo kmatch.TeamInfo, 2 fromUid int32",
  "kmatch.PushAcceptInvite": "1 acceptUid int32, 2 isAccept bool",
  "kmatch.PushSwitchSeat": "1 tid int32, 2 fromUid int32",
  "kmatch.PushAcceptSwitch": "1 acceptUid int32, 2 isAccept bool",
  "kmatch.PushKickUser": "1 teamInfo kmatch.TeamInfo, 2 kickUid int32",
  "kmatch.PushStartGame": "1 gameType int32, 2 rid int32",
  "kmatch.PushSendMsg":
    "1 tid int32, 2 gameType int32, 3 rid int32, 4 msgContent string, 5 sendUid int32, 6 sendNick string, 7 avatar string, 8 scene int32",
  "tmproom.RodUroInfo":
    "1 rid int32, 2 betLevel int32, 3 round int32, 4 state int32, 5 startTime int32, 6 startUid int32, 7 subjectCardType int32, 8 gamers tmproom.RodUroGamer[], 9 curGamer tmproom.RodUroGamer, 10 curPlayCardCount int32, 11 stateEndTimeMs int64, 12 userActionTimeMs int64, 13 isQuerySuccess bool",
  "tmproom.RodUroGamer":
    "1 gamerId int32, 2 skinId int32, 3 uid int32, 4 wireIds int32[], 5 isDie bool, 6 isReady bool, 7 isForceQuit bool, 8 state int32, 9 cardCount int32",
  "tmproom.RodUroCardInfo": "1 cardId int32, 2 cardType int32",
  "tmproom.LCSyncGameInfoReq": "",
  "tmproom.LCSyncGameInfoRsp": "1 gameInfo tmproom.RodUroInfo",
  "tmproom.LCSyncSelfCardReq": "",
  "tmproom.LCSyncSelfCardRsp": "1 cards tmproom.RodUroCardInfo[]",
  "tmproom.LCPlayCardReq": "1 cardIds int32[]",
  "tmproom.LCPlayCardRsp": "",
  "tmproom.LCQueryReq": "",
  "tmproom.LCQueryRsp": "",
  "tmproom.LCTriggerZadoReq": "1 wireId int32",
  "tmproom.LCTriggerZadoRsp": "",
  "tmproom.PushLCSyncGame": "",
  "tmproom.PushLCGameExtraUpdate": "",
  "tmproom.PushLCGameStart": "1 gameInfo tmproom.RodUroInfo",
  "tmproom.PushLCStateChange": "1 gameInfo tmproom.RodUroInfo",
  "tmproom.PushLCNextGamer": "1 gameInfo tmproom.RodUroInfo",
  "tmproom.PushLCPlayCard": "1 gameInfo tmproom.RodUroInfo, 2 uid int32, 3 cardCount int32",
  "tmproom.PushLCQuery":
    "1 gameInfo tmproom.RodUroInfo, 2 uid int32, 3 beQueryUid int32, 4 isSuccess bool, 5 cards tmproom.RodUroCardInfo[]",
  "tmproom.PushLCTriggerZado":
    "1 gameInfo tmproom.RodUroInfo, 2 uid int32, 3 wireId int32, 4 isDie bool, 5 rank int32, 6 winCoin int32, 7 isQuerySuccess bool",
  "tmproom.PushLCGameOver": "1 rankArray tmproom.LCRankItem[]",
  "tmproom.LCRankItem": "1 uid int32, 2 coin int32, 3 rank int32",
  "tmproom.MusicWidgetInfo":
    "1 rid int32, 2 songArray tmproom.SongInfo[], 3 curSong tmproom.SongInfo, 4 playMode int32, 5 isPause bool, 6 playDurationMs int32, 7 volume int32",
  "tmproom.SongInfo":
    "1 songId string, 2 uid int32, 3 songName string, 4 singerName string, 5 audioUrl string, 6 lycInfo string, 7 durationMs int32",
  "tmproom.SyncMusicReq": "",
  "tmproom.SyncMusicRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.ChangePlayModeReq": "1 playMode int32",
  "tmproom.ChangePlayModeRsp": "",
  "tmproom.GetRecSongReq": "",
  "tmproom.GetRecSongRsp": "1 songArray tmproom.SongInfo[]",
  "tmproom.SearchSongReq": "1 keyword string",
  "tmproom.SearchSongRsp": "1 songArray tmproom.SongInfo[]",
  "tmproom.ChooseSongReq": "1 songId string",
  "tmproom.ChooseSongRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.NextSongReq": "",
  "tmproom.NextSongRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.RemoveSongReq": "1 songId string",
  "tmproom.RemoveSongRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.PauseSongReq": "1 isPause bool",
  "tmproom.PauseSongRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.MoveToTopReq": "1 songId string",
  "tmproom.MoveToTopRsp": "1 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.ChangeVolumeReq": "1 volume int32",
  "tmproom.ChangeVolumeRsp": "",
  "tmproom.DoFavoriteSongReq": "1 songInfo tmproom.SongInfo, 2 isAdd bool",
  "tmproom.DoFavoriteSongRsp": "",
  "tmproom.GetFavoriteSongReq": "",
  "tmproom.GetFavoriteSongRsp": "1 songArray tmproom.SongInfo[]",
  "tmproom.PushSyncMusic": "",
  "tmproom.PushChangeMode": "1 playMode int32",
  "tmproom.PushChooseSong": "1 uid int32, 2 songInfo tmproom.SongInfo",
  "tmproom.PushNextSong": "1 uid int32, 2 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.PushRemoveSong": "1 uid int32, 2 songId string, 3 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.PushPauseSong": "1 uid int32, 2 isPause bool",
  "tmproom.PushMoveToTop": "1 uid int32, 2 songId string, 3 musicWidget tmproom.MusicWidgetInfo",
  "tmproom.PushChangeVolume": "1 uid int32, 2 volume int32",
  "tmproom.SeatInfo":
    "1 seatNum int32, 2 uid int32, 3 isForbidSit bool, 4 isForbidSpeak bool, 5 isJoinGame bool, 6 isReady bool",
  "tmproom.SitReq": "1 seatNum int32",
  "tmproom.SitRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.UnSitReq": "",
  "tmproom.UnSitRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.ForceUnSitReq": "1 seatNum int32",
  "tmproom.ForceUnSitRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.ForbidSeatReq": "1 seatNum int32, 2 isForbid bool",
  "tmproom.ForbidSeatRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.ForbidSpeakReq": "1 seatNum int32, 2 isForbid bool",
  "tmproom.ForbidSpeakRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.SwitchSeatReq": "1 seatNum int32",
  "tmproom.SwitchSeatRsp": "",
  "tmproom.AcceptSwitchReq": "1 fromUid int32, 2 isAccept bool",
  "tmproom.AcceptSwitchRsp": "2 seatList tmproom.SeatInfo[]",
  "tmproom.RoomInfo":
    "1 rid int32, 2 owner int32, 3 roomType int32, 4 roomName string, 5 roomBg string, 6 userCount int32, 7 isGaming bool, 8 seatList tmproom.SeatInfo[], 9 isMusicWidgetOpen bool, 10 startMatchTime int64",
  "tmproom.CreateRoomReq": "1 roomName string, 2 roomType int32, 3 roomBg string",
  "tmproom.CreateRoomRsp": "1 roomInfo tmproom.RoomInfo",
  "tmproom.RandRoomNameReq": "1 roomType int32, 2 lastName string",
  "tmproom.RandRoomNameRsp": "1 roomName string",
  "tmproom.SyncRoomReq": "",
  "tmproom.SyncRoomRsp": "1 roomInfo tmproom.RoomInfo",
  "tmproom.GetRoomListReq": "1 page int32, 2 roomType int32",
  "tmproom.GetRoomListRsp": "1 roomList tmproom.RoomListItem[]",
  "tmproom.RoomListItem":
    "1 rid int32, 2 owner int32, 3 roomType int32, 4 roomName string, 5 userCount int32, 6 gameState string",
  "tmproom.EnterRoomReq": "1 source string",
  "tmproom.EnterRoomRsp": "1 roomInfo tmproom.RoomInfo, 2 isAlreadyInRoom bool",
  "tmproom.ExitRoomReq": "",
  "tmproom.ExitRoomRsp": "",
  "tmproom.KickUserReq": "1 uidList int32[]",
  "tmproom.KickUserRsp": "",
  "tmproom.ChangeRoomInfoReq": "1 roomName string, 2 roomType int32, 3 roomBg string",
  "tmproom.ChangeRoomInfoRsp": "1 roomInfo tmproom.RoomInfo",
  "tmproom.GetRoomUserReq": "",
  "tmproom.GetRoomUserRsp": "1 uidList int32[]",
  "tmproom.SendMsgReq": "1 msgType int32, 2 msgContent string",
  "tmproom.SendMsgRsp": "1 msgContent string",
  "tmproom.UploadSpeakerChangeReq": "1 speakerUid int32, 2 volume int32",
  "tmproom.UploadSpeakerChangeRsp": "",
  "tmproom.SendFaceAnimReq": "1 faceId int32",
  "tmproom.SendFaceAnimRsp": "",
  "tmproom.JoinGameReq": "1 gridId int32",
  "tmproom.JoinGameRsp": "",
  "tmproom.LeaveGameReq": "",
  "tmproom.LeaveGameRsp": "",
  "tmproom.GameReadyReq": "",
  "tmproom.GameReadyRsp": "",
  "tmproom.GameUnReadyReq": "",
  "tmproom.GameUnReadyRsp": "",
  "tmproom.StartGameReq": "",
  "tmproom.StartGameRsp": "",
  "tmproom.OpenMusicWidgetReq": "1 isOpen bool",
  "tmproom.OpenMusicWidgetRsp": "",
  "tmproom.OnBackgroundReq": "",
  "tmproom.OnBackgroundRsp": "",
  "tmproom.QuickEnterReq": "2 roomType int32",
  "tmproom.QuickEnterRsp": "1 roomInfo tmproom.RoomInfo, 2 isAlreadyInRoom bool",
  "tmproom.StartMatchReq": "1 roomType int32, 2 betLevel int32",
  "tmproom.StartMatchRsp": "",
  "tmproom.CancelMatchReq": "",
  "tmproom.CancelMatchRsp": "",
  "tmproom.FindMateInfo":
    "1 rid int32, 2 guestUid int32, 3 condition string, 4 giftId int32, 5 state int32, 6 guestSelectUid int32, 7 chooseList tmproom.FmChooseInfo[]",
  "tmproom.FmChooseInfo": "1 uid int32, 2 giftNum int32",
  "tmproom.FmSyncReq": "",
  "tmproom.FmSyncRsp": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.FmFillConditionReq": "1 condition string",
  "tmproom.FmFillConditionRsp": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.FmNextStepReq": "",
  "tmproom.FmNextStepRsp": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.FmWatcherSelectReq": "",
  "tmproom.FmWatcherSelectRsp": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.FmGuestSelectReq": "1 isSelect bool, 2 selectUid int32",
  "tmproom.FmGuestSelectRsp": "",
  "tmproom.FmBidReq": "1 totalGiftNum int32",
  "tmproom.FmBidRsp": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.PushFmGameStart": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.PushFmStateChange": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.PushFmWatcherSelect": "1 gameInfo tmproom.FindMateInfo",
  "tmproom.PushFmBidSuccess": "1 gameInfo tmproom.FindMateInfo, 2 bidUid int32",
  "tmproom.PushFmGameOver":
    "1 isSuccess bool, 2 guestUid int32, 3 guestNick string, 4 guestAvatar string, 5 selectUid int32, 6 selectNick string, 7 selectAvatar string",
  "tmproom.PushRoomUpdate": "1 rid int32",
  "tmproom.PushEnterRoom":
    "1 rid int32, 2 uid int32, 3 userCount int32, 4 enterTimeMs int64, 5 userNick string, 6 enterAnim int32",
  "tmproom.PushRoomDismiss": "1 rid int32, 2 owner int32, 3 source string",
  "tmproom.PushExitRoom": "1 rid int32, 2 uid int32, 3 userCount int32",
  "tmproom.PushKickUser": "1 rid int32, 2 uid int32, 3 userCount int32",
  "tmproom.PushSeatUpdate": "1 rid int32, 2 seatList tmproom.SeatInfo[]",
  "tmproom.PushRoomMsg":
    "1 rid int32, 2 sendUid int32, 3 sendNick string, 4 msgTimeMs int64, 5 msgType int32, 6 msgContent string, 7 giftId int32, 8 giftDesc string, 9 extra string",
  "tmproom.FMSuccessExtra": "1 uid_1 int32, 2 nick_1 string, 3 uid_2 int32, 4 nick_2 string",
  "tmproom.PushForceUnSit": "1 rid int32",
  "tmproom.PushForbidSpeak": "1 rid int32, 2 isForbid bool",
  "tmproom.PushSpeakerChange": "1 rid int32, 2 speakerUid int32",
  "tmproom.PushOpenMusicWidget": "1 rid int32, 2 isOpen bool",
  "tmproom.PushSendFaceAnim": "1 rid int32, 2 uid int32, 3 faceId int32, 4 randValue int32",
  "tmproom.PushStartMatch": "1 startMatchTime int64",
  "tmproom.PushCancelMatch": "",
  "tmproom.PushMatchSuccess": "1 rid int32",
  "tmproom.CoinGameInfo":
    "1 rid int32, 2 state int32, 3 skillType int32, 4 skillStage int32, 5 randValue int32, 6 cards tmproom.BCCardInfo[], 7 curGamer tmproom.BCGamer, 8 gamers tmproom.BCGamer[], 9 grids tmproom.BCGridItem[], 10 round int32, 11 triggerRoundEvent bool, 12 maxRound int32, 13 maxCoin int32, 14 stateEndTimeMs int64, 15 userActionTimeMs int64, 16 startUid int32, 17 gameStartTime int32, 18 baseLevel int32",
  "tmproom.BCGamer":
    "1 uid int32, 2 baseLevel int32, 3 curCoin int32, 4 cards tmproom.BCCardInfo[], 5 gridId int32, 6 isReady bool, 7 bindUid int32, 8 isBigNumberState bool, 9 state int32, 10 zado tmproom.BCZadoInfo, 11 lastMoveTime int32, 12 isForceQuit bool",
  "tmproom.BCCardInfo": "1 cardId int32, 2 skillType int32",
  "tmproom.BCGridItem":
    "1 gridId int32, 2 gridType int32, 3 ownerUid int32, 4 bombs tmproom.BCZadoInfo[], 5 gridEvent int32",
  "tmproom.BCZadoInfo": "1 uid int32, 2 zadoLevel int32, 3 doubleDamage bool, 4 zadoId int32",
  "tmproom.BCSyncGameInfoReq": "",
  "tmproom.BCSyncGameInfoRsp": "1 gameInfo tmproom.CoinGameInfo",
  "tmproom.BCModWinConditionReq": "1 maxRound int32, 2 maxCoin int32, 3 baseLevel int32",
  "tmproom.BCModWinConditionRsp": "1 gameInfo tmproom.CoinGameInfo",
  "tmproom.BCPlayCardReq": "1 cardId int32",
  "tmproom.BCPlayCardRsp": "",
  "tmproom.BCMoveReq": "",
  "tmproom.BCMoveRsp": "",
  "tmproom.BCRandZadoCountReq": "",
  "tmproom.BCRandZadoCountRsp": "",
  "tmproom.BCRandZadoPositionReq": "",
  "tmproom.BCRandZadoPositionRsp": "",
  "tmproom.BCChooseBindUserReq": "1 targetUid int32, 2 cardId int32",
  "tmproom.BCChooseBindUserRsp": "",
  "tmproom.BCGatherCoinReq": "",
  "tmproom.BCGatherCoinRsp": "",
  "tmproom.BCDealUpgradeBaseReq": "1 isUpgrade bool",
  "tmproom.BCDealUpgradeBaseRsp": "",
  "tmproom.BCDealZadoReq": "1 isDismantle bool, 2 cardId int32",
  "tmproom.BCDealZadoRsp": "",
  "tmproom.PushBCSyncGame": "",
  "tmproom.PushBCGameExtraUpdate": "",
  "tmproom.PushBCGameStart": "1 gameInfo tmproom.CoinGameInfo",
  "tmproom.PushBCStateChange": "1 gameInfo tmproom.CoinGameInfo",
  "tmproom.PushBCNextGamer":
    "1 gameInfo tmproom.CoinGameInfo, 2 cardChange tmproom.CardChangeInfo, 3 baseChange tmproom.BaseChangeInfo",
  "tmproom.PushBCPlayCard": "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 cardInfo tmproom.BCCardInfo",
  "tmproom.PushBCMove":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 randValue int32, 4 targetGridId int32, 5 coinChange tmproom.CoinChangeInfo, 6 cardChange tmproom.CardChangeInfo, 7 zadoChange tmproom.ZadoChangeInfo, 8 rampageTriggerInfo tmproom.RampageTriggerInfo",
  "tmproom.RampageTriggerInfo": "1 addCoinUid int32, 2 loseCoinUid int32, 3 coinChange int32",
  "tmproom.PushBCRandZadoCount":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 randValue int32, 4 useBigNumber bool",
  "tmproom.PushBCRandZadoPosition": "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 randValues int32[]",
  "tmproom.PushBCChooseBindUser":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 targetUid int32, 4 cardInfo tmproom.BCCardInfo",
  "tmproom.PushBCGatherCoin":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 randValue int32, 4 coinChange tmproom.CoinChangeInfo",
  "tmproom.PushBCUpgradeBase":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 isUpgrade bool, 4 coinChange tmproom.CoinChangeInfo, 5 cardChange tmproom.CardChangeInfo, 6 isBindUserUpgrade bool",
  "tmproom.PushBCDealZado":
    "1 gameInfo tmproom.CoinGameInfo, 2 uid int32, 3 isDismantle bool, 4 cardInfo tmproom.BCCardInfo, 5 coinChange tmproom.CoinChangeInfo, 6 cardChange tmproom.CardChangeInfo, 7 gridInfo tmproom.BCGridItem, 8 zadoChange tmproom.ZadoChangeInfo",
  "tmproom.PushBCGameOver": "1 rankArray tmproom.BCRankItem[]",
  "tmproom.BCRankItem": "1 uid int32, 2 coin int32, 3 rank int32",
  "tmproom.CoinChangeInfo": "1 changeArray_1 tmproom.CoinItem[], 2 changeArray_2 tmproom.CoinItem[]",
  "tmproom.CoinItem": "1 uid int32, 2 change int32",
  "tmproom.CardChangeInfo": "1 changeArray_1 tmproom.CardItem[], 2 changeArray_2 tmproom.CardItem[]",
  "tmproom.CardItem": "1 uid int32, 2 cardInfo tmproom.BCCardInfo[]",
  "tmproom.BaseChangeInfo":
    "1 changeArray_1 tmproom.BaseChangeItem[], 2 changeArray_2 tmproom.BaseChangeItem[]",
  "tmproom.ZadoChangeInfo":
    "1 changeType int32, 2 changeArray_1 tmproom.BCZadoInfo[], 3 changeArray_2 tmproom.BCZadoInfo[]",
  "tmproom.BaseChangeItem": "1 uid int32, 2 oldLevel int32, 3 newLevel int32",
};
