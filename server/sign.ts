import { createHmac } from "node:crypto";
import { Settings } from "client/FirstScene/scripts/Settings";

const key = Settings.signSecret;

/** Every request field but `sign` itself takes part, in the order of the names' code units. */
export function signature(path: string, fields: Iterable<[string, string]>): string {
  const signed = [...fields].filter(([name]) => name !== "sign").toSorted(([a], [b]) => (a < b ? -1 : 1));
  const text = ["POST", path, ...signed.map(([name, value]) => `${name}=${value}`)].join("&");
  return createHmac("sha1", key).update(text).digest("base64");
}

/** Proves that a text comes from this server. */
export function seal(text: string): string {
  return createHmac("sha256", key).update(text).digest("base64url");
}

/** Sign-in tokens prove themselves, so that players stay signed in when the server starts again. */
export function tokenFor(uid: number): string {
  return `${uid}.${seal(`token ${uid}`)}`;
}

/** The player a token was made for, or 0. */
export function tokenOwner(token: string): number {
  const uid = Number.parseInt(token, 10);
  return uid > 0 && token === tokenFor(uid) ? uid : 0;
}
