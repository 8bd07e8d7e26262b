/*
 * Arranges the lobby's buttons by the player's role and sends their requests. The layout is worked
 * out in `initLayer` from the owner, gamer and ready flags, and the touch methods leave it alone.
 * A change in the room therefore shows only when `initLayer` runs again. Failed requests end in a
 * toast or in the log, depending on the button.
 */
import { component, Component, type Label, type Node } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { logRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { BCGameMgr } from "../Global/BCGameMgr";
import { showToast, SocketVEzev, toastRefusal } from "../Global/requests";

/** The lobby's buttons. The server decides who may join and when the game may start; the owner gets ready by joining. */
@component("VEzevPendingLayer")
export class VEzevPendingLayer extends Component {
  btnJoin!: Node;
  btnStart!: Node;
  btnReady!: Node;
  btnUnready!: Node;
  btnLeave!: Node;
  btnSet!: Node;
  /** Holds the two small buttons. */
  btnLayout!: Node;
  labLevel!: Label;

  initLayer(): void {
    const game = BCGameMgr.ins;
    this.node.active = game.isPendingState();
    this.labLevel.text = `初始基地等级：${game.gameInfo?.baseLevel ?? ""}`;
    const [isOwner, isGamer, isReady] = [PartyStore.isOwner, game.isGamer(), !!game.getGamerByUid()?.isReady];
    this.btnJoin.active = !isGamer;
    // Joining is greyed here, but `onTouchJoinGame` makes no check of its own and leaves the
    // answer to the server.
    GrayUtil.changeGrayEffect(this.btnJoin, !game.canJoin());
    this.btnLeave.active = isGamer;
    this.btnStart.active = this.btnSet.active = isOwner;
    // The owner sees neither of the ready buttons; any other gamer sees exactly one of the two.
    this.btnReady.active = isGamer && !isOwner && !isReady;
    this.btnUnready.active = isGamer && !isOwner && isReady;
    // The heights make room for what is visible. An owner who has not joined sees the join button
    // at 50 and start at -42; after joining, the join button is hidden and start moves up to 12.
    this.btnLayout.y = isGamer ? -79 : -115;
    this.btnStart.y = isGamer ? 12 : -42;
    this.btnJoin.y = isOwner ? 50 : 12;
  }

  @clickInterval(200)
  async onTouchJoinGame(): Promise<void> {
    const hasJoined = await SocketVEzev.joinGame().catch(toastRefusal);
    // Runs only after a truthy answer to the join request. The owner has no ready button, so a
    // failure here is merely logged.
    if (hasJoined && PartyStore.isOwner) await SocketVEzev.gameReady().catch(logRefusal);
  }

  @clickInterval(200)
  onTouchReady(): void {
    SocketVEzev.gameReady().catch(() => showToast("准备失败"));
  }

  @clickInterval(200)
  onTouchUnready(): void {
    SocketVEzev.gameUnReady().catch(() => showToast("取消准备失败"));
  }

  @clickInterval(200)
  onTouchStart(): void {
    SocketVEzev.startGame().catch(toastRefusal);
  }

  @clickInterval(200)
  onTouchLeaveGame(): void {
    SocketVEzev.leaveGame().catch(logRefusal);
  }

  @clickInterval(200)
  onTouchSet(): void {
    uiManager.open(UI.VEzevSettingPopup);
  }
}
