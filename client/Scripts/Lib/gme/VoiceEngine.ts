/** What a voice service needs to let the player into a room. */
export interface RoomEntry {
  sdkAppID: string;
  roomID: string;
  userID: string;
  userSig: string;
  mode: "rtc";
  enableSpeaker: boolean;
}

export interface VoiceEvent {
  code:
    | "LOCAL_JOIN"
    | "LOCAL_LEAVE"
    | "KICKED_OUT"
    | "ERROR"
    | "REMOTE_USER_JOIN"
    | "REMOTE_USER_LEAVE"
    | "REMOTE_AUDIO_ADD"
    | "REMOTE_AUDIO_REMOVE"
    | "REMOTE_AUDIO_VOLUME_UPDATE";
  data?: {
    code?: number;
    message?: string;
    /** Whom it is about. */
    userID?: string;
    /** How loud that user speaks. Some services tell it of all at once, by user. */
    volume?: number;
    userVolumes?: Record<string, number>;
  };
}

/** A voice service as seen from one room. Whether a call worked is told by the events that follow. */
export interface VoiceEngine {
  enterRoom(entry: RoomEntry): void;
  exitRoom(): void;
  enableMic(on: boolean): void;
  /** On: the others are heard. */
  enableSpeaker(on: boolean): void;
  /** Where there are others to hear. */
  muteRemoteAudio?(userID: string, isMute: boolean): void;
  /** Some services fall silent while the app is in the background. */
  resume?(): void;
  /** Some services mix a song into the player's voice. */
  startPlayMusic?(url: string): void;
  stopPlayMusic?(): void;
  pausePlayMusic?(): void;
  resumePlayMusic?(): void;
  setMusicVolume?(volume: number): void;
}

export type CreateVoiceEngine = (report: (event: VoiceEvent) => void) => VoiceEngine;
