export const gameMessages = {
  // On `Emitter`.
  SpeakerChanged: "speaker_changed",
  /** The user of the tapped rank row. */
  AtGroupUser: "at_group_user",
  ExitGame: "exit_game",
  /** The card's index. */
  ChooseCard: "choose_card",
  /** The card's index. */
  ChooseCardInAskForView: "choose_card_in_askforview",
  /** The card's index. */
  RemoveHandCard: "remove_hand_card",
  /** The control of the dragged card. */
  DrawGetCard: "draw_get_card",
  GiveCardOther: "give_card_other",
  HideAskForView: "hide_ask_for_view",
  /** True or false. */
  ChooseMask: "choose_mask",

  // On `ZozEmitter`.
  /** The record of the rise. */
  RankChange: "rank_change",
  /** The replay's progress. */
  CustomRecordProgressChange: "custom_record_progress_change",
} as const;
