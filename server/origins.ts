import type { IncomingMessage, ServerResponse } from "node:http";

/** Sent by a page of another machine. Anybody can be any player here, so such a page gets nothing. */
export function isForeign({ headers: { origin, host } }: IncomingMessage): boolean {
  if (origin === undefined) return false;
  const own = `http://${host}`;
  return !URL.canParse(origin) || !URL.canParse(own) || new URL(origin).hostname !== new URL(own).hostname;
}

/** Lets a page on another port of this machine read the answer. */
export function allowOrigin(request: IncomingMessage, response: ServerResponse): void {
  const { origin } = request.headers;
  response.setHeader("Vary", "Origin");
  if (origin === undefined || isForeign(request)) return;
  response.setHeader("Access-Control-Allow-Origin", origin);
  response.setHeader("Access-Control-Allow-Headers", "Authorization, Content-Type");
}
