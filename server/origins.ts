import type { IncomingMessage, ServerResponse } from "node:http";
import { hostname, networkInterfaces } from "node:os";

/**
 * Sent by a page of another machine. Anybody can be any player here, so such a page gets nothing. The name in the
 * request's Host proves little: any domain can be made to lead here. `host` is one more name that this server goes by.
 */
export function isForeign({ headers }: IncomingMessage, host = ""): boolean {
  const { origin } = headers;
  if (origin === undefined) return false;
  const [page, asked] = [nameIn(origin), nameIn(`http://${headers.host}`)];
  return !page || page !== asked || !(page === nameIn(`http://${host}`) || isThisMachine(page));
}

/** Lets a page on another port of this machine read the answer. */
export function allowOrigin(request: IncomingMessage, response: ServerResponse, host = ""): void {
  const { origin } = request.headers;
  response.setHeader("Vary", "Origin");
  if (origin === undefined || isForeign(request, host)) return;
  response.setHeader("Access-Control-Allow-Origin", origin);
  response.setHeader("Access-Control-Allow-Headers", "Authorization, Content-Type");
}

/** Null for what is no address; an IPv6 address loses its brackets. */
function nameIn(url: string): string | null {
  return URL.canParse(url) ? new URL(url).hostname.replace(/^\[|\]$/g, "") : null;
}

function isThisMachine(name: string): boolean {
  const addresses = Object.values(networkInterfaces()).flatMap((all = []) =>
    all.map(({ address }) => address),
  );
  const machine = hostname().toLowerCase();
  return ["localhost", machine, `${machine}.local`, ...addresses].includes(name);
}
