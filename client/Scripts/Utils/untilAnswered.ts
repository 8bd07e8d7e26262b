import { pauseAfter, sleep } from "./util/time";

/** Milliseconds at most between two questions, since the player waits for the answer. */
const LONGEST_PAUSE = 10_000;

/** Asks again after every failure, which is an empty answer; null once nobody wants the answer any more. */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer | null | undefined | void>,
  isWanted: () => boolean,
): Promise<Answer | null> {
  for (let failures = 1; isWanted(); failures++) {
    const answer = await ask();
    if (answer) return isWanted() ? answer : null;
    await sleep(pauseAfter(failures, 2000, LONGEST_PAUSE));
  }
  return null;
}
