/*
 * Offers the user's moves in a turn and sends the chosen one to the server. What is on show
 * follows from the adopted game, so `showLayer` has to come after `setGameInfo`. A tap leaves the
 * buttons as they are; the push that answers it takes them away through `hideLayer`.
 */
import { component, Component, type Node } from "engine";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";
import { fadeIn } from "../Component/fades";
import { showToast, toastRefusal } from "../Global/RodUroEmitter";
import { RodUroMgr } from "../Global/RodUroMgr";
import { RodUroStateMgr } from "../Global/RodUroStateMgr";
import { SocketRodUro } from "../Global/SocketRodUro";

/** The user's two choices in a turn. */
@component("RodUroBtnLayer")
export class RodUroBtnLayer extends Component {
  btnQuestion!: Node;
  btnPlayCard!: Node;

  /** Shows what the user may press now, which may be nothing. */
  showLayer(): void {
    const game = RodUroMgr.ins;
    offer(this.btnQuestion, game.isOwnTurn() && !RodUroStateMgr.ins.isFirstPending());
    offer(this.btnPlayCard, game.isOwnTurn());
    // Once nobody else holds cards, a tap on this button only brings a toast.
    GrayUtil.changeGrayEffect(this.btnPlayCard, game.isOtherGamerEmptyCard());
  }

  hideLayer(): void {
    this.btnQuestion.active = this.btnPlayCard.active = false;
  }

  @clickInterval(200)
  onTouchQuestion(): void {
    if (!RodUroMgr.ins.checkUnsitToast()) SocketRodUro.query().catch(toastRefusal);
  }

  @clickInterval(200)
  onTouchPlayCard(): void {
    const game = RodUroMgr.ins;
    if (game.isOtherGamerEmptyCard()) return showToast("其他人都没牌了，现在只能质疑噢");
    if (game.checkUnsitToast()) return;
    if (!game.selectCard.length) return showToast("请至少选择一张卡牌");
    SocketRodUro.playCard({ cardIds: game.selectCard.map(({ cardId }) => cardId) }).catch(toastRefusal);
  }
}

/**
 * `showLayer` runs after a play and again at the state change, so a button already on show is not
 * faded in twice, which would make it flicker.
 */
function offer(button: Node, isShown: boolean): void {
  if (isShown && !button.active) fadeIn(button);
  else button.active = isShown;
}
