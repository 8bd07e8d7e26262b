/*
 * Describes the audio engine of the ByteDance host to the type checker; the event names are the
 * only values here that exist at run time. A caller subscribes with an event name and a handler,
 * joins a channel with a channel id and a uid, and switches local audio and remote streams through
 * separate calls.
 */
import type { Call } from "engine/mini/runtime";

export const RTCEvent = {
  JoinChannelSuccess: "joinChannelSuccess",
  RejoinChannelSuccess: "rejoinChannelSuccess",
  ConnectionLost: "connectionLost",
  ConnectionInterrupted: "connectionInterrupted",
  UserJoined: "userJoined",
  UserOffline: "userOffline",
  NetworkQuality: "networkQuality",
  FirstLocalAudioFrame: "firstLocalAudioFrame",
  FirstRemoteAudioFrame: "firstRemoteAudioFrame",
  UserMuteAudio: "userMuteAudio",
  UserEnableAudio: "userEnableAudio",
  UserEnableLocalAudio: "userEnableLocalAudio",
  AudioVolumeIndication: "audioVolumeIndication",
  Warning: "warning",
  Error: "error",
} as const;
/**
 * Derived from the values of the object above, so an event added there is accepted by `on` and
 * `off` without a second edit.
 */
export type RTCEvent = (typeof RTCEvent)[keyof typeof RTCEvent];

type Handler = (about: { uid: string; volume: number }) => void;

/** The ByteDance host's engine for real-time audio. */
export interface RtcEngine {
  isSupported(): boolean;
  on(event: RTCEvent, handler: Handler): void;
  off(event: RTCEvent, handler: Handler): void;
  joinChannel: Call<{ channelId: string; uid: string }>;
  leaveChannel: Call<object>;
  enableLocalAudio: Call<object>;
  muteAllRemoteAudioStream: Call<object>;
  unmuteAllRemoteAudioStream: Call<object>;
  /** Milliseconds between two reports. */
  enableAudioVolumeIndication(options: { interval: number }): void;
  /** 0 to 100. */
  adjustRecordingSignalVolume(volume: number): void;
}
