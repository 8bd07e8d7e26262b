/** In characters. */
export const LONGEST_MESSAGE = 200;

/** The `extra_type` of a chat message that has a line to tap. */
export enum LinkType {
  AskForChip = "act_ask_for",
  GiveChip = "act_give_chip",
  RoomInvite = "party_room_invite",
  PartnerInvite = "act_10_invite",
}

/** The `extra` of a chat message. */
export interface MessageExtra {
  extra_type?: string;
  act_id?: number;
  chip_id?: number;
  /** The chip has been taken. */
  received?: boolean;
  rid?: number;
  /** Of a clan's new member. */
  uid?: number;
}
