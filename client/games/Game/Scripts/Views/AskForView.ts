import { ClipPlayer, component, Component, stage, tween } from "engine";
import type { Label, Node, Prefab } from "engine";
import type { CardInfo } from "client/Scripts/Service/classicWire";
import type { CardType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { CardControl } from "../Hand/CardControl";
import { CardRow } from "../Hand/CardRow";
import { checkGivable, giveCard } from "../Hand/cardRules";
import { hideOtherView } from "../Manager/overlays";
import { skinEffectOf, type SkinEffect } from "../Manager/skins";

/** Somebody demands a card: a paw reaches in, and the player lays one into it. */
@component("AskForView")
export class AskForView extends Component {
  cardPrefab!: Prefab<CardControl>;
  cardListLayout!: Node;
  askForUserTips!: Label;
  catPaw!: Node;
  /** The place on the paw that takes the card. */
  giveCardArea!: Node;

  /** Who asks; 0 once they have their card. */
  playCardUid = 0;
  private row!: CardRow;
  /** The card is on its way to the server. After a reconnect a new view asks again, and may send at once. */
  private isSending = false;
  private isLeaving = false;

  setData(hand: CardInfo[], name: string, asker: number, type: CardType): void {
    hideOtherView();
    this.playCardUid = asker;
    this.askForUserTips.text = `${name} 向你索要，请选一张牌`;
    const cards = hand.map((info) => this.cardPrefab.create().need(CardControl).initCard(info));
    for (const card of cards) card.isInAskForView = true;
    this.row = new CardRow(this.cardListLayout);
    this.row.add(...cards);
    this.row.snap();
    this.listen(Emitter, CustomMessage.ChooseCardInAskForView, (index) => this.row.choose(index));
    this.listen(Emitter, CustomMessage.HideAskForView, this.hide);
    const skin = skinEffectOf(asker, type, "hand");
    if (skin) this.wear(skin);
  }

  async onGive(): Promise<void> {
    const card = this.row.selected;
    if (GameStore.isRecording || this.isSending || this.isLeaving) return;
    if (!card) return uiManager.toast("请选择一张牌");
    if (!checkGivable(card.cardId)) return;
    this.isSending = true;
    const isTaken = await giveCard(card.cardId);
    this.isSending = false;
    if (isTaken && this.valid) this.handOver(card);
  }

  /** The server has taken a card. A paw that is already leaving with it may finish. */
  onCardTaken(): void {
    if (!this.isLeaving) this.hide();
  }

  hide(): void {
    this.node.destroy();
  }

  private async handOver(card: CardControl): Promise<void> {
    this.isLeaving = true;
    this.playCardUid = 0;
    for (const one of this.row.cards) one.retire();
    this.giveCardArea.adopt(card.node);
    await tween(card.node).to(0.2, { x: 0, y: 0, scale: 1 }).promise();
    const easing = (progress: number) => progress ** (1 / 0.3);
    await tween(this.catPaw).delay(0.4).by(0.3, { y: 1000, opacity: -255 }, { easing }).promise();
    this.hide();
  }

  private async wear({ prefab }: SkinEffect): Promise<void> {
    this.catPaw.active = false;
    const hand = (this.catPaw = prefab.create());
    hand.place(0, stage.size.height / 2);
    hand.zIndex = 1;
    this.node.append(hand);
    this.giveCardArea = hand.find("CardPutArea") ?? hand;
    const clips = hand.get(ClipPlayer);
    let goesOn = await clips?.play("animation1");
    while (goesOn) goesOn = await clips?.play("animation2");
  }
}
