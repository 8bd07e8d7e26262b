import { toJS } from "mobx";
import { GameServerManager } from "client/Scripts/Loading/GameServerManager";
import { tellOpenData } from "client/Scripts/MiniPlatform/openData";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { PartyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";

/** Tells WeChat where its own invitations lead; on Douyin, opens the host's invitation panel. */
export function inviteThroughHost(): void {
  GameServerManager.ins.setInviteData(JSON.stringify(destination().payload));
  if (!platform.isDouyin) return;
  const title = `${Account.getNickName() ?? ""}邀请你一起玩游戏`;
  platform.createInvitePanel?.({ gid: RoomStore.getGid(), title }, reportInvitation);
}

/** Tells WeChat to draw or to hide its list of the player's friends. */
export function showHostFriends(isShown: boolean): void {
  const command = isShown ? "show_platform_friends" : "hide_platform_friends";
  tellOpenData(command, { ...destination(), isRoom: TeamStore.isRoom });
}

/** Where an invitation leads: into the player's party room, or else into the team. */
function destination() {
  if (AppContext.isRodUroScene)
    return { type: "party", payload: PartyShare.getRodUroInvitePayload() } as const;
  if (AppContext.isPartyScene) return { type: "party", payload: PartyShare.getInvitePayload() } as const;
  return { type: "team", payload: toJS(TeamStore.teamInfo) } as const;
}

function reportInvitation(): void {
  const roomid = RoomStore.getGid() || RoomStore.getRid();
  if (TeamStore.isTeam) platform.reportAnalytics("multi_game_invite", { roomid, invite_type: "calling" });
}
