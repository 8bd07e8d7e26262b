/*
 * Names the account messages and declares, for the emitter that carries each, the arguments its
 * listeners get.
 */
import type { Point } from "engine";
import type { CurrencyType } from "../Enums";

/**
 * `as const` keeps the literal types, without which these names could not be interface keys below.
 */
export const accountMessages = {
  CurrencyChanged: "currency_changed",
  KeyChanged: "key_changed",
  UpdateFriendTabTeamInfo: "update_friend_tab_team_info",
  DaylyShare: "dayly_share",
} as const;

declare module "client/Scripts/Utils/Emitter" {
  interface EmitterEvents {
    /** After a reward: where its flight starts, and the currency. */
    [accountMessages.CurrencyChanged]: [from?: Point | null, currency?: CurrencyType];
    [accountMessages.KeyChanged]: [];
    [accountMessages.UpdateFriendTabTeamInfo]: [];
  }
}

declare module "engine" {
  interface SystemEvents {
    [accountMessages.DaylyShare]: [];
  }
}
