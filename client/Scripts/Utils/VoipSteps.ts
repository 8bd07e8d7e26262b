import { services } from "client/FirstScene/scripts/services";
import { gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { entrySteps } from "client/Scripts/Loading/features";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { voip } from "./Voip2";
import { getVoipSceneFromVoipRid, VoipScene, voipState } from "./VoipState";

/** What voice does at start-up, when the app is hidden or shown, and when the sign-in ends. */
entrySteps.start.push(() => {
  voipState.loadFromStorage();
  voipState.subscribeToStateChange();
});

entrySteps.signedIn.push(() => gmeUtil.gmeInit());

entrySteps.shown.push((voiceAllowed) => {
  gmeUtil.reportLog("Loading", "onShow", { rid: voip.getCurrentRid(), voiceAllowed });
  if (voiceAllowed) {
    voip.reconnect();
    gmeUtil.resume();
  } else {
    voip.disconnect();
  }
  refreshVoipDisableState(voiceAllowed);
});

entrySteps.hidden.push(() => {
  const rid = voip.getCurrentRid();
  gmeUtil.reportLog("Loading", "onHide", { rid });
  if (rid) voip.micOff(rid);
});

zozSocket.signOutSteps.push(() => voip.exitRoom(voip.getCurrentRid()));

function refreshVoipDisableState(enabled: boolean): void {
  const rid = voip.getCurrentRid();
  if (!rid) return;
  const isSilenced = getVoipSceneFromVoipRid(rid) === VoipScene.Party && services.partyStore.isForbidSpeak;
  if (enabled && !isSilenced) voip.micEnable(rid);
  else voip.micDisabled(rid);
  if (enabled) voip.earEnable(rid);
  else voip.earDisabled(rid);
}
