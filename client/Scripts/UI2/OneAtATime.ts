/** Lets one piece of work through at a time. A caller gets null after the limit, though the work goes on. */
export class OneAtATime {
  private pending: Promise<unknown> | null = null;

  constructor(
    private readonly limitMs: number,
    private readonly onFailure: (error: unknown) => void,
  ) {}

  /** Settles when no work is pending. */
  async idle(): Promise<void> {
    while (this.pending) await this.pending;
  }

  get isBusy(): boolean {
    return !!this.pending;
  }

  /** Gives nothing while other work is pending. */
  async run<T>(work: () => Promise<T>): Promise<T | null | undefined> {
    if (this.pending) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const limit = new Promise<null>((resolve) => (timer = setTimeout(resolve, this.limitMs, null)));
    const steps = work();
    // Tells of a failure that comes after the limit, when the caller has its answer already.
    steps.catch(this.onFailure);
    const answer = Promise.race([steps, limit]).finally(() => {
      clearTimeout(timer);
      this.pending = null;
    });
    this.pending = Promise.allSettled([answer]);
    return await answer;
  }
}
