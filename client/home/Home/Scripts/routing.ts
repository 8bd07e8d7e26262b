import { PartyMatchMgr } from "client/Scripts/BundleScripts/Party/PartyMatchMgr";
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { PartyShare } from "client/Scripts/PlatformShare/PlatformShare";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { joinTeam, openTeam } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";

type Query = LaunchOptions["query"];

/** The host's own button for the player's profile, which covers the home page until it is tapped. */
const USER_BUTTON = "main_user_button";

/**
 * Opens a queued page, a running party match, a link's target or the player's team; with none of these it asks for
 * the host's profile. False after a queued page or a party match, which leave the link for a later routing.
 */
export async function goWherePlayerBelongs(onProfile: () => void): Promise<boolean> {
  const page = AppContext.pageToShow;
  if (page) {
    AppContext.pageToShow = null;
    uiManager.openInQueue(page.uiName as UIName, page.params);
    return false;
  }
  if (PartyMatchMgr.ins.isSelfMatching()) {
    const { rid } = PartyStore.roomInfo;
    if (rid > 0) await uiManager.open(UI.Party, { rid });
    else await uiManager.open(UI.VEzevMatch, { roomType: PartyMatchMgr.ins.getMatchType() });
    return false;
  }
  const isAway = (await followLink(platform.launchOptions?.query)) || (await returnToTeam());
  if (!isAway) Auth.checkAuth(USER_BUTTON, onProfile);
  return true;
}

/** An invitation that comes while the game runs wins over a link that the game was started by. */
export function followInvitation(query: Query): Promise<boolean> {
  const invitation = { ...query };
  Object.assign(platform.launchOptions?.query ?? {}, { rid: 0, tid: 0 });
  return followLink(invitation);
}

/** Joins the party room or team that a link names, and sets that id in `query` to 0 so that it is used once. */
export async function followLink(query: Query | undefined): Promise<boolean> {
  if (!query) return false;
  if (query["type"] === PartyShare.type) {
    const rid = Number(query["rid"]);
    if (!Number.isSafeInteger(rid) || rid <= 0) return false;
    const link = { ...query };
    query["rid"] = 0;
    await PartyShare.handleShare(link);
    return true;
  }
  const tid = Number(query["tid"] ?? 0);
  if (!Number.isSafeInteger(tid) || tid <= 0) return false;
  query["tid"] = 0;
  Auth.clearButton(USER_BUTTON);
  return joinTeam(tid);
}

async function returnToTeam(): Promise<boolean> {
  if (!(TeamStore.teamInfo.tid > 0)) return false;
  await openTeam();
  return true;
}

/** Refreshes the player's clan, and shows the clan that the launch link names, if any. */
export async function enterTeam(show: (clan: { tid: number }) => void): Promise<void> {
  await Account.updateUserTeamInfo();
  const query = platform.launchOptions?.query;
  const tid = Number(query?.["clanId"]);
  if (!query || !tid) return;
  query["clanId"] = 0;
  show({ tid });
}
