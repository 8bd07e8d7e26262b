import type { UploadSignature } from "client/Scripts/Service/form";
import { Refusal } from "./feature";
import { seal } from "./sign";

/** The content types of uploads. Any other file is served as plain bytes, so that no upload can run in the page. */
const TYPES: Record<string, string> = {
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".jpeg": "image/jpeg",
  ".gif": "image/gif",
  ".webp": "image/webp",
  ".mp3": "audio/mpeg",
  ".mp4": "video/mp4",
};

/** Who may upload, and until when. */
interface Policy {
  uid: number;
  until: number;
}

/** Files that players sent, by their keys. */
export class Uploads {
  private readonly files = new Map<string, { type: string; content: Uint8Array; uid: number }>();

  get(key: string): { type: string; content: Uint8Array } | undefined {
    return this.files.get(key);
  }

  /** Whether an address that a client names leads to an uploaded file. */
  isAt(url: string): boolean {
    return this.files.has(/^https?:\/\/[^/]+\/upload\/(.+)$/.exec(url)?.[1] ?? "");
  }

  /** Takes the form that the credentials allow to send, and answers the key that it gave. */
  async add(form: FormData, isBuiltIn?: (key: string) => boolean): Promise<string> {
    const [key, file, policy] = [form.get("key"), form.get("file"), String(form.get("policy"))];
    if (form.get("x-oss-signature") !== seal(`upload ${policy}`)) throw new Refusal(403, "签名错误");
    const { uid, until } = JSON.parse(atob(policy)) as Policy;
    if (until < Date.now()) throw new Refusal(403, "签名已过期");
    if (typeof key !== "string" || !key || !(file instanceof Blob)) throw new Refusal(400, "缺少文件");
    if (isBuiltIn?.(key)) throw new Refusal(403, "不能替换内置文件");
    if ((this.files.get(key)?.uid ?? uid) !== uid) throw new Refusal(403, "这是其他玩家的文件");
    const type = TYPES[key.slice(key.lastIndexOf(".")).toLowerCase()] ?? "application/octet-stream";
    this.files.set(key, { type, content: new Uint8Array(await file.arrayBuffer()), uid });
    return key;
  }
}

export function uploadCredentials(uid: number): UploadSignature {
  const policy = btoa(JSON.stringify({ uid, until: Date.now() + 3_600_000 } satisfies Policy));
  return {
    policy,
    x_oss_signature_version: "OSS4-HMAC-SHA256",
    x_oss_credential: `preview/${uid}`,
    x_oss_date: new Date().toISOString(),
    signature: seal(`upload ${policy}`),
    security_token: "preview",
  };
}
