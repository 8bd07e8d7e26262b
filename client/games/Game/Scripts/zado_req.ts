import { deviceNow } from "engine";
import type { ClassicCommand, Commands, Snapshot } from "client/Scripts/Service/classicWire";
import type { CardType } from "client/Scripts/Service/Constant";
import { Command } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { askGame, asMove } from "client/Scripts/ZozAdaptor/ask";
import { sendExit } from "client/Scripts/ZozAdaptor/exits";
import { leaveIfGone } from "client/Scripts/ZozAdaptor/leaveIfGone";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { currentTable } from "./Manager/overlays";

const DOUBLE_TAP_MS = 500;

/** In a replay nothing is sent, and the answer is undefined. */
async function send<C extends ClassicCommand>(
  command: C,
  fields: Commands[C]["fields"],
  rid = GameStore.getRid(),
): Promise<Commands[C]["answer"] | undefined> {
  if (GameStore.isRecording) return undefined;
  if (command !== Command.QuitGame) zozSocket.rid = rid;
  return askGame(zozSocket, "quarrow", { uid: Account.getUid(), rid, command, ...fields });
}

let movedAt = 0;

/** Whether a tap may be the second one on a choice that has closed at the first, and so is not meant for the table. */
export const hasJustMoved = () => deviceNow() - movedAt < DOUBLE_TAP_MS;

function move<C extends ClassicCommand>(command: C, fields: Commands[C]["fields"]) {
  movedAt = deviceNow();
  return asMove(send(command, fields));
}

export const reqSync = (): Promise<Snapshot | undefined> =>
  leaveIfGone(send(Command.SyncGameState, {}), currentTable());
export const reqEnterGame = () => leaveIfGone(send(Command.EnterGame, {}), currentTable());
export const reqSyncGameOver = () => send(Command.SyncGameOverInfo, {});
export const reqReplaceHandCard = () => move(Command.ReplaceHandCard, {});
export const reqGetMateHandCards = (target: number) => send(Command.GetMateHandCards, { target });

/** Card 0 draws. A defuse names the bomb's new place as `order`. */
export const reqPlay = (card_id: number, card_type: CardType | 0 = 0, extra: { order?: number } = {}) =>
  move(Command.Play, { card_id, card_type, ...extra });

export const reqSwitch = (target: number) => move(Command.Switch, { target });
export const reqTransfer = (target: number, type: 1 | 2) => move(Command.Transfer, { target, type });
/** The asker names the target; the asked player answers with target 0 and a card. */
export const reqAskFor = (target: number, card_id?: number) => move(Command.AskFor, { target, card_id });
export const reqSuperAsk = (card_id: number) => move(Command.SuperAskGiveCard, { card_id });
export const reqSuperExchange = (uid_1: number, uid_2: number) =>
  move(Command.PlaySuperSwitch, { uid_1, uid_2 });
export const reqSuperTransfer = (target: number) => move(Command.PlaySuperTransfer, { target });

/** A lost quit is sent again after the reconnect, so it keeps the room id that the model forgets. */
export function reqQuit(): Promise<void> {
  const rid = GameStore.getRid();
  return sendExit(() => send(Command.QuitGame, {}, rid));
}

/** For a command whose outcome comes by push. If it fails, the server's clock moves the game on. */
export function sendAndForget(request: Promise<unknown>): void {
  request.catch((error: Error) => console.warn("[Game] command failed:", error.message));
}
