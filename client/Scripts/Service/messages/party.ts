export const partyMessages = {
  // On `ZozEmitter`.
  /** The room message. */
  PartySendMsg: "party_send_msg",
  /** The speaking user's uid. */
  SpeakerChange: "speaker_change",
  /** The body of the push. */
  SendFaceAnim: "send_face_anim",
} as const;
