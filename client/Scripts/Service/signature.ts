import { hmac } from "@noble/hashes/hmac.js";
import { sha1 } from "@noble/hashes/legacy.js";
import { bytesOf, toBase64 } from "engine/portable";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";

/** Tells the server that a request comes from the client: covers the path and every field but the signature. */
export function signatureOf(path: string, fields: Readonly<Record<string, string>>): string {
  const names = Object.keys(fields).filter((name) => name !== "sign");
  const text = ["POST", path, ...names.toSorted().map((name) => `${name}=${fields[name]}`)].join("&");
  const bytes = hmac(sha1, bytesOf(Enviroment.signSecret), bytesOf(text));
  return toBase64(bytes);
}
