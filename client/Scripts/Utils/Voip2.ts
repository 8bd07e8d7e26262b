import { Events } from "engine";
import { provide } from "client/FirstScene/scripts/services";
import { EventType, GmeError, gmeUtil, type GmeUtil } from "client/Scripts/Lib/gme/GmeUtil";
import { sleep } from "./util/time";

/** What a caller asks of microphone or speaker, and what their buttons show. */
export const DeviceState = { On: "on", Off: "off", Disabled: "disabled" } as const;
export type DeviceState = (typeof DeviceState)[keyof typeof DeviceState];

export const VoipOperationType = {
  JOIN: "join",
  EXIT: "exit",
  MIC_ON: "micOn",
  MIC_OFF: "micOff",
  MIC_DISABLED: "micDisabled",
  MIC_ENABLE: "micEnable",
  EAR_ON: "earOn",
  EAR_OFF: "earOff",
  EAR_DISABLED: "earDisabled",
  EAR_ENABLE: "earEnable",
} as const;
export type VoipOperationType = (typeof VoipOperationType)[keyof typeof VoipOperationType];

type Rid = string | null;

interface Operation {
  action: VoipOperationType;
  rid: Rid;
}

/** What is wanted of the open room, whether or not the voice service is there yet. Disabled wins over on. */
export interface VoiceWishes {
  readonly rid: Rid;
  readonly isMicOn: boolean;
  readonly isMicDisabled: boolean;
  readonly isEarOn: boolean;
  readonly isEarDisabled: boolean;
}

const { JOIN, EXIT, MIC_ON, MIC_OFF, MIC_DISABLED, MIC_ENABLE } = VoipOperationType;
const { EAR_ON, EAR_OFF, EAR_DISABLED, EAR_ENABLE } = VoipOperationType;

const NOWHERE: VoiceWishes = {
  rid: null,
  isMicOn: false,
  isMicDisabled: false,
  isEarOn: true,
  isEarDisabled: false,
};

/** What a statement about the open room changes. A join of another one starts afresh. */
const wishes: Record<VoipOperationType, Partial<VoiceWishes>> = {
  [JOIN]: {},
  [EXIT]: { rid: null },
  [MIC_ON]: { isMicOn: true },
  [MIC_OFF]: { isMicOn: false },
  [MIC_DISABLED]: { isMicDisabled: true },
  [MIC_ENABLE]: { isMicDisabled: false },
  [EAR_ON]: { isEarOn: true },
  [EAR_OFF]: { isEarOn: false },
  [EAR_DISABLED]: { isEarDisabled: true },
  [EAR_ENABLE]: { isEarDisabled: false },
};

const forMic = { [DeviceState.On]: MIC_ON, [DeviceState.Off]: MIC_OFF, [DeviceState.Disabled]: MIC_DISABLED };
const forEar = { [DeviceState.On]: EAR_ON, [DeviceState.Off]: EAR_OFF, [DeviceState.Disabled]: EAR_DISABLED };

/** A room that disconnects within this many milliseconds counts as a failed join. */
const PROBATION_MS = 1000;

/**
 * Voice rooms for views and stores. The room that was joined last is open, and only what is said about that one
 * counts: a party room and a team's game need not know of each other. Each call is noted and published at once; the
 * voice service then follows, one step at a time. A join or an exit discards the steps that still wait.
 */
export class Voip {
  private wishes = NOWHERE;
  /** The host lets the player talk, in all rooms or in none. */
  private isAllowed = true;
  private connectedRid: Rid = null;
  private isShut = false;
  private isProcessing = false;
  private pendingOperations: Operation[] = [];
  private readonly events = new Events<{ state: [VoiceWishes] }>();

  constructor(private readonly gme: GmeUtil) {
    gme.on(EventType.REMOTE_USER_JOIN, () => this.silenceNewcomer());
    gme.on(EventType.ROOM_DISCONNECTED, () => {
      this.reportLog("disconnected");
      this.connectedRid = null;
    });
  }

  joinRoom(rid: Rid, mic: DeviceState, ear: DeviceState): void {
    this.dispatch(JOIN, rid);
    this.dispatch(forMic[mic], rid);
    this.dispatch(forEar[ear], rid);
  }

  exitRoom(rid: Rid): void {
    this.dispatch(EXIT, rid);
  }

  /** Leaves the open room, and joins none until it is called with false. */
  shut(isShut: boolean): void {
    this.isShut = isShut;
    if (isShut && this.wishes.rid) this.exitRoom(this.wishes.rid);
  }

  micOn = (rid: Rid) => this.dispatch(MIC_ON, rid);
  micOff = (rid: Rid) => this.dispatch(MIC_OFF, rid);
  micDisabled = (rid: Rid) => this.dispatch(MIC_DISABLED, rid);
  earOn = (rid: Rid) => this.dispatch(EAR_ON, rid);
  earOff = (rid: Rid) => this.dispatch(EAR_OFF, rid);
  earDisabled = (rid: Rid) => this.dispatch(EAR_DISABLED, rid);

  /** Lifts a ban on the microphone and restores the player's own choice. */
  micEnable(rid: Rid): void {
    if (this.state.isMicOn) this.dispatch(MIC_ON, rid);
    this.dispatch(MIC_ENABLE, rid);
  }

  earEnable(rid: Rid): void {
    if (this.state.isEarOn) this.dispatch(EAR_ON, rid);
    this.dispatch(EAR_ENABLE, rid);
  }

  toggleMic(rid: Rid): void {
    this.dispatch(this.state.isMicOn ? MIC_OFF : MIC_ON, rid);
  }

