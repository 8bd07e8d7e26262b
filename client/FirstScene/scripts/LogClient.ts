import { Settings } from "./Settings";

const FLUSH_MS = 10_000;
const FLUSH_COUNT = 5;

/** Sends diagnostic records to the cloud log in batches. What cannot be delivered is lost, quietly. */
export class LogClient {
  private queue: object[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  send(record: object): void {
    this.queue.push(record);
    if (this.queue.length >= FLUSH_COUNT) this.flush();
    else this.timer ??= setTimeout(() => this.flush(), FLUSH_MS);
  }

  private flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const records = this.queue;
    this.queue = [];
    const { endpoint, project, store, source } = Settings.remoteLog;
    post(endpoint, { project, store, source, records });
  }
}

/** For reports that nobody waits for. */
export function post(url: string, record: object): void {
  const body = JSON.stringify(record, (_, value: unknown) =>
    value instanceof Error ? value.message : value,
  );
  // A lost report must not become an error that is reported in turn.
  fetch(url, { method: "POST", body, keepalive: body.length < 60_000 }).catch(() => undefined);
}
