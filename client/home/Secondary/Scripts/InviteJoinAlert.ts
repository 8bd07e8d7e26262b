/*
 * Shows an invitation to a room or a team, with wording chosen by the match type, and sends the
 * player's decision. On acceptance the team in the answer goes into TeamStore, and the lobby opens
 * if `answer` reports success. The store also drives the closing: as soon as its team id equals
 * the invitation's, the alert goes away, whichever way the player got in.
 */
import { component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { matchTypeName } from "client/Scripts/Service/ConstantName";
import type { kmatch } from "client/Scripts/Service/protobuf";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { observe, react } from "client/Scripts/Utils/observe";
import { openLobby } from "client/Scripts/Whereabouts/places";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { RequestAlert } from "./RequestAlert";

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

  protected readonly patience = 10;

  override init(invitation: Invitation): void {
    super.init(invitation);
    const { data } = invitation;
    // Decides both texts together, so that title and tip agree on whether this is a room or a
    // team.
    const isRoom = TeamHelper.isRoom(data.matchType);
    this.titleLabel.text = isRoom ? "邀请你加入房间" : "邀请你加入队伍";
    this.tipLabel.text = isRoom ? roomTip(data) : teamTip(data);
    // Asks for the inviter's data, since the invitation brings only the uid; the drawing below is
    // observed, so it can follow what arrives.
    UserCache.renew([invitation.inviterUidId]);
    observe(this, () => drawPlayer(invitation.inviterUidId, this.avatarComp, this.inviteName, 7));
    // The answer may have been lost, or a link has led there.
    react(
      this,
      () => TeamStore.teamInfo.tid === data.tid,
      (isMember) => isMember && this.close(),
    );
  }

  protected rejectText(seconds: number): string {
    return `拒绝（${seconds}s）`;
  }

  protected async reply(isAccept: boolean): Promise<void> {
    const { data, inviterUidId: fromUid } = this.route.params;
    const { body } = await zozSocket.acceptInvite({ tid: data.tid, fromUid, isAccept });
    // A rejection never touches the store, so the player's present team stays. After an
    // acceptance, this update can itself fulfil the closing condition set up in `init`.
    if (isAccept && body.teamInfo) TeamStore.update(body.teamInfo);
  }

  async onReceive(): Promise<void> {
    // Waits for the outcome, so a failed acceptance does not lead the player into a lobby.
    if (await this.answer(true)) await openLobby();
  }

  onReject(): void {
    this.answer(false);
  }
}

function roomTip({ tid, matchType }: kmatch.TeamInfo): string {
  return `${matchTypeName[matchType]}模式 ${tid}房(不结算金币)`;
}

function teamTip({ matchType, betLevel }: kmatch.TeamInfo): string {
  // Challenge teams are shown without a rate. For other types, a level that has no name adds
  // nothing, instead of the word "undefined".
  const rate = TeamHelper.isChallenge(matchType) ? "" : (TeamHelper.getRateName(betLevel) ?? "");
  return `${matchTypeName[matchType]}赛${rate}`;
}
