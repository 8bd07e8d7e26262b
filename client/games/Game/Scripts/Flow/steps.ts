/*
 * Applies one server push to the table: runStep looks the event up in a map and hands the table
 * and the message to the step found there. The steps change the shared GameStore and the table's
 * flags, then let the hand, the seats or the questions show the result. Flags carry over from step
 * to step, such as useBottomCard and takeZadoUid, so pushes have to be run in the order in which
 * they came. What a step returns goes back to the caller of runStep.
 */
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import type { Push, PushMessage } from "client/Scripts/Service/classicWire";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { GamerState, GameState, PushEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, withSuperCard } from "client/Scripts/Store/GameStore";
import { RoomStore } from "client/Scripts/Store/RoomStore";
import { GameRecorderManager } from "client/Scripts/Utils/GameRecorderManager";
import { NewbieGuide } from "../Guide/NewbieGuide";
import { GuideTips } from "../Guide/GuideTips";
import { onGiveCard } from "./playing";
import type { Table } from "./Table";
import { onDemand, onExchange, onSuperAskCard, onSuperExchange } from "./trading";

/**
 * Ties the message of a step to its event, so that a step under the wrong event does not compile.
 * The keys are optional: an event may have no step.
 */
type Steps = { [Event in PushEvent]?: (table: Table, message: PushMessage<Event>) => unknown };

/** What each push does to the table. A step that answers a promise is waited for before the turn is shown. */
const steps: Steps = {
  // With isOver set, a later push that the player himself has left no longer closes the table in
  // onLeave.
  [PushEvent.StartTimeout](table) {
    table.end.isOver = true;
    table.uncover();
    table.ui.showStartTimeout();
  },
  [PushEvent.Start]: onStart,
  [PushEvent.ReplaceHandCard]: onReplaceHandCard,
  // The offer of a new hand goes here at the latest, also when the player has not answered it.
  [PushEvent.StartPlay](table) {
    table.uncover();
    table.removeOffer();
  },
  [PushEvent.TakeCard]: onTakeCard,
  [PushEvent.GiveCard]: onGiveCard,
  [PushEvent.SwitchCard]: onExchange,
  [PushEvent.SuperSwitchCard]: onSuperExchange,
  [PushEvent.BeAskCard]: onDemand,
  [PushEvent.SuperAskCard]: onSuperAskCard,
  [PushEvent.Transfer]: ({ playerList }, message) => playerList.onBeTransfer(message),
  [PushEvent.SuperTransfer]: ({ playerList }, message) => playerList.onBeSuperTransfer(message),
  [PushEvent.ZadoDead]: onZadoDead,
  [PushEvent.Leave]: onLeave,
  [PushEvent.GameOver]: ({ end }, record) => end.onGameOver(record),
  [PushEvent.MateGetZado]: ({ ui }) => ui.showZado(true),
  [PushEvent.MateDefZado]: onMateDefZado,
  [PushEvent.MateHandCards]: onMateHandCards,
  // The cards were seen by the mate whose turn it is, so the current player is named as the one
  // who tells.
  [PushEvent.MateXRay]: ({ ui }, { xray_cards }) => ui.showPeek({ xray_cards }, GameStore.getCurrentGamer()),
  [PushEvent.MatePrediction]: ({ ui }, { zado_position }) =>
    ui.showPeek({ zado_position }, GameStore.getCurrentGamer()),
};

export function runStep<Event extends PushEvent>(table: Table, { event, message }: Push<Event>): unknown {
  // An event without a step yields undefined and changes nothing.
  return steps[event]?.(table, message);
}

function onStart(table: Table, snapshot: PushMessage<PushEvent.Start>): void {
  GameRecorderManager.ins.start();
  if (platform.isDouyin)
    platform.reportAnalytics("multi_game_start", {
      roomid: GameStore.getRid(),
      start_type: RoomStore.getStartType(),
    });
  // Outside the guide the table starts in the state of the offer, whatever state the push names.
  // The snapshot is copied, so the message itself stays as it came.
  table.adopt(NewbieGuide.isInGuide() ? snapshot : { ...snapshot, state: GameState.ReplaceHandCard });
  table.build(false);
}

function onReplaceHandCard(
  table: Table,
  { replace_uid, replace_cards }: PushMessage<PushEvent.ReplaceHandCard>,
): void {
  // The push may concern another player or come without cards; the hand on the screen changes for
  // neither.
  if (GameStore.isWatcher || replace_uid !== GameStore.getUid() || !replace_cards) return;
  GameStore.hasReplaced = true;
  table.removeOffer();
  table.card.onReplace(table.deskComponent.drawDesk.node.worldPosition, replace_cards);
}

