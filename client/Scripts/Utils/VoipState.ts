import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { getVoipSceneFromVoipRid, VoipScene } from "./voipRid";
import { DeviceState, voip, type VoiceWishes } from "./Voip2";

export { genVoipRid, getVoipSceneFromVoipRid, VoipScene } from "./voipRid";

interface Devices {
  mic: DeviceState;
  ear: DeviceState;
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

  /**
   * Somebody else has ended the room in which the player talked: in the next one nobody hears him until he opens the
   * microphone himself.
   */
  putOut(rid: string): void {
    if (voip.getCurrentRid() !== rid) return;
    voip.exitRoom(rid);
    for (const scene of Object.values(VoipScene)) this.set(scene, { mic: DeviceState.Off });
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
