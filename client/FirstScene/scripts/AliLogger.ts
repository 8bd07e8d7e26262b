/*
 * Completes diagnostic records with shared parameters and a timestamp, then passes them to a
 * batching client. The narrower methods all end in `send`.
 */
import { LogClient } from "./LogClient";
import { Settings } from "./Settings";

/** What a remote-log record is about. */
export const LogScope = {
  ERROR: "error",
  LOGIN: "login",
  WEB_SOCKET: "websocket",
  Game: "game",
  Party: "party",
  Voip: "voip",
  HTTP: "http",
  PAY: "pay",
} as const;
export type LogScope = (typeof LogScope)[keyof typeof LogScope];

class AliLogger {
  private readonly client = new LogClient();
  private commonParams: object = {};

  log(scope: LogScope, data: object): void {
    this.send({ scope, ...data });
  }

  /** For script errors that nobody caught. */
  sendError(message: string): void {
    this.log(LogScope.ERROR, { message });
  }

  setCommonParams(params: object): void {
    // Later spreads win: new parameters replace earlier ones, and either may replace `version`.
    this.commonParams = { version: Settings.clientVersion, ...this.commonParams, ...params };
  }

  send(record: object): void {
    // The record comes last, so its own fields override the shared ones.
    this.client.send({ ...this.commonParams, timestamp: new Date().toISOString(), ...record });
  }
}

export const aliLogger = new AliLogger();
