/*
 * Shows a played card on the table. onGiveCard first settles the hand or seat of whoever played,
 * then lets the state in the push decide: a state that asks for a card goes to the player list,
 * and otherwise the card's type picks an entry from the effects table. offerHand and offerTargets
 * open the viewer's choices and are exported, so they can also be called apart from a play. The
 * effects change shared state as well, namely the bottom-card flag on the table and the bomb's
 * index in GameStore.
 */
import type { PushMessage } from "client/Scripts/Service/classicWire";
import { CardType } from "client/Scripts/Service/Constant";
import { GameState, type PushEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { GuideTips } from "../Guide/GuideTips";
import { nameOf } from "../Seats/names";
import type { Table } from "./Table";

type Play = PushMessage<PushEvent.GiveCard>;

const { DefZado, Shuffle, BottomCard, Perspect, Prediction, Skip, Reverse, Demand, Exchange } = CardType;
const { Transfer, TransferDouble, SuperExchange, SuperDemand, SuperTransfer } = CardType;

/** A card was played. A demand comes twice: first without its target, then with it. */
export function onGiveCard(table: Table, play: Play): void {
  const { play_card_uid: uid, card, target, state } = play;
  const { playerList } = table;
  table.showActionCount();
  GuideTips.hide("round_not_change");
  GuideTips.hide("zado_probability");

  // A push that names a target skips the hand and seat handling below, so the second push of a
  // demand does not run it again for the same card.
  if (target) playerList.hideChooseTargetView();
  else if (!GameStore.isMine(uid)) playerList.onGiveCard(uid, card);
  else {
    table.card.onAutoGiveCard(card, GameStore.isWatcher);
    // Somebody who only looks on at this hand gets no target to choose.
    if (!GameStore.isWatcher && !GameStore.isWatchMateHandCards()) offerTargets(table, play);
    explain(play);
  }

  // The state goes before the card type. A Demand pushed with BeAsk is shown by onBeAsk and skips
  // its effect; with a state other than these two it reaches `speak`.
  if (state === GameState.BeAsk) {
    const isAsked = card.type === Demand && target === GameStore.getUid() && !GameStore.isWatcher;
    if (isAsked) offerHand(table, uid);
    playerList.onBeAsk(uid, target ?? 0);
  } else if (state === GameState.SelectSuperAskCard) playerList.onBeSuperAsk(play);
  else if (card.type) (effects[card.type] ?? playSound)(table, play);
}

/** The viewer is to choose a card for this player. */
export function offerHand({ ui }: Table, asker: number): void {
  // The state comes from GameStore here, not from a push, so the model must be up to date before
  // the call. A player without a name is called by the word for opponent.
  const question = [GameStore.getHandCards(), nameOf(asker) ?? "对手", asker] as const;
  if (GameStore.getState() === GameState.SelectSuperAskCard) ui.showSuperAskCard(...question);
  else ui.showAskFor(...question);
}

/** Where there is nothing to choose, the server picks the target. */
export function offerTargets(
  { playerList }: Table,
  { card: { type }, state }: Pick<Play, "card" | "state">,
): void {
  // With two alive, Exchange and Demand have only one possible target and open nothing; with
  // three, Exchange asks. Transfer and TransferDouble ask even in a duel.
  const isDuel = GameStore.getAliveCount() <= 2;
  const needsOne =
    type === Transfer ||
    type === TransferDouble ||
    (type === Exchange && !isDuel) ||
    (type === Demand && !isDuel && !GameStore.alivePlayersNotCard());
  // The super cards are recognised by the state, not by their type, and only after the plain cards
  // have been ruled out.
  if (needsOne) playerList.showChooseTargetView(type);
  else if (state === GameState.SelectSuperSwitchTarget) playerList.showChooseTargetView(SuperExchange, 2);
  else if (state === GameState.SelectSuperTransferTarget) playerList.showChooseTargetView(SuperTransfer);
}

/** The hints of a first game, after the player's own play. */
function explain({ card: { type }, play_card_uid }: Play): void {
  // Cards that take something from another player, and pushes without a card type, give no hint.
  if (!type || [Demand, Exchange, SuperDemand, SuperExchange].includes(type)) return;
  // onGiveCard has just hidden this hint, so it returns only for these three types. For the
  // remaining cards, the hint about owed draws needs both a count above zero and the turn still
  // being with the one who played.
  if ([Shuffle, Perspect, Prediction].includes(type)) GuideTips.show("round_not_change", type);
  else if ([Transfer, TransferDouble, SuperTransfer].includes(type)) GuideTips.hide("action_count");
  else if (GameStore.getActionCount() && play_card_uid === GameStore.getCurrentGamer())
    GuideTips.show("action_count");
}

type Effect = (table: Table, play: Play) => void;

/**
 * Also the fallback for every card type that has no entry in `effects`.
 */
const playSound: Effect = () => AudioUtil.playAudio(AudioName.PlayCard);
const speak: Effect = (_, { play_card_uid }) => AudioUtil.playUseCard(play_card_uid);

const effects: Partial<Record<CardType, Effect>> = {
  // The remembered index means nothing once the pile is shuffled, so it is cleared first.
  [Shuffle]({ deskComponent, ui }, { play_card_uid }) {
    GameStore.clearZadoIndex();
    deskComponent.onShuffle();
    ui.showCardSkinAnim(play_card_uid, Shuffle);
  },
  // Ends the bomb's episode: the bottom-card flag and the drawer's uid are reset, and open
  // questions and the bomb's view go away.
  [DefZado](table, { card, play_card_uid: uid }) {
    table.useBottomCard = false;
    GameStore.takeZadoUid = 0;
    table.ui.showOtherCardEffect(card, uid);
    AudioUtil.playAudio(AudioName.DefZado, false, true);
    table.ui.closeQuestions();
    table.ui.removeZado();
    // A mate's choice comes by a push of its own.
    const isPlaceKnown = Account.isSelf(uid) ? GameStore.hasPlacedZado : GameStore.isMate(uid);
    // An opponent's defuse gets here, and so does the player's own while hasPlacedZado is still
    // false. A mate's does not.
    if (!isPlaceKnown) GameStore.defZadoIndex();
  },
  // TurnFlow updates the direction only after a successful re-sync, so this call also covers
  // recordings and a re-sync that failed.
  [Reverse]({ deskComponent, ui }, { card, play_card_uid }) {
    ui.showOtherCardEffect(card, play_card_uid);
    AudioUtil.playAudio(AudioName.Reverse);
    deskComponent.updateDirection();
  },
  [Skip]({ ui }, { card, play_card_uid }) {
    ui.showOtherCardEffect(card, play_card_uid);
    AudioUtil.playAudio(AudioName.Skip);
  },
  // In a live game the player's own look into the pile comes with the command's answer.
  [Perspect]({ ui }, { card, play_card_uid: uid, xray_cards }) {
    // For the viewer's own play in a live game neither branch runs, and only the sound is heard.
    if (uid !== GameStore.getUid()) ui.showOtherCardEffect(card, uid);
    else if (GameStore.isRecording) ui.showPeek({ xray_cards }, uid);
    AudioUtil.playAudio(AudioName.Perspect);
  },
  // Splits the cases as Perspect does, but a recording shows the position from the push instead of
  // cards.
  [Prediction]({ ui }, { card, play_card_uid: uid, zado_position }) {
    if (uid !== GameStore.getUid()) ui.showOtherCardEffect(card, uid);
    else if (GameStore.isRecording) ui.showPeek({ zado_position }, uid);
    AudioUtil.playAudio(AudioName.Prediction);
  },
  // The flag outlasts this play; among these effects only DefZado clears it.
  [BottomCard](table, play) {
    table.useBottomCard = true;
    table.ui.showCardSkinAnim(play.play_card_uid, BottomCard);
    playSound(table, play);
  },
  [Demand]: speak,
  [Exchange]: speak,
  [Transfer]: speak,
  [TransferDouble]: speak,
  [SuperDemand]: speak,
  [SuperExchange]: speak,
  [SuperTransfer]: speak,
};
