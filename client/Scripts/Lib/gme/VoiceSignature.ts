import { deviceNow } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import type { VoiceLog } from "./VoiceLog";

/** The server's signatures hold for a day; this leaves time to use one. */
const LIFETIME_MS = 86_000_000;

/** Fetches and caches the signature that admits the signed-in player to voice rooms. */
export class VoiceSignature {
  private text = "";
  private uid = 0;
  private createTime = 0;

  constructor(private readonly log: VoiceLog) {}

  /** Empty when the server gives none. */
  async get(): Promise<string> {
    const uid = Account.getUid();
    const signatureAgeMs = deviceNow() - this.createTime;
    if (this.text && this.uid === uid && signatureAgeMs < LIFETIME_MS) {
      this.log.report("checkGenGmeSig", "cached", { signatureAgeMs });
      return this.text;
    }
    this.log.report("checkGenGmeSig", "request");
    const [error, signature] = await Api.genGmeSig();
    if (signature) {
      this.log.secret = signature;
      Object.assign(this, { text: signature, uid, createTime: deviceNow() });
    }
    this.log.report("checkGenGmeSig", signature ? "success" : "failed", { hasSignature: !!signature, error });
    return signature ?? "";
  }
}
