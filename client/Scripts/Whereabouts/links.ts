import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { joinTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";
import { curScene } from "client/Scripts/Utils/asset/scenes";
import { Emitter } from "client/Scripts/Utils/Emitter";

type Query = LaunchOptions["query"];

/** The `type` of the card that invites into a party room. */
export const ROOM_CARD = "PartyShare";
/** The host's own button for the player's profile, which covers the home page until it is tapped. */
export const USER_BUTTON = "main_user_button";

/**
 * Follows the link by which the player came last: into a party room or team, or to a clan's page. True if it leads
 * there. Each link is followed once; from a table, rooms and clans wait for the home page.
 */
export async function followLink(): Promise<boolean> {
  const query = platform.launchOptions?.query;
  // The sign-in is not over yet, and the home page will follow it.
  if (!query || !curScene) return false;
  creditInviter();
  const isRoomCard = query["type"] === ROOM_CARD;
  if (!isRoomCard && Number(query["tid"])) {
    Auth.clearButton(USER_BUTTON);
    return await joinTeam(take(query, "tid"));
  }
  if (curScene !== "Home") return false;
  if (isRoomCard) return await openRoom(take(query, "rid"));
  const tid = take(query, "clanId");
  return !!tid && !!(await uiManager.openWhenFree(UI.Team, { tid }));
}

/** In the player's own room its page comes to the front. */
async function openRoom(rid: number): Promise<boolean> {
  if (!rid) return false;
  if (rid !== PartyStore.rid || !uiManager.getUI(UI.Party))
    return !!(await uiManager.openWhenFree(UI.Party, { rid }));
  uiManager.backTo(UI.Party);
  return true;
}

/** 0 where the link names no number. */
function take(query: Query, key: string): number {
  const id = Number(query[key]);
  query[key] = 0;
  return Number.isSafeInteger(id) && id > 0 ? id : 0;
}

const credited = new WeakSet<Query>();

/** Reports who has sent the link, for his reward. */
export function creditInviter(): void {
  const query = platform.launchOptions?.query;
  const inviter = Number(query?.["inviter"]);
  if (!query || credited.has(query) || !inviter || inviter === Account.getUid()) return;
  credited.add(query);
  Api.postDailyTaskShare(inviter);
}

/** An invitation that the host delivers while the game runs. It wins over the link by which the game was started. */
function onInvited(query: Query): void {
  platform.launchOptions = { scene: 0, ...platform.launchOptions, query: { ...query } };
  followLink();
}

Emitter.subscribe(CustomMessage.ReceiveInvited, onInvited);
