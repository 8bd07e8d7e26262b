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
    | "NETWORK_CHANGED"
    | "REMOTE_USER_JOIN"
    | "REMOTE_USER_LEAVE"
    | "REMOTE_AUDIO_ADD"
    | "REMOTE_AUDIO_REMOVE"
    | "REMOTE_AUDIO_VOLUME_UPDATE";
  data?: {
    code?: number;
    message?: string;
    /** The remote user whom the event concerns. */
    userID?: string;
    /** How loud that user speaks. Some services report all speakers at once, in `userVolumes`. */
    volume?: number;
    userVolumes?: Record<string, number>;
    /** With "NETWORK_CHANGED". */
    isConnected?: boolean;
  };
}

/** A voice service's connection to one room. Calls return nothing; later events report their outcome. */
export interface VoiceEngine {
  enterRoom(entry: RoomEntry): void;
  exitRoom(): void;
  enableMic(on: boolean): void;
  /** On: the others are heard. */
  enableSpeaker(on: boolean): void;
  /** Missing in the browser's stand-in, where nobody else is in the room. */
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
