/** A failure of the sign-in sequence, with the stage at which it happened. */
export class LoginError extends Error {
  override readonly name = "LoginError";

  constructor(
    message: string,
    readonly code = -1,
    readonly stage = "",
    readonly extra?: unknown,
  ) {
    super(message);
  }

  /** For the log, where the cause names the route that failed. */
  get reportMsg(): string | undefined {
    return (this.extra as { reportMsg?: string } | undefined)?.reportMsg;
  }

  getMessage(): string {
    return this.message;
  }
}
