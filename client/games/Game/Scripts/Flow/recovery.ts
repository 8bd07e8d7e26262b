import type { Snapshot } from "client/Scripts/Service/classicWire";
import { GameState } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { logGame } from "client/Scripts/Utils/logGame";
import type { SocketError } from "client/Scripts/ZozAdaptor/SocketError";
import { ERR_CODE } from "client/Scripts/ZozAdaptor/ZozSocket";
import { COUNTDOWN_SECONDS } from "../Ending/GameOver";
import { reqSyncGameOver } from "../zado_req";
import { offerHand, offerTargets } from "./playing";
import type { Table } from "./Table";

/** How long a missed result waits for the player's record. */
const RECORD_SECONDS = 2;
/** What a player who comes late has at least, before the results take him home. */
const READING_SECONDS = 10;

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
  followPile(snapshot);
  const isSameTurn =
    snapshot.total_cards_num === GameStore.getTotalCardsNum() &&
    snapshot.current_gamer === GameStore.getCurrentGamer();
  const isStillAsked = isSameTurn && snapshot.state === GameStore.getState() && table.ui.isAsked;
  if (!isSameTurn || GameStore.isRecording) table.useBottomCard = false;
  table.adopt(snapshot);
  for (const position of snapshot.zado_positions ?? []) GameStore.addZadoIndex(position);
  GameStore.allBombs();
  const { isOver } = table.end;
  table.resetSceneOneMoreGame();
  // Results that have come meanwhile are on their way to the screen.
  table.end.isOver = isOver;
  await recoverGame(table);
  if ((snapshot.is_awaited ?? isStillAsked) && !GameStore.getIsSelfRound()) askAgain(table);
  if (GameStore.getState() !== GameState.Ended) await tellMissed(table, snapshot);
}

/** The known bombs are those that the snapshot tells. Where it tells none, what is gone was drawn from above them. */
function followPile({ zado_positions, total_cards_num }: Snapshot): void {
  const drawn = GameStore.getTotalCardsNum() - total_cards_num;
  if (zado_positions || GameStore.isRecording) GameStore.forgetZadoIndex();
  else for (let card = 0; card < drawn; card++) GameStore.reduceZadoIndex();
}

/** The player's result, and what a card has shown him, may have come while nobody looked. */
async function tellMissed(table: Table, { peek, own_result }: Snapshot): Promise<void> {
  // A question comes first.
  if (peek && GameStore.getState() === GameState.Play)
    table.ui.showPeek(peek, GameStore.getCurrentGamer(), true);
  if (!own_result || !table.ui.owesResult(own_result)) return;
  // The record counts the experience already.
  await Promise.race([Account.updateUserInfo(), table.wait(RECORD_SECONDS)]);
  if (table.isOpen) table.ui.showResult({ ...own_result, get_xp: 0 });
}

/** In the turn of another the viewer owes him a card, or can save a mate. */
function askAgain(table: Table): void {
  if (GameStore.getState() === GameState.Diru) table.ui.showZado(true);
  else offerHand(table, GameStore.getCurrentGamer());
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
  if (state === GameState.Ended && !GameStore.isRecording && !table.end.isOver) await recoverGameOver(table);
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
  const { balance_remain_time: left = COUNTDOWN_SECONDS } = record;
  await table.end.onGameOver(record, Math.max(left, READING_SECONDS));
}
