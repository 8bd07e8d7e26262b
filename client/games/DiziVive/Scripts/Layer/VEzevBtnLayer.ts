/*
 * Offers the action buttons of a turn and turns a press into a request to the server. An emitter
 * event brings the state that picks the visible buttons, and a press does not change them itself.
 * Requests without further input go through `send`, which checks first and shows a refusal as a
 * toast. A card that binds two players takes another way, through a popup that asks for the
 * partner.
 */
import { component, Component, type Node } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { EBCoinBtnState, EBCoinCustomEvents } from "../Define/VEzevEnum";
import { BCGameMgr } from "../Global/BCGameMgr";
import { showToast, SocketVEzev, toastRefusal } from "../Global/requests";

const { BCBindUser, BCDismantle } = tmproom.BCSkillType;

/** What the player can do in their turn. The buttons stay until the push of the action takes them away. */
@component("VEzevBtnLayer")
export class VEzevBtnLayer extends Component {
  btnMove!: Node;
  btnPlaycard!: Node;
  btnRandZadoCount!: Node;
  btnRandZadoPos!: Node;
  btnGather!: Node;
  btnState = EBCoinBtnState.Hide;

  override onLoad(): void {
    this.listen(ZozEmitter, EBCoinCustomEvents.BtnStateChange, (_before, state) =>
      this.refreshBtnState(state),
    );
  }

  @clickInterval(200)
  onTouchMove(): void {
    // Sending is wrapped in a function because it may have to wait for the popup's confirmation.
    // `send` then repeats the unsit check, as the situation can change while the popup is open.
    const move = () => this.send(SocketVEzev.playerMove);
    if (StorageUtil.getItem(StorageType.VEzevGamerMoveTipClose)) move();
    else if (!BCGameMgr.ins.checkUnsitToast()) uiManager.open(UI.VEzevMoveTipPopup, { onConfirm: move });
  }

  @clickInterval(200)
  onTouchPlayCard(): void {
    const game = BCGameMgr.ins;
    if (game.checkUnsitToast()) return;
    if (!game.selectCard) return showToast("请选择卡牌");
    // The id is copied out now: the selection may be cleared while the bind popup is open, and the
    // callback still needs this card.
    const { cardId, skillType } = game.selectCard;
    // The order sorts out the special cards: a dismantling card is never sent from here, a binding
    // card needs a partner first, and the others go out with their id alone.
    if (skillType === BCDismantle) showToast("拆除卡只能在踩到炸弹时使用");
    else if (skillType !== BCBindUser) this.send(() => SocketVEzev.playCard({ cardId }));
    else if (game.hasBindGamer()) showToast("自己已有祸福同享的对象");
    else uiManager.open(UI.VEzevBindPopup, { selectCallback: (targetUid) => bind(cardId, targetUid) });
  }

  @clickInterval(200)
  onTouchRandZadoCount(): void {
    this.send(SocketVEzev.randZadoCound);
  }

  @clickInterval(200)
  onTouchRandZadoPos(): void {
    this.send(SocketVEzev.randZadoPosition);
  }

  @clickInterval(200)
  onTouchGather(): void {
    this.send(SocketVEzev.gatherCoin);
  }

  private refreshBtnState(state: EBCoinBtnState): void {
    this.btnState = state;
    // For a player whose turn it is not, every state counts as `Hide`, which turns all five
    // buttons off, while `btnState` keeps the state as it came.
    const offered = BCGameMgr.ins.isCurRoundGamer() ? state : EBCoinBtnState.Hide;
    this.btnMove.active = offered === EBCoinBtnState.MovePending;
    // Playing a card is an extra choice beside moving, so it needs the same state. The hand is
    // looked at only when a state arrives.
    this.btnPlaycard.active = this.btnMove.active && BCGameMgr.ins.hasCards();
    this.btnRandZadoCount.active = offered === EBCoinBtnState.RandZadoCountPending;
    this.btnRandZadoPos.active = offered === EBCoinBtnState.RandZadoPosPending;
    this.btnGather.active = offered === EBCoinBtnState.GatherCoinPending;
  }

  /**
   * Takes a function, not a promise, so that nothing is sent when the check fails. Methods of
   * `SocketVEzev` handed over bare are called without their object and must not rely on `this`.
   */
  private send(request: () => Promise<unknown>): void {
    if (!BCGameMgr.ins.checkUnsitToast()) request().catch(toastRefusal);
  }
}

/** False where the server refuses the partner. */
async function bind(cardId: number, targetUid: number): Promise<boolean> {
  try {
    await SocketVEzev.chooseBindUser({ targetUid, cardId });
    return true;
  } catch (refusal) {
    showRefusal(refusal, "绑定失败");
    return false;
  }
}
