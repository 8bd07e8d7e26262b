import { noteMove } from "./moves";
import { isUnanswered, SocketError } from "./SocketError";
import { NetStateEvents, ZozEmitter } from "./ZozEmitter";

type Exit = () => Promise<unknown>;

/** Those that the server may not have carried out, each with the number of its refusals. */
const open = new Map<Exit, number>();

/**
 * For a request by which the player leaves a team, a game or a room. It fails as any other does, but it is sent again
 * after a refusal, and after every reconnect until the server has answered.
 */
export async function sendExit(exit: Exit): Promise<void> {
  const refusals = open.get(exit) ?? 0;
  open.set(exit, refusals);
  noteMove();
  try {
    await exit();
    open.delete(exit);
  } catch (refusal) {
    if (!isUnanswered(refusal)) close(exit, refusal instanceof SocketError && !refusals);
    throw refusal;
  } finally {
    noteMove();
  }
}

/** A server that was only busy still has the player. One that refuses twice let him out before. */
function close(exit: Exit, isFirstRefusal: boolean): void {
  if (!isFirstRefusal) return void open.delete(exit);
  open.set(exit, 1);
  // First the caller deals with it.
  setTimeout(() => ZozEmitter.emit(NetStateEvents.MoveFailed), 0);
}

/** Sends the open exits again; false if one is lost again. */
export async function resendExits(): Promise<boolean> {
  const outcomes = await Promise.allSettled([...open.keys()].map(sendExit));
  return !outcomes.some((outcome) => outcome.status === "rejected" && isUnanswered(outcome.reason));
}
