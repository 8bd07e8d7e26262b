import {
  component,
  Component,
  distance,
  stopTweens,
  tween,
  type Node,
  type Point,
  type TouchEvent,
} from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawCover } from "client/Scripts/Component/drawPlayer";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { Animation } from "client/Scripts/UI2/UIAnimation";
import { isFullscreen } from "client/Scripts/UI2/UIHistory";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UIRecord } from "client/Scripts/UI2/UIRecord";
import { observe } from "client/Scripts/Utils/observe";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";

const TARGET_COLOR = { touched: 0xcc464a, waiting: 0xfe5f63 };
/** Design units: the longest move that still counts as a tap, and how far the bubble may stick out of the target. */
const [TREMBLE, OVERHANG] = [6, 30];
const TURN_SECONDS = 5;
/** Design units by which it slips behind the screen's edge over other pages, whose buttons may stand there. */
const ASIDE = 88;
/** The layer of the pages has 10. */
const [ABOVE_PAGES, BEHIND_PAGES] = [11, 9];
/** Then the hint leaves the page under it readable. */
const HINT_SECONDS = 6;

/** The party room while its page is closed. A tap leads back in; dragged to the lower edge, it leaves the room. */
@component("PartyHangUp")
export class PartyHangUp extends Component {
  /** It rests at the origin of this node. */
  place!: Node;
  dragNode!: Node;
  avatar!: AvatarComp;
  exitGuide!: Node;
  dismissArea!: Node;
  private hasMoved = false;
  private isAside = false;
  private top: UIRecord | undefined;

  override onLoad(): void {
    this.listen(this.dragNode, "touch-start", this.onTouchStart);
    this.listen(this.dragNode, "touch-move", this.onTouchMove);
    this.listen(this.dragNode, "touch-end", this.onRelease);
    this.listen(this.dragNode, "touch-cancel", this.onRelease);
  }

  override onEnable(): void {
    this.dismissArea.active = false;
    this.rest(0);
    observe(this.whileEnabled, () => drawCover(PartyStore.roomInfo.owner, this.avatar));
  }

  override update(dt: number): void {
    // On the way into the room it would look as if another tap were needed.
    this.place.active = !uiManager.isComing(UI.Party);
    if (uiManager.currentRoute !== this.top) this.giveWay(uiManager.currentRoute);
    this.stepAside(!uiManager.isTopUI(UI.TabRoot) || !uiManager.getUI(UI.TabRoot)?.isAtHome);
    this.avatar.node.angle = (this.avatar.node.angle - (360 * dt) / TURN_SECONDS) % 360;
  }

  /** It lies above pages, but behind them while a sheet is open, whose taps it would take. */
  private giveWay(top: UIRecord | undefined): void {
    this.top = top;
    this.node.zIndex = !top || isFullscreen(top.name) ? ABOVE_PAGES : BEHIND_PAGES;
  }

  private stepAside(isAside: boolean): void {
    if (isAside === this.isAside) return;
    this.isAside = isAside;
    this.showGuide();
    stopTweens(this.place);
    tween(this.place)
      .to(0.2, { x: isAside ? ASIDE : 0 })
      .start();
  }

  /** Whenever the bubble comes into view, until he has once left a room by it. No room's page has an exit. */
  private showGuide(): void {
    this.exitGuide.active = !this.isAside && !StorageUtil.getItem(StorageType.ExitRoomByDrag);
    this.stopTimer(this.hideGuide);
    this.after(HINT_SECONDS, this.hideGuide);
  }

  private readonly hideGuide = (): void => {
    this.exitGuide.active = false;
  };

  private onTouchStart(): void {
    this.hasMoved = false;
    stopTweens(this.dragNode);
    tween(this.dragNode).to(0.05, { scale: 1.1 }).start();
  }

  private onTouchMove({ delta }: TouchEvent): void {
    const { dragNode, dismissArea } = this;
    dragNode.place(dragNode.x + delta.x, dragNode.y + delta.y);
    this.hasMoved ||= distance(dragNode, ORIGIN) > TREMBLE;
    if (!this.hasMoved) return;
    this.hideGuide();
    if (!dismissArea.active) {
      dismissArea.active = true;
      Animation.slide(dismissArea, true, () => {});
    }
    const isTouched = dragNode.worldPosition.y - dragNode.height / 2 < dismissArea.height;
    dismissArea.color = isTouched ? TARGET_COLOR.touched : TARGET_COLOR.waiting;
  }

  private async onRelease(): Promise<void> {
    const { dragNode, dismissArea } = this;
    dismissArea.active = false;
    const isOnTarget = dragNode.worldPosition.y + dragNode.height / 2 <= dismissArea.height + OVERHANG;
    if (!this.hasMoved && PartyStore.rid) uiManager.open(UI.Party, { rid: PartyStore.rid });
    else if (this.hasMoved && isOnTarget) await exitRoom();
    if (this.valid) this.rest(0.1);
  }

  private rest(seconds: number): void {
    this.showGuide();
    stopTweens(this.dragNode);
    if (!seconds) this.dragNode.place(0, 0);
    tween(this.dragNode)
      .to(seconds, { ...ORIGIN, scale: 1 })
      .start();
  }
}

const ORIGIN: Point = { x: 0, y: 0 };

/** Who leaves in the middle of his game is asked first, as when he stands up: it costs his stake. */
async function exitRoom(): Promise<void> {
  if (PartyStore.isPlaying) await uiManager.open(UI.PartyUnsitConfirm, { onConfirm: leaveRoom });
  else await leaveRoom();
}

async function leaveRoom(): Promise<void> {
  const { rid } = PartyStore;
  try {
    await SocketParty.exitRoom();
  } catch (refusal) {
    return showRefusal(refusal, "退出房间失败");
  }
  StorageUtil.setItem(StorageType.ExitRoomByDrag, true);
  // For an owner the dismissal push has cleared the room already.
  if (rid !== PartyStore.rid) return;
  PartyStore.leaveRoom();
}
