/*
 * Lists the player's friends and sends an invitation to the one whose row is tapped. The friends
 * are fetched before the popup enters, and without an answer it doesn't open. Rows report taps by
 * an event that travels up to the list. Invited uids go into the shared `invited` set, and the
 * popup closes by itself once a partner turns up.
 */
import { component, type Label, type NodeEvent } from "engine";
import { ListPopup } from "client/activities/Activity/Scripts/ListPopup";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { CareFriend } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { fetchPartner, invited } from "../partner";
import type { PlayerFace } from "../PlayerFace";

/** The friends whom the player can ask to team up. */
@component("TeamInviteList")
export class TeamInviteList extends ListPopup<CareFriend> {
  successPopup!: UINameFor;
  /** The list stays open after an invitation, so that more friends can be asked. */
  staysOpen = false;

  private readonly friends = new Need(this, () => ApiAct.getFriendListByCare(), this.showFriends, {
    tells: true,
  });

  /** One of them may accept meanwhile. */
  private readonly team = new Need(this, fetchPartner, (partner) => partner && this.close(), {
    awaited: true,
  });

  override async beforeEnter(): Promise<boolean> {
    await this.friends.ask();
    return !!this.friends.answer;
  }

  override init(): void {
    this.listen(this.node, "TeamInviteTapped", this.onInvite);
    this.showFriends();
  }

  private showFriends(): void {
    const friends = this.friends.answer?.friend_array ?? [];
    // An answer can arrive before the popup is loaded, as the one awaited in `beforeEnter` may;
    // `init` draws it then. Entries with a uid of 0 are dropped.
    if (this.loaded) this.showRows(friends.filter(({ uid }) => uid));
  }

  @noRepeat()
  private async onInvite({ data: friend }: NodeEvent<number>): Promise<void> {
    // At once, for the server's answer may be lost, or say that he was asked already.
    invited.add(friend);
    // Without a grant the friend still stays in `invited`, so `PairPanel` goes on asking for a
    // partner.
    if (!(await granted(ApiAct.InviteUser10({ target_uid: friend })))) return;
    // The popup may have closed during the wait, and then no success popup follows.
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
    // A tap sends this uid, so it has to change together with the face when the row shows another
    // friend.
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
