import { report } from "engine";
import { ApiError } from "client/Scripts/Service/ApiError";
import type { SocketAnswer } from "./DataSerializer";

/** What the socket's requests reject with. If the server has refused, it has the fields of the answer too. */
export class SocketError extends ApiError {
  readonly desc!: string;
  /** The name of the answer; none if no answer came. */
  readonly action?: string;

  constructor(failure: Pick<SocketAnswer, "code" | "desc"> & Partial<SocketAnswer>) {
    super(failure.code, failure.desc);
    Object.assign(this, failure);
  }

  /** The code cannot tell, since refusals have the same ones. Only an answer has an `action`. */
  override get isUnanswered(): boolean {
    return this.action === undefined;
  }
}

/** What the player reads about a failed request. A fault of the program goes to the log instead. */
export function reasonOf(error: unknown): string {
  if (error instanceof ApiError) return error.getMessage();
  report(error, "request");
  return "";
}
