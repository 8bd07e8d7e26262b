export const NETWORK_FAILED = -1;
export const TIMED_OUT = 999;

/** The error half of an answer. Its message is made for players. */
export class ApiError extends Error {
  override readonly name = "ApiError";

  constructor(
    /** The server's, if it gave one, or that of a failure on the way. */
    readonly code: number | undefined,
    message: string,
    /** For the log, where the way failed: the message and the route. */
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

  override toString(): string {
    return `code = ${this.code}, message = ${this.message}`;
  }
}
