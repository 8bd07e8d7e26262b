import { services } from "client/FirstScene/scripts/services";
import { Settings } from "client/FirstScene/scripts/Settings";
import { Api } from "client/Scripts/Service/Api";
import type { LoginResult } from "../hostTypes";
import { page } from "./page";

const { defaultUid, MockAccount } = Settings.preview;

/** The player that the page's address names, so that two windows can be two players. */
export function previewUid(): number {
  const uid = Number(page.query()["uid"]);
  return Number.isSafeInteger(uid) && uid > 0 ? uid : defaultUid;
}

/** Signs in without a host. Only servers for development hand out a token like that. */
export async function loginPreview(): Promise<LoginResult> {
  const uid = previewUid();
  services.account.setUid(uid);
  const [error, answer] = await Api.testGenerateSid({ uid });
  if (error) return [Object.assign(error, { stage: "api.testGenerateSid" }), null];
  // The local server takes one token for both.
  return [null, { uid, sid: MockAccount[uid] ?? answer.sid, sid_new: answer.sid }];
}
