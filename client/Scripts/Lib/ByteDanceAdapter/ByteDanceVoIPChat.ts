/*
 * Translates between a voice chat interface of promises and callbacks and an engine that works
 * with calls and events. The engine is fetched on the first join and kept, with its listeners, for
 * later joins. Its events maintain the list of other users, from which the member and speaker
 * callbacks are fed. Engine calls made through `step` answer with a tuple whose first item is
 * empty on success and an error message otherwise. Muting needs an earlier join that found an
 * engine.
 */
import { ask, errorOf } from "engine/mini/runtime";
import type { MuteConfig, VoiceAnswer, VoiceChatPeople } from "client/Scripts/MiniPlatform/hostTypes";
import { RTCEvent, type RtcEngine } from "./RTCEngine";

const VOLUME_INTERVAL_MS = 200;
/** A user whose volume is above this counts as speaking. */
const QUIET = 25;
const NOT_JOINED = "not in a channel";

/** A host's voice chat, made of ByteDance's engine: a group is a channel. */
export class ByteDanceVoIPChat {
  onSpeakersChanged: ((speakers: VoiceChatPeople) => void) | null = null;
  onMembersChanged: ((members: VoiceChatPeople) => void) | null = null;
  onInterrupted: ((interruption: undefined) => void) | null = null;

  private rtcEngine: RtcEngine | undefined;
  /** The state last applied; null at first, so that the first request is always applied. */
  private muteMicrophone: boolean | null = null;
  /** The others, in the order in which they came. */
  private userList: { openid: string; volume: number }[] = [];

  constructor(
    private readonly getRtcEngine: () => RtcEngine | undefined,
    private readonly getOpenId: () => string,
  ) {}

  isSupported(): boolean {
    // Before the first join this asks a fetched engine without keeping it, so no listeners are
    // attached merely by asking.
    return !!(this.rtcEngine ?? this.getRtcEngine())?.isSupported();
  }

  /** Answers once the channel is joined and the microphone records. Without an engine the player is alone in it. */
  async joinVoIPChat({ groupId }: { groupId: string }): Promise<VoiceAnswer> {
    // Listeners are attached in `init`, so keeping the engine prevents a second join from adding
    // them again. If there was no engine, the next join looks for one anew.
    const engine = (this.rtcEngine ??= this.init());
    if (!engine) return [""];
    const [error] = await step("joinChannel", this.enter(engine, groupId));
    if (error) return [error];
    engine.enableAudioVolumeIndication({ interval: VOLUME_INTERVAL_MS });
    return step("enableLocalAudio", ask(engine, "enableLocalAudio", {}));
  }

  /** Answers the result of the earphone step; the microphone step reports none. */
  async updateVoIPChatMuteConfig({ muteEarphone, muteMicrophone }: MuteConfig): Promise<VoiceAnswer> {
    const engine = this.rtcEngine;
    if (!engine) return [NOT_JOINED];
    const name = muteEarphone ? "muteAllRemoteAudioStream" : "unmuteAllRemoteAudioStream";
    // Not awaited here, so the microphone is set without waiting for the earphone's result.
    const answer = step(name, ask(engine, name, {}));
    // Muting sets the recording volume to 0 instead of stopping the recording, and an unchanged
    // state makes no call.
    if (muteMicrophone !== this.muteMicrophone) engine.adjustRecordingSignalVolume(muteMicrophone ? 0 : 100);
    this.muteMicrophone = muteMicrophone;
    return answer;
  }

  async exitVoIPChat(): Promise<VoiceAnswer> {
    // Emptied before the engine is asked to leave, and even if leaving fails, so that members of
    // this channel do not show up in the next one.
    this.userList = [];
    return this.rtcEngine ? step("leaveChannel", ask(this.rtcEngine, "leaveChannel", {})) : [""];
  }

  /**
   * Joining counts as done when the engine reports the event, not when the call itself succeeds; a
   * failed call rejects. The listener is added before the call so that an early event is not
   * missed, and removed either way so that repeated joins do not pile up listeners.
   */
  private enter(engine: RtcEngine, channelId: string): Promise<void> {
    let joined: () => void;
    return new Promise<void>((resolve, reject) => {
      engine.on(RTCEvent.JoinChannelSuccess, (joined = () => resolve()));
      ask(engine, "joinChannel", { channelId, uid: this.getOpenId() }).catch(reject);
    }).finally(() => engine.off(RTCEvent.JoinChannelSuccess, joined));
  }

  private init(): RtcEngine | undefined {
    const engine = this.getRtcEngine();
    if (!engine) return undefined;
    const tellMembers = () =>
      this.onMembersChanged?.({ openIdList: this.userList.map(({ openid }) => openid) });
    engine.on(RTCEvent.UserJoined, ({ uid }) => {
      this.userList.push({ openid: uid, volume: 0 });
      tellMembers();
    });
    engine.on(RTCEvent.UserOffline, ({ uid }) => {
      const at = this.userList.findIndex(({ openid }) => openid === uid);
      // Somebody who is not in the list changes nothing, so the members are not announced again.
      if (at < 0) return;
      this.userList.splice(at, 1);
      tellMembers();
    });
    // An event carries the volume of one user, so the speakers are worked out from the last known
    // volume of everybody in the list. With A at 40 and B at 10 only A speaks; when B then reports
    // 30, both are named. Volumes of users not in the list are ignored.
    engine.on(RTCEvent.AudioVolumeIndication, ({ uid, volume }) => {
      const user = this.userList.find(({ openid }) => openid === uid);
      if (!user) return;
      user.volume = volume;
      const speakers = this.userList.filter((one) => one.volume > QUIET);
      this.onSpeakersChanged?.({ openIdList: speakers.map(({ openid }) => openid) });
    });
    // A lost and an interrupted connection reach the host through the same callback, without
    // telling which it was.
    for (const loss of [RTCEvent.ConnectionLost, RTCEvent.ConnectionInterrupted])
      engine.on(loss, () => this.onInterrupted?.(undefined));
    return engine;
  }
}

/**
 * Turns a rejection into an answer, so callers check the first item of the tuple instead of
 * catching.
 */
async function step(name: string, call: Promise<unknown>): Promise<VoiceAnswer> {
  try {
    await call;
    console.log("ByteDanceVoIPChat", `${name} success`);
    return [""];
  } catch (failure) {
    console.warn("ByteDanceVoIPChat", `${name} fail`, failure);
    return [errorOf(failure).message];
  }
}
