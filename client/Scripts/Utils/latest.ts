interface Owner {
  readonly valid: boolean;
}

/** What a superseded or orphaned request gives. */
export const GONE = Symbol("gone");

/**
 * Guards a place that shows the answer of a request: only the newest request counts, and only while its owner
 * lives.
 *
 *     private readonly picture = new Latest(this);
 *     const frame = await this.picture.of(loadFrame(url));
 *     if (frame !== GONE) this.sprite.frame = frame;
 */
export class Latest {
  private newest = 0;

  constructor(private readonly owner: Owner) {}

  async of<T>(request: Promise<T>): Promise<T | typeof GONE> {
    const mine = ++this.newest;
    try {
      const answer = await request;
      return this.holds(mine) ? answer : GONE;
    } catch (error) {
      if (this.holds(mine)) throw error;
      return GONE;
    }
  }

  /** Makes every pending request answer `GONE`. */
  drop(): void {
    this.newest++;
  }

  private holds(request: number): boolean {
    return request === this.newest && this.owner.valid;
  }
}
