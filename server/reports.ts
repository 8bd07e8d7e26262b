const KEPT = 1000;

/** What clients told about themselves, for tests to look at; the newest come last. */
export class Reports {
  readonly received: { path: string; content: unknown }[] = [];

  add(path: string, content: unknown): void {
    this.received.push({ path, content });
    if (this.received.length > KEPT) this.received.shift();
  }
}
