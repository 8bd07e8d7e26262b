import type { Node } from "engine";
import type { GroupRankEntry, GroupRise } from "../routes/group";

export const gameMessages = {
  SpeakerChanged: "speaker_changed",
  AtGroupUser: "at_group_user",
  ExitGame: "exit_game",
  ChooseCard: "choose_card",
  ChooseCardInAskForView: "choose_card_in_askforview",
  RemoveHandCard: "remove_hand_card",
  DrawGetCard: "draw_get_card",
  GiveCardOther: "give_card_other",
  HideAskForView: "hide_ask_for_view",
  ChooseMask: "choose_mask",
  RankChange: "rank_change",
  CustomRecordProgressChange: "custom_record_progress_change",
} as const;

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    [gameMessages.SpeakerChanged]: [openIds: string[]];
    /** The user of the tapped rank row. */
    [gameMessages.AtGroupUser]: [user: GroupRankEntry];
    [gameMessages.ExitGame]: [];
    [gameMessages.ChooseCard]: [index: number];
    [gameMessages.ChooseCardInAskForView]: [index: number];
    [gameMessages.RemoveHandCard]: [index: number];
    /** The control of the dragged card. */
    [gameMessages.DrawGetCard]: [card: unknown];
    /** The card that has landed on the discard pile. It is the listener's only during the call. */
    [gameMessages.GiveCardOther]: [card: Node];
    [gameMessages.HideAskForView]: [];
    [gameMessages.ChooseMask]: [shown: boolean];
  }
}

declare module "client/Scripts/ZozAdaptor/ZozEmitter" {
  interface ZozEvents {
    [gameMessages.RankChange]: [rise: GroupRise];
    [gameMessages.CustomRecordProgressChange]: [progress: number];
  }
}
