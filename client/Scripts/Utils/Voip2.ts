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

/** What the callers want, whether or not the voice service is there yet. Disabled wins over on. */
export interface VoiceWishes {
  readonly rid: Rid;
  readonly isMicOn: boolean;
  readonly isMicDisabled: boolean;
  readonly isEarOn: boolean;
  readonly isEarDisabled: boolean;
}

const { JOIN, EXIT, MIC_ON, MIC_OFF, MIC_DISABLED, MIC_ENABLE } = VoipOperationType;
const { EAR_ON, EAR_OFF, EAR_DISABLED, EAR_ENABLE } = VoipOperationType;

const wishes: Record<VoipOperationType, (rid: Rid) => Partial<VoiceWishes>> = {
  [JOIN]: (rid) => ({ rid }),
  [EXIT]: () => ({ rid: null }),
  [MIC_ON]: () => ({ isMicOn: true }),
  [MIC_OFF]: () => ({ isMicOn: false }),
  [MIC_DISABLED]: () => ({ isMicDisabled: true }),
  [MIC_ENABLE]: () => ({ isMicDisabled: false }),
  [EAR_ON]: () => ({ isEarOn: true }),
  [EAR_OFF]: () => ({ isEarOn: false }),
  [EAR_DISABLED]: () => ({ isEarDisabled: true }),
  [EAR_ENABLE]: () => ({ isEarDisabled: false }),
};

const forMic = { [DeviceState.On]: MIC_ON, [DeviceState.Off]: MIC_OFF, [DeviceState.Disabled]: MIC_DISABLED };
const forEar = { [DeviceState.On]: EAR_ON, [DeviceState.Off]: EAR_OFF, [DeviceState.Disabled]: EAR_DISABLED };

/** A room that disconnects within this many milliseconds counts as a failed join. */
const PROBATION_MS = 1000;

/**
 * Voice rooms for views and stores. Each call is noted and published at once; the voice service then follows, one
 * step at a time. A join or an exit discards the steps that still wait.
 */
export class Voip {
  private state: VoiceWishes = {
    rid: null,
    isMicOn: false,
    isMicDisabled: false,
    isEarOn: true,
    isEarDisabled: false,
  };
  private connectedRid: Rid = null;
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

  /** Leaves the current room, even if `rid` names another. */
  exitRoom(rid: Rid): void {
    this.dispatch(EXIT, rid);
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
    const { rid, isMicOn, isMicDisabled, isEarOn, isEarDisabled } = this.state;
    this.joinRoom(rid, deviceState(isMicOn, isMicDisabled), deviceState(isEarOn, isEarDisabled));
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
    this.state = { ...this.state, ...wishes[action](rid) };
    this.events.emit("state", this.state);
    void this.process(operation);
  }

  reportLog(event: string, data: object = {}): void {
    const { state, connectedRid, isProcessing, pendingOperations } = this;
    const pendingCount = pendingOperations.length;
    this.gme.reportLog("Voip2", event, { ...state, connectedRid, isProcessing, pendingCount, ...data });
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
    switch (action) {
      case JOIN:
        return await this.join(rid);
      case EXIT:
        await this.leave();
        return this.reportLog("exitReturned", { rid });
      case MIC_ON:
      case EAR_ON:
        // The disabled flag is not checked: `micEnable` and `earEnable` switch on before they clear it.
        if (!this.isConnected(rid)) {
          return this.reportLog("operationSkipped", { action, rid, reason: "notConnected" });
        }
        return action === MIC_ON ? this.gme.enableMic(true) : this.gme.enableSpeaker(true);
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
      this.reportLog("joinSuccess", { rid });
    } catch (error) {
      this.reportLog("joinFailed", { rid, error });
      if ((error as { error?: unknown }).error === GmeError.NoPermission) {
        this.micDisabled(rid);
        this.earDisabled(rid);
      }
      await this.leave();
    }
  }

  private async leave(): Promise<void> {
    this.connectedRid = null;
    await this.gme.exitRoom();
  }

  /**
   * The service makes a newcomer audible, so a muted speaker is muted again. The player's choice is
   * unchanged.
   */
  private silenceNewcomer(): void {
    const { rid, isEarOn, isEarDisabled } = this.state;
    if (isEarDisabled) this.earDisabled(rid);
    else if (!isEarOn) this.earOff(rid);
  }
}

function deviceState(isOn: boolean, isDisabled: boolean): DeviceState {
  if (isDisabled) return DeviceState.Disabled;
  return isOn ? DeviceState.On : DeviceState.Off;
}

export const voip = new Voip(gmeUtil);

declare module "client/FirstScene/scripts/services" {
  interface Services {
    voip: Voip;
  }
}
provide("voip", voip);
