/** Why the way into the game ended, and where. */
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

  getMessage(): string {
    return this.message;
  }
}
