import { Events } from "engine";
import { Log } from "client/FirstScene/scripts/Log";
import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { withResolvers, type Resolvers } from "client/Scripts/Utils/SyncPromise";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { LocalVoice } from "./LocalVoice";
import { checkPermissions, granted } from "./permissions";
import type { CreateVoiceEngine, RoomEntry, VoiceEngine, VoiceEvent } from "./VoiceEngine";
import { VoiceLog, type LogData } from "./VoiceLog";
import { VoiceSignature } from "./VoiceSignature";

export const EventType = {
  REMOTE_USER_JOIN: "REMOTE_USER_JOIN",
  ROOM_JOINED: "ROOM_JOINED",
  ROOM_LEFT: "ROOM_LEFT",
  /** Nobody goes back in by himself. */
  ROOM_DISCONNECTED: "ROOM_DISCONNECTED",
  PERMISSION_CHANGE: "PERMISSION_CHANGE",
} as const;

interface GmeEvents {
  [EventType.REMOTE_USER_JOIN]: [];
  [EventType.ROOM_JOINED]: [];
  [EventType.ROOM_LEFT]: [];
  [EventType.ROOM_DISCONNECTED]: [VoiceEvent];
  [EventType.PERMISSION_CHANGE]: [allowed: boolean];
}

/** What `enterRoom` rejects with as `error`, where it is not the voice service that failed. */
export const GmeError = { NoPermission: "no_permission" } as const;

const TIMEOUT_MS = 10_000;

/** The voice service, whichever the host has: one room at a time, and the latest wish counts. */
export class GmeUtil extends Events<GmeEvents> {
  isInRoom = false;
  /** Of the latest entry, until an exit is complete. */
  roomID = "";

  private GMEInstance: VoiceEngine | null = null;
  /** The engine was sent into a room and has not come back. */
  private hasRoom = false;
  /** Counts entries and exits: whoever waited and finds another number has been overtaken. */
  private roomOperationId = 0;
  private joining: Resolvers<void> | null = null;
  private leaving: Resolvers<void> | null = null;
  private exitRoomPromise: Promise<void> | null = null;
  private readonly log = new VoiceLog(() => ({ roomID: this.roomID, isInRoom: this.isInRoom }));
  private readonly signature = new VoiceSignature(this.log);

  constructor(private readonly createVoiceEngine: CreateVoiceEngine) {
    super();
  }

  /** Once somebody is signed in. A host whose voice is broken can still be played on. */
  gmeInit(): void {
    this.reportLog("gmeInit", "start");
    try {
      if (!this.hasRoom) this.GMEInstance = this.createEngine();
      this.reportLog("gmeInit", "initialized");
    } catch (error) {
      this.reportLog("gmeInit", "failed", { error });
    }
    void this.signature.get();
  }

  /** Resolves when the player is in. */
  async enterRoom(rid: string): Promise<void> {
    this.reportLog("enterRoom", "start", { rid, initialized: !!this.GMEInstance });
    const operation = this.overtake();
    const checkCurrent = () => {
      if (operation !== this.roomOperationId) throw cancelled();
    };
    await this.disconnect();
    if (!this.GMEInstance) throw new Error("GME not initialized");
    const userSig = await this.signature.get();
    if (!userSig) throw new Error("GME signature request failed");
    checkCurrent();
    this.roomID = rid;
    const allowed = await this.checkAndReqPermission();
    checkCurrent();
    if (!allowed) {
      this.reportLog("enterRoom", "noPermission", { rid });
      // oxlint-disable-next-line no-throw-literal
      throw { error: GmeError.NoPermission };
    }
    this.reportLog("enterRoom", "sdkCall", { rid });
    const { voiceAppId: sdkAppID } = Settings;
    const userID = String(Account.getUid());
    await this.connect({ sdkAppID, roomID: rid, userID, userSig, mode: "rtc", enableSpeaker: false });
    this.reportLog("enterRoom", "sdkReturned", { rid });
  }

  /** Also ends an entry that is under way. Resolves when the player is out. */
  async exitRoom(): Promise<void> {
    this.reportLog("exitRoom", "start", { initialized: !!this.GMEInstance });
    this.overtake();
    this.isInRoom = false;
    await this.disconnect();
    this.reportLog("exitRoom", "sdkReturned");
    this.roomID = "";
  }

  enableMic(enable: boolean): void {
    this.reportLog("enableMic", "sdkCall", { enable, initialized: !!this.GMEInstance });
    this.GMEInstance?.enableMic(enable);
  }

  /** On: the room is heard. */
  enableSpeaker(enable: boolean): void {
    this.reportLog("enableSpeaker", "sdkCall", { enable, initialized: !!this.GMEInstance });
    this.GMEInstance?.enableSpeaker(enable);
  }

  muteRemoteAudio(remoteUserID: string, isMute: boolean): void {
    this.reportLog("muteRemoteAudio", "sdkCall", { remoteUserID, isMute, initialized: !!this.GMEInstance });
    this.GMEInstance?.muteRemoteAudio?.(remoteUserID, isMute);
  }

