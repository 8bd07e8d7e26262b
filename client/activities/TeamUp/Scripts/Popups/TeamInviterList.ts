import { component, type Label, type NodeEvent } from "engine";
import { ListPopup } from "client/activities/Activity/Scripts/ListPopup";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { PlayerFace } from "../PlayerFace";

interface Inviter {
  uid: number;
  index: number;
}

type Reply = { target_uid: number; is_accept: boolean };

/** Those who wait for the player's answer. The page learns of a new team when this closes. */
@component("TeamInviterList")
export class TeamInviterList extends ListPopup<Inviter, { inviters: readonly number[] }> {
  acceptedText = "恭喜你已成功组队～";
  refusedText = "你已拒绝组队邀请，请前往邀请新的队友～";
  closesWhenEmpty = false;

  private inviters: readonly number[] = [];

  override init({ inviters }: { inviters: readonly number[] }): void {
    this.listen(this.node, "TeamReplyTapped", this.onReply);
    this.showInviters(inviters);
  }

  private showInviters(inviters: readonly number[]): void {
    this.inviters = inviters;
    this.showRows(inviters.map((uid, index) => ({ uid, index })));
  }

  @noRepeat()
  private async onReply({ data: reply }: NodeEvent<Reply>): Promise<void> {
    const [error] = await ApiAct.dealInvite10(reply);
    if (error) return uiManager.toast(error.getMessage());
    uiManager.toast(reply.is_accept ? this.acceptedText : this.refusedText);
    if (!this.valid) return;
    const left = this.inviters.filter((uid) => uid !== reply.target_uid);
    if (reply.is_accept || (this.closesWhenEmpty && !left.length)) this.close();
    else this.showInviters(left);
  }
}

@component("TeamInviterRow")
export class TeamInviterRow extends ShowNode<Inviter> {
  face!: PlayerFace;
  labIndex!: Label;

  private uid = 0;

  initShow({ uid, index }: Inviter): void {
    this.uid = uid;
    this.face.show(uid);
    this.labIndex.text = String(index + 1);
  }

  onTouchAgree(): void {
    this.node.dispatch("TeamReplyTapped", { target_uid: this.uid, is_accept: true });
  }

  onTouchReject(): void {
    this.node.dispatch("TeamReplyTapped", { target_uid: this.uid, is_accept: false });
  }
}

declare module "engine" {
  interface NodeEvents {
    TeamReplyTapped: [NodeEvent<Reply>];
  }
}
