/*
 * Offers the seat actions on a player's card and sends them over the socket. The seat is not
 * stored but looked up in `PartyStore` by uid whenever it is needed, so drawing and sending both
 * work on the current seat list. An action that succeeds ends in `done`, which closes the card; a
 * failed one goes to a refusal handler and leaves it open.
 */
import { component, Component, type Label, type Node } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Drawing } from "client/Scripts/Utils/drawing";
import { logRefusal, showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketSeat } from "client/Scripts/ZozAdaptor/SocketParty";

/** In a party room: what the owner can do to a seated player, and a seated player to himself. */
@component("ProfileSeat")
export class ProfileSeat extends Component {
  ownerView!: Node;
  selfView!: Node;
  forbidLabel!: Label;
  private uid = 0;
  private readonly buttons = new Drawing(this);

  renderPartyBtn(uid: number): void {
    this.uid = uid;
    this.buttons.show(this.render);
  }

  /** Somebody may stand up, or be silenced, while his card is open. */
  private render(): void {
    const { uid } = this;
    const [{ seat }, { isOwner }, isOwn] = [this, PartyStore, Account.isSelf(uid)];
    // Exactly one of the two must hold: an owner looking at a guest, or a guest looking at
    // himself. An owner on his own card and a guest on another guest's card get nothing.
    this.node.active = !!seat && AppContext.isPartyScene && isOwner !== isOwn;
    this.ownerView.active = isOwner;
    this.selfView.active = isOwn;
    this.forbidLabel.text = seat?.isForbidSpeak ? "解除禁麦" : "禁麦";
  }

  onForbidSeatSpeak(): void {
    // A player who has left his seat gives an undefined `seatNum`, and then nothing is sent.
    const { seatNum, isForbidSpeak } = this.seat ?? {};
    if (seatNum)
      SocketSeat.forbidSpeak({ seatNum, isForbid: !isForbidSpeak }).then(() => this.done(), logRefusal);
  }

  onForceUnSit(): void {
    const seatNum = this.seat?.seatNum;
    if (seatNum) SocketSeat.forceUnSit({ seatNum }).then(() => this.done(), showRefusal);
  }

  onUnSit(): void {
    // Only a party gamer in the game scene is asked to confirm; others stand up at once.
    if (!AppContext.isPartyGameScene || !PartyStore.isPartyGamer()) return this.standUp();
    uiManager.open(UI.PartyUnsitConfirm, { onConfirm: () => this.standUp() });
  }

  private standUp(): void {
    SocketSeat.unSit().then(() => {
      StorageUtil.setItem(StorageType.HadStand, true);
      this.done();
    }, logRefusal);
  }

  private get seat() {
    return PartyStore.roomInfo.seatList.find(({ uid }) => uid === this.uid);
  }

  private done(): void {
    // The answer may come after the card is gone.
    if (this.valid) uiManager.closeViewOf(this.node);
  }
}
