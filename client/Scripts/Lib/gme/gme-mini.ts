import type { CreateVoiceEngine, RoomEntry, VoiceEvent } from "./VoiceEngine";

/** What the client uses of the voice service's script for mini-game hosts. */
interface Sdk {
  setTMGDelegate(handler: (event: SdkEvent) => void): void;
  enterRoom(entry: RoomEntry): void;
  exitRoom(): void;
  enableMic(on: boolean): void;
  /** Despite the name, true silences the room. */
  enableSpeaker(muted: boolean): void;
  muteRemoteAudio(userID: string, isMute: boolean): void;
  resume(): void;
  startPlayMusic(url: string): void;
  stopPlayMusic(): void;
  pausePlayMusic(): void;
  resumePlayMusic(): void;
  setMusicVolume(volume: number): void;
}

/** Some of the script's events misspell `message`. */
type SdkEvent = VoiceEvent & { data?: { massage?: string } };

/** Undefined unless the deployment has loaded the script, which is not in this project, as the global `GME`. */
export function miniVoice({ GME } = globalThis as { GME?: new () => Sdk }): CreateVoiceEngine | undefined {
  if (!GME) return undefined;
  return (report) => {
    const sdk = new GME();
    sdk.setTMGDelegate(({ code, data }) =>
      report({ code, data: { ...data, message: data?.message || data?.massage } }),
    );
    return {
      enterRoom: (entry) => sdk.enterRoom(entry),
      exitRoom: () => sdk.exitRoom(),
      enableMic: (on) => sdk.enableMic(on),
      enableSpeaker: (on) => sdk.enableSpeaker(!on),
      muteRemoteAudio: (userID, isMute) => sdk.muteRemoteAudio(userID, isMute),
      resume: () => sdk.resume(),
      startPlayMusic: (url) => sdk.startPlayMusic(url),
      stopPlayMusic: () => sdk.stopPlayMusic(),
      pausePlayMusic: () => sdk.pausePlayMusic(),
      resumePlayMusic: () => sdk.resumePlayMusic(),
      setMusicVolume: (volume) => sdk.setMusicVolume(volume),
    };
  };
}
