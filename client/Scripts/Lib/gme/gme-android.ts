import { clamp } from "engine";
import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { nativeBridge } from "client/FirstScene/scripts/NativeBridge";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { RoomEntry, VoiceEngine, VoiceEvent } from "./VoiceEngine";

const RoomType = { rtc: 1, other: 3 };
const LOUDEST = 200;

/** The voice engine that lives in the native shell. A failed call rejects with the shell's message. */
export class GmeAndroid {
  isInitialized = false;
  currentRoomId = "";
  private delegate: ((event: VoiceEvent) => void) | null = null;

  /** The instance that was made last receives the shell's events. */
  constructor() {
    nativeBridge.on("gmeEvent", (params) => {
      const { code, data } = (params ?? {}) as { code?: VoiceEvent["code"]; data?: unknown };
      if (code) this.delegate?.({ code, data: recordOf(data) });
    });
  }

  setTMGDelegate(delegate: (event: VoiceEvent) => void): void {
    this.delegate = delegate;
  }

  async init(sdkAppId: string, openId: string): Promise<void> {
    await send("gmeInit", { sdkAppId, openId });
    this.isInitialized = true;
  }

  uninit(): void {
    Object.assign(this, { isInitialized: false, currentRoomId: "", delegate: null });
  }

  /** The player is in when "LOCAL_JOIN" follows. */
  async enterRoom({ roomID, userID, userSig, mode, enableSpeaker }: RoomEntry): Promise<void> {
    if (!this.isInitialized) throw new Error("GME not initialized. Please call init() first.");
    const roomType = mode === "rtc" ? RoomType.rtc : RoomType.other;
    await send("gmeEnterRoom", { roomId: roomID, openId: userID, authBuffer: userSig, roomType });
    this.currentRoomId = roomID;
    if (enableSpeaker !== false) await this.enableSpeaker(true);
  }

  async exitRoom(): Promise<void> {
    await send("gmeExitRoom");
    this.currentRoomId = "";
  }

  enableMic = (enable: boolean) => send("gmeEnableMic", { enable });
  enableSpeaker = (enable: boolean) => send("gmeEnableSpeaker", { enable });
  muteRemoteAudio = (openId: string, mute: boolean) => send("gmeMuteRemoteAudio", { openId, mute });
  setMicVolume = (volume: number) => send("gmeSetMicVolume", { volume: clamp(volume, 0, LOUDEST) });

  async getMicLevel(): Promise<number> {
    const [error, answer] = await jsBridge.request<{ volume?: number }>("gmeGetMicVolume");
    return error ? 0 : (answer?.volume ?? 0);
  }
}

/** Adapts the shell's engine to `VoiceEngine`: calls go out one after another, and events report their outcome. */
export function nativeVoice(report: (event: VoiceEvent) => void): VoiceEngine {
  const gme = new GmeAndroid();
  gme.setTMGDelegate(report);
  let last: Promise<unknown> = Promise.resolve();
  const next = (call: () => Promise<unknown>, onFailure: (error: Error) => void) =>
    void (last = last.then(call).catch(onFailure));
  const lost = ({ message }: Error) => report({ code: "ERROR", data: { message } });
  const warn = (error: Error) => console.warn("The voice engine refused:", error);
  return {
    enterRoom: (entry) =>
      next(async () => {
        await gme.init(Settings.voiceAppId, entry.userID);
        await gme.enterRoom(entry);
      }, lost),
    exitRoom: () =>
      next(async () => {
        // The next room waits for this. A room that was never entered is refused, which changes nothing.
        await gme.exitRoom().catch(warn);
        report({ code: "LOCAL_LEAVE" });
      }, warn),
    enableMic: (on) => next(() => gme.enableMic(on), warn),
    enableSpeaker: (on) => next(() => gme.enableSpeaker(on), warn),
    muteRemoteAudio: (userID, isMute) => next(() => gme.muteRemoteAudio(userID, isMute), warn),
  };
}

async function send(methodName: string, params?: object): Promise<void> {
  const [error] = await jsBridge.request(methodName, params);
  if (error) throw new Error(error);
}

/** The shell sends a record or its JSON; any other text is a message. */
function recordOf(data: unknown): VoiceEvent["data"] {
  if (typeof data !== "string") return data ?? {};
  try {
    return (JSON.parse(data) as VoiceEvent["data"]) ?? {};
  } catch {
    return { message: data };
  }
}
