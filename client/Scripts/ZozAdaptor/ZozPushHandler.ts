import { GamePlayType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { sleep } from "client/Scripts/Utils/util/time";
import { handlerCommCmdPush } from "./push/commands";
import { onGift, onTeamChat } from "./push/danmaku";
import { listenToPushes, ZozEmitter, type PushHandlers } from "./ZozEmitter";
import { zozSocket } from "./ZozSocket";
import { ZozStaticData } from "./ZozStaticData";

/** The reactions to pushes that hold on every screen. Features listen for their own pushes beside these. */
export const ZozPushHandler = {
  /** Starts the reactions. A second call changes nothing. */
  register(): void {
    listenToPushes(reactions);
  },
};

const reactions: PushHandlers = {
  "kmatch.PushMatchSuccess": ({ body }) => {
    TeamStore.update({ teamState: kmatch.TeamState.Gaming });
    return enterGame(body);
  },
  "kmatch.PushStartGame": ({ body }) => enterGame(body),
  "cgame.PushGameAction": ({ body }) => passGameAction(body.data as unknown as GameAction | undefined),

  "kmatch.PushTeamUpdate": ({ body }) => updateTeam(body.teamInfo),
  "kmatch.PushKickUser": ({ body: { teamInfo, kickUid } }) => {
    if (!Account.isSelf(kickUid)) return updateTeam(teamInfo);
    TeamStore.update({ tid: 0 });
    uiManager.closeFrom(UI.Room);
  },
  "kmatch.PushSwitchSeat": ({ body: { tid, fromUid } }) => {
    const nickname = UserCache.getUserInfo(fromUid)?.nickname;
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

function updateTeam(team: kmatch.TeamInfo | null): void {
  if (team) TeamStore.update(team);
}

/** Switches to the table of a game that the player takes part in. */
export async function enterGame({ gameType, rid }: { gameType: number; rid: number }): Promise<void> {
  // The end of the scene that is being left clears the room id, and would clear the new one.
  while (AssetUtil.isSwitching()) await sleep(50);
  // A replay and a watched game run in the scene of the player's own game, which would not be entered anew.
  const isLookingOn = GameStore.isRecording || GameStore.isWatcher || ZozStaticData.isWatcher;
  if (isLookingOn) await AssetUtil.switchScene("Home");
  if (gameType === GamePlayType.Angry) {
    ZozStaticData.rid = rid;
    await AssetUtil.switchScene("Zoz");
  } else if (gameType === GamePlayType.Diru) {
    GameStore.setRid(rid);
    await AssetUtil.switchScene("Game");
  } else return;
  zozSocket.rid = rid;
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
