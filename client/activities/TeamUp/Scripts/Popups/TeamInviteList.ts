import { component, type Label, type NodeEvent } from "engine";
import { ListPopup } from "client/activities/Activity/Scripts/ListPopup";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { CareFriend } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";
import type { PlayerFace } from "../PlayerFace";

/** The friends whom the player can ask to team up. */
@component("TeamInviteList")
export class TeamInviteList extends ListPopup<CareFriend> {
  successPopup!: UINameFor;
  /** The list stays open after an invitation, so that more friends can be asked. */
  staysOpen = false;

  private friendList: CareFriend[] = [];

  override async beforeEnter(): Promise<boolean> {
    const answer = await granted(ApiAct.getFriendListByCare());
    this.friendList = (answer?.friend_array ?? []).filter(({ uid }) => uid);
    return !!answer;
  }

  override init(): void {
    this.listen(this.node, "TeamInviteTapped", this.onInvite);
    this.showRows(this.friendList);
  }

  @noRepeat()
  private async onInvite({ data: friend }: NodeEvent<number>): Promise<void> {
    if (!(await granted(ApiAct.InviteUser10({ target_uid: friend })))) return;
    if (!this.valid) return;
    if (!this.staysOpen) this.close();
    uiManager.openInQueue(this.successPopup);
  }
}

@component("TeamInviteRow")
export class TeamInviteRow extends ShowNode<CareFriend> {
  face!: PlayerFace;
  labCareValue!: Label;

  private uid = 0;

  initShow({ uid, care_value = 0 }: CareFriend): void {
    this.uid = uid;
    this.face.show(uid);
    this.labCareValue.text = `守护值：${care_value}`;
  }

  onTouchInvite(): void {
    this.node.dispatch("TeamInviteTapped", this.uid);
  }
}

declare module "engine" {
  interface NodeEvents {
    TeamInviteTapped: [NodeEvent<number>];
  }
}
