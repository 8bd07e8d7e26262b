import { toJS } from "mobx";
import { GameServerManager } from "client/Scripts/Loading/GameServerManager";
import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { PartyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";

/** WeChat learns where its own invitations lead, and Douyin opens its own panel of friends. */
export function inviteThroughHost(): void {
  const { tid, matchType } = TeamStore.teamInfo;
  const isParty = AppContext.isPartyScene || AppContext.isRodUroScene;
  const place = isParty ? { type: PartyShare.type, rid: PartyStore.roomInfo.rid } : { tid, matchType };
  GameServerManager.ins.setInviteData(JSON.stringify({ inviter: Account.getUid(), ...place }));
  if (!platform.isDouyin) return;
  const title = `${Account.getNickName() ?? ""}邀请你一起玩游戏`;
  platform.createInvitePanel?.({ gid: RoomStore.getGid(), title }, reportInvitation);
}

/** Has WeChat draw the player's friends, with what an invitation of theirs leads to, or stop drawing them. */
export function showHostFriends(isShown: boolean): void {
  const { isPartyScene, isRodUroScene } = AppContext;
  const party = isRodUroScene ? PartyShare.getRodUroInvitePayload() : PartyShare.getInvitePayload();
  const place =
    isPartyScene || isRodUroScene
      ? ({ type: "party", payload: party } as const)
      : ({ type: "team", payload: toJS(TeamStore.teamInfo) } as const);
  const command = isShown ? "show_platform_friends" : "hide_platform_friends";
  tellOpenData(command, { ...place, isRoom: TeamStore.isRoom });
}

function reportInvitation(): void {
  const roomid = RoomStore.getGid() || RoomStore.getRid();
  if (TeamStore.isTeam) platform.reportAnalytics("multi_game_invite", { roomid, invite_type: "calling" });
}
