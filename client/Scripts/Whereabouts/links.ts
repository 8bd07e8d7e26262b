import { deviceNow } from "engine";
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { joinTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";
import { curScene, isSwitching } from "client/Scripts/Utils/asset/scenes";
import { Emitter } from "client/Scripts/Utils/Emitter";

type Query = LaunchOptions["query"];

/** What a link names its place by. Invitations that Douyin sends call the team `gid`. */
const PLACES = ["rid", "tid", "clanId", "gid"];

/** The `type` of the card that invites into a party room. */
export const ROOM_CARD = "PartyShare";
/** The host's own button for the player's profile, which covers the home page until it is tapped. */
export const USER_BUTTON = "main_user_button";

/** Milliseconds for which a link waits for the home page. Later the player would wonder where it leads. */
const PATIENCE = 600_000;
/** When each link came, in ms by the device's clock. */
const arrivals = new WeakMap<Query, number>();

/** The link by which the player came last. One that was followed or dropped names no place any more. */
function lastLink(): Query | undefined {
  const query = platform.launchOptions?.query;
  if (!query) return undefined;
  if (!arrivals.has(query)) arrivals.set(query, deviceNow());
  if (deviceNow() - arrivals.get(query)! > PATIENCE) forgetPlaces(query);
  return query;
}

/** Whether a link still leads somewhere. */
export function hasLink(): boolean {
  const query = lastLink();
  return !!query && PLACES.some((key) => Number(query[key]));
}

/** For a player who has asked for another page since. */
export function dropLink(): void {
  const query = lastLink();
  if (query) forgetPlaces(query);
}

function forgetPlaces(query: Query): void {
  for (const key of PLACES) query[key] = 0;
}

/**
 * Follows the link by which the player came last: into a party room or team, or to a clan's page. True if it leads
 * there. Each link is followed once; from a table, rooms and clans wait for the home page.
 */
export async function followLink(): Promise<boolean> {
  const query = lastLink();
  // The sign-in is not over yet, and the home page will follow it.
  if (!query || !curScene) return false;
  creditInviter();
  if (isAtHome() || isTeamLink(query)) return await follow(query);
  // The newest wish decides where the player arrives.
  if (hasLink()) AppContext.pageToShow = null;
  return false;
}

function isAtHome(): boolean {
  return curScene === "Home" && !isSwitching();
}

function isTeamLink(query: Query): boolean {
  return query["type"] !== ROOM_CARD && teamIn(query) > 0;
}

function teamIn(query: Query): number {
  return Number(query["tid"]) || Number(query["gid"]);
}

async function follow(query: Query): Promise<boolean> {
  if (query["type"] === ROOM_CARD) return await openRoom(take(query, "rid"));
  if (isTeamLink(query)) {
    Auth.clearButton(USER_BUTTON);
    return await joinTeam(take(query, "tid") || take(query, "gid"));
  }
  const tid = take(query, "clanId");
  return !!tid && !!(await uiManager.openWhenFree(UI.Team, { tid }));
}

/** The repeated link that the player did not want to follow. */
let declined = "";

/**
 * Of a return by the same link as the last time. Either the player has tapped the card again, or his host repeats it at an
 * ordinary return. Only he knows which, so he is asked unless he is there; after a no, never again.
 */
export async function offerLink(repeated: Query): Promise<void> {
  const link = JSON.stringify(repeated);
  const place = placeOf(repeated);
  if (link === declined || hasLink() || !place || place.isThere || !isAtHome() || PartyStore.isPlaying)
    return;
  declined = link;
  const question = { title: "好友邀请", desc: `要去好友分享的${place.name}吗？` };
  if (!(await uiManager.confirm(question).catch(() => false))) return;
  declined = "";
  await follow({ ...repeated });
}

/** What a link leads to, if it names anything. */
function placeOf(query: Query): { name: string; isThere: boolean } | null {
  const [rid, tid, clan] = [Number(query["rid"]), teamIn(query), Number(query["clanId"])];
  if (query["type"] === ROOM_CARD)
    return rid ? { name: "派对房间", isThere: rid === PartyStore.rid && !!uiManager.getUI(UI.Party) } : null;
  if (tid) return { name: "队伍", isThere: tid === TeamStore.teamInfo.tid };
  return clan ? { name: "战队", isThere: uiManager.isUIActive(UI.Team, { tid: clan }) } : null;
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
  const query = lastLink();
  const inviter = Number(query?.["inviter"]);
  if (!query || credited.has(query) || !inviter || inviter === Account.getUid()) return;
  credited.add(query);
  Api.postDailyTaskShare(inviter);
}

/** An invitation that the host delivers while the game runs: only the home scene answers it, and nobody is credited. */
function onInvited(query: Query): void {
  if (!isAtHome()) return;
  dropLink();
  void follow({ ...query, clanId: 0 });
}

Emitter.subscribe(CustomMessage.ReceiveInvited, onInvited);
