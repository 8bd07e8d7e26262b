/**
 * Places an order again until it succeeds, fails in a way that is not retryable, or has used up
 * its attempts, and hands back the last outcome. The caller supplies the order, the test for its
 * failures and the wait.
 */
type Outcome<Failure, Data> = readonly [error: Failure | null, data: Data | undefined];

interface RetryOptions<Failure, Data> {
  createMiPay(): Promise<Outcome<Failure, Data>>;
  isRetryable(error: Failure): boolean;
  maxAttempts: number;
  delayMs: number;
  wait(ms: number): Promise<void>;
  onRetry?(retry: { attempt: number; nextAttempt: number; delayMs: number; error: Failure }): void;
}

/** The host's money takes a while to reach the servers, so the order is tried several times. */
export async function retryBuyAfterRecharge<Failure, Data>(
  options: RetryOptions<Failure, Data>,
): Promise<Outcome<Failure, Data>> {
  const { createMiPay, isRetryable, maxAttempts, delayMs, wait, onRetry } = options;
  for (let attempt = 1; attempt <= maxAttempts; attempt++) {
    const [error, data] = await createMiPay();
    // The last attempt returns its error at once, so `maxAttempts` of 3 means at most two pauses.
    if (!error || !isRetryable(error) || attempt === maxAttempts) return [error, data];
    onRetry?.({ attempt, nextAttempt: attempt + 1, delayMs, error });
    await wait(delayMs);
  }
  return [null, undefined];
}
