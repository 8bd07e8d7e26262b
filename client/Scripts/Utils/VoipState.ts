import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { DeviceState, voip, type VoiceWishes } from "./Voip2";

/** The two kinds of voice room: a party room's and a match team's. */
export const VoipScene = { Party: "party", Game: "game" } as const;
export type VoipScene = (typeof VoipScene)[keyof typeof VoipScene];

interface Devices {
  mic: DeviceState;
  ear: DeviceState;
}

/** `id` is the party room's `rid` or the team's `tid`. */
export function genVoipRid(id: number, scene: VoipScene): string {
  return [Enviroment.dev ? "dev" : "prod", scene, id].join("_");
}

export function getVoipSceneFromVoipRid(rid: string): VoipScene {
  return rid.split("_")[1] === VoipScene.Party ? VoipScene.Party : VoipScene.Game;
}

const defaults: Devices = { mic: DeviceState.Off, ear: DeviceState.On };

/** The player's last choice of microphone and speaker, by scene: the next room starts with it. */
export class VoipStore {
  private stateMap = { [VoipScene.Party]: defaults, [VoipScene.Game]: defaults };

  get(scene: VoipScene): Devices {
    return this.stateMap[scene];
  }

  set(scene: VoipScene, devices: Partial<Devices>): void {
    this.stateMap = { ...this.stateMap, [scene]: { ...this.get(scene), ...devices } };
    StorageUtil.setItem(StorageType.VoIPState, this.stateMap);
  }

  loadFromStorage(): void {
    const stored = StorageUtil.getItem<Partial<Record<VoipScene, Devices>>>(StorageType.VoIPState);
    this.stateMap = { [VoipScene.Party]: defaults, [VoipScene.Game]: defaults, ...stored };
  }

  /** Stores every change of the player's choice from now on. A second call changes nothing. */
  subscribeToStateChange(): void {
    voip.onStateChange(this.record);
  }

  /** Stores only on and off: a ban or a missing permission is not the player's choice. */
  private readonly record = ({ rid, isMicOn, isEarOn }: VoiceWishes): void => {
    if (!rid) return;
    this.set(getVoipSceneFromVoipRid(rid), {
      mic: isMicOn ? DeviceState.On : DeviceState.Off,
      ear: isEarOn ? DeviceState.On : DeviceState.Off,
    });
  };
}

export const voipState = new VoipStore();
