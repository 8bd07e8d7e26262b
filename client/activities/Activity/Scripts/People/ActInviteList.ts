/*
 * Lists the people the player has invited to an activity, with a button on each row for the next
 * step. The list fetches them before it opens and draws each row through two scripts:
 * `ActUserItem` for the person and `ActInviteItem` for the progress. The second also handles the
 * tap and then draws itself again, without fetching the list anew.
 */
import {
  component,
  Component,
  type Button,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
} from "engine";
import { actOnInvitee, gamesText } from "client/Common/Scripts/invitees";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { List } from "client/Scripts/Component/List/List";
import { ActShare } from "client/Scripts/PlatformShare/PlatformShare";
import type { ActInviteeData } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { MyInviteStatus } from "client/Scripts/Service/Constant";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { ActUserItem } from "./ActUserItem";

/**
 * The list makes one request, from 0 and for this many, and does not page further.
 */
const MOST_LISTED = 20;

/** Those whom the player has brought into an activity. */
@component("ActInviteList")
export class ActInviteList extends FittingPopup<{ actId: number }> {
  list!: List;
  emptyTip!: Node;

  private invitees: ActInviteeData[] = [];

  protected readonly need = new Need(
    this,
    () => ApiAct.getInviteInfo(this.route.params.actId, 0, MOST_LISTED),
    this.show,
    { tells: true },
  );

  override beforeEnter(): Promise<void> {
    return this.need.ask();
  }

  private show({ invitees }: { invitees?: ActInviteeData[] | null }): void {
    this.invitees = invitees ?? [];
    // Set after the array, which `onListRender` reads by index.
    this.list.numItems = this.invitees.length;
    this.emptyTip.active = !this.invitees.length;
    this.fit();
  }

  onListRender(node: Node, index: number): void {
    const invitee = this.invitees[index]!;
    const { uid, nickname, avatar, avatar_box } = invitee;
    node.need(ActUserItem).render({ uid, nickname, avatar, avatar_box });
    node.need(ActInviteItem).render(invitee);
  }

  share(): void {
    ActShare.share(this.route.params.actId);
  }
}

/** How far an invitee has come, and what the player can do next. */
@component("ActInviteItem")
export class ActInviteItem extends Component {
  desc!: Label;
  btnSp!: Sprite;
  button!: Button;
  /** By status: remind, reminded, add as a friend. */
  btnSpriteFrames: SpriteFrame[] = [];
  /** Where a friend request says it comes from. */
  scene = "";

  private invitee!: ActInviteeData;

  render(invitee: ActInviteeData): void {
    const { status } = invitee;
    this.invitee = invitee;
    this.desc.text = gamesText(invitee);
    // Statuses count from 1 and pictures from 0: status 2 takes picture 1. A status beyond the
    // pictures gets null.
    this.btnSp.frame = this.btnSpriteFrames[status - 1] ?? null;
    // With `SendGift` nothing is left to do and the button goes. With `HaveRemind` it stays in
    // sight but cannot be tapped.
    this.btnSp.node.active = status !== MyInviteStatus.SendGift;
    this.button.interactable = status !== MyInviteStatus.HaveRemind;
  }

  @noRepeat()
  async onBtnClick(): Promise<void> {
    await actOnInvitee(this.invitee, { scene: this.scene });
    // The row may be gone once the wait is over. If not, it is drawn from the same object, so a
    // status changed there shows at once.
    if (this.valid) this.render(this.invitee);
  }
}
