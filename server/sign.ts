import { hmac } from "@noble/hashes/hmac.js";
import { sha1 } from "@noble/hashes/legacy.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";
import { Settings } from "client/FirstScene/scripts/Settings";

/** No client knows it. It lasts as long as the process, unless `SERVER_SECRET` gives one that lasts longer. */
const secret = ((globalThis.process?.env ?? {})["SERVER_SECRET"] ??= crypto.randomUUID());

/** Every request field but `sign` itself takes part, in the order of the names' code units. */
export function signature(path: string, fields: Iterable<[string, string]>): string {
  const signed = [...fields].filter(([name]) => name !== "sign").toSorted(([a], [b]) => (a < b ? -1 : 1));
  const text = ["POST", path, ...signed.map(([name, value]) => `${name}=${value}`)].join("&");
  return btoa(String.fromCharCode(...hmac(sha1, utf8ToBytes(Settings.signSecret), utf8ToBytes(text))));
}

/** Proves that a text comes from this server. */
export function seal(text: string): string {
  return bytesToHex(hmac(sha1, utf8ToBytes(secret), utf8ToBytes(text)));
}

/** Sign-in tokens are signed rather than stored, so players stay signed in when changed code restarts the server. */
export function tokenFor(uid: number): string {
  return `${uid}.${seal(`token ${uid}`)}`;
}

/** The player a token was made for, or 0. */
export function tokenOwner(token: string): number {
  const uid = Number.parseInt(token, 10);
  return uid > 0 && token === tokenFor(uid) ? uid : 0;
}
