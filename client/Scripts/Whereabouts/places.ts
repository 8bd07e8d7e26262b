import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import { genVoipRid, VoipScene, voipState } from "client/Scripts/Utils/VoipState";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

const LOBBIES: readonly UIName[] = [UI.Match, UI.Room, UI.ChallengeAlert];
/** The pages in which the player stays somewhere. What lies above one was opened from it, up to the next one. */
const PLACES: readonly UIName[] = [UI.Party, UI.VEzevMatch, ...LOBBIES];

/** Closes a place with what was opened from it. Another place above it stays open. */
export function closePlace(name: UIName): void {
  uiManager.closeFrom(name, PLACES);
}

function closeLobby(): void {
  for (const lobby of LOBBIES) closePlace(lobby);
}

/** The page of the player's team, by its kind of match. */
function ownLobby() {
  const { matchType } = TeamStore.teamInfo;
  if (TeamHelper.isRoom(matchType)) return UI.Room;
  return TeamHelper.isChallenge(matchType) ? UI.ChallengeAlert : UI.Match;
}

/** Somebody else has ended the player's stay in the team, or he himself on another device. */
export function putOutOfTeam(): void {
  voipState.putOut(genVoipRid(TeamStore.teamInfo.tid, VoipScene.Game));
  forgetTeam();
}

/** The player is in no team any more. */
export function forgetTeam(): void {
  const lobby = ownLobby();
  TeamStore.update({ tid: 0 });
  closePlace(lobby);
}

let opening: Promise<void> | null = null;
/** The team for which a lobby was opened last. */
let gathered = 0;

/** Brings the team's lobby to the front, in place of the lobby of a team before. */
export function openLobby(): Promise<void> {
  return (opening ??= bringLobby().finally(() => (opening = null)));
}

/** Waits until the lobby can open: without it the player could not leave the team. */
async function bringLobby(): Promise<void> {
  const { tid, matchType } = TeamStore.teamInfo;
  if (!tid) return closeLobby();
  const lobby = ownLobby();
  const isContest = lobby === UI.ChallengeAlert;
  // The other lobbies follow the team. `Match` is made for its stake.
  const isOther = lobby === UI.Match && tid !== gathered;
  if (!isOther && uiManager.isUIActive(lobby, isContest ? { matchType } : undefined)) return;
  closeLobby();
  gathered = tid;
  const view = await (isContest
    ? uiManager.openWhenFree(lobby, { matchType })
    : uiManager.openWhenFree(lobby));
  // Meanwhile the player may have left, or gone to another team.
  if (view && TeamStore.teamInfo.tid !== tid) await bringLobby();
}

/** The home page on which the player looks for mates. */
let searched: { readonly valid: boolean } | null = null;

/** True while the player has left the lobby for the party rooms on the home page. He comes back from the next page there. */
function isLookingForMates(): boolean {
  return !!searched?.valid;
}

/** Whether the player is in a team, and stands on the home page without a way back to its lobby. */
export function hasLostLobby(): boolean {
  const home = uiManager.getUI(UI.TabRoot);
  if (!TeamStore.teamInfo.tid || isLookingForMates() || !home?.node.active) return false;
  return !uiManager.getUI(ownLobby());
}

/** Leads to the party rooms on the home page. The player stays in his team. */
export function showPartyRooms(): void {
  const home = uiManager.getUI(UI.TabRoot);
  searched = home ?? null;
  uiManager.backTo(UI.TabRoot);
  home?.whileEnabled.atEnd(() => (searched = null));
  ZozEmitter.emit(CustomMessage.ScrollToParty);
}
