import type { Snapshot } from "client/Scripts/Service/classicWire";
import { GameState } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { logGame } from "client/Scripts/Utils/logGame";
import type { SocketError } from "client/Scripts/ZozAdaptor/SocketError";
import { ERR_CODE } from "client/Scripts/ZozAdaptor/ZozSocket";
import { sceneCanvas } from "../Manager/overlays";
import { AskForView } from "../Views/AskForView";
import { ZadoView } from "../Views/ZadoView";
import { reqSyncGameOver } from "../zado_req";
import { offerHand, offerTargets } from "./playing";
import type { Table } from "./Table";

/** How long a missed result waits for the player's record. */
const RECORD_SECONDS = 2;

/** The states in which the current player chooses whom the last card hits. */
const CHOOSING = new Set([
  GameState.AskFor,
  GameState.Switch,
  GameState.Transfer,
  GameState.SelectSuperSwitchTarget,
  GameState.SelectSuperTransferTarget,
]);

/** After a gap in the pushes, or a seek in a replay: the table is cleared and set up from a snapshot. */
export async function rebuild(table: Table, snapshot: Snapshot): Promise<void> {
  // The pile may have changed meanwhile: only what the snapshot tells still holds.
  GameStore.forgetZadoIndex();
  const isSameTurn =
    snapshot.total_cards_num === GameStore.getTotalCardsNum() &&
    snapshot.current_gamer === GameStore.getCurrentGamer();
  if (!isSameTurn || GameStore.isRecording) table.useBottomCard = false;
  const askAgain = openQuestion(table, snapshot);
  table.adopt(snapshot);
  for (const position of snapshot.zado_positions ?? []) GameStore.addZadoIndex(position);
  GameStore.allBombs();
  GameStore.setAskForArray([]);
  table.resetSceneOneMoreGame();
  await recoverGame(table);
  askAgain?.();
  if (GameStore.getState() !== GameState.Ended) await tellMissed(table, snapshot);
}

/** The player's result, and what a card has shown him, may have come while nobody looked. */
async function tellMissed(table: Table, { peek, own_result }: Snapshot): Promise<void> {
  if (peek) table.ui.showPeek(peek, GameStore.getCurrentGamer(), true);
  if (!own_result || !table.ui.owesResult(own_result)) return;
  // The record counts the experience already.
  await Promise.race([Account.updateUserInfo(), table.wait(RECORD_SECONDS)]);
  if (table.isOpen) table.ui.showResult({ ...own_result, get_xp: 0 });
}

/**
 * A snapshot does not say who still owes a card, or who can save a mate; only the view that is open does. Answers what
 * opens that view again, if the game still waits for the same thing.
 */
function openQuestion(table: Table, snapshot: Snapshot): (() => void) | null {
  const { state, last_card, current_gamer, gamers } = snapshot;
  if (state !== GameStore.getState()) return null;

  const asker = sceneCanvas().first(AskForView)?.playCardUid;
  const me = GameStore.findGamer(GameStore.getUid());
  const holdsAsMany = gamers.some(
    ({ uid, cards_number }) => uid === me?.uid && cards_number === me.cards_number,
  );
  if (asker && holdsAsMany && last_card?.id === GameStore.last_card?.id) return () => offerHand(table, asker);

  const isMatesBomb = !!sceneCanvas().first(ZadoView) && !GameStore.getIsSelfRound();
  return isMatesBomb && current_gamer === GameStore.getCurrentGamer() ? () => table.ui.showZado(true) : null;
}

/** Sets the table up for a game that is under way or over. One that has not begun waits for its first push. */
export async function recoverGame(table: Table): Promise<void> {
  const state = GameStore.getState();
  if (state <= GameState.Started && !GameStore.isRecording) return;
  if (!GameStore.isWatcher)
    GameStore.watchUid = GameStore.isWatchMateHandCards() ? GameStore.livingMate!.uid : 0;
  GameStore.takeZadoUid = state === GameState.Diru ? GameStore.getCurrentGamer() : 0;
  AudioUtil.stopAudio();
  table.build(true);
  table.showActionCount();
  const { last_card: card } = GameStore;
  if (card) table.card.showOnPile(card);
  if (card && CHOOSING.has(state) && GameStore.getIsSelfRound() && !GameStore.isWatcher)
    offerTargets(table, { card, state });
  if (GameStore.isViewerDead() && !GameStore.isTeamMode()) table.card.cardDeadUI();
  if (state === GameState.Diru) showBomb(table);
  if (state === GameState.Ended && !GameStore.isRecording) await recoverGameOver(table);
}

function showBomb({ ui, playerList }: Table): void {
  const seat = playerList.getPosition(GameStore.getCurrentGamer());
  if (GameStore.getIsSelfRound() && !GameStore.isWatcher) ui.showZado();
  else if (seat) ui.showOtherTakeZado(seat);
}

async function recoverGameOver(table: Table): Promise<void> {
  const where = `rid:${GameStore.getRid()} state:${GameStore.getState()}`;
  const record = await reqSyncGameOver().catch((refusal: SocketError) => {
    logGame("recoverGame", `恢复游戏 reqSyncGameOver err， ${where}`, refusal);
    if (refusal.code !== ERR_CODE.GAME_INVALID || !table.isOpen) return;
    uiManager.toast("游戏已结束");
    table.after(2, () => table.onExitGame());
  });
  if (!record || !table.isOpen) return;
  logGame("recoverGame", "恢复游戏 reqSyncGameOver success", record);
  await table.end.onGameOver(record, record.balance_remain_time);
}
