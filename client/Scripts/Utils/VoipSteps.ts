import { services } from "client/FirstScene/scripts/services";
import { hooks } from "client/Scripts/hooks";
import { gmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { isSwitching } from "./asset/scenes";
import { noRepeat } from "./decorators";
import { sleep } from "./util/time";
import { voip } from "./Voip2";
import { getVoipSceneFromVoipRid, VoipScene, voipState } from "./VoipState";

/** In milliseconds. */
const RETRY_MS = 15_000;
/** How long after a scene change the next lobby or table may take to open its channel. */
const SETTLING_MS = 2000;

/** What voice does at start-up, when the app is hidden or shown, and when the sign-in ends. */
hooks.started.push(() => {
  voipState.loadFromStorage();
  voipState.subscribeToStateChange();
});

hooks.signedIn.push(() => {
  gmeUtil.gmeInit();
  isSignedOut = false;
  followConnection();
});

hooks.appShown.push((voiceAllowed) => {
  gmeUtil.reportLog("Loading", "onShow", { rid: voip.getCurrentRid(), voiceAllowed });
  voip.allow(voiceAllowed);
  if (voiceAllowed) {
    voip.reconnect();
    gmeUtil.resume();
  } else {
    voip.disconnect();
  }
});

hooks.appHidden.push(() => {
  const rid = voip.getCurrentRid();
  gmeUtil.reportLog("Loading", "onHide", { rid });
  if (rid) voip.micOff(rid);
});

// A room that could not be entered, or whose line has broken, would stay silent behind buttons that say "on".
const mend = () => voip.isLost && voip.reconnect();
ZozEmitter.on(NetStateEvents.ReconnectSuccess, mend);
setInterval(mend, RETRY_MS);

let isSignedOut = false;
let wasWithTeam = false;

/**
 * Without the server's word on rooms and bans nobody may hear the player: after the sign-out, and in a practice game,
 * whose script plays the server.
 */
function followConnection(): void {
  if (isSignedOut || zozSocket.isMock) wasWithTeam = false;
  voip.shut(isSignedOut || zozSocket.isMock);
}

ZozEmitter.on(NetStateEvents.ReconnectSuccess, followConnection);

hooks.signedOut.push(() => {
  isSignedOut = true;
  followConnection();
});

hooks.partyResynced.push(() => void (voip.getCurrentRid() || returnToParty()));

voip.onStateChange(({ rid }) => {
  if (!rid && wasWithTeam) returnToParty();
  wasWithTeam = !!rid && getVoipSceneFromVoipRid(rid) === VoipScene.Game;
});

/**
 * Who has left the team's channel returns to the party room's. But nobody else is to hear the player between a lobby and
 * its table, nor until the table has opened the team's channel again.
 */
const returnToParty = noRepeat()(async function (): Promise<void> {
  const isWithTeam = () => isSwitching() || (services.appContext.isGameScene && TeamStore.teamInfo.tid > 0);
  let mustWait: boolean;
  do {
    mustWait = isWithTeam();
    await sleep(SETTLING_MS);
    if (voip.getCurrentRid()) return;
  } while (mustWait || isWithTeam());
  services.partyStore.rejoinVoice();
});
