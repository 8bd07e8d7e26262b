/*
 * Lets the guest of a find-mate round tap one chooser, then confirm or give up. The round in
 * FindMateStore feeds `renderUI`, which fills the cells in seat order, while taps only move
 * `selectIndex`. Both ways out ask a question first and end in `send`, which closes the view when
 * the server accepts. Apart from that, a reaction on `maySelect` closes the view once the guest's
 * turn is over.
 */
import { component, Component, type Button, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Drawing } from "client/Scripts/Utils/drawing";
import { observe, react } from "client/Scripts/Utils/observe";
import { strClamp } from "client/Scripts/Utils/util/text";
import { logRefusal, showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { FindMateStore } from "./FindMateStore";
import type { GiftCountTooltip } from "./GiftCountTooltip";
import { SocketFindMate } from "./SocketFindMate";

/**
 * Out of 255, so about 30 % opaque.
 */
const DIMMED = 76;

/** The guest picks a mate among the choosers, or gives up. It closes, with its question, when he cannot any more. */
@component("FindMateSelector")
export class FindMateSelector extends UIView {
  /** One for each chooser there can be. */
  cells: PartyMateItem[] = [];
  confirmBtn!: Button;
  /** The choosers' uids, in the order of their seats. */
  private candidates: number[] = [];
  private selectIndex = -1;

  override onLoad(): void {
    observe(this, this.renderUI);
    react(this, maySelect, () => uiManager.closeFrom(UI.FindMateSelector), { atOnce: false });
  }

  onCellTap(_touch: unknown, index: string): void {
    this.selectSeat(Number(index));
  }

  async cancel(): Promise<void> {
    if (await isSure("确定放弃选择吗？\n放弃后将自动离开座位")) await this.send({ isSelect: false });
  }

  async confirm(): Promise<void> {
    // Taken before the question, since a redraw while it is open may reorder `candidates`. With
    // nothing selected the index is -1, the uid is undefined, and nothing is asked.
    const selectUid = this.candidates[this.selectIndex];
    if (selectUid && (await isSure(`确定选择${UserCache.nameOf(selectUid)}为队友吗？`)))
      await this.send({ isSelect: true, selectUid });
  }

  private async send(choice: { isSelect: boolean; selectUid?: number }): Promise<void> {
    try {
      await SocketFindMate.guestSelect(choice);
      this.close();
    } catch (refusal) {
      // The view stays open after either refusal, but only a failed choice is shown to the player.
      if (choice.isSelect) showRefusal(refusal, "选择失败");
      else logRefusal(refusal);
    }
  }

  private renderUI(): void {
    const { chooseList, giftId } = FindMateStore.findMateInfo;
    // Read before `candidates` is replaced, because the index belongs to the old order. With 7, 8,
    // 9 listed and 9 selected, the index is 2; if 7 leaves, 9 is found again at 1. If 9 leaves,
    // the search gives -1 and nothing is selected.
    const chosen = this.candidates[this.selectIndex];
    const seatOf = (uid: number) => PartyStore.roomInfo.seatList.findIndex((seat) => seat.uid === uid);
    // A uid without a seat gives -1 and so sorts to the front.
    this.candidates = chooseList.map(({ uid }) => uid).toSorted((a, b) => seatOf(a) - seatOf(b));
    this.cells.forEach((cell, index) => {
      // Cells beyond the last candidate get uid 0, which hides them.
      const uid = this.candidates[index] ?? 0;
      cell.node.active = uid > 0;
      cell.set(uid);
      cell.tooltip.setCount(giftId, FindMateStore.bidOf(uid));
    });
    // When somebody leaves, those after him move up.
    this.selectSeat(this.candidates.findIndex((uid) => uid === chosen));
  }

  private selectSeat(index: number): void {
    // Taps and redraws both come through here, so index, button and frames agree. An index of -1
    // locks the button and clears the frames.
    this.selectIndex = index;
    this.confirmBtn.interactable = index >= 0;
    this.confirmBtn.node.opacity = index >= 0 ? 255 : DIMMED;
    this.cells.forEach((cell, place) => cell.highlight(place === index));
  }
}

/** One chooser in the guest's picker. */
@component("PartyMateItem")
export class PartyMateItem extends Component {
  avatarComp!: AvatarComp;
  nickname!: Label;
  frame!: Node;
  tooltip!: GiftCountTooltip;
  private readonly mate = new Drawing(this);

  set(uid: number): void {
    this.mate.show(() => {
      const user = UserCache.getUserInfo(uid);
      this.avatarComp.init(user ?? { uid });
      VipNickName.of(this.nickname).setNickName(strClamp(user?.nickname, 5), user?.vip_level);
    });
  }

  highlight(isOn: boolean): void {
    this.frame.active = isOn;
  }
}

function maySelect(): boolean {
  return FindMateStore.isGuest && FindMateStore.findMateInfo.state === tmproom.FindMateState.GuestSelect;
}

/** A question that does not open counts as a no. */
function isSure(desc: string): Promise<boolean | null> {
  return uiManager.confirm({ desc }).catch(() => false);
}
