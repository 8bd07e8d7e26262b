import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import { accountMessages } from "./messages/account";
import { activityMessages } from "./messages/activity";
import { gameMessages } from "./messages/game";
import { homeMessages } from "./messages/home";
import { partyMessages } from "./messages/party";
import { socialMessages } from "./messages/social";
import { storeMessages } from "./messages/store";

/**
 * The names of in-process events. Each feature names its own in `messages/`, and enters each with its
 * arguments in the table of the one bus that carries it.
 */
export const CustomMessage = mergeTables(
  accountMessages,
  homeMessages,
  gameMessages,
  partyMessages,
  socialMessages,
  storeMessages,
  activityMessages,
);
