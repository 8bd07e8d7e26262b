import { sleep } from "./util/time";

const PAUSE_MS = 2000;

/** Asks again after every failure, which is an empty answer; null once nobody wants the answer any more. */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer | null | undefined | void>,
  isWanted: () => boolean,
): Promise<Answer | null> {
  while (isWanted()) {
    const answer = await ask();
    if (answer) return isWanted() ? answer : null;
    await sleep(PAUSE_MS);
  }
  return null;
}
