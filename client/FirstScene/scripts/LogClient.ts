import { gameEvents, host } from "engine";
import { Settings } from "./Settings";

const FLUSH_MS = 10_000;
const FLUSH_COUNT = 5;

/** Sends diagnostic records to the cloud log in batches. What cannot be delivered is lost, quietly. */
export class LogClient {
  private queue: object[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** Sends the queue when the app hides, since the host may end the app at any moment then. */
  constructor() {
    gameEvents.on("hide", () => this.flush());
  }

  send(record: object): void {
    this.queue.push(record);
    if (this.queue.length >= FLUSH_COUNT) this.flush();
    else this.timer ??= setTimeout(() => this.flush(), FLUSH_MS);
  }

  private flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const records = this.queue;
    if (!records.length) return;
    this.queue = [];
    const { endpoint, project, store, source } = Settings.remoteLog;
    post(endpoint, { project, store, source, records });
  }
}

/** Posts a record as JSON and ignores any failure. */
export async function post(url: string, record: object): Promise<void> {
  try {
    const body = JSON.stringify(record, (_, value: unknown) =>
      value instanceof Error ? value.message : value,
    );
    await host().request(url, { method: "POST", body, keepalive: body.length < 60_000 });
  } catch {
    // A lost report must not become an error that is reported in turn.
  }
}
