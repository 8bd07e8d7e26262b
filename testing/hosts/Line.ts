/** Of one kind, such as requests. */
const AT_ONCE = 10;
/** On the versions with the lowest limit. */
const SOCKETS = 2;
/** Milliseconds for what was under way when the game was hidden. */
const GRACE_MS = 5000;

/** The limits that hosts set to a game's requests, downloads and uploads. */
export class Line {
  private readonly busy = new Map<string, number>();
  private sockets = 0;
  private isHidden = false;
  private interruption = new Interruption();

  async carry(kind: string, work: () => unknown): Promise<unknown> {
    const busy = this.busy.get(kind) ?? 0;
    if (this.isHidden) throw new Error("interrupted");
    if (busy >= AT_ONCE) throw new Error("exceed max task count");
    this.busy.set(kind, busy + 1);
    try {
      return await Promise.race([work(), this.interruption.comes]);
    } finally {
      this.busy.set(kind, this.busy.get(kind)! - 1);
    }
  }

  /** Null when there are too many. One that closes counts until it has told so. */
  connect(open: () => unknown): unknown {
    if (this.sockets === SOCKETS) return null;
    const socket = open() as { onClose(listener: () => void): void };
    this.sockets++;
    socket.onClose(() => this.sockets--);
    return socket;
  }

  hide(): void {
    this.isHidden = true;
    this.interruption.comeAfter(GRACE_MS);
  }

  show(): void {
    this.isHidden = false;
    this.interruption.cancel();
    this.interruption = new Interruption();
  }
}

class Interruption {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private reject: (error: Error) => void = () => {};
  readonly comes = new Promise<never>((_, reject) => (this.reject = reject));

  constructor() {
    this.comes.catch(() => {});
  }

  comeAfter(ms: number): void {
    this.timer = setTimeout(() => this.reject(new Error("interrupted")), ms);
  }

  cancel(): void {
    clearTimeout(this.timer);
  }
}
