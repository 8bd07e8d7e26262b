/*
 * Names the party messages and declares in `ZozEvents` what each carries.
 */
import type { RoomMessage } from "client/Scripts/Store/RoomMessage";
import type { tmproom } from "../protobuf";

export const partyMessages = {
  PartySendMsg: "party_send_msg",
  SpeakerChange: "speaker_change",
  SendFaceAnim: "send_face_anim",
} as const;

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [partyMessages.PartySendMsg]: [message: RoomMessage];
    /**
     * A single uid, whereas `SpeakerChanged` of the game messages passes a list of open ids.
     */
    [partyMessages.SpeakerChange]: [uid: number];
    [partyMessages.SendFaceAnim]: [face: tmproom.PushSendFaceAnim];
  }
}
