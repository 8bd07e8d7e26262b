import type { HostSettings } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { voip } from "./Voip2";

/** Whether the host allows voice. A player who has refused it is offered the host's settings. */
export async function checkVoipPermission(): Promise<boolean> {
  const isGranted = await askForVoice();
  if (isGranted) voip.allow(true);
  return isGranted;
}

async function askForVoice(): Promise<boolean> {
  if (allowsVoice(await platform.getSetting())) return true;
  // A notice that does not open counts as a no.
  const wants = await uiManager.confirm({}, UI.VoipPermissionDenied).catch(() => false);
  return !!wants && allowsVoice(await platform.openSetting());
}

function allowsVoice({ authSetting }: HostSettings): boolean {
  return !!authSetting["scope.camera"] && !!authSetting["scope.record"];
}
