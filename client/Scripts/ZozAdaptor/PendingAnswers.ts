import type { SocketAnswer } from "./DataSerializer";
import { SocketError } from "./SocketError";

interface Waiting {
  resolve(answer: SocketAnswer): void;
  reject(error: SocketError): void;
  timer: ReturnType<typeof setTimeout>;
}

/** Milliseconds until a request that got no answer has failed. */
const RES_TIMEOUT = 10_000;

/** Requests on their way, by sequence number. */
export class PendingAnswers {
  private readonly waiting = new Map<number, Waiting>();

  wait(seq: number, onTimeout: () => void, ms = RES_TIMEOUT): Promise<SocketAnswer> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        // A newer connection counts from 1 again.
        if (this.waiting.get(seq) === request) this.waiting.delete(seq);
        onTimeout();
        reject(new SocketError({ code: 500, desc: "连接超时" }));
      }, ms);
      const request = { resolve, reject, timer };
      this.waiting.set(seq, request);
    });
  }

  /** Nobody may wait for it any more. */
  settle(answer: SocketAnswer): void {
    const request = this.waiting.get(answer.seq);
    if (!request) return;
    this.waiting.delete(answer.seq);
    clearTimeout(request.timer);
    if (answer.code === 200) request.resolve(answer);
    else request.reject(new SocketError(answer));
  }
}