  toggleEar(rid: Rid): void {
    this.dispatch(this.state.isEarOn ? EAR_OFF : EAR_ON, rid);
  }

  isConnected(rid: Rid): boolean {
    return this.connectedRid === rid && this.gme.isInRoom;
  }

  /** Whether the open room has lost its line, or never got one. */
  get isLost(): boolean {
    return !!this.wishes.rid && this.isAllowed && !this.isProcessing && !this.isConnected(this.wishes.rid);
  }

  getCurrentRid(): Rid {
    return this.state.rid;
  }

  /** Leaves the voice service at once. The wanted state is kept for `reconnect`. */
  disconnect(): void {
    this.reportLog("disconnect");
    this.connectedRid = null;
    this.gme.exitRoom().catch((error: unknown) => this.reportLog("disconnectFailed", { error }));
  }

  reconnect(): void {
    this.reportLog("reconnect");
    const { rid, isMicOn, isEarOn } = this.state;
    // A join would discard an exit that still waits.
    if (!rid) return;
    this.joinRoom(
      rid,
      isMicOn ? DeviceState.On : DeviceState.Off,
      isEarOn ? DeviceState.On : DeviceState.Off,
    );
  }

  /** What the host says about microphone and camera. */
  allow(isAllowed: boolean): void {
    this.isAllowed = isAllowed;
    this.events.emit("state", this.state);
  }

  /** Tells the present state at once, then after every call. */
  onStateChange(callback: (state: VoiceWishes) => void): { unsubscribe(): void } {
    this.events.on("state", callback);
    callback(this.state);
    return { unsubscribe: () => this.events.off("state", callback) };
  }

  dispatch(action: VoipOperationType, rid: Rid): void {
    const operation = { action, rid };
    this.reportLog("dispatch", operation);
    if (rid !== this.wishes.rid) {
      const reason = action !== JOIN ? "notOpen" : this.isShut ? "shut" : "";
      if (reason) return this.reportLog("operationSkipped", { ...operation, reason });
      this.wishes = { ...NOWHERE, rid };
    }
    this.wishes = { ...this.wishes, ...wishes[action] };
    this.events.emit("state", this.state);
    void this.process(operation);
  }

  reportLog(event: string, data: object = {}): void {
    const { state, connectedRid, isProcessing, pendingOperations } = this;
    const pendingCount = pendingOperations.length;
    this.gme.reportLog("Voip2", event, { ...state, connectedRid, isProcessing, pendingCount, ...data });
  }

  private get state(): VoiceWishes {
    const { wishes, isAllowed } = this;
    return {
      ...wishes,
      isMicDisabled: wishes.isMicDisabled || !isAllowed,
      isEarDisabled: wishes.isEarDisabled || !isAllowed,
    };
  }

  private async process(operation: Operation): Promise<void> {
    if (this.isProcessing) {
      this.reportLog("queued", operation);
      if (operation.action === JOIN || operation.action === EXIT) this.pendingOperations = [];
      this.pendingOperations.push(operation);
      return;
    }
    this.isProcessing = true;
    // Calls that come in one go are all noted before the first is carried out.
    await Promise.resolve();
    for (let next: Operation | undefined = operation; next; next = this.pendingOperations.shift()) {
      this.reportLog("operationStart", next);
      try {
        await this.carryOut(next);
      } catch (error) {
        this.reportLog("operationFailed", { ...next, error });
      }
    }
    this.isProcessing = false;
  }

  private async carryOut({ action, rid }: Operation): Promise<void> {
    const { isMicOn, isMicDisabled, isEarOn, isEarDisabled } = this.state;
    switch (action) {
      case JOIN:
        return await this.join(rid);
      case EXIT:
        await this.leave();
        return this.reportLog("exitReturned", { rid });
      case MIC_ON:
      case EAR_ON:
        if (!this.isConnected(rid)) {
          return this.reportLog("operationSkipped", { action, rid, reason: "notConnected" });
        }
        if (action === MIC_ON) return this.gme.enableMic(isMicOn && !isMicDisabled);
        return this.gme.enableSpeaker(isEarOn && !isEarDisabled);
      case MIC_OFF:
      case MIC_DISABLED:
        return this.gme.enableMic(false);
      case EAR_OFF:
      case EAR_DISABLED:
        return this.gme.enableSpeaker(false);
    }
  }

  private async join(rid: Rid): Promise<void> {
    if (!rid) return this.reportLog("joinSkipped", { rid, reason: "emptyRid" });
    if (this.isConnected(rid)) return this.reportLog("joinSkipped", { rid, reason: "alreadyConnected" });
    if (this.connectedRid || this.gme.roomID) await this.leave();
    try {
      await this.gme.enterRoom(rid);
      await sleep(PROBATION_MS);
      if (!this.gme.isInRoom) throw new Error("GME disconnected during join");
      this.connectedRid = rid;
      this.allow(true);
      this.reportLog("joinSuccess", { rid });
    } catch (error) {
      this.reportLog("joinFailed", { rid, error });
      if ((error as { error?: unknown }).error === GmeError.NoPermission) this.allow(false);
      await this.leave();
    }
  }

  private async leave(): Promise<void> {
    this.connectedRid = null;
    await this.gme.exitRoom();
  }

  /** The service makes a newcomer audible, so a muted speaker is muted again. */
  private silenceNewcomer(): void {
    const { rid, isEarOn, isEarDisabled } = this.state;
    if (!isEarOn || isEarDisabled) void this.process({ action: EAR_OFF, rid });
  }
}

export const voip = new Voip(gmeUtil);

declare module "client/FirstScene/scripts/services" {
  interface Services {
    voip: Voip;
  }
}
provide("voip", voip);
