import { component, type Label, type Node } from "engine";
import { openTeam } from "client/Scripts/Store/teamLobby";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { matchTypeName } from "client/Scripts/Service/ConstantName";
import type { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Util } from "client/Scripts/Utils/Util";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { RequestAlert } from "./RequestAlert";

const REJECT_SECONDS = 10;

export interface Invitation {
  inviterUidId: number;
  isNewUser?: boolean;
  data: kmatch.TeamInfo;
}

/** An invitation into another player's team or room. */
@component("InviteJoinAlert")
export class InviteJoinAlert extends RequestAlert<Invitation> {
  avatarComp!: AvatarComp;
  titleLabel!: Label;
  tipLabel!: Label;
  inviteName!: Label;
  agreeNode!: Node;
  rejectNode!: Node;

  private fromUid = 0;
  private inviteData!: kmatch.TeamInfo;

  override init({ inviterUidId, data }: Invitation): void {
    this.fromUid = inviterUidId;
    this.inviteData = data;
    const isRoom = TeamHelper.isRoom(data.matchType);
    this.titleLabel.text = isRoom ? "邀请你加入房间" : "邀请你加入队伍";
    this.tipLabel.text = isRoom ? roomTip(data) : teamTip(data);
    this.startCountdown(REJECT_SECONDS);
    this.showInviter();
  }

  private async showInviter(): Promise<void> {
    const user = (await UserCache.getUserInfos([this.fromUid])).get(this.fromUid);
    if (!user || !this.valid) return;
    this.avatarComp.init(user);
    VipNickName.of(this.inviteName).setNickName(Util.strClamp(user.nickname, 7), user.vip_level);
  }

  protected rejectText(seconds: number): string {
    return `拒绝（${seconds}s）`;
  }

  protected async reply(isAccept: boolean): Promise<void> {
    const { tid } = this.inviteData;
    const { body } = await zozSocket.acceptInvite({ tid, fromUid: this.fromUid, isAccept });
    if (isAccept && body.teamInfo) TeamStore.update(body.teamInfo);
  }

  async onReceive(): Promise<void> {
    if (!(await this.answer(true))) return;
    // Closes the lobby of the team that the player has just left.
    for (const page of [UI.Match, UI.Room, UI.ChallengeAlert]) uiManager.close(page);
    await openTeam();
  }

  onReject(): void {
    this.answer(false);
  }
}

function roomTip({ tid, matchType }: kmatch.TeamInfo): string {
  return `${matchTypeName[matchType]}模式 ${tid}房(不结算金币)`;
}

function teamTip({ matchType, betLevel }: kmatch.TeamInfo): string {
  const rate = TeamHelper.isChallenge(matchType) ? "" : (TeamHelper.getRateName(betLevel) ?? "");
  return `${matchTypeName[matchType]}赛${rate}`;
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    InviteJoinAlert: InviteJoinAlert;
  }
}
