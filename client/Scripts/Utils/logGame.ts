import { aliLogger, LogScope } from "client/FirstScene/scripts/AliLogger";

/** Writes a line about a running game to the remote log. An error goes as its message. */
export function logGame(call: string, msg: string, data?: unknown): undefined {
  aliLogger.log(LogScope.Game, { call, msg, data: data instanceof Error ? data.message : data });
}
