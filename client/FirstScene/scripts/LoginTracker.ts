import { aliLogger, LogScope } from "./AliLogger";
import { thinkingDataUtil } from "./ThinkingDataUtil";

interface Step {
  start: number;
  end?: number;
  duration?: number;
  success?: boolean;
  error?: unknown;
}

/** Times the steps from the first script to the first scene and reports how it went. */
class LoginTracker {
  readonly trackId = `${Date.now()}-${Math.random().toString(36).slice(2, 15)}`;
  readonly overallStart = Date.now();
  overallEnd = 0;
  finalStatus: "success" | "fail" | "" = "";
  finalError: unknown = null;
  readonly steps = new Map<string, Step>();

  startStep(name: string): void {
    // A restarted step moves to the end, where `getLastUnfinishedStep` looks first.
    this.steps.delete(name);
    this.steps.set(name, { start: Date.now() });
  }

  endStep(name: string, success: boolean, error?: unknown): void {
    const step = this.steps.get(name);
    if (!step) return;
    const end = Date.now();
    Object.assign(step, { end, duration: end - step.start, success });
    if (!success) step.error = error;
  }

  finalize(status: "success" | "fail", error?: unknown): void {
    this.overallEnd = Date.now();
    this.finalStatus = status;
    this.finalError = error ?? null;
    this.report();
  }

  report(): void {
    const data = {
      trackId: this.trackId,
      deviceId: thinkingDataUtil.getDistinctId(),
      steps: Object.fromEntries(this.steps),
      duration: this.overallEnd - this.overallStart,
      status: this.finalStatus,
      error: this.finalError && describeError(this.finalError),
    };
    console.log("<登录流程上报>", this.trackId, data);
    const msg = this.finalStatus === "success" ? "登录流程成功" : "登录流程失败";
    aliLogger.log(LogScope.LOGIN, { call: "LoginTracker", msg, data });
  }

  getLastUnfinishedStep(): string | undefined {
    return [...this.steps].findLast(([, step]) => step.end === undefined)?.[0];
  }
}

/** The error's text for the log. A refusal by the socket is no `Error`, but has a `desc`. */
export function describeError(error: unknown): string {
  if (!error) return "暂无错误消息";
  const { reportMsg, message, desc } = error as { reportMsg?: string; message?: string; desc?: string };
  return reportMsg || message || desc || String(error);
}

export const loginTracker = new LoginTracker();
