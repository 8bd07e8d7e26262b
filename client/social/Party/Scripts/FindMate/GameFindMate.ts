/*
 * Drives the find-mate room's main view from two stores: PartyStore says who sits where and
 * whether a game is on, FindMateStore holds the round. `nextStep` and `joinWatcher` put the
 * answers to their requests into FindMateStore, and the observers set up in `onLoad` redraw from
 * there. When gaming starts the round is asked for; when it stops, or the guest's seat empties,
 * the round is cleared. Picking a mate and raising a bid happen in views of their own.
 */
import { Button, component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { FindMateStateText } from "client/Scripts/Service/ConstantName";
import { tmproom } from "client/Scripts/Service/protobuf";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { observe, react } from "client/Scripts/Utils/observe";
import type { PartySeat } from "../Seat/PartySeat";
import { FindMateStore, FIRST_CHOOSER_SEAT, GUEST_SEAT } from "./FindMateStore";
import type { GiftCountTooltip } from "./GiftCountTooltip";
import type { Requirement } from "./Requirement";
import { SocketFindMate } from "./SocketFindMate";

const { FillCondition, WatcherSelect, GuestSelect } = tmproom.FindMateState;
export const CHOOSERS = 4;

/** The main view of a find-mate room: its seats, and the one thing that the player's role allows now. */
@setScene(SceneType.FindMate)
@component("GameFindMate")
export class GameFindMate extends Component {
  stepImg!: Sprite;
  /** Indexed by `FindMateState`. */
  stepSpriteFrames: SpriteFrame[] = [];
  stepText!: Label;
  ownerSeat!: PartySeat;
  guestSeat!: PartySeat;
  requirement!: Requirement;
  /** The choosers', then the audience's. Each has its tooltip at the same index. */
  seats: PartySeat[] = [];
  tooltips: GiftCountTooltip[] = [];
  btnNextStep!: Button;
  btnJoinWatcher!: Node;
  btnUpPrice!: Node;
  btnChoose!: Node;
  /**
   * Asks only while a game is on. `isGaming` is checked again when the answer comes, so one that
   * arrives after the game has ended cannot bring the old round back.
   */
  private readonly round = new Need(
    this,
    () => (PartyStore.roomInfo.isGaming ? resultOf(SocketFindMate.syncGame()) : null),
    ({ body }) => PartyStore.roomInfo.isGaming && FindMateStore.setFindMateInfo(body.gameInfo),
  );

  override onLoad(): void {
    BgmMgr.stopBgm();
    this.btnNextStep.greyed = true;
    for (const seat of this.seats.slice(0, CHOOSERS)) {
      seat.emptySpriteName = "empty_seat";
      seat.onEmptyTap = () => this.onChooserSeatTap(seat);
    }
    react(this, () => PartyStore.roomInfo.isGaming, this.onGamingChange);
    react(this, () => PartyStore.roomInfo.seatList, this.onSeatChange);
    observe(this, this.renderUI);
    observe(this, this.onChooseInfoChange);
  }

  @noRepeat()
  async nextStep(): Promise<void> {
    if (!(await FindMateStore.adopt(SocketFindMate.nextStep(), "进入下一阶段失败"))) return;
    // The round is already in the store here. If the room was not gaming yet, this change also
    // runs `onGamingChange`, which asks for the round once more.
    PartyStore.setPartialRoomInfo({ isGaming: true });
    uiManager.toast("进入下一阶段");
  }

  @noRepeat()
  async joinWatcher(): Promise<void> {
    if (await FindMateStore.adopt(SocketFindMate.watcherSelect(), "加入互选区失败"))
      uiManager.toast("加入互选区成功");
  }

  /** While there is no guest, the bubble invites to the guest's seat. */
  onRequirementTap(): void {
    if (PartyStore.roomInfo.seatList[GUEST_SEAT]?.uid) this.requirement.onEdit();
    else this.guestSeat.onTap();
  }

  upPrice(): void {
    uiManager.open(UI.FindMateUpPrice);
  }

  choose(): void {
    uiManager.open(UI.FindMateSelector);
  }

  private onGamingChange(isGaming: boolean): void {
    if (isGaming) this.round.ask();
    else FindMateStore.setFindMateInfo();
  }

  private renderUI(): void {
    const { isGuest, isChooser, findMateInfo } = FindMateStore;
    const { state, condition } = findMateInfo;
    // A state without a picture of its own falls back to the first frame.
    this.stepImg.frame = this.stepSpriteFrames[state] ?? this.stepSpriteFrames[0]!;
    this.stepText.text = FindMateStateText[state] ?? "本轮已结束";
    this.btnNextStep.node.active = PartyStore.isOwner;
    // The owner can go on from FillCondition once a condition is written, and from WatcherSelect
    // with at least one chooser. In other states, GuestSelect included, the button stays locked.
    this.btnNextStep.interactable =
      (state === FillCondition && !!condition) || (state === WatcherSelect && chooserCount() > 0);
    this.btnJoinWatcher.active = state === WatcherSelect && !PartyStore.isOwner && !isGuest && !isChooser;
    this.btnUpPrice.active = isChooser && (state === WatcherSelect || state === GuestSelect);
    this.btnChoose.active = isGuest && state === GuestSelect;
  }

  private onSeatChange(seatList: tmproom.SeatInfo[]): void {
    // The round ends when the guest's seat is empty.
    if (!seatList[GUEST_SEAT]?.uid) FindMateStore.setFindMateInfo();
    // The array lines up with `seatList`: owner 0, guest 1, then `seats[0]` at 2, so the last
    // chooser, `seats[3]`, shows place 5.
    [this.ownerSeat, this.guestSeat, ...this.seats].forEach((seat, index) => seat.setSeat(seatList[index]));
    // For others than the owner a tap only tells how to get that seat, which nobody needs who sits already.
    for (const seat of this.seats.slice(0, CHOOSERS))
      seat.bg.node.need(Button).interactable = PartyStore.isOwner || !PartyStore.isSit;
  }

  private onChooseInfoChange(): void {
    // Dropping the first two places makes index 0 the first chooser's seat, as in `tooltips`.
    // Somebody who is no chooser has a bid of 0, which hides the bubble.
    const seats = PartyStore.roomInfo.seatList.slice(FIRST_CHOOSER_SEAT);
    const { giftId } = FindMateStore.findMateInfo;
    this.tooltips.forEach((tip, index) => tip.setCount(giftId, FindMateStore.bidOf(seats[index]?.uid)));
  }

  /** The server seats the choosers; nobody takes such a seat by a tap. */
  private onChooserSeatTap(seat: PartySeat): void {
    // The owner's tap goes on to the seat's own handler; others only get a toast. The `<` below
    // relies on the states being numbered in the order of the round.
    if (PartyStore.isOwner) seat.onEmptySeatClick();
    else if (FindMateStore.findMateInfo.state < WatcherSelect) uiManager.toast("观众选择阶段才可上麦");
    else uiManager.toast(chooserCount() >= CHOOSERS ? "互选区已满" : "请点击参与互选上麦");
  }
}

/**
 * An entry with uid 0 does not count, neither for unlocking the next step nor for the toast that
 * the choosers' seats are full.
 */
function chooserCount(): number {
  return FindMateStore.findMateInfo.chooseList.filter(({ uid }) => uid).length;
}
