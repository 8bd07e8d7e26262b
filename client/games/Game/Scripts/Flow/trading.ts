/*
 * Shows cards passing from one player to another, by exchange or by demand. Both kinds end in a
 * shared helper that asks GameStore whether the viewer's hand is on the receiving or the giving
 * side, and otherwise leaves the movement to the seats. The store must hold the new hand before an
 * exchange is shown, because the cards are read from there.
 */
import type { PushMessage } from "client/Scripts/Service/classicWire";
import { CardType } from "client/Scripts/Service/Constant";
import type { PushEvent } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { sceneCanvas } from "../Manager/overlays";
import { GuideTips } from "../Guide/GuideTips";
import { AskForView } from "../Views/AskForView";
import type { Table } from "./Table";

// The steps in which cards change hands.

type Switched = PushMessage<PushEvent.SwitchCard>;
type Given = PushMessage<PushEvent.BeAskCard>;

export async function onExchange(table: Table, message: Switched): Promise<void> {
  table.playerList.hideChooseTargetView();
  await table.ui.showCardSkinAnim(message.switch_uid, CardType.Exchange);
  // The table may have been closed while the animation ran, and a closed one must not be touched.
  if (table.isOpen) swapHands(table, message);
}

export function onSuperExchange(table: Table, message: Switched): void {
  const { playerList, ui } = table;
  playerList.hideChooseTargetView();
  AudioUtil.playAudio(AudioName.SuperExchange);
  playerList.showSuperExchangeAnim(message.switch_uid, message.be_switch_uid);
  // The swap below does not wait for this animation; its end merely clears the effect at the
  // seats.
  ui.showSuperExchangeAnim().then(() => playerList.hideSuperExchangeAnim());
  swapHands(table, message);
}

/**
 * The first uid played the card, the second was chosen. Both cases lay out the hand that the store
 * holds now, with the other player's seat as the place it comes from.
 */
function swapHands(table: Table, { switch_uid: one, be_switch_uid: other }: Switched): void {
  const { card, playerList } = table;
  if (GameStore.isMine(other)) {
    card.onExchange(playerList.getWorldPosition(one), GameStore.getHandCards());
    AudioUtil.playBeUseCard(other);
  } else if (GameStore.isMine(one)) {
    card.onExchange(playerList.getWorldPosition(other), GameStore.getHandCards());
    // The one who played the card is told, a moment after the swap, that the turn is still his.
    table.after(0.6, () => GuideTips.show("round_not_change", CardType.Exchange));
  } else playerList.onExchange(one, other);
}

export function onDemand(table: Table, message: Given): void {
  table.playerList.hideChooseTargetView();
  handOver(table, message, CardType.Demand);
}

export function onSuperAskCard(table: Table, message: PushMessage<PushEvent.SuperAskCard>): void {
  // What was asked for goes to the store first, and then the card moves as with a plain demand.
  GameStore.setAskForArray(message.ask_for_array);
  handOver(table, message, CardType.SuperDemand);
}

/** A watcher is not told the card, and gains or loses a hidden one. */
function handOver(
  { card: hand, playerList }: Table,
  { be_ask_uid: giver, target, card }: Given,
  by: CardType,
): void {
  // Without a card and without a watcher the viewer's hand is left as it is, since there is
  // nothing to add or take away.
  const isShown = !!card || GameStore.isWatcher;
  if (GameStore.isMine(target)) {
    if (isShown) hand.addHandCard(card ?? { id: 0, type: 0, skin: 0 }, playerList.getWorldPosition(giver));
    if (card) GuideTips.show("round_not_change", by);
  } else if (GameStore.isMine(giver)) {
    if (isShown) hand.deleteCard(card);
    // Open questions for a card are told that one has gone, also when the time ran out and the
    // player chose nothing. With no such view the loop does nothing.
    for (const view of sceneCanvas().all(AskForView)) view.onCardTaken();
  } else playerList.onBeAskWithCard(giver, target);
  AudioUtil.playAudio(AudioName.PlayCard);
}
