import { EPartyMatchEvent, PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { putOutOfTeam } from "client/Scripts/Whereabouts/places";
import { findPlayer, goToGame } from "client/Scripts/Whereabouts/whereabouts";
import { handlerCommCmdPush } from "./push/commands";
import { onGift, onTeamChat } from "./push/danmaku";
import { isMoving } from "./moves";
import { listenToPushes, ZozEmitter, type PushHandlers } from "./ZozEmitter";
import { zozSocket } from "./ZozSocket";
import { ZozStaticData } from "./ZozStaticData";

/** The reactions to pushes that hold on every screen. Features listen for their own pushes beside these. */
export const ZozPushHandler = {
  /** Starts the reactions. A second call changes nothing. */
  register(): void {
    listenToPushes(reactions);
    ZozEmitter.on(EPartyMatchEvent.PartyMatchSuccess, onRoomFound);
  },
};

const reactions: PushHandlers = {
  "kmatch.PushMatchSuccess": ({ body }) => {
    TeamStore.update({ teamState: kmatch.TeamState.Gaming });
    return goToGame(body);
  },
  "kmatch.PushStartGame": ({ body }) => goToGame(body),
  "cgame.PushGameAction": ({ body }) => passGameAction(body.data as unknown as GameAction | undefined),

  "kmatch.PushTeamUpdate": ({ body }) => updateTeam(body.teamInfo),
  "kmatch.PushKickUser": ({ body: { teamInfo, kickUid } }) => {
    if (!Account.isSelf(kickUid)) return updateTeam(teamInfo);
    putOutOfTeam();
    uiManager.toast("你被房主踢出房间");
  },
  "kmatch.PushSwitchSeat": ({ body: { tid, fromUid } }) => {
    const nickname = UserCache.nameOf(fromUid);
    uiManager.openWhenFree(UI.ChangeSeatAlert, { tid, fromUid, nickname });
  },
  "kmatch.PushAcceptSwitch": ({ body: { acceptUid, isAccept } }) => {
    if (isAccept) return;
    const nickname = UserCache.getUserInfo(acceptUid)?.nickname ?? "对方";
    uiManager.toast(`${nickname}拒绝了换座`);
  },
  "kmatch.PushAcceptInvite": async ({ body: { acceptUid, isAccept } }) => {
    if (isAccept) return;
    const user = await UserCache.asyncGetUserInfo(acceptUid);
    uiManager.toast(`${user?.nickname ?? "对方"}拒绝了邀请`);
  },
  "kmatch.PushInviteFriend": ({ body: { fromUid, teamInfo } }) => {
    if (!teamInfo) return;
    uiManager.openWhenFree(UI.InviteJoinAlert, { inviterUidId: fromUid, isNewUser: false, data: teamInfo });
  },

  "kmatch.PushSendMsg": ({ body }) => onTeamChat(body),
  "connector.PushSendGift": ({ body }) => onGift(body),
  "connector.PushCommCmd": handlerCommCmdPush,
};

/** Everybody in a room hears of its search; a room that is new to the player has been found for him. */
function onRoomFound(rid: number): void {
  if (rid !== PartyStore.rid || PartyMatchMgr.ins.isGamer) goToGame({ gameType: GamePlayType.Party, rid });
}

function updateTeam(team: kmatch.TeamInfo | null): void {
  if (!team) return;
  const isMember = team.userArray.some(({ uid }) => Account.isSelf(uid));
  if (isMember && team.tid !== TeamStore.teamInfo.tid) findPlayer();
  else if (isMember) TeamStore.update(team);
  // He has left on another device. On this one his request is still under way.
  else if (team.tid === TeamStore.teamInfo.tid && !isMoving()) putOutOfTeam();
}

interface GameAction {
  event: number;
  message: unknown;
  rid: number;
}

/**
 * Passes the action to the game that owns the room. Actions of a room that the player has left are dropped.
 */
function passGameAction(action: GameAction | undefined): void {
  if (!action) return;
  const { event, message, rid } = action;
  if (rid === ZozStaticData.rid) ZozEmitter.emit(`net:${event}`, message);
  else if (zozSocket.isMock || rid === GameStore.getRid()) {
    ZozEmitter.emit("quarrow_game_ction", event, message);
  }
}
