/*
 * Turns taps and drags on the hand into draw and play requests, and sets the buttons and cards to
 * match the turn. Draws and plays hide both buttons before the request goes out, and
 * updateCardRound decides when they return. A play removes its card once the request is answered.
 * A dragged draw puts a face-down card into the row first, and onInitTakeCardByDrawWithPush later
 * gives it its identity; in between, `drawing` holds that card, while `cardInDrawDesk` holds the
 * spare one on the pile.
 */
import { Action, Button, component, Sprite, type Node, type SpriteFrame } from "engine";
import { GameSceneAssetKey, GameSceneUtil } from "client/Scripts/AssetsManager/GameSceneUtil";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import { CardType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { Emitter } from "client/Scripts/Utils/Emitter";
import type { SocketError } from "client/Scripts/ZozAdaptor/SocketError";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { GameUIManager } from "../Manager/GameUIManager";
import { reqPlay } from "../zado_req";
import { HIDDEN_CARD, type CardControl } from "./CardControl";
import { checkPlayable } from "./cardRules";
import { DRAW_DESK_POS, HandCards } from "./HandCards";
import { fieldsOf, logHand, reportUnevenGaps, type HandSnapshot } from "./HandDiagnostics";

const SELF_CHECK_SECONDS = 3;

/** The hand with its two buttons: the player's taps and drags become draws and plays. */
@component("Card")
export class Card extends HandCards {
  watchMateTips!: Node;
  noCardTip!: Sprite;
  normalNoCardTip!: SpriteFrame;
  deadNoCardTip!: SpriteFrame;
  private btnTakeCard!: Button;
  private btnGiveCard!: Button;
  private hasReportedCardPosError = false;

  override onLoad(): void {
    super.onLoad();
    this.listen(Emitter, CustomMessage.ChooseCard, this.chooseCard);
    this.listen(Emitter, CustomMessage.RemoveHandCard, this.onPutCardByDraw);
    this.listen(Emitter, CustomMessage.DrawGetCard, this.onGetCardByDraw);
    this.listen(Emitter, CustomMessage.GiveCardOther, (card) => this.discardPile.addCard(card));
    this.listen(Emitter, CustomMessage.ChooseMask, this.onChooseMask);
    this.btnTakeCard = this.takeOver("TakeCard", GameSceneAssetKey.DrawBtn, "onClickedGetCard");
    this.btnGiveCard = this.takeOver("GiveCard", GameSceneAssetKey.PlayBtn, "onClickedPutCard");
    this.every(SELF_CHECK_SECONDS, this.checkCardPos);
  }

  /** Shows whether it is the player's move. */
  updateCardRound(): void {
    // A dragged draw moves the spare card into the hand and leaves this field null, so the next
    // refresh makes a new one. The reset at the end of this method relies on it being there.
    this.cardInDrawDesk ??= this.createDrawCard();
    this.noCardTip.node.active = this.hasInitHandCard && !this.row.cards.length;
    this.noCardTip.frame = GameStore.isViewerDead() ? this.deadNoCardTip : this.normalNoCardTip;
    this.watchMateTips.active = GameStore.isWatchMateHandCards();

    const isMyMove = GameStore.getIsSelfRound() && !GameStore.isWatcher && !GameStore.isRecording;
    // The tutorial shows the buttons on the player's move in any game state; a live game does so
    // only in the Play state.
    this.showButtons(isMyMove && (GameStore.getState() === GameState.Play || NewbieGuide.isInGuide()));
    this.setBtnState();
    // The player judges the hand while it may be replaced, so it is not greyed then.
    const isBright = isMyMove || GameStore.getState() === GameState.ReplaceHandCard;
    for (const card of this.row.cards) card.updateCardState(isBright);
    if (!isMyMove) for (const card of [...this.row.cards, this.cardInDrawDesk]) card.resetCard();
  }

  onClickedGetCard(): void {
    this.showButtons(false);
    // Card id 0 asks for a draw. On success nothing is refreshed here; only a failure brings the
    // buttons back.
    reqPlay(0).catch(() => this.valid && this.updateCardRound());
  }

  onClickedPutCard(): void {
    const card = this.row.selected;
    if (!card || NewbieGuide.forbids(card.cardInfo.type)) return;
    // A defuse is played from the bomb view.
    if (card.cardInfo.type === CardType.DefZado) this.row.tidy();
    else if (checkPlayable(card.cardInfo.type)) this.playCard(card);
  }

  /** The push of a dragged draw says which card it is. */
  onInitTakeCardByDrawWithPush(drawn: CardInfo): void {
    const card = this.drawing!;
    this.drawing = null;
    // The hand may have been rebuilt while the draw was under way, and then the row no longer has
    // this card. The hand is synced from the store instead of writing to a control that has left
    // it.
    if (!this.row.cards.includes(card)) {
      logHand("draw_push_node_invalid", { ...fieldsOf(drawn), snapshot: this.getSyncDiagnosticState() });
      this.syncHandCard(GameStore.getHandCards());
    } else if (card.initCard(drawn).cardInfo.type === CardType.Diru) {
      // A bomb does not stay in the hand: it leaves the row at once so that the others close up,
      // while its node stays visible for another 0.2 seconds.
      this.row.remove(card);
      this.row.tidy();
      card.after(0.2, () => card.node.destroy());
    } else card.canTouch = true;
    this.updateCardRound();
  }

  /** Empties the hand half a second after the explosion. */
  cardDeadUI(): void {
    this.after(0.5, () => {
      this.emptyHand();
      this.updateCardRound();
    });
  }

  /** Empties hand and pile for a rebuild, and cancels their delayed steps. */
  reset(): void {
    // The order matters: stopTimer ends the repeating self-check as well, so it has to be started
    // again afterwards. A pending cardDeadUI is cancelled too, and cannot empty the rebuilt hand.
    this.stopTimer();
    this.every(SELF_CHECK_SECONDS, this.checkCardPos);
    this.clearCard();
  }

  /**
   * Sets the ids in the hand's data beside those of the controls on screen, so that a mismatch
   * shows up. Destroyed controls and buttons are reported as null.
   */
  getSyncDiagnosticState(): HandSnapshot {
    const { btnTakeCard: take, btnGiveCard: give } = this;
    return {
      handIds: this.cardList.map(({ id }) => id),
      controlIds: this.row.cards.map((card) => (card.valid ? card.cardId : null)),
      controlIndexes: this.row.cards.map((card) => (card.valid ? card.cardIndex : null)),
      layoutBusy: this.isUpdateHandCardPos,
      dragging: this.isDrawTakeCard,
      drawNodeValid: !!(this.drawing ?? this.cardInDrawDesk)?.valid,
      takeVisible: take.valid ? take.node.active : null,
      giveVisible: give.valid ? give.node.active : null,
      giveEnabled: give.valid ? give.interactable : null,
    };
  }

  protected setBtnState(): void {
    // Needs at least one card that is not a defuse: an empty hand or one of two defuses disables
    // the button, a defuse and a Skip enable it.
    this.btnGiveCard.interactable = this.cardList.some(({ type }) => type !== CardType.DefZado);
    // In the tutorial a prescribed card type blocks drawing, and the pile count is ignored.
    // Elsewhere only an empty pile blocks it.
    this.btnTakeCard.interactable = NewbieGuide.isInGuide()
      ? !NewbieGuide.allowCardType
      : GameStore.getTotalCardsNum() !== 0;
  }

  private readonly checkCardPos = (): void => {
    // Gaps are uneven while a layout is running, so the check waits for a later round. Once a
    // check has returned true, no further one is made for this component.
    if (!this.isUpdateHandCardPos) this.hasReportedCardPosError ||= reportUnevenGaps(this.row.cards);
  };

  /** A button beside the hand. Unlike a listener, its action also serves the tutorial's copy of the button. */
  private takeOver(name: string, picture: string, click: keyof Card): Button {
    const node = this.node.parent!.find(name)!;
    const button = node.need(Button);
    GameSceneUtil.dress(node.need(Sprite), picture);
    // `keyof Card` covers public members only, so the two click handlers cannot be made private.
    button.click = new Action(this, click);
    return button;
  }

  private showButtons(shown: boolean): void {
    this.btnTakeCard.node.active = this.btnGiveCard.node.active = shown;
  }

  private createDrawCard(): CardControl {
    const card = this.createCard(HIDDEN_CARD);
    card.home = DRAW_DESK_POS;
    card.node.place(DRAW_DESK_POS.x, DRAW_DESK_POS.y);
    card.node.opacity = 0;
    this.moveLayer.append(card.node);
    return card;
  }

  private onChooseMask(isUp: boolean): void {
    // The draw pile's card lies above the mask, and would still take drags.
    if (this.cardInDrawDesk) this.cardInDrawDesk.canTouch = !isUp;
  }

  private chooseCard(index: number): void {
    const raised = this.row.choose(index);
    if (raised && !GameStore.getIsSelfRound()) GameUIManager.getInstance().showCardTips(raised.cardInfo);
  }

  private onPutCardByDraw(cardIndex: number): void {
    const card = this.row.cards[cardIndex];
    // Logs the play of the last card as well as an index that finds none; only a card that was
    // found is played.
    if (!card || this.row.cards.length <= 1)
      this.logHandCardDiagnostic("drag_play_lookup", {
        cardIndex,
        selectedValid: !!card,
        cardId: card?.cardId ?? null,
      });
    if (card) this.playCard(card);
  }

  /** Targets are chosen after the play's push. */
  private async playCard(card: CardControl): Promise<void> {
    const { cardInfo } = card;
    // Taken before the request, because removing the card changes the row's length and the later
    // log calls must agree with the first.
    const isLast = this.row.cards.length <= 1;
    const log = (msg: string, more = {}) =>
      isLast && this.logHandCardDiagnostic(msg, { ...fieldsOf(cardInfo), ...more });
    let isAnswered = false;
    this.showButtons(false);
    log("play_request_start");
    try {
      const peek = await reqPlay(cardInfo.id, cardInfo.type);
      isAnswered = true;
      if (!this.valid) return;
      log("play_request_success");
      this.removeHandCard(card);
      GameUIManager.getInstance().showPeek(peek, GameStore.getUid());
    } catch (error) {
      const { code, message: desc } = error as Partial<SocketError>;
      log(isAnswered ? "play_ui_failed" : "play_request_failed", { code, desc });
      // After an answer the server has accepted the play, so a failure in the display is passed on
      // and the card is not put back. Only a failed request returns the card and the buttons.
      if (isAnswered) throw error;
      if (!this.valid) return;
      card.moveCardBack();
      this.updateHandCardPos();
      this.updateCardRound();
    }
  }

  /** The card joins the hand at once, and shows its back until the push. */
  private async onGetCardByDraw(): Promise<void> {
    const card = this.cardInDrawDesk!;
    // An earlier draw still waits for its push, so this card goes back and no second request is
    // sent.
    if (this.drawing?.valid) return card.moveCardBack();
    this.cardInDrawDesk = null;
    this.drawing = card;
    card.canTouch = false;
    this.showButtons(false);
    // The card has to be in the row before the request, since the push handler looks for it there.
    this.row.add(card);
    this.flyIn(card, 0.3);
    AudioUtil.playAudio(AudioName.TakeCard);
    try {
      await reqPlay(0);
    } catch {
      // If the push came before the failure, `drawing` has been cleared and the card is a real
      // part of the hand, so it must stay.
      if (!this.valid || this.drawing !== card) return;
      this.drawing = null;
      this.row.remove(card);
      card.node.destroy();
      this.row.tidy();
      this.updateCardRound();
    }
  }
}
