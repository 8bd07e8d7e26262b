/*
 * Uploads a file through the shell by one of two ways and answers with its address. A signed-in
 * player's file goes up with a form signed by the server, a guest's with temporary credentials.
 * Both ways report an empty address for a plain failure, which `uploadMedia` turns into a 500
 * reply. The login is noted at the start and compared again after the waits, so a result is not
 * handed to somebody who signed in meanwhile.
 */
import { deviceNow } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { uploadForm } from "client/Scripts/Service/form";
import { isLoggedIn, isSameLogin, storedAuth, type CustomerAuth } from "./customer";
import { requestCustomerServiceApi } from "./CustomerServiceApi";
import { reply, type Reply } from "./reply";
import type { Shell } from "./shell";

const ATTEMPTS = 2;
const signedFields = [
  "policy",
  "x_oss_signature_version",
  "x_oss_credential",
  "x_oss_date",
  "signature",
  "security_token",
] as const;
const credentialFields = [
  "AccessKeyId",
  "AccessKeySecret",
  "SecurityToken",
  "Expiration",
  "directory",
  "domain",
] as const;

const FAILED = reply(500, "文件上传失败");
/**
 * This very object is the marker that `uploadSigned` returns and `uploadMedia` compares by
 * identity, so a new reply with the same content would not be recognised.
 */
const EXPIRED = reply(401, "登录已失效");

/** Puts a picture or clip of the conversation where the people at customer service can see it. */
export async function uploadMedia(shell: Shell, filePath: unknown): Promise<Reply> {
  if (typeof filePath !== "string" || !filePath) return FAILED;
  const auth = storedAuth();
  const isSame = () => isSameLogin(storedAuth(), auth);
  const url = isLoggedIn(auth)
    ? await uploadSigned(shell, filePath, auth, isSame)
    : await uploadAsGuest(shell, filePath, isSame);
  // Checked before the address, so even a finished upload is answered with 401 once the login has
  // changed.
  if (!isSame() || url === EXPIRED) return EXPIRED;
  return url ? reply(0, "ok", { url }) : FAILED;
}

/** Answers the file's address, "" after a failure, or `EXPIRED`. */
async function uploadSigned(
  shell: Shell,
  filePath: string,
  { uid, sid, sid_new = "" }: Required<CustomerAuth>,
  isSame: () => boolean,
): Promise<string | Reply> {
  const { code, data } = await requestCustomerServiceApi(
    "/config_api/get_wx_oss_token",
    { uid, sid_new },
    sid,
  );
  if (code === 401 || !isSame()) return EXPIRED;
  const signed = texts(data, signedFields);
  if (code !== 200 || !signed) return "";
  // "clip.MP4" gives "MP4"; a path that does not end in a dot with letters or digits gives "bin".
  const type = /\.([a-z\d]+)$/i.exec(filePath)?.[1] ?? "bin";
  // The random part keeps two uploads within the same clock reading apart.
  const key = `photo/${deviceNow()}-${Math.random().toString(36).slice(2)}.${type}`;
  const formData = uploadForm(key, signed);
  const { uploadDomain } = Enviroment;
  const [error, answer] = await shell.uploadFile({ filePath, url: uploadDomain, name: "file", formData });
  // The address is put together from the domain and the key chosen above, not taken from the
  // shell's answer. One trailing slash is cut from the domain so that it is not doubled.
  return !error && succeeded(answer?.code) ? `${uploadDomain.replace(/\/$/, "")}/${key}` : "";
}

/** Uploads through the shell, with temporary credentials from the server. */
async function uploadAsGuest(shell: Shell, filePath: string, isSame: () => boolean): Promise<string> {
  // Expired credentials are the one outcome that leads to another round, with newly fetched ones;
  // other failures end at once. After the second expiry the loop runs out and the answer is empty.
  for (let attempt = 0; attempt < ATTEMPTS && isSame(); attempt++) {
    const { code, data } = await requestCustomerServiceApi("/customer/get_upload_token");
    const ossConfig = texts(data, credentialFields);
    if (!isSame() || code !== 200 || !ossConfig) return "";
    const [error, answer] = await shell.uploadFile({ filePath, ossConfig });
    if (answer?.credentialExpired) continue;
    return !error && succeeded(answer?.code) ? (answer?.url ?? "") : "";
  }
  return "";
}

/**
 * A missing status counts as 0 and therefore as a failure.
 */
function succeeded(status = 0): boolean {
  return status >= 200 && status < 300;
}

/** The data, if each of the named fields is a non-empty text; else null. */
function texts<K extends string>(data: object | undefined, names: readonly K[]): Record<K, string> | null {
  // Spreading undefined gives an empty object, so absent data ends in null instead of throwing.
  const found = { ...data } as Record<K, unknown>;
  return names.every((name) => typeof found[name] === "string" && found[name])
    ? (found as Record<K, string>)
    : null;
}
