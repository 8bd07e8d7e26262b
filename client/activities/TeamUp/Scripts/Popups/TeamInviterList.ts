import { component, type Label, type NodeEvent } from "engine";
import { ListPopup } from "client/activities/Activity/Scripts/ListPopup";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { fetchInviters } from "../partner";
import type { PlayerFace } from "../PlayerFace";

interface Inviter {
  uid: number;
  index: number;
}

type Reply = { target_uid: number; is_accept: boolean };

interface Invitations {
  actId: number;
  inviters: readonly number[];
}

/** Those who wait for the player's answer. The page learns of a new team when this closes. */
@component("TeamInviterList")
export class TeamInviterList extends ListPopup<Inviter, Invitations> {
  acceptedText = "恭喜你已成功组队～";
  refusedText = "你已拒绝组队邀请，请前往邀请新的队友～";
  /** The list closes after its last answer, or else as soon as an invitation is accepted. */
  closesWhenEmpty = false;

  private rows: Inviter[] = [];
  /** An answered inviter is gone from here while their row is still sliding out. */
  private unanswered = new Set<number>();
  private readonly inviters = new Need(this, () => fetchInviters(this.route.params.actId), this.refresh, {
    awaited: true,
  });

  override init({ inviters }: Invitations): void {
    this.listen(this.node, "TeamReplyTapped", this.onReply);
    this.unanswered = new Set(inviters);
    this.showInviters(inviters);
  }

  private refresh(inviters: readonly number[]): void {
    if (!inviters.length && this.closesWhenEmpty) return this.close();
    // A row that is sliding out is left alone.
    const isSame = inviters.length === this.unanswered.size;
    if (isSame && inviters.every((uid) => this.unanswered.has(uid))) return;
    this.unanswered = new Set(inviters);
    this.showInviters(inviters);
  }

  private showInviters(inviters: readonly number[]): void {
    this.rows = inviters.map((uid, index) => ({ uid, index }));
    this.showRows(this.rows);
  }

  private removeInviter(inviter: number): void {
    const row = this.rows.find(({ uid }) => uid === inviter);
    this.loopList.slideOut(row, () =>
      this.showInviters(this.rows.map(({ uid }) => uid).filter((uid) => uid !== inviter)),
    );
  }

  @noRepeat()
  private async onReply({ data: reply }: NodeEvent<Reply>): Promise<void> {
    if (!this.unanswered.has(reply.target_uid)) return;
    if (!(await granted(ApiAct.dealInvite10(reply)))) return;
    uiManager.toast(reply.is_accept ? this.acceptedText : this.refusedText);
    // The page refetched when this closed, which was before the answer.
    if (!this.valid) return uiManager.tellTop();
    this.unanswered.delete(reply.target_uid);
    if (this.closesWhenEmpty ? !this.unanswered.size : reply.is_accept) this.close();
    else this.removeInviter(reply.target_uid);
  }
}

@component("TeamInviterRow")
export class TeamInviterRow extends ShowNode<Inviter> {
  face!: PlayerFace;
  /** A row has either its number or the inviter's short name. */
  labIndex: Label | null = null;
  shortName: PlayerFace | null = null;

  private uid = 0;

  initShow({ uid, index }: Inviter): void {
    this.uid = uid;
    this.face.show(uid);
    this.shortName?.show(uid);
    if (this.labIndex) this.labIndex.text = String(index + 1);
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
