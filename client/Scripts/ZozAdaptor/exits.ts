import { noteMove } from "./moves";
import { isUnanswered } from "./SocketError";

type Exit = () => Promise<unknown>;

const unanswered = new Set<Exit>();

/**
 * For a request by which the player leaves a team, a game or a room. It fails as any other does, but until the server
 * has answered it, it is sent again after every reconnect.
 */
export async function sendExit(exit: Exit): Promise<void> {
  unanswered.add(exit);
  noteMove();
  try {
    await exit();
    unanswered.delete(exit);
  } catch (refusal) {
    if (!isUnanswered(refusal)) unanswered.delete(exit);
    throw refusal;
  } finally {
    noteMove();
  }
}

/**
 * Sends the unanswered exits again; false if one is lost again. A refusal means that the player was out
 * already.
 */
export async function resendExits(): Promise<boolean> {
  const outcomes = await Promise.allSettled([...unanswered].map(sendExit));
  return !outcomes.some((outcome) => outcome.status === "rejected" && isUnanswered(outcome.reason));
}
