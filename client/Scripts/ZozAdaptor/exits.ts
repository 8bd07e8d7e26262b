import { isUnanswered } from "client/Scripts/Service/ApiError";
import { doubtPlace, noteMove } from "./moves";
import { SocketError } from "./SocketError";

type Exit = () => Promise<unknown>;

/** Exits that the server may not have carried out, each with the number of its refusals. */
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
  } catch (error) {
    // The first refusal may come from a server that is only busy. A second one means that the player is out already.
    if (error instanceof SocketError && !isUnanswered(error) && !refusals) {
      open.set(exit, 1);
      doubtPlace();
    } else if (!isUnanswered(error)) open.delete(exit);
    throw error;
  } finally {
    noteMove();
  }
}

/** Whether the server may still carry that exit out. */
export function isOpen(exit: Exit): boolean {
  return open.has(exit);
}

/** Sends the open exits again; false if one is lost again. */
export async function resendExits(): Promise<boolean> {
  const outcomes = await Promise.allSettled([...open.keys()].map(sendExit));
  return !outcomes.some((outcome) => outcome.status === "rejected" && isUnanswered(outcome.reason));
}
