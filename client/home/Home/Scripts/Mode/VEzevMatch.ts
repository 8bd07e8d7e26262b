/*
 * Shows the rooms of one room type and leads the player into one, by creating, quick joining or
 * matching. The room type is fixed before the page enters, and the list, title, banner and buttons
 * all follow from it. Rows are drawn from what the party store holds, so each load comes before a
 * redraw. The state of a search lives in PartyMatchMgr: its change event redraws the button, while
 * this page just remembers a start that is still unanswered, so that leaving can end that one too.
 */
import { component, tween, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { createPartyRoom } from "client/Scripts/BundleScripts/Party/createPartyRoom";
import { EPartyMatchEvent, PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { isUnanswered } from "client/Scripts/Service/ApiError";
import { BetLevel } from "client/Scripts/Service/Constant";
import { roomSource, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { tmproom } from "client/Scripts/Service/protobuf";
import { serverNow } from "client/Scripts/Service/serverTime";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { diffHourOfTime } from "client/Scripts/Utils/util/time";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { tapsOn } from "../track";
import type { RoomCell } from "./PartyVEzevItem";

const { DiziVive, RodUro } = tmproom.RoomType;

const track = tapsOn("语音房列表页");

/** The lobby of one party game: it lists the open rooms, creates a room, and joins or matches at random. */
@component("VEzevMatch")
export class VEzevMatch extends UIView<{ roomType?: number } | undefined> {
  title!: Label;
  banner!: Sprite;
  rodUroBanner!: SpriteFrame;
  list!: LoopList<RoomCell>;
  /** The template of the rows. */
  row!: Node;
  emptyTip!: Node;
  refreshIcon!: Node;
  btnJoin!: Node;
  btnMatch!: Node;
  labMatch!: Node;
  labUnmatch!: Node;
  labTime!: Label;

  private roomType: number = DiziVive;
  protected readonly rooms = new Need(
    this,
    () => resultOf(PartyStore.loadPartyList(1, this.roomType)),
    this.fillList,
    { known: true, awaited: true },
  );
  /** Set until the server has answered the start of a search. It gives false if there is surely none. */
  private starting: Promise<boolean> | null = null;

  override async beforeEnter(
    _from: unknown,
    { params }: { params: { roomType?: number } | undefined },
  ): Promise<boolean> {
    // A missing type and 0 both become DiziVive. This must come first, since the load, the title
    // and `canMatch` below read the field.
    this.roomType = params?.roomType || DiziVive;
    await PartyStore.loadPartyList(1, this.roomType);
    this.title.text = tmproomTypeName[this.roomType] ?? "";
    if (this.canMatch) {
      this.banner.frame = this.rodUroBanner;
      // Awaited because `init` draws the match button from the manager's state.
      await PartyMatchMgr.ins.asyncMatchInfo();
    }
    return true;
  }

  override init(): void {
    // Set before `updateMatchButton`, which returns at once while this button is inactive. RodUro
    // gets matching and DiziVive gets quick join; another type gets neither.
    this.btnMatch.active = this.canMatch;
    this.btnJoin.active = this.roomType === DiziVive;
    this.fillList();
    this.updateMatchButton();
  }

  override onEnable(): void {
    this.whileEnabled.listen(ZozEmitter, EPartyMatchEvent.PartyMatchStateChange, this.updateMatchButton);
  }

  override async onTop(): Promise<void> {
    await PartyMatchMgr.ins.asyncMatchInfo();
    // The page may have been closed during the request, and its nodes must not be touched then.
    if (this.valid) this.updateMatchButton();
  }

  private get canMatch(): boolean {
    return this.roomType === RodUro;
  }

  // ---- rooms

  private fillList(): void {
    // Rows are tagged because the list ends with an extra one that carries no room. With no rooms
    // the list still has that one row, so the empty tip goes by `rooms` and not by the list.
    const rooms = PartyStore.getRoomList(this.roomType).map((data) => ({ isLast: false as const, data }));
    this.emptyTip.active = !rooms.length;
    this.list.updateViewSide();
    this.list.initData([...rooms, { isLast: true }], this.row, this.row.size);
  }

  @noRepeat()
  async onTouchRefreshList(): Promise<void> {
    // The last turn ended at -360; without the reset a second tween to -360 would not move.
    this.refreshIcon.angle = 0;
    tween(this.refreshIcon, "turn").to(0.4, { angle: -360 }, { easing: "sineInOut" }).start();
    try {
      await PartyStore.loadPartyList(1, this.roomType);
    } catch (refusal) {
      return console.warn("The old list stays:", refusal);
    }
    if (!this.valid) return;
    this.fillList();
    this.list.scrollTo(0, 0.1);
  }

  onTouchCreateRoom(): void {
    track("创房");
    createPartyRoom({ defaultRoomType: this.roomType });
  }

  @noRepeat()
  async onTouchQuickJoin(): Promise<void> {
    const answer = await SocketParty.quickEnter({ roomType: this.roomType }).catch(showRefusal);
    const room = answer?.body.roomInfo;
    // After a slow answer the player may have got there by another way.
    if (!room || (room.rid === PartyStore.rid && uiManager.getUI(UI.Party))) return;
    PartyStore.clearRoomInfo();
    await uiManager.openWhenFree(UI.Party, { rid: room.rid, source: roomSource[room.roomType] });
  }

  // ---- matching

  /** The button is redrawn by the server's push, not by the answer. */
  @noRepeat()
  async onTouchMatch(): Promise<void> {
    // The same button starts and cancels, depending on whether a search is running.
    if (PartyMatchMgr.ins.isSelfMatching())
      return void (await sendExit(SocketParty.cancelMatch).catch(showRefusal));
    const request = SocketParty.startMatch({ roomType: this.roomType, betLevel: BetLevel.Level2 });
    // Both outcomes are turned into a boolean, so the promise does not reject: the `await` below
    // gets through to the reset, and `back` can use it without a catch.
    this.starting = request.then(
      () => true,
      (refusal: unknown) => {
        showRefusal(refusal);
        // Without an answer the server may have begun the search all the same. That counts as
        // begun, so that `back` gives it up.
        return isUnanswered(refusal);
      },
    );
    await this.starting;
    this.starting = null;
  }

  private updateMatchButton(): void {
    if (!this.btnMatch.active) return;
    const isMatching = PartyMatchMgr.ins.isSelfMatching();
    this.labMatch.active = !isMatching;
    this.labUnmatch.active = this.labTime.node.active = isMatching;
    // This method runs on entry, on return to the top and on each state change. Without the stop,
    // every run during a search would add another timer.
    this.stopTimer(this.showTime);
    if (!isMatching) return;
    this.showTime();
    // Five times a second, so that the label skips no second.
    this.every(0.2, this.showTime);
  }

  private showTime(): void {
    // The start is kept in seconds and the clock runs in milliseconds: a start of 100 becomes
    // 100000, and at 102000 two seconds have passed.
    this.labTime.text = diffHourOfTime(PartyMatchMgr.ins.getStartMatchTime() * 1000, serverNow());
  }

  /** Ends the player's own search, also one that is only being started. The page closes without waiting. */
  override back(): void {
    // Giving up before the start is answered could come too early to end anything, so it waits for
    // the outcome. The page itself closes at once, and the callback uses nothing of it but the
    // manager.
    if (this.starting) this.starting.then((hasBegun) => hasBegun && PartyMatchMgr.ins.giveUp());
    else PartyMatchMgr.ins.giveUp();
    super.back();
  }
}
