import type { RoomEntry, VoiceEngine, VoiceEvent } from "./VoiceEngine";

/** The stand-in where there is no voice service: a room that the player is alone in. Nothing is recorded. */
export class LocalVoice implements VoiceEngine {
  roomID = "";
  isMicOn = false;
  isSpeakerOn = false;

  constructor(private readonly report: (event: VoiceEvent) => void) {}

  enterRoom({ roomID, enableSpeaker }: RoomEntry): void {
    this.become(roomID, enableSpeaker);
    this.tell("LOCAL_JOIN");
  }

  exitRoom(): void {
    this.become("", false);
    this.tell("LOCAL_LEAVE");
  }

  enableMic(on: boolean): void {
    this.isMicOn = on && !!this.roomID;
  }

  enableSpeaker(on: boolean): void {
    this.isSpeakerOn = on && !!this.roomID;
  }

  private become(roomID: string, isSpeakerOn: boolean): void {
    Object.assign(this, { roomID, isSpeakerOn, isMicOn: false });
  }

  /** Reports after the call has returned, as a real service does. */
  private tell(code: VoiceEvent["code"]): void {
    setTimeout(() => this.report({ code }));
  }
}