  /** The app is in front again. */
  resume(): void {
    this.reportLog("resume", "sdkCall", { initialized: !!this.GMEInstance });
    this.GMEInstance?.resume?.();
  }

  /** Without asking the player. */
  async havePermission(): Promise<boolean> {
    const { haveCamera, haveMic } = await granted();
    return haveCamera && haveMic;
  }

  // These do nothing where the service mixes no songs.
  playMusic = (url: string) => this.GMEInstance?.startPlayMusic?.(url);
  stopMusic = () => this.GMEInstance?.stopPlayMusic?.();
  pauseMusic = () => this.GMEInstance?.pausePlayMusic?.();
  resumeMusic = () => this.GMEInstance?.resumePlayMusic?.();
  setMusicVolume = (volume: number) => this.GMEInstance?.setMusicVolume?.(volume);

  /** Asks the player for what is missing. */
  async checkAndReqPermission(): Promise<boolean> {
    const allowed = await checkPermissions(this.log);
    if (!allowed) this.emit(EventType.PERMISSION_CHANGE, false);
    return allowed;
  }

  reportLog(call: string, msg: string, data?: LogData): void {
    this.log.report(call, msg, data);
  }

  private overtake(): number {
    this.joining?.reject(cancelled());
    this.joining = null;
    return ++this.roomOperationId;
  }

  private async connect(entry: RoomEntry): Promise<void> {
    this.isInRoom = false;
    this.GMEInstance = this.createEngine();
    const joining = (this.joining = expected("enterRoom"));
    try {
      this.GMEInstance.enterRoom(entry);
      this.hasRoom = true;
      await joining.promise;
    } finally {
      if (this.joining === joining) this.joining = null;
    }
  }

  /** One exit, whoever waits for it. */
  private async disconnect(): Promise<void> {
    if (!this.hasRoom) return;
    this.exitRoomPromise ??= this.leaveEngine().finally(() => (this.exitRoomPromise = null));
    await this.exitRoomPromise;
  }

  private async leaveEngine(): Promise<void> {
    this.leaving = expected("exitRoom");
    this.GMEInstance!.exitRoom();
    await this.leaving.promise;
  }

  /** Each entry gets its own. A replaced one is not heard, and one whose room was given up only when it is out. */
  private createEngine(): VoiceEngine {
    const operation = this.roomOperationId;
    const engine = this.createVoiceEngine((event) => {
      if (engine !== this.GMEInstance) return;
      if (event.code === "LOCAL_LEAVE" || operation === this.roomOperationId) this.handleGMEEvent(event);
    });
    return engine;
  }

  private handleGMEEvent(event: VoiceEvent): void {
    const { code: name, data: { code, message, userID, volume, userVolumes } = {} } = event;
    if (name === "REMOTE_AUDIO_VOLUME_UPDATE") {
      for (const [uid, loudness] of Object.entries({ [userID ?? ""]: volume, ...userVolumes })) {
        if (loudness && Number(uid)) this.uploadSpeakerChange(Number(uid), loudness);
      }
      return;
    }
    this.reportLog("handleGMEEvent", "sdkEvent", { event: name, code, message, remoteUserID: userID });
    switch (name) {
      case "LOCAL_JOIN":
        // Too late for somebody who has stopped waiting.
        if (!this.joining) return;
        this.isInRoom = true;
        Log.tag("Voip").info({ msg: "join success", rid: this.roomID });
        this.joining.resolve();
        this.emit(EventType.ROOM_JOINED);
        return;
      case "LOCAL_LEAVE":
        this.hasRoom = false;
        this.leaving?.resolve();
        this.emit(EventType.ROOM_LEFT);
        return this.lose(event);
      case "ERROR":
      case "KICKED_OUT":
        return this.lose(event);
      case "REMOTE_USER_JOIN":
        this.emit(EventType.REMOTE_USER_JOIN);
    }
  }

  private lose(event: VoiceEvent): void {
    this.isInRoom = false;
    this.joining?.reject(new Error(event.data?.message || "GME room disconnected"));
    this.emit(EventType.ROOM_DISCONNECTED, event);
  }

  /** Marks who speaks for everybody in the party room. One mark a second is enough, whoever it is for. */
  @clickInterval(1000)
  private uploadSpeakerChange(speakerUid: number, volume: number): void {
    // The socket has logged it, and the next mark comes in a second.
    SocketParty.uploadSpeakerChange({ speakerUid, volume }).catch(() => undefined);
  }
}

function cancelled(): Error {
  return new Error("GME enterRoom cancelled");
}

/** Settled by an event of the engine, or by the clock. */
function expected(call: string): Resolvers<void> {
  const answer = withResolvers<void>();
  const timer = setTimeout(() => answer.reject(new Error(`GME ${call} timeout`)), TIMEOUT_MS);
  const stop = () => clearTimeout(timer);
  answer.promise.then(stop, stop);
  return answer;
}

export const gmeUtil = new GmeUtil(
  (report) => platform.createVoiceEngine?.(report) ?? new LocalVoice(report),
);
