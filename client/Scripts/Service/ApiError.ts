export const NETWORK_FAILED = -1;
export const TIMED_OUT = 999;

/** Looks whether something was done; undefined where that does not show. */
export type Look = () => boolean | undefined | Promise<boolean | undefined>;

/** The error half of an answer. Its message is made for players. */
export class ApiError extends Error {
  override readonly name = "ApiError";
  /**
   * Only where no answer came to a command: ends when all on screen shows what has come of it. Tells whether it was carried
   * out, by `look` or by what the player has got.
   */
  outcome?: Promise<boolean | undefined>;
  /** To be set by whoever tells the player what it finds. */
  look?: Look;

  constructor(
    /** The server's code, or `NETWORK_FAILED` or `TIMED_OUT`. */
    readonly code: number | undefined,
    message: string,
    /** The message and the route, for the log; set only when no answer came. */
    readonly reportMsg?: string,
  ) {
    super(message);
  }

  getMessage(): string {
    return this.message;
  }

  getCode(): number | undefined {
    return this.code;
  }

  /** Whether no answer came, so that the next request may get one. The server may have carried it out even so. */
  get isUnanswered(): boolean {
    return this.code === NETWORK_FAILED || this.code === TIMED_OUT;
  }

  override toString(): string {
    return `code = ${this.code}, message = ${this.message}`;
  }
}

/** For what a request has rejected with: a fault of the program is no missing answer. */
export function isUnanswered(failure: unknown): boolean {
  return failure instanceof ApiError && failure.isUnanswered;
}
