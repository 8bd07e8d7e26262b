/** Hosts let so many requests, downloads and sounds run at once, and fail what exceeds that. */
export const AT_ONCE = 10;

/** Runs so many jobs at once; the others wait for their turn. */
export class Lanes {
  private busy = 0;
  private isOpen = true;
  private readonly waiting: (() => void)[] = [];

  constructor(private readonly width = AT_ONCE) {}

  run<T>(job: () => Promise<T>): Promise<T> {
    return new Promise((resolve) => {
      this.waiting.push(() => {
        this.busy++;
        const done = job().finally(() => {
          this.busy--;
          this.next();
        });
        resolve(done);
      });
      this.next();
    });
  }

  /** While closed, no further job begins. */
  close(): void {
    this.isOpen = false;
  }

  open(): void {
    this.isOpen = true;
    this.next();
  }

  private next(): void {
    while (this.isOpen && this.busy < this.width && this.waiting.length) this.waiting.shift()!();
  }
}

const FOR_REPORTS = 2;

/** A hidden game can send nothing: what it asks for meanwhile waits until it is back. */
export const requests = new Lanes(AT_ONCE - FOR_REPORTS);
/** Logs and statistics, whose servers may hang without holding up the game. */
export const reports = new Lanes(FOR_REPORTS);
export const downloads = new Lanes();
/** Some versions of the hosts let no more live, and one that closes counts until the host says that it has. */
export const sockets = new Lanes(2);
