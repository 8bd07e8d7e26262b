import type { Snapshot } from "client/Scripts/Service/classicWire";
import { GameState } from "client/Scripts/Service/Enums";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { logGame } from "client/Scripts/Utils/logGame";
import { ERR_CODE } from "client/Scripts/ZozAdaptor/ZozSocket";
import { reqSyncGameOver, type Refusal } from "../zado_req";
import type { Table } from "./Table";

/** After a gap in the pushes, or a seek in a replay: the table is cleared and set up from a snapshot. */
export function rebuild(table: Table, snapshot: Snapshot): Promise<void> {
  const isSamePile =
    snapshot.total_cards_num === GameStore.getTotalCardsNum() &&
    snapshot.current_gamer === GameStore.getCurrentGamer();
  if (!isSamePile || GameStore.isRecording) {
    GameStore.forgetZadoIndex();
    table.useBottomCard = false;
  }
  table.adopt(snapshot);
  GameStore.setAskForArray([]);
  table.resetSceneOneMoreGame();
  return recoverGame(table);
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
  if (GameStore.last_card) table.card.showOnPile(GameStore.last_card);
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
  const record = await reqSyncGameOver().catch((refusal: Refusal) => {
    logGame("recoverGame", `恢复游戏 reqSyncGameOver err， ${where}`, refusal);
    if (refusal.code !== ERR_CODE.GAME_INVALID || !table.isOpen) return;
    uiManager.toast("游戏已结束");
    table.after(2, () => table.onExitGame());
  });
  if (!record || !table.isOpen) return;
  logGame("recoverGame", "恢复游戏 reqSyncGameOver success", record);
  await table.end.onGameOver(record, record.balance_remain_time);
}
