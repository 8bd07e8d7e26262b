import { Events } from "engine";
import { Log } from "client/FirstScene/scripts/Log";
import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { clickInterval } from "client/Scripts/Utils/decorators";
import { withResolvers, type Resolvers } from "client/Scripts/Utils/SyncPromise";
import { VoipScene } from "client/Scripts/Utils/voipRid";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { LocalVoice } from "./LocalVoice";
import { checkPermissions, grantedPermissions, reqPermission, showPermissionAlert } from "./permissions";
import type { CreateVoiceEngine, RoomEntry, VoiceEngine, VoiceEvent } from "./VoiceEngine";
import { VoiceLog, type LogData } from "./VoiceLog";
import { VoiceSignature } from "./VoiceSignature";

export const EventType = {
  REMOTE_USER_JOIN: "REMOTE_USER_JOIN",
  ROOM_JOINED: "ROOM_JOINED",
  ROOM_LEFT: "ROOM_LEFT",
  /** The wrapper does not rejoin by itself. */
  ROOM_DISCONNECTED: "ROOM_DISCONNECTED",
  PERMISSION_CHANGE: "PERMISSION_CHANGE",
  /** Comes again and again while somebody speaks. */
  SPEAKING: "SPEAKING",
} as const;

interface GmeEvents {
  [EventType.REMOTE_USER_JOIN]: [];
  [EventType.ROOM_JOINED]: [];
  [EventType.ROOM_LEFT]: [];
  [EventType.ROOM_DISCONNECTED]: [VoiceEvent];
  [EventType.PERMISSION_CHANGE]: [allowed: boolean];
  [EventType.SPEAKING]: [uid: number];
}

/** What `enterRoom` rejects with as `error`, where it is not the voice service that failed. */
export const GmeError = { NoPermission: "no_permission" } as const;

const TIMEOUT_MS = 10_000;
const JOIN_CALLBACK_DELAY_MS = 1000;

/** The voice service, whichever the host has: one room at a time, and a later entry or exit cancels an earlier entry. */
export class GmeUtil extends Events<GmeEvents> {
  isInRoom = false;
  /** The room of the latest entry; empty once an exit has completed. */
  roomID = "";
  /** Runs once, a second after the next join, unless another entry or an exit starts meanwhile. */
  joinRoomCallback: (() => void) | null = null;

  private GMEInstance: VoiceEngine | null = null;
  /** The engine was asked to enter a room and has not reported "LOCAL_LEAVE" yet. */
  private hasRoom = false;
  /** Counts entries and exits. An entry that finds another number after waiting has been cancelled. */
  private roomOperationId = 0;
  private joining: Resolvers<void> | null = null;
  private leaving: Resolvers<void> | null = null;
  private exitRoomPromise: Promise<void> | null = null;
  private readonly log = new VoiceLog(() => ({ roomID: this.roomID, isInRoom: this.isInRoom }));
  private readonly signature = new VoiceSignature(this.log);

  constructor(private readonly createVoiceEngine: CreateVoiceEngine) {
    super();
  }

  /** Called after each sign-in. A failure is only logged, so that the game runs without voice. */
  gmeInit(): void {
    this.reportLog("gmeInit", "start");
    try {
      if (!this.hasRoom) this.GMEInstance = this.createEngine();
      this.reportLog("gmeInit", "initialized");
    } catch (error) {
      this.reportLog("gmeInit", "failed", { error });
    }
    void this.checkGenGmeSig();
    if (!platform.isTencent) return;
    platform.offNetworkStatusChange(this.onNetworkChange);
    platform.onNetworkStatusChange(this.onNetworkChange);
  }

  /** Makes sure that a fresh signature is cached. */
  async checkGenGmeSig(): Promise<boolean> {
    return !!(await this.signature.get());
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

  /** Called when the app returns to the foreground. */
  resume(): void {
    this.reportLog("resume", "sdkCall", { initialized: !!this.GMEInstance });
    this.GMEInstance?.resume?.();
  }

  /** Whether microphone and camera are both granted. The player is not asked. */
  async havePermission(): Promise<boolean> {
    const { haveCamera, haveMic } = await grantedPermissions();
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

  /** Explains why the host asks for permissions: once on a device, or again with `force`. */
  showPermissionAlert(force = false): void {
    showPermissionAlert(this.log, force);
  }

  reqPermission(permission: string): Promise<boolean> {
    return reqPermission(permission, this.log);
  }

  reportLog(call: string, msg: string, data?: LogData): void {
    this.log.report(call, msg, data);
  }

  /** On WeChat and QQ a voice room does not survive a change of network. */
  private readonly onNetworkChange = (status: { isConnected: boolean }): void => {
    if (!this.hasRoom) return;
    this.reportLog("networkStatusChange", "changed", { ...status });
    this.lose({ code: "NETWORK_CHANGED", data: status });
  };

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

  /** All callers share the exit that is under way. */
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

  /** Each entry gets a new engine. Events of replaced engines are dropped; of a cancelled entry, all but "LOCAL_LEAVE". */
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
        if (!loudness || !Number(uid)) continue;
        this.emit(EventType.SPEAKING, Number(uid));
        // A party room does not hear what the player's team says.
        if (!this.roomID.includes(`_${VoipScene.Game}_`)) this.uploadSpeakerChange(Number(uid), loudness);
      }
      return;
    }
    this.reportLog("handleGMEEvent", "sdkEvent", { event: name, code, message, remoteUserID: userID });
    switch (name) {
      case "LOCAL_JOIN":
        // The entry has timed out or was cancelled.
        if (!this.joining) return;
        this.isInRoom = true;
        Log.tag("Voip").info({ msg: "join success", rid: this.roomID });
        this.joining.resolve();
        this.emit(EventType.ROOM_JOINED);
        return this.scheduleJoinCallback();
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

  private scheduleJoinCallback(): void {
    const operation = this.roomOperationId;
    setTimeout(() => {
      const callback = this.joinRoomCallback;
      if (!callback || operation !== this.roomOperationId) return;
      this.joinRoomCallback = null;
      callback();
    }, JOIN_CALLBACK_DELAY_MS);
  }

  private lose(event: VoiceEvent): void {
    this.isInRoom = false;
    this.joining?.reject(new Error(event.data?.message || "GME room disconnected"));
    this.emit(EventType.ROOM_DISCONNECTED, event);
  }

  /** Tells the party room who is speaking. At most one report a second goes out, for all speakers together. */
  @clickInterval(1000)
  private uploadSpeakerChange(speakerUid: number, volume: number): void {
    // The socket logs the failure, and the next report follows in a second.
    SocketParty.uploadSpeakerChange({ speakerUid, volume }).catch(() => undefined);
  }
}

function cancelled(): Error {
  return new Error("GME enterRoom cancelled");
}

/** A promise for an engine event to settle. It rejects after `TIMEOUT_MS`. */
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