/**
 * Settles first where the known bombs now lie, then shows the card at a seat or in the hand. A
 * drawn bomb leaves takeZadoUid set to its drawer, any other card clears it.
 */
function onTakeCard(table: Table, { take_card_uid: uid, card }: PushMessage<PushEvent.TakeCard>): void {
  const isBomb = card?.type === CardType.Diru;
  table.showActionCount();
  // The count is already without the drawn card: a bomb from the bottom of 7 cards lay at place 6
  // + 1 = 7, one from the top at place 1.
  if (isBomb) GameStore.removeZadoIndex(table.useBottomCard ? GameStore.getTotalCardsNum() + 1 : 1);
  else {
    // A card from the top moves the known bombs up by one, say from place 2 to 1. A card from the
    // bottom leaves their places alone.
    if (!table.useBottomCard) GameStore.reduceZadoIndex();
    GameStore.allBombs();
    table.useBottomCard = false;
  }
  GameStore.takeZadoUid = isBomb ? uid : 0;
  if (!GameStore.isMine(uid)) return table.playerList.onTakeCard(uid, card);

  const followsMate = GameStore.isWatchMateHandCards();
  GuideTips.hide("zado_probability");
  // A card that is being drawn by drag gets its face from the push instead of being added a second
  // time.
  if (card && table.card.isDrawTakeCard) table.card.onInitTakeCardByDrawWithPush(card);
  else if (!isBomb || !followsMate) table.card.addHandCard(card ?? { id: 0, type: 0, skin: 0 });
  if (!isBomb) return;
  // Someone who looks on sees the bomb at the seat; the question what to do with it goes to the
  // one who drew it.
  if (GameStore.isWatcher || followsMate) table.playerList.onTakeCard(uid, card);
  else table.ui.showZado();
}

function onZadoDead(table: Table, death: PushMessage<PushEvent.ZadoDead>): void {
  const { dead_uid: uid } = death;
  const { playerList, ui } = table;
  platform.vibrate(true);
  ui.closeQuestions();
  table.showActionCount();
  table.useBottomCard = false;
  GameStore.takeZadoUid = 0;
  // Has to come before the checks below, which ask the store who is dead.
  GameStore.setGamerDead(uid);

  const isViewer = uid === GameStore.getUid();
  // A mate's death counts as ours when the viewer is dead too, for then no hand of his own is left
  // to look at.
  const isOurs = isViewer || (GameStore.isViewerDead() && GameStore.isMate(uid));
  const isFullScreen =
    isOurs && !GameStore.isWatcher && (GameStore.getMatchType() === MatchType.Team || Account.isSelf(uid));
  if (isFullScreen) ui.showSelfDead(death, table.end.rankUp);
  if (isOurs) playerList.setPlayerState(uid, GamerState.Dead);
  if (!isFullScreen || GameStore.isMate(uid)) playerList.onZadoDead(uid);
  if (isOurs && !GameStore.isWatchMateHandCards()) table.card.cardDeadUI();

  GameRecorderManager.ins.recordClip([13.6, 1.5]);
  // The death of another player leaves the recording running.
  if (isViewer) table.timeout(1500, () => GameRecorderManager.ins.stop());
}

function onLeave(table: Table, { leave_uid }: PushMessage<PushEvent.Leave>): void {
  // In a replay, or once the game is over, the player's own leaving is just marked at his seat.
  const hasLeftElsewhere = Account.isSelf(leave_uid) && !GameStore.isRecording && !table.end.isOver;
  if (hasLeftElsewhere) table.onExitGame();
  else table.playerList.setPlayerState(leave_uid, GamerState.Leave);
}

function onMateDefZado(
  table: Table,
  { order, zado_uid, dismantle_uid }: PushMessage<PushEvent.MateDefZado>,
): void {
  table.useBottomCard = false;
  // The place must be known to the store before the peek is shown, as a bomb put back at place 3
  // is to be marked there.
  GameStore.addZadoIndex(order, true);
  table.ui.showPeek({ put_back: { order, zado_uid, dismantle_uid } }, dismantle_uid);
}

function onMateHandCards(table: Table, { party_uid, cards }: PushMessage<PushEvent.MateHandCards>): void {
  // From here on the cards of this mate count as the viewer's own, so the uid is set before the
  // hand is laid out.
  GameStore.watchUid = party_uid;
  // The super card is not among the pushed cards and is added from the seat's data; a player who
  // is not found adds none.
  table.card.initHandCard(withSuperCard(cards, GameStore.findGamer(party_uid)?.super_card_type), true);
}
