import { vi } from "vitest";
import { storage } from "engine";
import "engine/testing";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { standIn } from "client/standIn";
import { GmeUtil } from "./GmeUtil";
import { LocalVoice } from "./LocalVoice";
import type { RoomEntry, VoiceEvent } from "./VoiceEngine";

export const SIGNATURE = 'secret/"signature"';

/** A wrapper of the test's own, over a voice service that notes what it is asked to do. */
export function voiceForTest() {
  const calls: string[] = [];
  /** What the host has granted, and what the player answers when asked for the rest. */
  const authSetting = { "scope.record": true, "scope.camera": true };
  const authorize = vi.fn<(name: string) => Promise<void>>().mockResolvedValue();

  class NotedVoice extends LocalVoice {
    override enterRoom(entry: RoomEntry): void {
      calls.push(`enter ${entry.roomID}`);
      super.enterRoom(entry);
    }
    override exitRoom(): void {
      calls.push(`exit ${this.roomID}`);
      super.exitRoom();
    }
    override enableMic(on: boolean): void {
      calls.push(`mic ${on}`);
    }
    override enableSpeaker(on: boolean): void {
      calls.push(`ear ${on}`);
    }
  }
  const create = vi.fn((report: (event: VoiceEvent) => void) => new NotedVoice(report));

  storage.clear();
  const fakePlatform = { getSetting: async () => ({ authSetting }), authorize };
  standIn(platform, fakePlatform);
  const confirm = vi.fn().mockResolvedValue(true);
  standIn(uiManager, { confirm });
  vi.spyOn(Api, "genGmeSig").mockResolvedValue([null, SIGNATURE]);

  const gme = new GmeUtil(create);
  gme.gmeInit();
  /** As the service of the latest entry. */
  const tell = (event: VoiceEvent) => create.mock.lastCall![0](event);
  return { gme, calls, create, tell, authSetting, authorize, confirm };
}
